/*
 * Offers the parts that rooms are put together from, each painted straight onto the scene it is
 * given. DrawView fills a pane with the outdoors and DrawFrame lays glints, bars, frame and sill
 * over it, so a window needs the view first. Within each method the order is back to front as
 * well: shadows and light come before the solid things that cover them.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what many rooms have: walls, windows, shelves and lamps.</summary>
internal static class Room
{
    /// <summary>Boards or panels of a wall, each a little different.</summary>
    public static void DrawBoards(Scenery scene, float top, float foot, float width, Tint colour)
    {
        scene.Gradient(Shape.Box(0, top, Scenery.Width, foot - top), top, foot, colour.Light.Mix(colour, 0.7f), colour, colour.Shade);
        // The first board starts outside the left edge, so the wall begins with a cut one. The
        // width must be above zero, or x never advances and the loop does not end.
        for (float x = -width * 0.3f; x < Scenery.Width; x += width)
        {
            scene.Box(x, top, width, foot - top, (scene.Chance(0.5f) ? colour.Light : colour.Shade.Shade).Fade(scene.Next(0, 0.16f)));
            // A dark line and a light one beside it make the joint look like a groove.
            scene.Box(x, top, 3.5f, foot - top, colour.Line.Fade(0.32f));
            scene.Box(x + 3.5f, top, 3, foot - top, colour.Light.Fade(0.3f));
        }
    }

    /// <summary>A pane with the sky, the sun and the town behind it.</summary>
    /// <param name="sun">Where it stands at noon.</param>
    public static void DrawView(Scenery scene, SKPath pane, Vector2 sun, float houses)
    {
        // The bounds only serve to place things; the pane itself is what Within gets, since clouds
        // and houses may reach beyond its edges.
        SKRect room = pane.Bounds;
        scene.Pencil.Within(pane, () =>
        {
            scene.Gradient(pane, room.Top, room.Bottom, scene.Hour.Sky);
            if (scene.Hour.IsDark)
            {
                // Stars keep to the upper half of the pane, away from the houses.
                for (int i = 0; i < 45; i++) scene.Pencil.Dot(
                    new Vector2(scene.Next(room.Left, room.Right), scene.Next(room.Top, room.MidY)), scene.Next(0.8f, 2.6f),
                    Tint.White.Fade(0.8f));
            }
            // Sunk moves the sun from its noon height at 0 to the height of the roofs at 1. It is
            // painted before the cloud and houses, which can therefore cover it.
            Sky.DrawSun(scene, sun with { Y = float.Lerp(sun.Y, room.Bottom - houses, scene.Hour.Sunk) });
            Clouds.DrawOne(scene, new Vector2(room.Left + room.Width * 0.08f, room.Top + room.Height * 0.36f), room.Width * 0.36f, 0.85f);
            Houses.DrawRow(scene, room.Left - 20, room.Right + 20, room.Bottom - houses * 0.4f, houses * 0.8f, 0.25f);
            Houses.DrawRow(scene, room.Left - 40, room.Right + 20, room.Bottom + houses * 0.3f, houses, 0.5f);
        });
    }

    /// <summary>The frame and its bars, a sill, and the light that the glass throws back.</summary>
    public static void DrawFrame(Scenery scene, SKRect pane, int columns, int rows, Tint wood)
    {
        for (int i = 0; i < 2; i++)
        {
            // Two slanting glints, the second narrower: they start at 0.14 and 0.64 of the width,
            // and the farther one ends at 0.86 on top, still inside the pane.
            float x = pane.Left + pane.Width * (0.14f + i * 0.5f), wide = pane.Width * (0.1f - i * 0.04f);
            scene.Fill(
                Shape.Polygon(
                    new(x + pane.Width * 0.16f, pane.Top), new(x + pane.Width * 0.16f + wide, pane.Top), new(x + wide, pane.Bottom),
                    new(x, pane.Bottom)),
                Tint.White.Fade(0.13f));
        }
        // Bars stand only between the parts: 3 columns give two bars, 1 gives none. Subtracting 6
        // centres the 12 wide bar.
        for (int i = 1; i < columns; i++) scene.Box(pane.Left + pane.Width * i / columns - 6, pane.Top, 12, pane.Height, wood);
        for (int i = 1; i < rows; i++) scene.Box(pane.Left, pane.Top + pane.Height * i / rows - 6, pane.Width, 12, wood);
        SKPath edge = Shape.Box(pane.Left - 11, pane.Top - 11, pane.Width + 22, pane.Height + 22, 14);
        // The edge lies 11 outside the pane, so the 30 wide stroke reaches 4 units into it and
        // leaves no gap. The 20 wide stroke above leaves a 5 unit dark rim on both sides.
        scene.Pencil.Stroke(edge, wood.Shade, 30);
        scene.Pencil.Stroke(edge, wood, 20);
        scene.Box(pane.Left - 44, pane.Bottom + 14, pane.Width + 88, 24, wood.Light.Mix(wood, 0.5f), 6);
        scene.Box(pane.Left - 36, pane.Bottom + 38, pane.Width + 72, 12, wood.Shade.Shade.Fade(0.5f), 6);
    }

    /// <summary>A board on two brackets, with its shadow on the wall.</summary>
    public static void DrawShelf(Scenery scene, float from, float to, float y, Tint wood)
    {
        scene.Box(from + 8, y + 18, to - from, 26, wood.Shade.Shade.Fade(0.28f), 8);
        // Both brackets end 34 from their end of the board; the right one starts at to - 48
        // because it is 14 wide.
        foreach (float x in new[] { from + 34, to - 48 }) scene.Fill(
            Shape.Pieces([new(x, y + 14), new(x + 14, y + 14)], [new(x + 14, y + 14), new(x + 12, y + 62), new(x, y + 66)]), wood.Shade);
        scene.Box(from, y, to - from, 20, wood, 5);
        scene.Box(from, y, to - from, 6, wood.Light.Mix(wood, 0.4f), 3);
    }

    /// <summary>A lamp that hangs from the ceiling and lights what is under it.</summary>
    public static void DrawLamp(Scenery scene, Vector2 at, float size, Tint shade, Tint glow)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y) * size;
        // The cord runs 900 * size upwards, so a small lamp hung low may not reach the top edge.
        scene.Line(shade.Line, 5 * size, P(0, -900), P(0, -44));
        scene.Glow(at, 480 * size, glow, 0.6f);
        scene.Beam(P(0, 6), P(0, 560), 250 * size, glow, 0.22f);
        scene.Pencil.Part(
            Shape.Pieces([P(-62, 6), P(-46, -30), P(-14, -44), P(14, -44), P(46, -30), P(62, 6)], [P(62, 6), P(-62, 6)]), shade, 10 * size);
        scene.Fill(Shape.Oval(at.X, at.Y + 7 * size, 60 * size, 9 * size), glow.Light);
        scene.Fill(Shape.Oval(at.X, at.Y + 14 * size, 19 * size, 17 * size), Tint.Of("#fffbe8"));
    }
}
