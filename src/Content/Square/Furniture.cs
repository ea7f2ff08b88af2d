/*
 * Models the square's furniture from simple solids. Lamps, benches and tubs are built around the
 * origin with their feet at y = 0, and SquareRecipes moves them into place with SquareSet.At. The
 * quay and the strings of flags carry coordinates of the square itself and are built outside At. A
 * colour set by With holds for the solids after it, so the order of the calls matters.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using static Velmo.Content.Square.SquareColours;

namespace Velmo.Content.Square;

/// <summary>Lamps, benches, flowers and the quay.</summary>
internal static class Furniture
{
    /// <summary>
    /// The z of the quay. Paving ends its ground at a constant of its own with the same number, so
    /// both have to change together.
    /// </summary>
    private const float Quay = 13.2f;

    /// <summary>
    /// The light is this lamp's own number, and bulb and greenery go to its carpenter. It has to be
    /// the number under which Paving lights the stones around this lamp.
    /// </summary>
    public static void BuildLamp(SquareSet set, int light)
    {
        Carpenter plain = set.Plain;
        // Each pair is a radius and a height, from the foot upwards. The last radius of 0.001
        // closes the top.
        plain.With(Dark).Turned(default, 8, (0.22f, 0), (0.2f, 0.16f), (0.08f, 0.3f), (0.055f, 2.6f), (0.16f, 2.72f), (0.001f, 2.74f));
        set.By(light).With(Tint.Of("#fff2d8"), 1).Turned(default, 6, (0.15f, 2.74f), (0.24f, 3.2f));
        plain.With(Dark).Turned(default, 6, (0.29f, 3.2f), (0.27f, 3.25f), (0.1f, 3.42f), (0.03f, 3.52f), (0.001f, 3.6f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            set.By(light).With(Tint.Of("#4fae7a"), 0.25f).Ball(new(side * 0.26f, 2.1f, 0), 0.19f, 8, 0.8f);
            for (int i = 0; i < 5; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * 1.3f);
                set.By(light).With(i % 2 == 0 ? Rose : Sun, 0.4f).Ball(new(side * 0.26f + sin * 0.15f, 2.16f + i % 2 * 0.06f, cos * 0.16f), 0.055f, 6);
            }
        }
    }

    public static void BuildBench(Carpenter set)
    {
        set.With(Tint.Of("#4f9fa8"));
        for (int i = 0; i < 3; i++) set.Box(new(0, 0.42f, -0.18f + i * 0.17f), new(1.7f, 0.05f, 0.14f));
        for (int i = 0; i < 2; i++) set.Box(new(0, 0.62f + i * 0.19f, -0.3f), new(1.7f, 0.14f, 0.05f));
        set.With(Dark);
        foreach (float x in (ReadOnlySpan<float>)[-0.7f, 0.7f])
        {
            set.Bar(new(x, 0, 0.16f), new(x, 0.42f, 0.16f), 0.03f);
            // The rear leg leans from z = -0.2 to -0.33 and rises past the seat, so that it also
            // carries the back.
            set.Bar(new(x, 0, -0.2f), new(x, 0.92f, -0.33f), 0.03f);
        }
    }

    public static void BuildTub(Carpenter set, bool isRose)
    {
        // The outline climbs the outside, crosses the rim at 0.52 and comes down inside to 0.44,
        // where it runs to the middle as the bed.
        set.With(Wood).Turned(default, 12, (0.42f, 0), (0.5f, 0.5f), (0.44f, 0.52f), (0.4f, 0.44f), (0.001f, 0.44f));
        set.With(Tint.Of("#3fa878"));
        for (int i = 0; i < 7; i++) set.Ball(new(MathF.Sin(i * 0.9f) * 0.24f, 0.62f + i % 3 * 0.1f, MathF.Cos(i * 0.9f) * 0.24f), 0.24f, 8, 0.85f);
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The distance goes through five steps from 0.16 to 0.4, and blossoms further out sit
            // lower: 0.92 high at 0.16, 0.8 at 0.4.
            float away = 0.16f + 0.3f * (i % 5) / 5;
            set.With(i % 3 == 0 ? Cream : isRose ? Rose : Violet).Ball(new(sin * away, 1.0f - away * 0.5f, cos * away), 0.075f, 6);
        }
    }

    public static void BuildQuay(Carpenter set)
    {
        set.With(Tint.Of("#d8b4a8")).Box(new(0, 0.06f, Quay), new(52, 0.24f, 0.7f));
        for (int i = -9; i <= 9; i++)
        {
            Vector3 foot = new(i * 2.1f, 0.18f, Quay);
            set.With(Tint.Of("#5a5fae")).Turned(foot, 10, (0.2f, 0), (0.15f, 0.08f), (0.13f, 0.5f), (0.23f, 0.56f), (0.21f, 0.7f), (0.001f, 0.74f));
            // The last post has no neighbour to hang a rope to. The others end theirs 2.1 further
            // on, which is the spacing of the posts.
            if (i == 9) continue;
            set.With(Cream).Rope(0.03f, foot + new Vector3(0, 0.44f, 0), foot + new Vector3(0.55f, 0.24f, 0), foot + new Vector3(1.05f, 0.18f, 0), foot + new Vector3(1.55f, 0.24f, 0), foot + new Vector3(2.1f, 0.44f, 0));
        }
    }

    /// <summary>Flags and bulbs from one lamp to the next, over everybody's heads.</summary>
    public static void BuildStrings(SquareSet set)
    {
        foreach ((Vector3 from, Vector3 to, float sag, int count) in (ReadOnlySpan<(Vector3, Vector3, float, int)>)
            [(new(-8.8f, 3.5f, 9.6f), new(-4.5f, 3.5f, 11.4f), 0.4f, 9), (new(-4.5f, 3.5f, 11.4f), new(4.5f, 3.5f, 11.4f), 0.75f, 17), (new(4.5f, 3.5f, 11.4f), new(8.8f, 3.5f, 9.6f), 0.4f, 9)])
        {
            Stages.Rig.BuildFlags(set.Plain, from, to, sag, count, Five, Dark);
            // Bulbs follow the same curve as the flags, so from, to and sag must be the same in
            // both calls.
            for (int i = 0; i <= count; i++) set.By(SquareLight.Stalls).With(Tint.Of("#fff0cc"), 1).Ball(Stages.Rig.Sagging(from, to, sag, (float)i / count) - new Vector3(0, 0.05f, 0), 0.05f, 6);
        }
    }
}
