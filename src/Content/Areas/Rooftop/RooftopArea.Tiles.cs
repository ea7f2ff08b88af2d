/*
 * Paints the terrace floor in perspective, and apart from it the pennants and lavender in the
 * foreground. PaintTiles lays a base gradient, then rows of tiles from Edge down to Low, with
 * PaintFlower on the painted ones. PaintPlan then inlays the map of the lines, and the shadows of
 * loft and station go over the floor last. Points are worked out from the fixed vanishing point,
 * so rows and seams fit without stored state.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Rooftop;

/// <content>The terrace's floor: painted tiles, and what is right before the viewer.</content>
internal static partial class RooftopArea
{
    private static readonly string[] Flags = ["#fffaf2", "#5fc8c0", "#ff8fa8", "#ffd36a", "#8fa6ff"];

    /// <summary>Rows grow towards the viewer. Every other tile carries a flower with four petals.</summary>
    private static void PaintTiles(Scenery scene, LightBook lights)
    {
        const float Vanishing = 1800, Far = 420;
        scene.Gradient(Shape.Box(0, Edge - 10, Width, Low - Edge + 10), Edge, 1300, Tint.Of("#f4dcc8"), Tint.Of("#dcb4ac"), Tint.Of("#b98f9c"));
        int row = 0;
        for (float y = Edge + 6; y < Low; row++)
        {
            // Sizes follow the distance below the line at 420. At y = 820, near is 400, wide 120,
            // next 860 and grow 1.1; the next row is then 132 wide, again 1.1 times, so the seams
            // meet. Edge + 6 must be greater than Far, or y would never reach Low.
            float near = y - Far, wide = near * 0.3f, next = y + near * 0.1f, grow = (next - Far) / near;
            // Tiles are counted from the vanishing point, with negative i to its left. The row
            // reaches 1800 to both sides, plus about two tiles to spare.
            for (int i = (int)(-Vanishing / wide) - 2; i < Vanishing / wide + 2; i++)
            {
                float from = i * wide, to = from + wide - 3;
                // Lower edges spread away from the vanishing point, so a tile that is outside at
                // its upper edge is even further out at its lower one.
                if (Vanishing + to < -60 || Vanishing + from > Width + 60) continue;
                SKPath tile = Shape.Polygon(new(Vanishing + from, y), new(Vanishing + to, y), new(Vanishing + to * grow, next - 2), new(Vanishing + from * grow, next - 2));
                // Comparing with 0 also holds for negative i, where the remainder may be -1, so
                // the chequered pattern runs on across the middle.
                bool isPainted = (i + row) % 2 == 0;
                scene.Fill(tile, isPainted ? Tint.Of("#fff6ea").Fade(0.62f) : Brick.Light.Fade(scene.Next(0.2f, 0.4f)));
                // The middle of the upper edge is moved out by the average of 1 and grow, which
                // gives the tile's middle at half its height.
                if (isPainted) PaintFlower(scene, new Vector2(Vanishing + (from + to) / 2 * (1 + grow) / 2, (y + next) / 2), wide * 0.4f, (next - y) * 0.4f);
            }

            y = next;
        }

        PaintPlan(scene, new Vector2(1760, 956));
        Tint shadow = Tint.Of("#5a4f8a");
        // These are the loft's 90 to 610 widened by 10, and the station's 2390 to 3250 widened by
        // 14. Whoever moves either in PaintTerrace must change them here.
        foreach ((float from, float to) in ((float, float)[])[(80, 620), (2376, 3264)])
            scene.Melt(Shape.Box(from, Edge, to - from, 44), Edge, Edge + 44, shadow.Fade(0.46f), shadow.Fade(0));
    }

    /// <summary>All lines of the cable cars, inlaid, so that one can walk from stop to stop. Here they meet in a note.</summary>
    private static void PaintPlan(Scenery scene, Vector2 at)
    {
        (Tint Colour, Vector2[] Stops)[] lines =
        [
            (Tint.Of("#ffc23f"), [new(-560, 150), new(-380, 150), new(-190, 0), new(0, 0), new(190, 0), new(330, -130), new(520, -130)]),
            (Teal, [new(-500, -140), new(-300, -140), new(-130, -140), new(0, 0), new(150, 160), new(330, 160), new(580, 160)]),
            (Rose, [new(-130, 210), new(0, 0), new(130, -210)]),
        ];
        scene.Canvas.Save();
        scene.Canvas.Translate(at.X, at.Y);
        // Squashes the plan so that it lies flat on the floor: its circles become ovals, and 276
        // up becomes about 127. Stops are given before squashing, and Restore must follow or the
        // shadows would be squashed too.
        scene.Canvas.Scale(1, 0.46f);
        scene.Fill(Shape.Oval(0, 0, 680, 276), Cream.Fade(0.5f));
        scene.Pencil.Stroke(Shape.Oval(0, 0, 680, 276), Tint.White.Fade(0.8f), 12);
        scene.Pencil.Stroke(Shape.Oval(0, 0, 652, 254), Teal.Fade(0.5f), 6);
        foreach ((Tint colour, Vector2[] stops) in lines)
            for (int i = 1; i < stops.Length; i++) scene.Line(colour.Fade(0.75f), 24, stops[i - 1], stops[i]);
        // A second pass, so that no line runs over a stop. The three lines share the stop at the
        // origin, which the large note then covers.
        foreach ((Tint colour, Vector2[] stops) in lines)
            foreach (Vector2 stop in stops)
            {
                scene.Fill(Shape.Oval(stop.X, stop.Y, 24, 24), colour);
                scene.Fill(Shape.Oval(stop.X, stop.Y, 14, 14), Tint.White);
            }

        scene.Fill(Shape.Oval(0, 0, 64, 64), Tint.White);
        scene.Fill(Motifs.NoteHead(Vector2.Zero, 38), Rose);
        scene.Canvas.Restore();
    }

    private static void PaintFlower(Scenery scene, Vector2 at, float wide, float high)
    {
        Tint blue = Tint.Of("#5f8fd0");
        // A y of 0 marks the petals at the sides, which are broad and flat; the other two are
        // narrow and tall.
        foreach ((float x, float y) in ((float, float)[])[(-0.45f, 0), (0.45f, 0), (0, -0.5f), (0, 0.5f)])
            scene.Fill(Shape.Oval(at.X + x * wide, at.Y + y * high, wide * (y == 0 ? 0.42f : 0.2f), high * (y == 0 ? 0.24f : 0.46f)), blue.Fade(0.5f));
        scene.Fill(Shape.Oval(at.X, at.Y, wide * 0.16f, high * 0.2f), Tint.Of("#ffc85a").Fade(0.8f));
    }

    private static void PaintPennants(Scenery scene, LightBook lights)
    {
        const float Span = 840;
        for (float start = -1000; start < 4700; start += Span)
        {
            scene.Line(Iron, 6, [.. Enumerable.Range(0, 13).Select(i => On(i / 12f))]);
            // Seven flags hang at eighths of the span, which leaves both ends free. Each is 0.09
            // of 840 wide, about 76, with 105 from one to the next.
            for (int i = 1; i < 8; i++)
            {
                (Vector2 a, Vector2 b) = (On(i / 8f - 0.045f), On(i / 8f + 0.045f));
                Tint colour = Tint.Of(Flags[i % Flags.Length]);
                // Each piece starts where the last one ended and the final one returns to a, which
                // closes the outline.
                SKPath flag = Shape.Pieces([a, b], [b, b + new Vector2(16, 46), b + new Vector2(4, 92)], [b + new Vector2(4, 92), a + new Vector2(8, 84)], [a + new Vector2(8, 84), a + new Vector2(14, 40), a]);
                scene.Fill(flag, colour);
                // The box starts at the flag's middle and is larger than the half it shades; the
                // clip trims it to the cloth.
                scene.Pencil.Within(flag, () => scene.Fill(Shape.Box((a.X + b.X) / 2, a.Y, 80, 110), colour.Shade.Fade(0.45f)));
            }

            // A parabola that sags 70: y is -46 at shares 0 and 1, and 24 at 0.5. Neighbouring
            // spans therefore meet at the same point.
            Vector2 On(float share) => new(start + share * Span, -46 + 4 * 70 * share * (1 - share));
        }
    }

    private static void PaintLavender(Scenery scene, LightBook lights)
    {
        string[] tones = ["#a98ae8", "#c4a4f4", "#8f78d4"];
        foreach (float root in (float[])[-340, 880, 2740, 3840])
        {
            for (int i = 0; i < 34; i++)
            {
                float x = root + scene.Next(-260, 260), lean = scene.Next(-50, 50), tall = scene.Next(120, 260);
                scene.Line(Tint.Of("#5f9f86"), 8, new(x, 1190), new(x + lean * 0.4f, 1190 - tall * 0.6f), new(x + lean, 1190 - tall));
                // Seven blossoms go down from the tip in steps of 14, while the lean shrinks by 5%
                // each time so that they stay near the stem. The 3 must match the number of tones.
                for (int k = 0; k < 7; k++) scene.Fill(Shape.Oval(x + lean * (1 - k * 0.05f), 1190 - tall + k * 14, 12, 10), Tint.Of(tones[(i + k) % 3]));
            }
        }
    }
}
