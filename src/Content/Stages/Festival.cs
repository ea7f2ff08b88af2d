/*
 * Sets up the festival stage through Plan, whose callbacks draw the quay behind it, the boards and
 * the screen, build the set and list the specks. DrawPlace paints from the back to the front, so
 * its order of calls decides what hides what. Build makes one side of the quay and lets Twice
 * mirror it around the gate.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>The festival on the old quay: everybody's stage. Lanterns rise from the water, and in the end there are fireworks.</summary>
internal static class Festival
{
    private const float Horizon = 640;

    /// <summary>
    /// DrawScreen takes colours 0 to 3 from here, so there must be at least four. The fireworks
    /// have the same four written out in their text and do not follow a change.
    /// </summary>
    private static readonly Tint[] Bunting = [Tint.Of("#ff6fae"), Tint.Of("#ffd76a"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff")];

    public static readonly StagePlan Plan = new("festival", 1, "dusk", DrawPlace, static (pencil, hour) => Floors.DrawBoards(pencil, hour, Tint.Of("#6a3f9a"), 46), Build, DrawScreen, Things);

    private static void DrawPlace(Scenery scene)
    {
        Sky.Draw(scene, Horizon, 0.7f, new Vector2(560, 300));
        Sky.DrawHills(scene, Horizon, 130, 0.2f);
        Houses.DrawRow(scene, -20, 1620, Horizon + 4, 70, 0.3f);
        Town.DrawClockTower(scene, new Vector2(1180, Horizon + 4), 0.55f, 0.4f);
        Houses.DrawRow(scene, -20, 470, Horizon + 8, 104, 0.6f);
        // The two front rows leave x from 470 to 1000 free for the row behind, and this one stands
        // before the tower's foot.
        Houses.DrawRow(scene, 1000, 1620, Horizon + 8, 96, 0.55f);
        Sea.Draw(scene, Horizon + 6, Scenery.Height, 560);
        for (int i = 0; i < 9; i++) Sea.DrawShine(scene, scene.Next(0, 1600), Horizon + 8, 800, scene.Hour.Glow, scene.Next(30, 80));
        Sea.DrawFerry(scene, new Vector2(1290, 700), 0.9f);
        Sea.DrawSailboat(scene, new Vector2(250, 690), 0.55f, scene.Hour.Sky[^1]);
    }

    private static void Build(Carpenter set)
    {
        Tint steel = Tint.Of("#a79fd8"), black = Tint.Of("#2c2550");
        Rig.BuildGate(set, steel, black, 4.15f, 4.45f);
        Rig.BuildLamps(set, black, Plan.Lamp);
        Rig.BuildScreens(set, black);
        set.Twice(() =>
        {
            Rig.BuildSpeakers(set, new Vector3(4.85f, 4.3f, -1.2f), black, steel);
            // Mooring posts with a rope, and lanterns between them.
            for (int i = 0; i < 4; i++)
            {
                var foot = new Vector3(4.1f + i * 1.35f, 0, -2.55f);
                set.With(Tint.Of("#8a5f86")).Turned(foot, 7, (0.13f, 0), (0.12f, 0.75f), (0.15f, 0.78f), (0.13f, 0.9f), (0.001f, 0.92f));
                // Four posts need three ropes: the last has no neighbour to reach.
                if (i == 3) continue;
                set.With(Tint.Of("#e8c9a0"));
                // The 1.35 is the distance between posts, so the rope ends on the next one at the
                // height where it began.
                set.Rope(0.022f, foot + new Vector3(0, 0.68f, 0.1f), foot + new Vector3(0.45f, 0.44f, 0.1f), foot + new Vector3(0.9f, 0.44f, 0.1f), foot + new Vector3(1.35f, 0.68f, 0.1f));
            }

            foreach (float x in (ReadOnlySpan<float>)[5.45f, 8.15f])
            {
                // These x are those of mooring posts 1 and 3, so the thin poles rise out of their
                // tops.
                set.With(black).Bar(new(x, 0, -2.6f), new(x, 2.5f, -2.6f), 0.03f);
                set.Bar(new(x, 2.46f, -2.6f), new(x - 0.42f, 2.46f, -2.6f), 0.02f);
                Rig.BuildLantern(set, new(x - 0.4f, 2.1f, -2.6f), 0.2f, Tint.Of("#ffab54"), black);
            }
        });
        // Strings of bulbs from the middle of the gate to its posts, and flags before them.
        set.Twice(() => Rig.BuildString(set, new(0, 4.3f, -1.45f), new(4.15f, 4.15f, -1.45f), 0.55f, 15, Tint.Of("#ffe2a0"), black));
        set.Twice(() => Rig.BuildFlags(set, new(4.15f, 3.4f, -1.6f), new(8.9f, 4.1f, -2.6f), 0.5f, 11, Bunting, black));
    }

    /// <summary>Rings run outwards from a star.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#1b1546"));
        // Large ovals go first, so that smaller ones cut them into rings; odd ones have the
        // background's colour. At moment 0.5, oval 2 has radius 32.5 and oval 1 has 19.5, which
        // leaves a band 13 wide.
        for (int i = 7; i >= 0; i--) pencil.Fill(Shape.Oval(64, 36, (i + moment) * 13, (i + moment) * 13), i % 2 == 0 ? Bunting[i / 2] : Tint.Of("#1b1546"));
        pencil.Fill(Motifs.Star(new(64, 36), 13 + 3 * MathF.Sin(moment * MathF.Tau), moment * 72), new SKColor(255, 240, 200));
    }

    private static IEnumerable<XElement> Things()
    {
        XElement lanterns = Specks.Wonder(Specks.Lantern, """
            count 90; from -15 -1.2 -13; to 15 2 -6; way 0.05 0.34 0; spread 0.08 0.1 0; sway 0.3; life 26; size 0.26
            colors #ffb45a, #ff8a6a, #ffcf7a
            """);
        // The count is a whole number of groups: 520 / 65 = 8.
        lanterns.Add(Specks.Part("Fireworks", Specks.Spark, """
            count 520; group 65; from -13 7 -14; to 13 12 -13; spread 8 8 2; isRound true; drag 2; gravity 0.35; life 4.4; size 0.1; trail 0.5
            colors #ff6fae, #ffd76a, #5fe6d8, #8aa4ff, #ff9a6a, #d08aff
            """));
        return [lanterns];
    }
}
