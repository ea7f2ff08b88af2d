/*
 * Shapes the stock pieces that stages and props put up. The methods keep nothing between calls:
 * they draw into the Carpenter they are given, and With picks the colour for the shapes that
 * follow it, so it has to come first. Strings, flags and the cords in SongProp take their curve
 * from Sagging, and the loudspeakers take their discs from Round.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>What stages hang up and put down: trusses, lamps, loudspeakers, strings of bulbs.</summary>
internal static class Rig
{
    /// <summary>Two posts and a beam between them.</summary>
    public static void BuildGate(Carpenter set, Tint steel, Tint dark, float side, float height)
    {
        set.With(steel);
        set.Twice(() => set.Truss(new(side, 0, -1.6f), new(side, height, -1.6f)));
        set.Truss(new(-side, height, -1.6f), new(side, height, -1.6f));
        set.With(dark);
        set.Twice(() => set.Box(new(side, 0.05f, -1.6f), new(0.5f, 0.1f, 0.5f)));
    }

    /// <summary>The housings of the eight lamps above.</summary>
    public static void BuildLamps(Carpenter set, Tint dark, Func<int, Vector3> place)
    {
        for (int i = 0; i < 8; i++)
        {
            Vector3 at = place(i);
            set.With(dark).Turned(at + new Vector3(0, -0.02f, -0.02f), 8, (0.1f, 0), (0.09f, 0.16f), (0.05f, 0.24f), (0.02f, 0.25f));
        }
    }

    /// <summary>Frames behind both screens.</summary>
    public static void BuildScreens(Carpenter set, Tint dark) => set.Twice(() => set.At(
        new(3.05f, 2.85f, -2), () => set.With(dark).Box(new(0, 0, -0.06f), new(2.4f, 1.42f, 0.1f)), -17));

    /// <summary>Loudspeakers that hang in a bow.</summary>
    public static void BuildSpeakers(Carpenter set, Vector3 top, Tint dark, Tint rim)
    {
        for (int i = 0; i < 6; i++)
        {
            // The drop is even, but the step back grows with the square of i: box 1 is 0.016 back,
            // box 5 is 0.4 back and 1.65 down. Boxes 0.31 high in steps of 0.33 leave a gap of
            // 0.02.
            Vector3 middle = top - new Vector3(0, i * 0.33f, i * i * 0.016f);
            set.With(dark.Mix(rim, 0.12f)).Box(middle, new(0.56f, 0.31f, 0.36f));
            foreach (float x in (ReadOnlySpan<float>)[-0.14f, 0.14f])
            {
                // The box is 0.36 deep, so its front is at 0.18. The discs lie at 0.182, 0.186 and
                // 0.19, smaller ones further out, so that no larger disc covers a smaller one.
                set.With(dark.Mix(rim, 0.45f)).Cut(middle + new Vector3(x, 0, 0.182f), 0.004f, Round(0.115f, 10));
                set.With(dark).Cut(middle + new Vector3(x, 0, 0.186f), 0.004f, Round(0.095f, 10));
                set.With(dark.Mix(rim, 0.3f)).Cut(middle + new Vector3(x, 0, 0.19f), 0.004f, Round(0.035f, 8));
            }
        }
    }

    /// <summary>A paper lantern: its light is in the middle, and hoops show through.</summary>
    public static void BuildLantern(Carpenter set, Vector3 middle, float radius, Tint paper, Tint dark)
    {
        const int hoops = 8;
        for (int i = 0; i < hoops; i++)
        {
            (float low, float high) = ((float)i / hoops * 2 - 1, (i + 1f) / hoops * 2 - 1);
            // Brightest around the middle: band 3, from -0.25 to 0, gets 0.895, and band 0, from
            // -1 to -0.75, gets 0.265.
            float lit = 1 - MathF.Abs(low + high) * 0.42f;
            set.With(paper.Mix(Tint.Of("#fff2c4"), lit * 0.8f), 0.95f).Turned(
                middle, 14, (Wide(low), low * radius * 0.95f), (Wide(high) * 0.985f, high * radius * 0.95f - 0.01f), (Wide(high), high * radius * 0.95f));
        }

        foreach (int end in (ReadOnlySpan<int>)[-1, 1]) set.With(dark).Turned(middle + new Vector3(0, end * radius * 0.97f - 0.015f, 0), 10, (radius * 0.5f, 0), (radius * 0.5f, 0.03f), (0.001f, 0.031f));
        set.Bar(middle + new Vector3(0, radius, 0), middle + new Vector3(0, radius + 0.16f, 0), 0.008f, 3);

        // The height must stay within -1 and 1, or the root is NaN. At both ends 0.45 of the
        // radius is left, which the dark caps of 0.5 cover.
        float Wide(float height) => radius * (0.45f + 0.55f * MathF.Sqrt(1 - height * height));
    }

    /// <summary>Bulbs on a cable that sags.</summary>
    public static void BuildString(Carpenter set, Vector3 from, Vector3 to, float sag, int bulbs, Tint light, Tint dark)
    {
        for (int i = 1; i <= bulbs; i++)
        {
            Vector3 at = Sagging(from, to, sag, (float)i / bulbs);
            set.With(dark).Bar(Sagging(from, to, sag, (i - 1f) / bulbs), at, 0.008f, 3);
            // The last point ends the cable and gets no bulb: bulbs = 10 makes ten lengths of
            // cable and nine bulbs.
            if (i < bulbs) set.With(light, 1).Ball(at - new Vector3(0, 0.05f, 0), 0.036f, 6);
        }
    }

    /// <summary>Small flags on a cord.</summary>
    public static void BuildFlags(Carpenter set, Vector3 from, Vector3 to, float sag, int flags, IReadOnlyList<Tint> colours, Tint dark)
    {
        for (int i = 0; i < flags; i++)
        {
            Vector3 a = Sagging(from, to, sag, (float)i / flags), b = Sagging(from, to, sag, (i + 1f) / flags);
            set.With(dark).Bar(a, b, 0.008f, 3);
            Vector3 left = Vector3.Lerp(a, b, 0.12f), right = Vector3.Lerp(a, b, 0.88f);
            // An empty list of colours would divide by zero here.
            set.With(colours[i % colours.Count]).Flat(left, right, (left + right) / 2 - new Vector3(0, 0.36f, 0), Vector3.UnitZ);
        }
    }

    /// <summary>The outline of a disc.</summary>
    public static Vector2[] Round(float radius, int corners) => [.. Enumerable.Range(0, corners).Select(i =>
    {
        (float sin, float cos) = MathF.SinCos(i * MathF.Tau / corners);
        return new Vector2(sin, cos) * radius;
    })];

    /// <summary>
    /// The factor 4 * share * (1 - share) is 0 at both ends and 1 halfway, so sag is the depth in
    /// the middle; at a quarter of the way it is 0.75 of that.
    /// </summary>
    public static Vector3 Sagging(Vector3 from, Vector3 to, float sag, float share) => Vector3.Lerp(from, to, share) - new Vector3(0, sag * 4 * share * (1 - share), 0);
}
