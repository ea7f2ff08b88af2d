/*
 * Sets up the ferry stage through Plan, whose callbacks draw the sea behind it, the boards and the
 * screen, build the deck and list the specks. Build puts the yard and the sail in the middle,
 * mirrors masts, ropes, rail and funnel with Twice, then sets the two buoys. Its helpers repeat
 * the rail's height and depth, 0.95 and -2.66, as plain numbers, so these must change together.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>The deck of the night ferry, when the first light comes. Spray flies over both rails.</summary>
internal static class FerryDeck
{
    private static readonly Tint White = Tint.Of("#eef0fa"), Blue = Tint.Of("#3d4f9a"), Pink = Tint.Of("#ff6a94"), Wood = Tint.Of("#b98664"), Dark = Tint.Of("#2a2c58"), Bulb = Tint.Of("#ffe8b0");

    public static readonly StagePlan Plan = new("ferry", 6, "dawn", DrawPlace, static (pencil, hour) => Floors.DrawBoards(pencil, hour, Tint.Of("#7a5a6a"), 24), Build, DrawScreen, Things)
    {
        // Lamp 0 hangs at x = 3.5 and the next ones follow 1 m apart, so lamp 7 would be at -3.5.
        // They hang 0.32 m under the middle of the yard that Build puts at 4.62.
        Lamp = static i => new Vector3(3.5f - i, 4.3f, -1.6f), Steps = Tint.Of("#a08a9a"),
    };

    private static void DrawPlace(Scenery place)
    {
        const float horizon = 640;
        // Over the open sea all light is rosier than in the town: yellow would turn brown under coloured lamps.
        Tint rose = Tint.Of("#e0608e");
        // The copied hour and Rosy's new arrays leave the caller's colours as they were. Plan.Word
        // is read here, so this must not run while Plan is still being made: the field would be
        // null.
        var scene = new Scenery(place.Canvas, place.Hour with { Sky = Rosy(place.Hour.Sky), Water = Rosy(place.Hour.Water) }, Plan.Word);
        Sky.Draw(scene, horizon, 1.1f, new Vector2(620, 360));
        Sky.DrawHills(scene, horizon, 90, 0.1f);
        Houses.DrawRow(scene, 980, 1620, horizon + 3, 56, 0.25f);
        Sea.DrawLighthouse(scene, new Vector2(1180, horizon + 6), 0.5f);
        Sea.Draw(scene, horizon, Scenery.Height, 620);
        Sea.DrawSailboat(scene, new Vector2(250, 706), 0.7f, scene.Hour.Sky[^1]);
        for (int i = 0; i < 7; i++) Sky.DrawGull(scene, new Vector2(scene.Next(60, 1540), scene.Next(180, 480)), scene.Next(16, 38));

        Tint[] Rosy(Tint[] colours) => Array.ConvertAll(colours, colour => colour.Mix(rose, 0.34f));
    }

    private static void Build(Carpenter set)
    {
        Rig.BuildLamps(set, Dark, Plan.Lamp);
        Rig.BuildScreens(set, Blue);
        // Two masts with a yard between them, and the sail rolled up above it. No mast stands behind a head.
        set.With(Wood).Bar(new(-5.1f, 4.62f, -1.6f), new(5.1f, 4.62f, -1.6f), 0.075f, 7);
        for (int i = 0; i < 10; i++)
        {
            // The cloth swells between its ties.
            float x = -4 + i * 0.8f;
            // Each of the ten lengths is 0.8 m: two cones that swell from 0.13 to 0.19 and back,
            // so neighbours meet at 0.13. The tie's radius of 0.145 is just enough to show around
            // that seam.
            set.With(White).Bar(new(x, 4.84f, -1.66f), new(x + 0.4f, 4.82f, -1.66f), 0.13f, 9, 0.19f);
            set.Bar(new(x + 0.4f, 4.82f, -1.66f), new(x + 0.8f, 4.84f, -1.66f), 0.19f, 9, 0.13f);
            set.With(Pink).Bar(new(x - 0.025f, 4.84f, -1.66f), new(x + 0.025f, 4.84f, -1.66f), 0.145f, 9);
        }

        set.Twice(() =>
        {
            set.With(Wood).Turned(new(4.25f, 0, -1.7f), 9, (0.15f, 0), (0.12f, 5), (0.07f, 10));
            // It starts at x = 0, so the mirrored half joins it in the middle.
            Rig.BuildString(set, new(0, 6.2f, -1.7f), new(4.25f, 7.4f, -1.7f), 0.5f, 10, Bulb, Dark);
            Rig.BuildString(set, new(4.25f, 7.4f, -1.7f), new(9, 1.3f, -2.6f), 0.4f, 12, Bulb, Dark);
            BuildRatlines(set);
            BuildRail(set);
            BuildFunnel(set, new(6.5f, 0, -4.1f));
        });
        set.At(new(4.7f, 0.62f, -2.5f), () => BuildBuoy(set));
        set.At(new(-4.7f, 0.62f, -2.5f), () => BuildBuoy(set));
    }

    /// <summary>Ropes with rungs that sailors climb.</summary>
    private static void BuildRatlines(Carpenter set)
    {
        Vector3 top = new(4.3f, 6.4f, -1.75f);
        for (int i = 0; i < 4; i++) set.With(Dark).Bar(new(5.2f + i * 0.42f, 0.95f, -2.66f), top, 0.014f, 3);
        for (int i = 1; i < 13; i++)
        {
            float share = i * 0.068f;
            // Both ends go the same share of the way to the top, so a rung lies on the outer ropes
            // and gets shorter with height: 1.17 m at i = 1, 0.23 m at i = 12. The 6.46 is the
            // last rope's foot, 5.2 + 3 * 0.42.
            set.Bar(Vector3.Lerp(new(5.2f, 0.95f, -2.66f), top, share), Vector3.Lerp(new(6.46f, 0.95f, -2.66f), top, share), 0.009f, 3);
        }
    }

    private static void BuildRail(Carpenter set)
    {
        foreach ((float y, float radius) in (ReadOnlySpan<(float, float)>)[(0.95f, 0.045f), (0.64f, 0.022f), (0.34f, 0.022f)]) set.With(White).Bar(new(3.15f, y, -2.66f), new(9, y, -2.66f), radius);
        for (int i = 0; i < 8; i++) set.With(White.Shade).Bar(new(3.2f + i * 0.82f, 0, -2.66f), new(3.2f + i * 0.82f, 0.95f, -2.66f), 0.03f);
    }

    private static void BuildFunnel(Carpenter set, Vector3 foot)
    {
        set.With(White).Box(foot + new Vector3(0, 0.75f, 0), new(2.1f, 1.9f, 1.3f));
        for (int i = 0; i < 3; i++)
        {
            set.With(Tint.Of("#d8b064")).Cut(foot + new Vector3(-0.62f + i * 0.62f, 1.05f, 0.66f), 0.03f, Rig.Round(0.2f, 12));
            set.With(Bulb, 0.9f).Cut(foot + new Vector3(-0.62f + i * 0.62f, 1.05f, 0.68f), 0.03f, Rig.Round(0.145f, 12));
        }

        set.With(Blue).Box(foot + new Vector3(0, 1.75f, 0), new(2.3f, 0.12f, 1.5f));
        // Each ring's foot is the height where the one below ends: 1.8 + 0.8 = 2.6, then 3 and
        // 3.35. A changed height moves those above it.
        set.With(Pink).Turned(foot + new Vector3(0, 1.8f, 0), 12, (0.56f, 0), (0.54f, 0.8f));
        set.With(White).Turned(foot + new Vector3(0, 2.6f, 0), 12, (0.54f, 0), (0.53f, 0.4f));
        set.With(Pink).Turned(foot + new Vector3(0, 3, 0), 12, (0.53f, 0), (0.52f, 0.35f));
        // The last step goes inwards to almost no radius and closes the top; Turned gives it a
        // normal that points up.
        set.With(Dark).Turned(foot + new Vector3(0, 3.35f, 0), 12, (0.56f, 0), (0.56f, 0.2f), (0.01f, 0.18f));
    }

    private static void BuildBuoy(Carpenter set)
    {
        for (int i = 0; i < 16; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 16);
            (float next, float up) = MathF.SinCos((i + 1) * MathF.Tau / 16);
            // Two pink bars and two white ones take turns, so sixteen make eight stripes of 45
            // degrees. Bar 15 ends at the full turn, where bar 0 began.
            set.With(i % 4 < 2 ? Pink : White).Bar(new Vector3(sin, cos, 0) * 0.26f, new Vector3(next, up, 0) * 0.26f, 0.075f, 6);
        }
    }

    /// <summary>Waves, and a moon that goes over them.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#26306e"));
        pencil.Dot(new(64, 26), 13, Bulb);
        // While moment goes from 0 to 1 a row moves by 18, the distance between its waves, so the
        // loop has no jump. Odd rows run the other way. Starting at -1 keeps the left edge filled.
        for (int row = 0; row < 3; row++)
            for (int i = -1; i < 9; i++) pencil.Fill(Shape.Oval((i + (row % 2 == 0 ? moment : 1 - moment)) * 18, 54 + row * 10, 12, 11), Tint.Of("#4f7ac8").Mix(Blue, row * 0.45f));
    }

    private static IEnumerable<XElement> Things()
    {
        XElement stars = Specks.Wonder(Specks.Spark, """
            count 150; from -13 -0.8 -12; to 13 1.5 -4; way 0 0.5 0; spread 0.15 0.2 0; sway 0.25; life 12; size 0.1
            colors #fff0c8, #a8f0ff, #ffc8dc
            """);
        // The side flips the signs along x, so that spray leans to the middle from both rails: -1
        // gives from -5.4 and way 0.5. Invariant keeps the decimal point where the culture would
        // write a comma.
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            stars.Add(Specks.Part("Spray", Specks.Water, FormattableString.Invariant($"""
                count 220; from {side * 5.4f} 0 -3.3; to {side * 9.5f} 0.2 -2.9; way {-side * 0.5f} 3.6 0; spread 0.7 1.1 0.3; gravity 6
                life 1.5; size 0.03; trail 0.06; colors #ffffff, #c8f0ff, #ffe0ea
                """)));
        return [stars];
    }
}
