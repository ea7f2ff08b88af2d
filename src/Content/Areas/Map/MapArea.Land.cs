/*
 * Paints the ground of the map and then hands over to the town. PaintIsland works from the bottom
 * up: the coast as a plateau, beach and quay within it, the hills, the ways, and at last the
 * houses, since each step covers part of the one before. The outlines and ways are shared with the
 * rest of the class: the town asks Coast and Beach where it may build and keeps clear of both
 * ways, and the sea lays its foam along Coast.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <content>The island: its coast, three steps of hills, a beach, a quay, and the way up to the clock.</content>
internal static partial class MapArea
{
    private const float CoastHeight = 40;

    /// <summary>
    /// The upper edge of the land. Its side hangs CoastHeight below, so whatever should follow the
    /// water line has to move this outline down first, as the sea does.
    /// </summary>
    private static readonly SKPath Coast = Shape.Blob(
        new Vector2(414, 835), new(492, 655), new(714, 526), new(999, 445), new(1329, 433), new(1659, 484), new(1944, 610), new(2124, 790), new(2064, 940), new(1809, 985),
        new(1560, 952), new(1420, 985), new(1314, 1078), new(1104, 1150), new(804, 1150), new(534, 1045)).Shared();

    private static readonly SKPath Beach = Shape.Blob(new Vector2(1764, 730), new(1929, 685), new(2109, 790), new(2052, 928), new(1809, 973), new(1689, 910)).Shared();

    private static readonly SKPath Quay = Shape.Polygon(new(520, 985), new(864, 868), new(1340, 1000), new(1254, 1090), new(1044, 1168), new(714, 1150)).Shared();

    /// <summary>Sand that shines through the water.</summary>
    private static readonly (Vector2 At, float Size)[] Shoals = [(new(640, 1306), 190), (new(1600, 1270), 300), (new(300, 420), 170), (new(2280, 520), 210), (new(1180, 1480), 150)];

    /// <summary>The lowest first.</summary>
    private static readonly (SKPath Shape, float Height)[] Hills =
    [
        (Shape.Blob(new Vector2(594, 730), new(774, 580), new(1104, 508), new(1449, 529), new(1689, 625), new(1614, 745), new(1329, 820), new(954, 850), new(699, 835)).Shared(), 30),
        (Shape.Blob(new Vector2(699, 625), new(864, 499), new(1134, 445), new(1404, 475), new(1494, 565), new(1314, 661), new(1014, 700), new(789, 700)).Shared(), 34),
        (Shape.Blob(new Vector2(759, 502), new(879, 409), new(1074, 388), new(1239, 439), new(1164, 529), new(954, 562), new(804, 553)).Shared(), 36),
    ];

    /// <summary>
    /// The third point is also the first of BeachWay, which makes the fork; move both together or
    /// the ways come apart.
    /// </summary>
    private static readonly Vector2[] ClockWay = [new(1014, 1009), new(1164, 910), new(1374, 835), new(1509, 730), new(1404, 625), new(1194, 580), new(1044, 508), new(924, 460)];
    private static readonly Vector2[] BeachWay = [new(1374, 835), new(1614, 865), new(1809, 850), new(1944, 835)];

    public static void PaintIsland(Scenery scene, LightBook lights)
    {
        (Tint grass, Tint rock) = (Tint.Of("#a9d98e"), Tint.Of("#c4a6b6"));
        Raise(scene, Coast, CoastHeight, grass, rock);
        // Beach and quay have points beyond the coast, such as the quay's lowest at 1168, and are
        // therefore held inside its outline.
        scene.Pencil.Within(Coast, () =>
        {
            PaintBeach(scene);
            PaintQuay(scene);
        });
        // The outlines in Hills are feet, while Raise wants a top. Each is lifted by its height
        // first, so that the lowest copy of its side lands on the outline as listed.
        foreach ((SKPath shape, float height) in Hills) Raise(scene, shape.Moved(0, -height), height, grass.Light.Mix(grass, 0.6f), Tint.Of("#d9bcae"));
        PaintWays(scene);
        PaintTown(scene, lights);
    }

    /// <summary>A plateau whose side shows below it.</summary>
    private static void Raise(Scenery scene, SKPath top, float height, Tint colour, Tint side)
    {
        // The side is a pile of copies, the lowest first, so that each higher one leaves only a
        // rim of two units of the last. With height 40 they lie 40, 38 and so on down to 2 below
        // the top; those from 40 to 26 are in shade, which darkens the foot.
        for (float down = height; down > 0; down -= 2) scene.Fill(top.Moved(0, down), down > height * 0.6f ? side.Shade : side);
        SKRect room = top.Bounds;
        scene.Gradient(top, room.Top, room.Bottom, colour.Light.Mix(colour, 0.5f), colour);
        scene.Pencil.Stroke(top, colour.Light.Fade(0.7f), 4);
    }

    private static void PaintBeach(Scenery scene)
    {
        Tint sand = Tint.Of("#ffe9bd");
        scene.Gradient(Beach, 690, 980, sand.Light, sand);
        for (int i = 0; i < 44; i++) scene.Box(scene.Next(1710, 2080), scene.Next(730, 960), scene.Next(26, 70), 4, sand.Shade.Fade(0.25f), 2);
        for (int i = 0; i < 16; i++) scene.Fill(Motifs.Star(new Vector2(scene.Next(1760, 2060), scene.Next(760, 940)), 7, scene.Next(0, 72)), Tint.Of(i % 2 == 0 ? "#ff9f8a" : "#ffffff").Fade(0.8f));
    }

    /// <summary>With the five lines that one walks on there.</summary>
    private static void PaintQuay(Scenery scene)
    {
        scene.Fill(Quay, Tint.Of("#f6e0cc"));
        // The lines lie 9 apart at their ends and 10 in the middle, so the five fan out a little
        // where they sag.
        for (int i = 0; i < 5; i++) scene.Line(Tint.White.Fade(0.75f), 3.4f, new(560, 1054 + i * 9), new(834, 1078 + i * 10), new(1104, 1060 + i * 10), new(1330, 1014 + i * 9));
        string[] notes = ["#ff8fb0", "#5fd8c8", "#ffc85a", "#9fa8ff"];
        // The multiplication by 3 and the remainder by 5 run before the 9, so the notes step
        // through 0, 27, 9, 36 and 18, which is the spacing of the lines. From the ninth note on
        // each is lifted 8 more, 40 for the last, because the lines climb towards the right.
        for (int i = 0; i < 13; i++) scene.Fill(Motifs.NoteHead(new Vector2(600 + i * 52, 1080 + i * 3 % 5 * 9 - MathF.Max(0, i - 7) * 8), 8), Tint.Of(notes[i % notes.Length]));
    }

    private static void PaintWays(Scenery scene)
    {
        // Both ways get their dark edge before either gets its light middle; otherwise the edge of
        // one would cut across the other at the fork. The widths 40 and 31 leave 4.5 of edge on
        // each side.
        foreach ((Tint colour, float width) in ((Tint, float)[])[(Tint.Of("#cfae9f"), 40), (Tint.Of("#fff0dc"), 31)])
        {
            scene.Line(colour, width, ClockWay);
            scene.Line(colour, width, BeachWay);
        }
        foreach (Vector2[] way in (Vector2[][])[ClockWay, BeachWay]) scene.Pencil.Stroke(Shape.Curve(way), Tint.Of("#e9c9b4"), 3, 3, 15);
    }
}
