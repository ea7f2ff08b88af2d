/*
 * Paints the ship's kitchen with a counter in front of it. DrawKitchen goes from wall to lamp:
 * boards, portholes, the shelf of jars, the stove and the pans on their rail. It then dims all of
 * that and hangs the lamp on top. The counter with soup, bread and tomatoes is a separate method
 * given to the Place. The smaller methods take a point and a size and measure their parts from
 * these.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The kitchen of the night ferry.</summary>
internal static class Galley
{
    public static readonly Place Kitchen = new(DrawKitchen, new Vector2(1080, 120), DrawCounter);

    private static readonly Tint Copper = Tint.Of("#d9824e"), Steel = Tint.Of("#a8b2cc"), Brass = Tint.Of("#e0b468"),
        Wood = Tint.Of("#a8714c");

    private static void DrawKitchen(Scenery scene)
    {
        Room.DrawBoards(scene, 0, 600, 128, Tint.Of("#f0cfa6"));
        Room.DrawBoards(scene, 600, 900, 128, Tint.Of("#5f9aa0"));
        // This strip covers the seam at 600 between the boards of the wall and those below.
        scene.Box(0, 590, 1600, 18, Tint.Of("#fff0d8"), 5);
        DrawPorthole(scene, new Vector2(232, 268), 138);
        DrawPorthole(scene, new Vector2(836, 268), 138);

        // The shelf follows the portholes, because a jar can rise to about y 399 with its lid and
        // the portholes reach down to 406.
        Room.DrawShelf(scene, 40, 1010, 500, Wood);
        string[] jars = ["#e8744a", "#7ab86a", "#f4c04a", "#5aa0c8", "#c86a8a", "#f0e2c8"];
        float at = 62;
        // The loop counts room, not jars: widths and gaps are random, and it stops once the next
        // jar would start at 940 or later. The index i only picks the colour, and its 6 must match
        // the length of jars.
        for (int i = 0; at < 940; i++)
        {
            float width = scene.Next(46, 72);
            DrawJar(scene, new Vector2(at, 500), width, scene.Next(52, 88), Tint.Of(jars[i % 6]));
            at += width + scene.Next(8, 26);
        }
        DrawStove(scene);
        scene.Line(Brass.Shade, 9, new(1140, 118), new(1580, 118));
        float[] pans = [52, 66, 44, 58];
        // Hooks are 112 apart, less than the first two pans need side by side (52 + 66), so the
        // later pan lies partly over the earlier one.
        for (int i = 0; i < pans.Length; i++) DrawPan(scene, new Vector2(1196 + i * 112, 118), pans[i], i % 2 == 0 ? Copper : Steel);
        scene.Dim(new Vector2(1020, 330), 1250, scene.Hour.IsDark ? Tint.Of("#8a5a86") : Tint.Of("#d8a8a4"));
        // The lamp comes after the dimming, which would otherwise darken its light too.
        Room.DrawLamp(scene, new Vector2(1050, 96), 0.9f, Tint.Of("#2f8a90"), Tint.Of("#ffd890"));
    }

    private static void DrawPorthole(Scenery scene, Vector2 at, float size)
    {
        // Three circles make the ring: brass at full size, a dark groove at 0.82 and the pane at
        // 0.76. The view is held inside the pane, so its boxes may be larger than the glass.
        SKPath pane = Shape.Oval(at.X, at.Y, size * 0.76f, size * 0.76f);
        scene.Fill(Shape.Oval(at.X - 8, at.Y + 14, size, size), Wood.Shade.Fade(0.35f));
        scene.Pencil.Part(Shape.Oval(at.X, at.Y, size, size), Brass, 12);
        scene.Fill(Shape.Oval(at.X, at.Y, size * 0.82f, size * 0.82f), Brass.Shade.Shade);
        scene.Pencil.Within(pane, () =>
        {
            scene.Gradient(Shape.Box(at.X - size, at.Y - size, size * 2, size * 1.25f), at.Y - size, at.Y + size * 0.25f, scene.Hour.Sky);
            Clouds.DrawOne(scene, at + new Vector2(-0.6f, -0.1f) * size, size * 0.9f, 0.8f);
            // The water begins at 0.22 while the sky reaches down to 0.25, so no gap can show at
            // the horizon.
            scene.Gradient(
                Shape.Box(at.X - size, at.Y + size * 0.22f, size * 2, size), at.Y + size * 0.22f, at.Y + size * 0.8f, scene.Hour.Water);
            Sea.DrawShine(scene, at.X + size * 0.2f, at.Y + size * 0.22f, at.Y + size * 0.75f, scene.Hour.Sky[^1].Light, size * 0.4f);
            // A slanted band of faint white over sky and sea makes the pane look like glass, so it
            // has to be the last thing in it.
            scene.Fill(
                Shape.Polygon(
                    at + new Vector2(-0.1f, -0.8f) * size, at + new Vector2(0.2f, -0.8f) * size, at + new Vector2(-0.5f, 0.8f) * size,
                    at + new Vector2(-0.8f, 0.8f) * size),
                Tint.White.Fade(0.14f));
        });
        // Bolts sit at 0.91, the middle of the brass between 0.82 and 1.
        for (int i = 0; i < 8; i++) scene.Pencil.Dot(at + Motifs.Way(i * 45 + 22) * size * 0.91f, size * 0.04f, Brass.Shade.Shade);
    }

    /// <summary>
    /// The foot is the lower left corner of the jar, not its middle, which lets the caller step
    /// along the shelf by width.
    /// </summary>
    private static void DrawJar(Scenery scene, Vector2 foot, float width, float tall, Tint food)
    {
        scene.Pencil.Part(Shape.Box(foot.X, foot.Y - tall, width, tall, 11), food, 8);
        scene.Box(foot.X + 3, foot.Y - tall + 4, width - 6, tall * 0.24f, Tint.White.Fade(0.4f), 7);
        scene.Box(foot.X + width * 0.72f, foot.Y - tall + 10, width * 0.12f, tall * 0.62f, Tint.White.Fade(0.45f), 3);
        scene.Box(foot.X + width * 0.16f, foot.Y - tall * 0.6f, width * 0.5f, tall * 0.32f, Tint.Of("#fff6e4"), 3);
        // The lid starts 13 above the jar and is 15 high, so it overlaps the glass by 2.
        scene.Pencil.Part(Shape.Box(foot.X + 4, foot.Y - tall - 13, width - 8, 15, 4), Wood, 4);
    }

    private static void DrawPan(Scenery scene, Vector2 hook, float size, Tint metal)
    {
        // The upper rim of the pan always hangs 88 below the hook whatever its size; the handle
        // reaches to 100, and the pan, drawn later, hides its end.
        Vector2 middle = hook + new Vector2(0, 88 + size);
        scene.Line(metal.Line, 13, hook + new Vector2(0, 6), hook + new Vector2(0, 100));
        scene.Line(metal.Shade, 8, hook + new Vector2(0, 6), hook + new Vector2(0, 100));
        scene.Pencil.Part(Shape.Oval(middle.X, middle.Y, size, size), metal, size * 0.18f);
        scene.Fill(Shape.Oval(middle.X, middle.Y, size * 0.76f, size * 0.76f), metal.Shade);
        scene.Pencil.Stroke(Shape.Arc(middle, size * 0.6f, -80, 70), metal.Light, size * 0.09f);
    }

    /// <summary>An iron stove with a fire behind its door, and a hood that takes the steam.</summary>
    private static void DrawStove(Scenery scene)
    {
        Tint iron = Tint.Of("#54587e");
        scene.Pencil.Part(Shape.Box(1130, 560, 420, 340, 22), iron, 18);
        scene.Pencil.Part(Shape.Box(1110, 540, 460, 32, 10), iron.Light.Mix(iron, 0.6f), 8);
        scene.Pencil.Part(Shape.Box(1180, 640, 250, 150, 20), iron.Shade, 10);
        scene.Box(1204, 664, 202, 100, Tint.Of("#ff9a4a"), 14);
        // The glow is centred on the fire and laid before the bars of the door, which therefore
        // stay dark in front of it.
        scene.Glow(new Vector2(1305, 714), 250, Tint.Of("#ffb45a"), 0.8f);
        for (int i = 0; i < 5; i++) scene.Box(1218 + i * 40, 664, 8, 100, iron.Shade);
        foreach (float y in new[] { 640f, 700, 760 }) scene.Pencil.Part(Shape.Oval(1490, y, 17, 17), Brass, 5);
        // A kettle with its spout to the left.
        scene.Line(iron, 8, new(1420, 462), new(1440, 398), new(1500, 398), new(1520, 462));
        // The spout goes before the body, which covers its root between x 1404 and 1426.
        scene.Pencil.Part(Shape.Polygon(new(1378, 452), new(1394, 446), new(1426, 498), new(1418, 524)), Copper, 5);
        scene.Pencil.Part(
            Shape.Pieces(
                [new(1404, 541), new(1412, 480), new(1470, 450), new(1528, 480), new(1536, 541)], [new(1536, 541), new(1404, 541)]),
            Copper, 12);
        scene.Pencil.Part(Shape.Oval(1470, 446, 11, 9), iron, 3);
    }

    private static void DrawCounter(Scenery scene)
    {
        scene.Gradient(Shape.Box(-10, 868, 1620, 130), 868, 986, Wood, Wood.Shade);
        // The edge of the counter, 856 to 880, is laid over the top of its front, which starts at
        // 868.
        scene.Box(-10, 856, 1620, 24, Wood.Light.Mix(Wood, 0.4f), 8);
        for (int i = 0; i < 5; i++) scene.Line(
            Wood.Line.Fade(0.25f), 3, new(i * 380 - 60, 906 + i % 2 * 34), new(i * 380 + 190, 910 + i % 2 * 30));

        DrawSoup(scene, 1060);
        scene.Pencil.Part(Shape.Box(70, 838, 330, 22, 8), Tint.Of("#e0b07c"), 6);
        scene.Pencil.Part(Shape.Oval(180, 812, 84, 36), Tint.Of("#f0b060"), 12);
        for (int i = 0; i < 4; i++) scene.Line(Tint.Of("#b8743a"), 6, new(126 + i * 32, 792), new(144 + i * 32, 816));
        foreach (float x in new[] { 304f, 350 })
        {
            scene.Pencil.Part(Shape.Oval(x, 818, 25, 22), Tint.Of("#f2704e"), 7);
            scene.Fill(Motifs.Leaf(new Vector2(x, 797), 11, -60), Tint.Of("#5fa86a"));
        }
    }

    /// <summary>
    /// The pot is built around its middle, x, while all heights are fixed, so it can only be moved
    /// sideways.
    /// </summary>
    private static void DrawSoup(Scenery scene, float x)
    {
        Tint red = Tint.Of("#ee6060");
        // The handles come first, so the side of the pot covers their inner ends, 128 from the
        // middle.
        foreach (int side in new[] { -1, 1 }) scene.Pencil.Part(Shape.Box(x + side * 150 - 22, 752, 44, 24, 11), red.Shade, 4);
        scene.Pencil.Part(
            Shape.Pieces(
                [new(x - 132, 734), new(x + 132, 734)], [new(x + 132, 734), new(x + 124, 826), new(x + 92, 862)],
                [new(x + 92, 862), new(x - 92, 862)],
                [new(x - 92, 862), new(x - 124, 826), new(x - 132, 734)]),
            red, 18);
        // The rim, 142 by 22, hides the straight upper edge of the pot at 734; the smaller oval of
        // soup leaves a ring of it showing.
        scene.Pencil.Part(Shape.Oval(x, 734, 142, 22), red.Light.Mix(red, 0.5f), 6);
        scene.Fill(Shape.Oval(x, 736, 124, 15), Tint.Of("#f8b85a"));
        scene.Box(x + 90, 764, 13, 60, Tint.White.Fade(0.45f), 6);
        // Three wisps 52 apart rise from 716 to 530, swaying right, left and right again, and are
        // painted over the finished pot.
        foreach (float steam in new[] { x - 36, x + 16, x + 68 }) scene.Pencil.Brush(
            Tint.White.Fade(0.4f), 20, Taper.Both, new(steam, 716), new(steam + 26, 660), new(steam - 18, 600), new(steam + 14, 530));
    }
}
