/*
 * Paints the four rooms of the house and their carpets. PaintRooms gives one DollHouse per room
 * two callbacks, the first for the wall along x and the second for the wall along y, and the other
 * painters here mostly serve as those callbacks. Wall pictures have the floor at 0 and negative
 * values above it, at about 100 units to a cell.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <content>Four rooms: the clocks, the music boxes, the kitchen, and where the clockmaker reads.</content>
internal static partial class WorkshopArea
{
    private static readonly string[] Spines = ["#8a5a8c", "#5a78a8", "#d8806a", "#5f9a8c", "#e0b060"];

    private static void PaintRooms(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, Origin);
        new DollHouse(scene, iso, 0, 0, 5, 3.5f, Tint.Of("#a9dccf"), Tint.Of("#d09c74")).Draw(() => PaintClocks(scene), () => PaintTallClocks(scene));
        new DollHouse(scene, iso, 6.3f, 0, 10, 3, Tint.Of("#f4c4cc"), Tint.Of("#e0b488")).Draw(() => PaintMusicBoxes(scene), () => DollHouse.DrawWindow(scene, 110, 76, 84, 38));
        new DollHouse(scene, iso, 11.3f, 0, Long, 2.8f, Tint.Of("#cfdcf4"), Tint.Of("#e8d0b0")) { HasTiles = true }.Draw(() => PaintKitchen(scene), () => DollHouse.DrawWindow(scene, 100, 70, 70, 8));
        new DollHouse(scene, iso, 0, 4.9f, 2.8f, 8.9f, Tint.Of("#e4d0f0"), Tint.Of("#c9967c")).Draw(() => DollHouse.DrawWindow(scene, 110, 72, 72, 36), () => PaintBooks(scene));
        // The carpets follow the houses so that no house paints over them. Floor units are
        // hundredths of a cell: (250, 190) lies near the middle of the first room, which is 5 by
        // 3.5 cells.
        iso.OnFloor(
            () =>
            {
                PaintCarpet(scene, new Vector2(250, 190), "#5f9a94");
                PaintCarpet(scene, new Vector2(815, 175), "#c9708a");
                PaintCarpet(scene, new Vector2(150, 690), "#8f86c4");
            }, 6);
    }

    private static void PaintCarpet(Scenery scene, Vector2 at, string colour)
    {
        scene.Fill(Shape.Box(at.X - 105, at.Y - 68, 210, 136, 10), Tint.Of(colour));
        scene.Pencil.Stroke(Shape.Box(at.X - 92, at.Y - 55, 184, 110, 6), Cream.Fade(0.8f), 5);
        scene.Fill(Motifs.Gear(at, 36, 12), Cream.Fade(0.7f));
    }

    /// <summary>No two of them agree.</summary>
    private static void PaintClocks(Scenery scene)
    {
        Small(new Vector2(48, -124), 0.26f, Clockmaker.DrawCuckoo);
        Small(new Vector2(446, -122), 0.26f, Clockmaker.DrawCuckoo);
        // Here y is a height above the floor, so the call below negates it.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(110, 132, 24), (160, 92, 17), (172, 146, 15), (222, 122, 30), (282, 88, 18), (292, 142, 20), (340, 112, 22), (392, 138, 17), (394, 90, 19)])
            Clockmaker.DrawRound(scene, new Vector2(x, -y), size);
        DollHouse.DrawShelf(scene, 90, 62, 300);
        string[] wheels = ["#f0b95a", "#e8935a", "#b9b4dc"];
        for (int i = 0; i < 11; i++) scene.Fill(Motifs.Gear(new Vector2(106 + i * 27, -62 - 11), 12, 9), Tint.Of(wheels[i % 3]));

        // Draws at zero on a moved and scaled canvas, so the picture shrinks around its own place;
        // Restore keeps the scale from reaching later drawings.
        void Small(Vector2 at, float size, Action<Scenery, Vector2> draw)
        {
            scene.Canvas.Save();
            scene.Canvas.Translate(at.X, at.Y);
            scene.Canvas.Scale(size);
            draw(scene, Vector2.Zero);
            scene.Canvas.Restore();
        }
    }

    /// <summary>Three that reach from the floor to a child's dream of the ceiling. Their pendulums are drawn by the game.</summary>
    private static void PaintTallClocks(Scenery scene)
    {
        string[] woods = ["#9a5a5f", "#b9785a", "#7f5a80"];
        for (int i = 0; i < woods.Length; i++)
        {
            float x = 66 + i * 104;
            Tint wood = Tint.Of(woods[i]);
            scene.Pencil.Tone(Shape.Box(x - 25, -112, 50, 108, 3), wood, 6);
            scene.Pencil.Tone(Shape.Polygon(new(x - 32, -106), new(x - 32, -150), new(x, -170), new(x + 32, -150), new(x + 32, -106)), wood, 6);
            // The recess stays dark and empty for the pendulum, a thing of its own that hangs
            // about 65 units down.
            scene.Box(x - 16, -98, 32, 74, wood.Shade.Shade, 5);
            Clockmaker.DrawRound(scene, new Vector2(x, -134), 21);
        }
    }

    /// <summary>Each plays another song of the town.</summary>
    private static void PaintMusicBoxes(Scenery scene)
    {
        string[] boxes = ["#ff8fa8", "#ffd166", "#5fd0c0", "#8fa6ff", "#fffaf0", "#ffa36a", "#c9a4f0"];
        foreach (float shelf in (float[])[124, 74])
        {
            DollHouse.DrawShelf(scene, 16, shelf, 332);
            for (int i = 0; i < 8; i++)
            {
                float x = 26 + i * 40;
                // Steps of 3 through 7 colours reach all seven before one returns. The upper shelf
                // goes 5, 1, 4, 0, 3, 6, 2, 5; the lower starts at 4, so boxes above each other
                // differ.
                Tint colour = Tint.Of(boxes[(i * 3 + (int)shelf) % 7]);
                scene.Pencil.Tone(Shape.Box(x, -shelf - 20, 30, 20, 3), colour, 4);
                if (i % 2 == 0) scene.Fill(Shape.Polygon(new(x, -shelf - 20), new(x + 4, -shelf - 36), new(x + 34, -shelf - 36), new(x + 30, -shelf - 20)), colour.Light);
                if (i % 2 == 0) scene.Fill(Motifs.NoteHead(new Vector2(x + 17, -shelf - 42), 6), Brass);
                scene.Line(Brass, 3, new(x + 30, -shelf - 9), new(x + 36, -shelf - 9), new(x + 36, -shelf - 15));
            }
        }
    }

    private static void PaintKitchen(Scenery scene)
    {
        // A row has nine tiles, an odd number, so i % 2 alone keeps the chequer going from row to
        // row; with an even count the colours would form columns. A pitch of 29 leaves gaps of 3.
        for (int i = 0; i < 27; i++) scene.Box(6 + i % 9 * 29, -100 + i / 9 * 29, 26, 26, i % 2 == 0 ? Tint.Of("#9fc4e8") : Cream, 2);
        scene.Box(10, -150, 248, 6, Wood, 2);
        string[] pans = ["#e8935a", "#f0b95a", "#ff8fa8", "#a9a4cc", "#5fc8c0"];
        for (int i = 0; i < pans.Length; i++)
        {
            scene.Line(Iron, 3, new(34 + i * 48, -146), new(34 + i * 48, -130));
            scene.Pencil.Tone(Shape.Oval(34 + i * 48, -116, 16 - i % 2 * 4, 16 - i % 2 * 4), Tint.Of(pans[i]), 4);
        }
    }

    private static void PaintBooks(Scenery scene)
    {
        foreach (float shelf in (float[])[128, 90, 52])
        {
            DollHouse.DrawShelf(scene, 16, shelf, 250);
            // The step is the width of each book plus 1, added at the end of the body. A last book
            // may start just under 252 and be 15 wide, so it ends at about 267, next to the
            // shelf's end at 266.
            for (float x = 22; x < 252;)
            {
                // Books of at most 31 fit under the next shelf, which is 38 higher.
                float wide = scene.Next(8, 15), tall = scene.Next(19, 31);
                scene.Box(x, -shelf - tall, wide, tall, scene.Any(Spines), 1.5f);
                scene.Box(x + 1, -shelf - tall * 0.75f, wide - 2, 3, Brass.Fade(0.8f));
                x += wide + 1;
            }
        }

        // Frame, sky and sun cover one another in this order; the frame starts at 296, clear of
        // the shelves' end at 266.
        scene.Pencil.Tone(Shape.Box(296, -150, 76, 96, 5), Brass, 4);
        scene.Gradient(Shape.Box(303, -143, 62, 82), -143, -61, Tint.Of("#ffb08a"), Tint.Of("#8f7fd0"));
        scene.Fill(Shape.Oval(334, -98, 13, 13), Cream);
    }
}
