/*
 * Describes a street stage through Plan, which hands out the painters, the builder and the effects
 * for others to call. Build hangs a chain of eight lamps at the places that Plan.Lamp gives, then
 * puts posts, stalls and crates on both sides with Twice. BuildPost works around the origin and so
 * needs set.At, whereas BuildStall takes its own place.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>The street of the lamplighters at dusk. Sparks rise from the lamps, and moths come to see.</summary>
internal static class LampStreet
{
    private static readonly Tint Iron = Tint.Of("#3a2f5c"), Glass = Tint.Of("#ffdc92"), Brass = Tint.Of("#e8b25e");
    private static readonly Tint[] Awning = [Tint.Of("#f4ece0"), Tint.Of("#2fa8a0"), Tint.Of("#f4ece0"), Tint.Of("#ee6680")];

    /// <summary>
    /// The cosine lets the chain sag: lamp 0 hangs at about 4.37 and lamp 3 at about 3.67. It is
    /// even around 3.5, so lamps 0 and 7 are equally high.
    /// </summary>
    public static readonly StagePlan Plan = new("street", 4, "dusk", DrawPlace, DrawFloor, Build, DrawScreen, Things)
    {
        Lamp = static i => new Vector3(3.5f - i, 4.55f - 0.9f * MathF.Cos((i - 3.5f) / 4 * MathF.PI / 2), -1.5f), Steps = Tint.Of("#8a76a8"),
    };

    /// <summary>A little larger than on cards, so that the street ends at eye level.</summary>
    private static void DrawPlace(Scenery scene)
    {
        const float size = 1.045f;
        // Moves the canvas by half of what the scaling adds, so the middle stays in the middle. It
        // must come before Scale, or the shift would be scaled too.
        scene.Canvas.Translate(Scenery.Width / 2 * (1 - size), 0);
        scene.Canvas.Scale(size);
        LampRow.Street.Behind(scene);
    }

    /// <summary>Cobbles, worn by everybody who danced there.</summary>
    private static void DrawFloor(Pencil pencil, Hour hour)
    {
        Tint stone = Floors.Dark(hour, Tint.Of("#6a4f80"));
        // This darker ground stays visible as joints, 3 wide, between the stones.
        pencil.Canvas.Clear(stone.Line.Mix(stone, 0.55f));
        // 18 rows of 30 fill the depth of 540. Forty stones of 45 would fill the width, but every
        // other row starts 22 further left and needs the 41st.
        for (int row = 0; row < 18; row++)
            for (int i = 0; i < 41; i++) pencil.Fill(Shape.Box(i * 45 - row % 2 * 22 + 1.5f, row * 30 + 1.5f, 42, 27, 9), stone.Mix(stone.Light, (i * 7 + row * 5) % 11 * 0.014f));
    }

    private static void Build(Carpenter set)
    {
        Rig.BuildScreens(set, Iron);
        for (int i = 0; i < 8; i++)
        {
            Vector3 at = Plan.Lamp(i);
            set.With(Brass).Turned(at, 8, (0.12f, 0), (0.15f, 0.05f), (0.04f, 0.2f), (0.015f, 0.3f));
            // The chain links the tops of the lamps, 0.3 above their places; eight lamps need
            // seven links.
            if (i < 7) set.With(Iron).Bar(at + new Vector3(0, 0.3f, 0), Plan.Lamp(i + 1) + new Vector3(0, 0.3f, 0), 0.014f, 3);
        }

        set.Twice(() =>
        {
            // One bar serves both ends, because lamp 7 mirrors lamp 0.
            set.With(Iron).Bar(Plan.Lamp(0) + new Vector3(0, 0.3f, 0), new(4.45f, 5.1f, -1.6f), 0.014f, 3);
            set.At(new(4.45f, 0, -1.6f), () => BuildPost(set, 4.3f));
            set.At(new(7.1f, 0, -2.4f), () => BuildPost(set, 3.5f));
            set.At(new(2.1f, 0, -3.6f), () => BuildPost(set, 3.1f));
            BuildStall(set, new(6.15f, 0, -2.3f));
            Rig.BuildString(set, new(4.45f, 4.6f, -1.6f), new(8.9f, 4.2f, -2.6f), 0.4f, 9, Glass, Iron);
            // Crates, and a tuba that somebody has left for the next song.
            set.With(Tint.Of("#a8745a")).Box(new(3.75f, 0.24f, -2.3f), new(0.55f, 0.48f, 0.45f));
            // Stands on the larger crate, whose top is at 0.24 + 0.24 = 0.48, and reaches 0.78.
            set.With(Tint.Of("#8f5f58")).Box(new(3.7f, 0.63f, -2.34f), new(0.42f, 0.3f, 0.36f), 3);
        });
        // Outside Twice, so there is just one tuba; it rests at 0.78 on the small crate of the
        // negative side.
        set.At(new(-3.7f, 0.78f, -2.34f), () => set.With(Brass, 0.1f).Turned(default, 10, (0.05f, 0), (0.06f, 0.2f), (0.12f, 0.42f), (0.27f, 0.55f)), 20, bow: 24);
    }

    private static void BuildPost(Carpenter set, float tall)
    {
        // Only the shaft between 0.56 and tall - 0.7 stretches, so tall must be more than 1.26, or
        // the outline folds back on itself.
        set.With(Iron).Turned(default, 8, (0.18f, 0), (0.17f, 0.08f), (0.09f, 0.14f), (0.065f, 0.5f), (0.045f, 0.56f), (0.04f, tall - 0.7f), (0.09f, tall - 0.66f), (0.17f, tall - 0.6f));
        set.With(Glass, 1).Turned(new(0, tall - 0.6f, 0), 4, (0.14f, 0), (0.25f, 0.56f));
        // The roof starts where the glass ends and goes on to 0.38 above tall, so a post of 4.3 is
        // 4.68 high.
        set.With(Iron).Turned(new(0, tall - 0.04f, 0), 4, (0.31f, 0), (0.28f, 0.07f), (0.12f, 0.24f), (0.03f, 0.3f), (0.03f, 0.38f), (0.001f, 0.42f));
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.5f) * MathF.PI / 2);
            // Each bar follows the slope of the glass, 0.005 further out so that it isn't buried
            // in it.
            set.Bar(new(sin * 0.145f, tall - 0.6f, cos * 0.145f), new(sin * 0.255f, tall - 0.04f, cos * 0.255f), 0.016f, 4);
        }

        set.Bar(new(-0.3f, tall - 0.95f, 0), new(0.3f, tall - 0.95f, 0), 0.02f, 4);
    }

    /// <summary>A stall with a striped roof.</summary>
    private static void BuildStall(Carpenter set, Vector3 at)
    {
        set.With(Tint.Of("#7a5478")).Box(at + new Vector3(0, 0.45f, 0), new(1.5f, 0.9f, 0.6f));
        set.With(Tint.Of("#c8966e")).Box(at + new Vector3(0, 0.93f, 0.03f), new(1.62f, 0.06f, 0.72f));
        set.With(Iron);
        foreach (float x in (ReadOnlySpan<float>)[-0.75f, 0.75f]) set.Bar(at + new Vector3(x, 0.9f, 0.3f), at + new Vector3(x, 2, 0.3f), 0.022f, 4);
        for (int i = 0; i < 8; i++)
        {
            // Eight stripes of 0.215 make 1.72, from 0.86 to -0.86, centred on the stall.
            float left = 0.86f - i * 0.215f, right = left - 0.215f;
            set.With(Awning[i % 4]).Sheet(at + new Vector3(left, 2.3f, -0.35f), at + new Vector3(left, 1.98f, 0.5f), at + new Vector3(right, 1.98f, 0.5f), at + new Vector3(right, 2.3f, -0.35f), new(0, 0.9f, 0.4f));
            // The hanging point keeps the colour of its stripe, as With stays in force until the
            // next one.
            set.Flat(at + new Vector3(left, 1.98f, 0.5f), at + new Vector3(right, 1.98f, 0.5f), at + new Vector3((left + right) / 2, 1.8f, 0.5f), Vector3.UnitZ);
        }

        for (int i = 0; i < 4; i++) set.With(Glass, 0.85f).Ball(at + new Vector3(-0.5f + i * 0.33f, 1.07f, 0.1f), 0.09f, 8, 1.25f);
    }

    /// <summary>Lamps that go on one after the other.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#241a44"));
        for (int i = 0; i < 8; i++)
        {
            // Measures the distance to the running light around a ring of eight, so lamp 7 is next
            // to lamp 0. At moment 0 lamp 0 gets 1, lamps 1 and 7 about 0.55, and lamp 4 nothing.
            // Adding 12 keeps the remainder from going negative and centres the peak at 4.
            float lit = MathF.Max(0, 1 - MathF.Abs((moment * 8 - i + 12) % 8 - 4) / 2.2f);
            pencil.Dot(new(8 + i * 16, 36), 5 + 4 * lit, Glass.Mix(Tint.Of("#5a3f6a"), 1 - lit));
            pencil.Dot(new(8 + i * 16, 16), 3, Brass.Fade(0.3f + 0.5f * lit));
            pencil.Dot(new(8 + i * 16, 56), 3, Brass.Fade(0.3f + 0.5f * lit));
        }
    }

    private static IEnumerable<XElement> Things()
    {
        XElement sparks = Specks.Wonder(Specks.Spark, """
            count 200; from -8 0 -5; to 8 2.5 -2.9; way 0 0.55 0; spread 0.2 0.25 0.1; sway 0.22; life 8; size 0.075
            colors #ffc268, #ffe2a0, #ff9a5a
            """);
        // The moths are put inside the sparks, so both come as one element. Their box, from 3 to
        // 4.8 high, takes in the heights of the hanging lamps. No way is given, unlike for the
        // sparks, which rise.
        sparks.Add(Specks.Part("Moths", Specks.Moth, """
            count 26; from -7 3 -3.4; to 7 4.8 -1.9; spread 0.1 0.1 0.1; sway 0.75; spin 3; life 11; size 0.075
            colors #fff0d8, #ffd9c0
            """));
        return [sparks];
    }
}
