/*
 * Describes one stage as a StagePlan: the fields at the top hold its data, and the methods are
 * handed over as delegates that run only when pictures, model or template are made. DrawPlace and
 * DrawFloor paint into canvases that StageTextures prepares, while Build sets up solid things
 * around the mast, and DrawScreen and Things supply the screens' picture and the floating specks.
 * Only the four colours and Plan itself are shared, and nothing changes them. Build reads the
 * lamps' places back from Plan, so yard and wires follow when the lamps are moved.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>The platform of the old radio tower, high above the town at night. Whatever is sung there goes out on every frequency.</summary>
internal static class Tower
{
    private static readonly Tint Red = Tint.Of("#e2607c"), White = Tint.Of("#e6e0f6"), Dark = Tint.Of("#262150"), Light = Tint.Of("#7af0e0");

    /// <summary>
    /// The lamps hang in a shallow arch: the outermost, i = 0 and 7, at 4.5 - 0.06 × 12.25 = 3.765
    /// m, the middle two at 4.485 m.
    /// </summary>
    public static readonly StagePlan Plan = new("tower", 2, "night", DrawPlace, DrawFloor, Build, DrawScreen, Things)
    {
        Lamp = static i => new Vector3(3.5f - i, 4.5f - 0.06f * (i - 3.5f) * (i - 3.5f), -1.5f), Steps = Tint.Of("#7f86c4"),
    };

    private static void DrawPlace(Scenery scene)
    {
        const float horizon = 640;
        Sky.Draw(scene, horizon, 0.8f, new Vector2(430, 200));
        Sky.DrawHills(scene, horizon, 110, 0.1f);
        Sea.Draw(scene, horizon, 740, 430);
        foreach ((float x, float size) in (ReadOnlySpan<(float, float)>)[(1260, 0.62f), (1480, 0.4f), (120, 0.45f)])
        {
            Town.DrawRadioTower(scene, new Vector2(x, horizon + 6), size, scene.Hour.Layer(0.35f));
            // StageTextures paints the place a second time with Glow set to Near and keeps the
            // difference as lights, so these waves shine there wherever Glow is the brighter. They
            // fade from 0.27 to 0.06; a fifth would fall below zero.
            for (int i = 1; i <= 4; i++) scene.Pencil.Stroke(Shape.Arc(new Vector2(x, horizon - 260 * size), i * 62 * size, -60, 120), scene.Hour.Glow.Fade(0.34f - i * 0.07f), 4);
        }

        // The town lies far below.
        Houses.DrawRow(scene, -10, 1620, 742, 62, 0.4f);
        // Rows go from far to near, since each later one paints over what stands behind it.
        Houses.DrawRow(scene, -10, 1620, 820, 92, 0.62f);
        Houses.DrawRow(scene, -10, 1620, 960, 150, 0.8f);
    }

    /// <summary>Steel plates with the rings of a signal.</summary>
    private static void DrawFloor(Pencil pencil, Hour hour)
    {
        Tint steel = Floors.Dark(hour, Tint.Of("#40509a"));
        Floors.DrawPlates(pencil, steel, 150, 135);
        for (int i = 1; i < 9; i++) pencil.Stroke(Shape.Oval(900, 160, i * 105, i * 105), Light.Fade(0.16f - i * 0.012f), 7);
    }

    private static void Build(Carpenter set)
    {
        Rig.BuildLamps(set, Dark, Plan.Lamp);
        Rig.BuildScreens(set, Dark);
        BuildMast(set);
        // A yard carries the lamps, and wires go from the mast to the corners.
        set.With(White);
        // Seven bars join eight lamps, so i + 1 ends at the last lamp, 7.
        for (int i = 0; i < 7; i++) set.Bar(Plan.Lamp(i) + new Vector3(0, 0.25f, 0), Plan.Lamp(i + 1) + new Vector3(0, 0.25f, 0), 0.035f);
        set.Twice(() =>
        {
            // Everything in here is placed at positive x, and Twice gives the other side its copy.
            // The wire starts at 0.5 because the mast is that wide at 7.4 m: 1.35 - 7.4 × 0.115 =
            // 0.499.
            set.With(Dark).Bar(new(0.5f, 7.4f, -3.6f), Plan.Lamp(0) + new Vector3(0.1f, 0.25f, 0), 0.012f, 3);
            set.Bar(new(0.4f, 9.4f, -3.6f), new(8.6f, 0.1f, -2.5f), 0.014f, 3);
            // Lights hang at the ninths of the wire above, without its ends. Both lines repeat the
            // same two points, so they must be changed together.
            for (int i = 1; i < 9; i++) set.With(Light, 1).Ball(Vector3.Lerp(new(0.4f, 9.4f, -3.6f), new(8.6f, 0.1f, -2.5f), i / 9f), 0.035f, 6);
            // A dish is built opening upwards, and bow tips it over.
            set.At(new(5.6f, 2.5f, -2.3f), () => BuildDish(set, 0.85f), -24, bow: 62);
            set.At(new(7.5f, 3.7f, -2.6f), () => BuildDish(set, 0.55f), -38, bow: 50);
            set.With(White.Shade).Bar(new(5.6f, 0, -2.4f), new(5.6f, 2.4f, -2.4f), 0.05f);
            set.Bar(new(7.5f, 0, -2.7f), new(7.5f, 3.6f, -2.7f), 0.045f);
            BuildHorns(set, new(4.35f, 3.5f, -1.6f));
            // The rail begins just beside the upper step, which ends at 3, and reaches 3.2 + 7 ×
            // 0.83 = 9.01, the edge of the floor. Its eight posts stand where the seven pieces
            // meet.
            for (int i = 0; i < 7; i++) set.With(i % 2 == 0 ? Red : White).Bar(new(3.2f + i * 0.83f, 0.9f, -2.72f), new(4.03f + i * 0.83f, 0.9f, -2.72f), 0.035f);
            for (int i = 0; i < 8; i++) set.With(Red.Shade).Bar(new(3.2f + i * 0.83f, 0, -2.72f), new(3.2f + i * 0.83f, 0.9f, -2.72f), 0.025f);
        });
    }

    /// <summary>Four legs that lean towards each other, red and white by turns.</summary>
    private static void BuildMast(Carpenter set)
    {
        // Nine floors reach from -0.6 to 9.75 m, where half the width is still 0.23. An eleventh
        // would end at 12.05 m with a negative width, and the legs would cross.
        const int floors = 9;
        for (int i = 0; i < floors; i++)
        {
            (float low, float high) = (i * 1.15f - 0.6f, (i + 1) * 1.15f - 0.6f);
            (float wide, float next) = (Half(low), Half(high));
            Vector3[] foot = Corners(wide, low), top = Corners(next, high);
            for (int leg = 0; leg < 4; leg++)
            {
                set.With(i % 2 == 0 ? Red : White).Bar(foot[leg], top[leg], 0.05f, 5);
                set.With((i % 2 == 0 ? Red : White).Shade).Bar(top[leg], top[(leg + 1) % 4], 0.028f, 4);
                // Each side gets one diagonal. The second, which makes a cross, is only for even
                // legs: these are the wide sides, to the front and the back.
                set.Bar(foot[leg], top[(leg + 1) % 4], 0.02f, 3);
                if (leg % 2 == 0) set.Bar(foot[(leg + 1) % 4], top[leg], 0.02f, 3);
            }

            // Warning lights sit on top of these two floors, at 4 m and 7.45 m.
            if (i is 3 or 6) foreach (Vector3 corner in top) set.With(Tint.Of("#ff5a6e"), 1).Ball(corner, 0.085f, 6);
        }

        set.With(White).Bar(new(0, 9.6f, -3.6f), new(0, 12, -3.6f), 0.03f);
        set.With(Tint.Of("#ff5a6e"), 1).Ball(new(0, 12, -3.6f), 0.12f);

        static float Half(float height) => 1.35f - height * 0.115f;

        // The corners go round in a ring, so (leg + 1) % 4 is always a neighbour. The mast is 0.4
        // times as deep as it is wide.
        static Vector3[] Corners(float half, float height) => [new(half, height, -3.6f + half * 0.4f), new(-half, height, -3.6f + half * 0.4f), new(-half, height, -3.6f - half * 0.4f), new(half, height, -3.6f - half * 0.4f)];
    }

    private static void BuildDish(Carpenter set, float size)
    {
        set.With(White).Turned(default, 20, (0.1f * size, -0.02f * size), (0.5f * size, 0.08f * size), (0.8f * size, 0.28f * size), (size, 0.55f * size));
        // The hollow side runs from the rim back to the middle, against the order of the outer
        // one, and lies a little higher so the two don't coincide.
        set.With(White.Shade).Turned(new(0, 0.02f, 0), 20, (size, 0.55f * size), (0.8f * size, 0.3f * size), (0.5f * size, 0.1f * size), (0.01f, 0.02f));
        set.With(Dark).Bar(default, new(0, 0.8f * size, 0), 0.02f, 4);
        set.With(Tint.Of("#ff7ab8"), 1).Ball(new(0, 0.84f * size, 0), 0.07f * size + 0.02f, 6);
    }

    /// <summary>Three loudspeakers of the kind that wakes a harbour.</summary>
    private static void BuildHorns(Carpenter set, Vector3 at)
    {
        set.With(Dark).Bar(at with { Y = 0 }, at + new Vector3(0, 0.9f, 0), 0.05f);
        for (int i = 0; i < 3; i++)
        {
            // The horns are built upright, and a bow of 90 lays them flat. They sit 0.52 m apart,
            // each turned 14 further than the one above.
            set.At(at + new Vector3(0, 0.7f - i * 0.52f, 0.1f), () =>
            {
                set.With(White).Turned(default, 10, (0.07f, 0), (0.09f, 0.2f), (0.15f, 0.36f), (0.27f, 0.46f));
                // The inside starts at 0.36 + 0.1 = 0.46, exactly at the outer rim, and goes back
                // to 0.39, where the dark piece closes the throat.
                set.With(White.Shade).Turned(new(0, 0.36f, 0), 10, (0.27f, 0.1f), (0.16f, 0.03f));
                set.With(Dark).Turned(new(0, 0.36f, 0), 10, (0.16f, 0.03f), (0.001f, 0.031f));
            }, -20 + i * 14, bow: 90);
        }
    }

    /// <summary>A wave of sound.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#10163c"));
        for (int i = 0; i < 16; i++)
        {
            // Both waves move by a full turn from moment 0 to 1, so the end meets the beginning.
            // Bars stay between 16 and 60 high, within the 72 of the picture.
            float tall = 8 + 22 * MathF.Abs(MathF.Sin(i * 0.9f + moment * MathF.Tau) * MathF.Cos(i * 0.37f - moment * MathF.Tau));
            pencil.Fill(Shape.Box(i * 8 + 1, 36 - tall, 5, tall * 2, 2), Light.Mix(Tint.Of("#ff6fae"), i / 15f));
        }
    }

    private static IEnumerable<XElement> Things()
    {
        XElement notes = Specks.Wonder(Specks.Note, """
            count 90; from -7 -0.5 -9; to 7 1 -3.4; way 0 0.75 0; spread 0.25 0.2 0.1; sway 0.3; life 12; size 0.17
            colors #7af0e0, #ff7ab8, #8aa4ff, #ffd76a
            """);
        // Signals goes inside the first part and not beside it, so the list holds a single
        // element.
        notes.Add(Specks.Part("Signals", Specks.Ring, """
            count 24; from 0 9 -4.5; to 0 11 -4; spread 2.4 1.6 0.2; isRound true; life 5; size 0.6; colors #7af0e0, #8aa4ff
            """));
        return [notes];
    }
}
