/*
 * Paints the inside of a tram and offers it as the place Car, which holds Draw as its painter.
 * Draw works from back to front: boards, windows, ceiling, rail, straps, lamps and at last the
 * bench, so a later step covers an earlier one. The wood is mixed with the hour's Near, more
 * strongly in the dark, and then handed on, so walls, frames and bench change together.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>In the town's tram: varnished wood, brass, and the houses that pass.</summary>
internal static class Tram
{
    public static readonly Place Car = new(Draw, new Vector2(1080, 130));

    private const float Sill = 636;

    private static void Draw(Scenery scene)
    {
        Tint wood = Tint.Of("#c07a4c").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.25f : 0.06f), brass = Tint.Of("#f0c060").Mix(wood, 0.15f);
        Room.DrawBoards(scene, 0, Scenery.Height, 88, wood);
        // Panes are 324 wide and 396 apart, which leaves 72 of wall between two: 368 to 440, 764
        // to 836, 1160 to 1232.
        for (int i = 0; i < 4; i++)
        {
            var pane = new SKRect(44 + i * 396, 190, 368 + i * 396, Sill);
            Room.DrawView(scene, Shape.Box(pane.Left, pane.Top, pane.Width, pane.Height, 40), new Vector2(1130, 320), 170);
            Room.DrawFrame(scene, pane, 1, 1, wood.Light.Mix(wood, 0.4f));
        }

        // The ceiling bows, with a lamp between every two windows.
        scene.Gradient(Shape.Pieces([new(-20, -20), new(1620, -20)], [new(1620, -20), new(1620, 128), new(800, 104), new(-20, 128)]), 0, 128, Tint.Of("#fff0d8").Mix(wood, 0.25f), Tint.Of("#fff0d8").Mix(wood, 0.5f));
        scene.Line(wood.Shade, 12, new(-20, 130), new(800, 106), new(1620, 130));
        scene.Line(brass, 9, new(-20, 168), new(1620, 168));
        for (int i = 0; i < 9; i++) DrawStrap(scene, new Vector2(70 + i * 186, 168), brass);
        for (int i = 0; i < 3; i++)
        {
            // 404 is the middle of the first gap between panes, and the same step of 396 keeps
            // each lamp over its gap.
            var at = new Vector2(404 + i * 396, 96);
            scene.Glow(at, 300, scene.Hour.Glow, 0.35f + 0.4f * scene.Hour.Lit);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y, 46, 22), Tint.Of("#fff6dc"), 6);
        }

        scene.Box(0, 716, Scenery.Width, 12, wood.Shade.Shade.Fade(0.6f));
        DrawBench(scene, wood);
        scene.Dim(new Vector2(1000, 330), 1350, scene.Hour.IsDark ? Tint.Of("#9a74a8") : Tint.Of("#dcb4b4"));
    }

    /// <summary>They all swing the same way: it goes round a corner.</summary>
    private static void DrawStrap(Scenery scene, Vector2 at, Tint brass)
    {
        Tint leather = Tint.Of("#7a4a44");
        Vector2 ring = at + new Vector2(13, 86);
        scene.Line(leather, 11, at, at + new Vector2(10, 60));
        // The wider dark stroke goes first, so 2 units of it stay as a rim on both sides of the
        // brass.
        scene.Pencil.Stroke(Shape.Arc(ring, 24, 0, 360), brass.Line.Fade(0.6f), 12);
        scene.Pencil.Stroke(Shape.Arc(ring, 24, 0, 360), brass, 8);
    }

    private static void DrawBench(Scenery scene, Tint wood)
    {
        Tint seat = Tint.Of("#3f8f86").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.3f : 0.1f);
        for (int i = 0; i < 5; i++)
        {
            float x = -150 + i * 396;
            scene.Pencil.Part(Shape.Box(x, 760, 372, 190, 38), seat, 14);
            // Two rows of three: button 4 is column 1, row 1, thus x + 186, the middle of a seat
            // 372 wide, and y 868.
            for (int button = 0; button < 6; button++) scene.Pencil.Dot(new Vector2(x + 62 + button % 3 * 124, 806 + button / 3 * 62), 6, seat.Shade.Shade);
        }

        scene.Box(0, 930, Scenery.Width, 60, wood.Shade.Shade);
    }
}
