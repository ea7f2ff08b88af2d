/*
 * Paints the row of huts, the bar made from a boat and the tufts of grass on the beach. PaintHuts
 * sets the places and the order: what comes later covers what came before, so the tufts go last,
 * over the feet of the huts. Each body is painted and given to LightBook.Hide before the openings
 * in it are painted and given to LightBook.Add. Finds is the palette for the goods on the shelves,
 * the bottles and the notes on the bar.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Beach;

/// <content>Huts on stilts. In summer people sleep in them, at the market they sell what they found there.</content>
internal static partial class BeachArea
{
    /// <summary>
    /// PaintBoatBar takes the first six by index for its notes, so the list must not get shorter
    /// than that.
    /// </summary>
    private static readonly string[] Finds = ["#ff7f9a", "#ffd166", "#5fd0c0", "#8fa6ff", "#fffaf0", "#ffa36a", "#c9a4f0", "#9fd08a"];

    private static void PaintHuts(Scenery scene, LightBook lights)
    {
        (float X, string Wall, string Roof)[] huts =
        [
            (80, "#8fd4d8", "#ff7f8f"), (310, "#ffd07a", "#5f9fd0"), (540, "#ff9fa8", "#3fa8a0"), (2750, "#a9c0f4", "#ffb060"), (2980, "#ffb48a", "#8f78c8"),
        ];
        foreach ((float x, string wall, string roof) in huts) PaintHut(scene, lights, x, Tint.Of(wall), Tint.Of(roof));
        PaintBoatBar(scene, lights, 3350);
        foreach ((float x, float size) in ((float, float)[])[(30, 1), (800, 0.9f), (2690, 0.8f), (3575, 1)]) PaintTuft(scene, new Vector2(x, 776), size);
    }

    /// <summary>
    /// The hut reaches from x to x + 196, with the roof 20 beyond on both sides. The order runs
    /// from back to front: legs and steps, front, door with its shelves, roof, round window.
    /// </summary>
    private static void PaintHut(Scenery scene, LightBook lights, float x, Tint wall, Tint roof)
    {
        const float Wide = 196, Floor = 748, Top = 512;
        float middle = x + Wide / 2;
        foreach (float leg in (float[])[14, 172]) scene.Box(x + leg, Floor, 12, 50, Wood.Shade, 3);
        // Each step is 8 wider than the one above and starts 4 further left, which keeps it in the
        // middle: 68 wide from -34, then 76 from -38.
        for (int i = 0; i < 4; i++) scene.Box(middle - 34 - i * 4, Floor + 8 + i * 12, 68 + i * 8, 7, i % 2 == 0 ? Wood : Wood.Light, 2);
        SKPath front = Shape.Polygon(new(x, Floor), new(x, Top), new(middle, Top - 92), new(x + Wide, Top), new(x + Wide, Floor));
        scene.Fill(front, wall);
        lights.Hide(front);
        scene.Pencil.Within(front, () =>
        {
            // Seven strips of 28 make up the 196 of the wall. Those at 0, 2, 4 and 6 are cream, so
            // both edges are cream and the wall colour shows three times. They start above the
            // gable and end below the floor; the clip to the front cuts them to shape.
            for (int i = 0; i < 7; i += 2) scene.Box(x + i * 28, Top - 100, 28, 360, Cream.Fade(0.92f));
            scene.GradientAcross(Shape.Box(x + Wide - 46, Top - 100, 46, 360), x + Wide - 46, x + Wide, Iron.Fade(0), Iron.Fade(0.2f));
            scene.Melt(Shape.Box(x, Top - 100, Wide, 130), Top - 30, Top + 30, Iron.Fade(0.2f), Iron.Fade(0));
        });
        // The open door shows three shelves of finds.
        SKPath door = Shape.Box(middle - 62, Top + 34, 124, Floor - Top - 34, 12);
        // The stroke runs along the middle of the edge. The fill that follows covers its inner
        // half, which leaves a frame about 4.5 wide outside. The round window is made the same
        // way.
        scene.Pencil.Stroke(door, Cream, 9);
        scene.Gradient(door, Top + 34, Floor, Tint.Of("#6a5f96"), Tint.Of("#b98a90"));
        scene.Pencil.Within(door, () =>
        {
            for (int row = 0; row < 3; row++)
            {
                float board = Top + 92 + row * 54;
                scene.Box(middle - 62, board, 124, 6, Wood);
                // Adding the row shifts the kinds by one on each shelf: the top one begins with a
                // jug, the next with a book, the third with a clock, so equal finds do not stand
                // in columns.
                for (int i = 0; i < 5; i++) PaintFind(scene, new Vector2(middle - 48 + i * 24, board), i + row);
            }
        });
        // The random part puts this value between 0.12 and 0.22, so the doors of the huts differ a
        // little.
        lights.Add(door, Tint.Of("#ffb45e"), 0.12f + scene.Next(0, 0.1f), 40, 0.5f);
        scene.Line(roof, 22, new(x - 20, Top + 16), new(middle, Top - 98));
        scene.Line(roof.Shade, 22, new(middle, Top - 98), new(x + Wide + 20, Top + 16));
        scene.Line(roof.Light, 5, new(x - 16, Top + 5), new(middle, Top - 108));
        SKPath window = Shape.Oval(middle, Top - 22, 21, 21);
        scene.Pencil.Stroke(window, Cream, 8);
        scene.Fill(window, Tint.Of("#8fb4e0"));
        lights.Add(window, Tint.Of("#ffd08a"), 0.16f, 16, 0.9f);
    }

    /// <summary>A jug, a book, a clock, a horn, a bear.</summary>
    private static void PaintFind(Scenery scene, Vector2 at, int kind)
    {
        // Picked before the kind is known. Only jug and clock use it: the books pick a colour for
        // each spine, horn and bear have a fixed one.
        Tint colour = scene.Any(Finds);
        switch (kind % 5)
        {
            case 0:
                scene.Fill(Shape.Pieces([at + new Vector2(-5, -28), at + new Vector2(-11, -14), at + new Vector2(-6, 0)], [at + new Vector2(-6, 0), at + new Vector2(6, 0)], [at + new Vector2(6, 0), at + new Vector2(11, -14), at + new Vector2(5, -28)], [at + new Vector2(5, -28), at + new Vector2(-5, -28)]), colour);
                break;
            case 1:
                // The height shrinks with the distance from the middle while the bottom stays on
                // the board: at -9 a book is 17 high, at -2 it is 24, at 5 it is 21.
                foreach (float x in (float[])[-9, -2, 5]) scene.Box(at.X + x, at.Y - 26 + MathF.Abs(x), 6, 26 - MathF.Abs(x), scene.Any(Finds), 1);
                break;
            case 2:
                scene.Fill(Shape.Oval(at.X, at.Y - 12, 11, 11), colour);
                scene.Fill(Shape.Oval(at.X, at.Y - 12, 7, 7), Cream);
                break;
            case 3:
                scene.Fill(Shape.Polygon(at + new Vector2(-2, 0), at + new Vector2(-14, -28), at + new Vector2(14, -24), at + new Vector2(3, 0)), Tint.Of("#f0b95a"));
                break;
            default:
                // Body, head and two ears. The body has its centre 8 above the board and a radius
                // of 8, so it sits right on it.
                foreach ((float x, float y, float size) in ((float, float, float)[])[(0, -8, 8), (0, -20, 7), (-6, -26, 3), (6, -26, 3)]) scene.Fill(Shape.Oval(at.X + x, at.Y + y, size, size), Tint.Of("#c98f6a"));
                break;
        }
    }

    /// <summary>Half of an old boat, set on end: lemonade by day, soup by night.</summary>
    private static void PaintBoatBar(Scenery scene, LightBook lights, float x)
    {
        const float Foot = 790, Top = 382;
        SKPath hull = Shape.Pieces([new(x - 150, Foot), new(x - 156, 620), new(x - 110, 470), new(x, Top)], [new(x, Top), new(x + 110, 470), new(x + 156, 620), new(x + 150, Foot)], [new(x + 150, Foot), new(x - 150, Foot)]);
        scene.Fill(hull, Tint.Of("#3fa0b0"));
        lights.Hide(hull);
        scene.Pencil.Within(hull, () =>
        {
            scene.Fill(Shape.Box(x - 170, 690, 340, 20), Cream);
            scene.GradientAcross(Shape.Box(x + 40, Top, 130, 420), x + 40, x + 156, Iron.Fade(0), Iron.Fade(0.34f));
        });
        SKPath inside = Shape.Pieces([new(x - 112, 700), new(x - 116, 610), new(x - 80, 500), new(x, 428)], [new(x, 428), new(x + 80, 500), new(x + 116, 610), new(x + 112, 700)], [new(x + 112, 700), new(x - 112, 700)]);
        scene.Gradient(inside, 428, 700, Tint.Of("#8a5f78"), Tint.Of("#d9a08a"));
        // The clip to the opening trims the boards, which are 240 wide, where the hull grows
        // narrower.
        scene.Pencil.Within(inside, () =>
        {
            foreach (float y in (float[])[560, 630])
            {
                scene.Box(x - 120, y, 240, 7, Wood);
                for (int i = 0; i < 9; i++)
                {
                    Tint bottle = scene.Any(Finds);
                    scene.Box(x - 98 + i * 23, y - 32, 13, 32, bottle, 4);
                    // The neck reaches from 42 to 30 above the board and the body up to 32, so
                    // they overlap by 2 and no gap shows.
                    scene.Box(x - 95 + i * 23, y - 42, 7, 12, bottle, 2);
                }
            }
        });
        lights.Add(inside, Tint.Of("#ffb45e"), 0.11f, 40, 0.5f);
        // The counter comes after the opening and hides its lower edge at 700; its front, from 716
        // to 792, covers the foot of the hull at 790.
        scene.Pencil.Tone(Shape.Box(x - 176, 694, 352, 22, 8), Wood.Light, 6);
        scene.Pencil.Tone(Shape.Box(x - 160, 716, 320, 76, 4), Wood, 8);
        for (int i = 0; i < 6; i++) scene.Fill(Motifs.NoteHead(new Vector2(x - 125 + i * 50, 756), 13), Tint.Of(Finds[i]));
        foreach ((float offset, string drink) in ((float, string)[])[(-120, "#ffd84a"), (-84, "#ff8f7a"), (96, "#9fe0a0")])
        {
            // The glasses end at 696, 2 below the top of the counter, and are painted after it, so
            // they seem to stand on it.
            scene.Box(x + offset, 664, 22, 32, Tint.Of(drink), 4);
            scene.Line(Cream, 3, new(x + offset + 12, 672), new(x + offset + 24, 650));
        }
    }

    private static void PaintTuft(Scenery scene, Vector2 foot, float size)
    {
        for (int i = 0; i < 26; i++)
        {
            float lean = scene.Next(-70, 80) * size, tall = scene.Next(60, 130) * size;
            // Three points bend a blade: with a lean of 50 and a height of 100 it passes 15 -60
            // and ends at 50 -100, so it rises steeply first and then leans over.
            scene.Pencil.Brush(
                Tint.Of(i % 3 == 0 ? "#a9cf8a" : i % 3 == 1 ? "#7fb888" : "#5f9f84"), 9 * size, Taper.End, foot + new Vector2(scene.Next(-30, 30), 0), foot + new Vector2(lean * 0.3f, -tall * 0.6f), foot + new Vector2(lean, -tall));
        }
    }
}
