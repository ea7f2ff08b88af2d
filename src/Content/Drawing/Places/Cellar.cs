/*
 * Paints a cellar club as a background and a front layer. DrawClub builds the background in a
 * fixed order: brick wall, stage, bar and piano, then the floor, then a dimming of it all, and at
 * last the lamps with their glow. DrawTables gives the candlelit tables of the front layer. The
 * colours come straight from the constants here and aren't mixed with the scene's hour, as the
 * other places do it.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The cellar where the lamplighters play: a small stage in a vault of bricks, a piano and a bar.</summary>
internal static class Cellar
{
    public static readonly Place Club = new(DrawClub, new Vector2(1090, 120), DrawTables);

    private static readonly Tint Brick = Tint.Of("#b0625e"), Wood = Tint.Of("#8a5048"), Warm = Tint.Of("#ffc46a");

    private static void DrawClub(Scenery scene)
    {
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 986, Brick.Shade, Brick, Brick.Shade);
        for (int row = 0; row < 16; row++)
        {
            // Bricks of 102 by 48 at steps of 108 by 54 leave joints of 6. Odd rows move right by
            // 54, so counting starts at -1: from 0 they would leave the first 54 units bare.
            for (int i = -1; i < 16; i++) scene.Pencil.Tone(
                Shape.Box(i * 108 + row % 2 * 54, row * 54, 102, 48, 6),
                Brick.Mix(scene.Chance(0.5f) ? Brick.Light : Brick.Shade.Shade, scene.Next(0, 0.24f)), 4);
        }
        DrawStage(scene);
        DrawBar(scene);
        DrawPiano(scene);
        // The floor starts at 812, while stage, bar and piano reach down to between 830 and 850.
        // It has to come after them to cover their lower ends.
        Ferry.DrawPlanks(scene, 812, Tint.Of("#b4705a"));
        // Dimming comes before the lamps and the glow, which would lose their brightness under it.
        scene.Dim(new Vector2(820, 380), 1180, Tint.Of("#5a3a78"));
        foreach ((float x, float y) in new[] { (190f, 150f), (640, 104), (1090, 120), (1440, 96) })
            Room.DrawLamp(scene, new Vector2(x, y), 0.72f, Tint.Of("#2f7f80"), Warm);
        scene.Glow(new Vector2(800, 900), 560, Warm, 0.35f);
    }

    /// <summary>A curtain under an arch, calm enough for whoever stands before it.</summary>
    private static void DrawStage(Scenery scene)
    {
        // The arch is symmetrical about x = 790: the x values of each pair add up to 1580, as 478
        // and 1102 do. Keep that when moving a point.
        SKPath arch = Shape.Curve(
            new(430, 830), new(430, 620), new(430, 420), new(478, 232), new(610, 110), new(790, 70), new(970, 110), new(1102, 232),
            new(1150, 420),
            new(1150, 620), new(1150, 830));
        Tint cloth = Tint.Of("#4a3a84");
        scene.Pencil.Within(arch, () =>
        {
            scene.Gradient(arch, 70, 820, cloth.Shade, cloth, cloth.Shade);
            for (int i = 0; i < 15; i++)
            {
                float x = 440 + i * 50 + scene.Next(-8, 8), wide = scene.Next(12, 24);
                scene.Box(x, 60, wide, 770, cloth.Light.Fade(0.13f), 10);
                scene.Box(x + wide, 60, wide * 0.8f, 770, cloth.Line.Fade(0.2f), 8);
            }
        });
        scene.Pencil.Stroke(arch, Brick.Shade.Shade, 46);
        scene.Pencil.Stroke(arch, Tint.Of("#e8a07a"), 34);
        // Dashes of 0.1 with gaps of 56 make a row of lights along the arch. Both strokes need the
        // same two numbers, so that each pale core stays inside its warm ring.
        scene.Pencil.Stroke(arch, Warm, 17, 0.1f, 56);
        scene.Pencil.Stroke(arch, Tint.Of("#fff3d0"), 9, 0.1f, 56);
    }

    /// <summary>Shelves of bottles before a lit wall.</summary>
    private static void DrawBar(Scenery scene)
    {
        scene.Pencil.Part(Shape.Box(1216, 250, 350, 570, 18), Wood, 12);
        scene.Gradient(Shape.Box(1236, 270, 310, 360, 10), 270, 630, Tint.Of("#ffb86a"), Tint.Of("#d8706a"));
        string[] glass = ["#3fa88a", "#f2d07a", "#c8506a", "#5a7ad0", "#f0e4f0"];
        foreach (float y in new[] { 440f, 620 })
        {
            // The loop steps forward in its body, by a bottle's random width and a gap, at least
            // 30 in all. The last bottle starts before 1520 and is at most 40 wide, so it ends
            // within the cabinet, whose edge is at 1566.
            for (float x = 1250; x < 1520;)
            {
                float width = scene.Next(25, 40), tall = scene.Next(70, 104);
                // The cast cuts off the fraction, so a number up to 4.99 gives an index from 0 to
                // 4; the limit depends on there being five colours.
                Tint colour = Tint.Of(glass[(int)scene.Next(0, 4.99f)]);
                scene.Pencil.Part(
                    Shape.Union(Shape.Box(x, y - tall, width, tall, 8), Shape.Box(x + width * 0.32f, y - tall - 30, width * 0.36f, 40, 3)),
                    colour, 5);
                scene.Box(x + width * 0.66f, y - tall + 12, 5, tall * 0.6f, Tint.White.Fade(0.5f), 2);
                x += width + scene.Next(5, 12);
            }
            scene.Box(1226, y, 330, 16, Wood.Light.Mix(Wood, 0.5f), 4);
        }
        scene.Pencil.Part(Shape.Box(1180, 664, 430, 26, 8), Wood.Light.Mix(Wood, 0.6f), 7);
        scene.Pencil.Part(Shape.Box(1200, 690, 400, 160, 4), Wood.Shade, 10);
    }

    private static void DrawPiano(Scenery scene)
    {
        Tint black = Tint.Of("#4a3464");
        scene.Pencil.Part(Shape.Box(20, 440, 350, 400, 10), black, 16);
        scene.Pencil.Part(Shape.Box(8, 424, 374, 26, 8), black.Light.Mix(black, 0.7f), 6);
        scene.Pencil.Part(Shape.Box(60, 474, 270, 96, 10), black.Shade, 8);
        for (int i = 0; i < 2; i++)
        {
            scene.Fill(
                Shape.Polygon(new(112 + i * 84, 480), new(188 + i * 84, 480), new(188 + i * 84, 572), new(112 + i * 84, 572)),
                Tint.Of("#fff2dc"));
            for (int line = 0; line < 4; line++) scene.Box(122 + i * 84, 496 + line * 18, 56, 3, Tint.Of("#b09ab8"));
        }
        scene.Pencil.Part(Shape.Box(4, 606, 392, 46, 8), black.Light.Mix(black, 0.8f), 8);
        scene.Box(22, 600, 356, 28, Tint.Of("#fff6ea"), 3);
        for (int i = 0; i < 22; i++)
        {
            scene.Box(22 + i * 16.2f, 600, 1.6f, 28, Tint.Of("#8a7a9c"));
            // Black keys are left out after the third and seventh white key of every seven, which
            // gives the groups of two and three of a real keyboard. For i = 0 the key covers 32 to
            // 41, across the joint at 38.2.
            if (i % 7 is not (2 or 6)) scene.Box(32 + i * 16.2f, 600, 9, 17, Tint.Of("#2c1c3c"), 2);
        }
        scene.Pencil.Part(Shape.Oval(310, 398, 26, 26), Warm, 6);
        scene.Glow(new Vector2(310, 398), 170, Warm, 0.7f);
        scene.Pencil.Part(Shape.Box(288, 414, 44, 12, 4), black, 3);
    }

    private static void DrawTables(Scenery scene)
    {
        foreach (float x in new[] { 120f, 1450 })
        {
            scene.Pencil.Part(Shape.Oval(x, 962, 220, 46), Tint.Of("#8a4a58"), 9);
            scene.Fill(Shape.Oval(x, 956, 196, 34), Tint.Of("#a8606a"));
            scene.Fill(
                Shape.Pieces(
                    [new(x - 34, 872), new(x + 34, 872)], [new(x + 34, 872), new(x + 40, 916), new(x + 26, 950)],
                    [new(x + 26, 950), new(x - 26, 950)], [new(x - 26, 950), new(x - 40, 916), new(x - 34, 872)]),
                Tint.Of("#ff8a5a").Fade(0.75f));
            scene.Fill(Motifs.Drop(new Vector2(x, 910), 25), Tint.Of("#ffb84a"));
            scene.Fill(Motifs.Drop(new Vector2(x, 917), 13), Tint.Of("#fff3c4"));
            scene.Pencil.Stroke(Shape.Oval(x, 872, 34, 7), Tint.Of("#ffe2c0"), 4);
            // A wide glow and a tight, paler one come last, so that the candle's light falls on
            // the glass and the table.
            scene.Glow(new Vector2(x, 906), 230, Warm, 0.9f);
            scene.Glow(new Vector2(x, 906), 60, Tint.Of("#fff3c4"), 0.9f);
        }
    }
}
