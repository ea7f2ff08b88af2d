/*
 * Gathers in Plan what one stage needs: painters for the view, the floor and the screens, a
 * builder for the solid set, and the particle effects. Plan only holds these methods, so nothing
 * is drawn or built until its user calls them. Arch is the curve of the glass roof; lamps, ribs,
 * vines and hanging pots take their height from it, so a change there moves them together.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>Inside the floating greenhouse, late in the afternoon. Petals fall, and both fountains play.</summary>
internal static class GlassHouse
{
    private static readonly Tint Iron = Tint.Of("#e4ecf6"), Dark = Tint.Of("#2f3a55");

    /// <summary>
    /// Lamps hang 0.32 below the glass, one unit apart from x 3.5 downwards: lamp 3 is at x 0.5,
    /// where Arch gives about 5.085, so it hangs at 4.765. Past x of about 5.74 on either side Arch
    /// stays at 1.2, because its Max keeps the root from a negative number.
    /// </summary>
    public static readonly StagePlan Plan = new("greenhouse", 3, "golden", DrawPlace, DrawFloor, Build, DrawScreen, Things)
    {
        Lamp = static i => new Vector3(3.5f - i, Arch(3.5f - i) - 0.32f, -1.5f), Steps = Tint.Of("#b59a86"),
    };

    /// <summary>How high the glass is above a place.</summary>
    private static float Arch(float x) => 1.2f + 3.9f * MathF.Sqrt(MathF.Max(0, 1 - x * x / 33));

    private static void DrawPlace(Scenery scene)
    {
        const float horizon = 640;
        Tint green = Greenery.Leaf.Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.14f).Mix(scene.Hour.Far, 0.3f);
        Sky.Draw(scene, horizon, 1, new Vector2(1080, 250));
        Sea.Draw(scene, horizon, Scenery.Height, 1080);
        Sky.DrawHills(scene, horizon, 70, 0.1f);
        for (int row = 0; row < 2; row++)
        {
            // The second row is shifted by half a step, 58 of 116, and painted later, so its
            // darker bushes cover the gaps of the first.
            for (int i = 0; i < 15; i++) Plants.DrawBush(scene, new Vector2(i * 116 - 10 + row * 58, 730 + row * 70), scene.Next(130, 220), green.Mix(green.Shade, row * 0.5f));
            for (int i = 0; i < 24; i++) Plants.DrawBlossom(scene, new Vector2(scene.Next(0, 1600), scene.Next(600, 690) + row * 60), scene.Next(11, 20));
        }
    }

    /// <summary>Stone tiles, and a wreath of leaves in their middle.</summary>
    private static void DrawFloor(Pencil pencil, Hour hour)
    {
        Tint stone = Floors.Dark(hour, Tint.Of("#6f7a86"));
        // Tiles of 90 fill the floor without a cut one: 20 across 1800 and 6 along 540.
        Floors.DrawPlates(pencil, stone, 90, 90);
        for (int i = 0; i < 40; i++)
        {
            // Forty steps of 9 degrees close the ring, which is flattened to 270 by 150.
            Vector2 way = Motifs.Way(i * 9);
            pencil.Fill(Motifs.Leaf(new Vector2(900, 190) + way * new Vector2(270, 150), 24, i * 9 + 62), Greenery.Leaf.Mix(stone, 0.5f).Fade(0.55f));
        }
    }

    private static void Build(Carpenter set)
    {
        Rig.BuildLamps(set, Dark, Plan.Lamp);
        Rig.BuildScreens(set, Dark);
        foreach (float z in (ReadOnlySpan<float>)[-1.5f, -3.4f, -6])
        {
            // 25 points, 0.4783 apart, reach from -5.74 to 5.74, just inside the curve's ends.
            set.With(Iron).Rope(z < -2 ? 0.05f : 0.065f, [.. Enumerable.Range(0, 25).Select(i => new Vector3(-5.74f + i * 0.4783f, Arch(-5.74f + i * 0.4783f), z))]);
            set.Twice(() => set.Bar(new(5.74f, -0.3f, z), new(5.74f, 1.3f, z), 0.065f));
        }

        // These bars lie on the ribs only because they use the same Arch and run from the first
        // rib's depth to the last one's.
        foreach (float x in (ReadOnlySpan<float>)[-5.5f, -4.4f, -2.9f, -1.45f, 0, 1.45f, 2.9f, 4.4f, 5.5f]) set.With(Iron.Shade).Bar(new(x, Arch(x), -1.5f), new(x, Arch(x), -6), 0.025f, 4);
        // The remainders mix the lengths without chance: i * 5 % 7 gives 0, 5, 3, 1, 6 and so on,
        // hence 0.55 to 1.33.
        for (int i = 0; i < 9; i++) Greenery.BuildVine(set, new(-4 + i, Arch(-4 + i), -1.75f - i % 3 * 0.3f), 0.55f + i * 5 % 7 * 0.13f, i);
        set.Twice(() =>
        {
            // The seed comes from x, so moving a pot sideways can also change its clay and its
            // flowers.
            foreach ((float x, float z, float size) in (ReadOnlySpan<(float, float, float)>)[(3.65f, -2.35f, 1), (4.55f, -2.2f, 1.25f), (6.6f, -2.3f, 1.5f), (7.7f, -1.8f, 1.3f), (8.5f, -1, 1.2f)]) Greenery.BuildPot(set, new(x, 0, z), size, (int)(x * 7));
            // A fountain: its water is one of the things that songs let come and go.
            set.With(Tint.Of("#c8c0d8")).Turned(new(5.5f, 0, -1.35f), 12, (0.5f, 0), (0.56f, 0.34f), (0.5f, 0.36f), (0.45f, 0.3f), (0.01f, 0.29f));
            set.With(Tint.Of("#7ad8e0"), 0.4f).Turned(new(5.5f, 0.005f, -1.35f), 12, (0.46f, 0.31f), (0.01f, 0.312f));
            set.With(Tint.Of("#c8c0d8")).Turned(new(5.5f, 0, -1.35f), 8, (0.07f, 0.3f), (0.05f, 0.75f), (0.2f, 0.8f), (0.21f, 0.85f), (0.01f, 0.83f));
            set.With(Greenery.Clay).Turned(new(4.7f, 2.05f, -1.5f), 9, (0.16f, 0), (0.26f, 0.26f), (0.28f, 0.3f), (0.01f, 0.28f));
            set.With(Iron.Shade).Bar(new(4.7f, 2.3f, -1.5f), new(4.7f, Arch(4.7f), -1.5f), 0.012f, 3);
            set.At(new(4.7f, 2.3f, -1.5f), () => Greenery.BuildBush(set, 0.62f, 5));
        });
    }

    /// <summary>A flower that opens.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#1c4a52"));
        // Runs from 0 to 1 and back while moment goes from 0 to 1, so the picture repeats without
        // a jump.
        float open = 0.5f - 0.5f * MathF.Cos(moment * MathF.Tau);
        // The largest flower comes first, or it would hide the smaller ones.
        for (int i = 0; i < 3; i++) pencil.Fill(Motifs.Flower(new(64, 36), 40 - i * 11 + open * 8, 5 + i), Greenery.Blossoms[i].Mix(Tint.Of("#1c4a52"), 0.3f - i * 0.1f));
        pencil.Dot(new(64, 36), 6 + open * 2, Tint.Of("#ffe08a"));
    }

    private static IEnumerable<XElement> Things()
    {
        XElement petals = Specks.Wonder(Specks.Petal, """
            count 130; from -6 4.4 -5; to 6 5.6 -0.9; way 0.1 -0.42 0; spread 0.15 0.1 0.05; sway 0.3; spin 0.35; life 13; size 0.05
            colors #ff9cbd, #fff0f4, #ffc0d4, #ffd9a0
            """);
        // The jets start just over the upper bowl, which ends at 0.85. Read as speed, acceleration
        // and seconds, 3.3 up against 6 down for 1.25 brings a drop to about 0.31, the height of
        // the pool. Invariant keeps the decimal point in every culture.
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            petals.Add(Specks.Part("Fountain", Specks.Water, FormattableString.Invariant($"""
                count 160; from {side * 5.5f - 0.02f} 0.86 -1.37; to {side * 5.5f + 0.02f} 0.88 -1.33; way 0 3.3 0
                spread 0.62 0.25 0.62; gravity 6; life 1.25; size 0.05; trail 0.05; colors #c8f4ff, #8ad8f0, #ffffff
                """)));
        // The fountains are children of the petals, so one element carries all three.
        return [petals];
    }
}
