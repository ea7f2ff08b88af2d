/*
 * Paints the ground of the beach and the two layers nearest the viewer: a sagging row of coloured
 * bulbs above and tufts of grass below. Depth comes from a factor that grows with y, so marks
 * lower in the picture come out larger. The sand is built up in order, later marks lying over
 * earlier ones. The bulbs go into the scene and the light book alike, while sand and grass leave
 * the light book untouched.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Beach;

/// <content>Sand with ripples, shells and footprints, and what is right before the viewer.</content>
internal static partial class BeachArea
{
    private static void PaintSand(Scenery scene, LightBook lights)
    {
        // The sea eats into it in the middle.
        Vector2[] edge = [new(-20, 700), new(500, 706), new(900, 736), new(1500, 752), new(2100, 750), new(2600, 728), new(3000, 704), new(3620, 700)];
        scene.Gradient(Shape.Pieces(edge, [edge[^1], new Vector2(Width + 20, Low), new Vector2(-20, Low)]), 700, 1300, Sand, Tint.Of("#ffd9ac"), LowSand);
        for (int i = 0; i < 210; i++)
        {
            // The power 1.5 crowds the ripples toward the far edge: a draw of 0.25 gives 0.125, so
            // y is 865 and near about 1.02. Over the whole range near runs from 0.73 to 3.04.
            float y = 790 + 600 * MathF.Pow(scene.Next(0, 1), 1.5f), near = (y - 600) / 260, x = scene.Next(-60, Width), long1 = scene.Next(50, 170) * near;
            scene.Line((i % 3 == 0 ? Tint.White : Tint.Of("#c98a7a")).Fade(scene.Next(0.1f, 0.3f)), 3.4f * near, new(x, y), new(x + long1 * 0.3f, y - 5 * near), new(x + long1 * 0.7f, y + 4 * near), new(x + long1, y));
        }

        for (int i = 0; i < 90; i++)
        {
            float y = scene.Next(800, 1380), near = (y - 560) / 300;
            Vector2 at = new(scene.Next(0, Width), y);
            // The index i % 8 goes up to 7 here and in PaintTune, so Finds must hold at least
            // eight colours.
            if (i % 3 == 0) scene.Fill(Motifs.Star(at, 11 * near, i * 20), Tint.Of("#ff9f7a").Fade(0.85f));
            else if (i % 3 == 1) scene.Fill(Shape.Oval(at.X, at.Y, 8 * near, 5 * near), Tint.Of(Finds[i % 8]).Fade(0.7f));
            else scene.Fill(Shape.Oval(at.X, at.Y, 12 * near, 3 * near), Tint.Of("#b9786a").Fade(0.18f));
        }

        PaintSteps(scene, 900, 1010, 2700, 930);
        PaintSteps(scene, 200, 1150, 1700, 1060);
        PaintTune(scene, new Vector2(1330, 960), 1000);
        Tint shadow = Tint.Of("#6a4f8a");
        // 80 + 104 puts a shadow at 184, 6 left of the lamp pool at 190 in Lights. The other four
        // pair up likewise, so move both together.
        foreach (float x in (float[])[80, 310, 540, 2750, 2980]) scene.Fill(Shape.Oval(x + 104, 800, 124, 15), shadow.Fade(0.3f));
        scene.Fill(Shape.Oval(3360, 796, 190, 18), shadow.Fade(0.32f));
    }

    /// <summary>Somebody has come this way, and was in no hurry.</summary>
    private static void PaintSteps(Scenery scene, float x, float y, float toX, float toY)
    {
        // One step for each whole 76 units: 900 to 2700 gives 23. A shorter path, or one that runs
        // to the left, gives no steps, and the division by count below is then not reached.
        int count = (int)((toX - x) / 76);
        for (int i = 0; i < count; i++)
        {
            float share = (float)i / count, at = float.Lerp(x, toX, share), line = float.Lerp(y, toY, share) + 26 * MathF.Sin(share * 9) + (i % 2 == 0 ? -9 : 9);
            scene.Fill(Shape.Oval(at, line, 15, 6), Tint.Of("#a9685f").Fade(0.26f));
            scene.Fill(Shape.Oval(at + 17, line - 1, 5, 4), Tint.Of("#a9685f").Fade(0.26f));
        }
    }

    /// <summary>Five lines that somebody drew with a stick, and a tune of shells on them.</summary>
    private static void PaintTune(Scenery scene, Vector2 at, float wide)
    {
        const float Apart = 17;
        Tint groove = Tint.Of("#a9685f");
        for (int line = 0; line < 5; line++)
        {
            Vector2[] way = [.. Enumerable.Range(0, 21).Select(i => On(i / 20f, line))];
            // The white copy lies 3 lower and goes first, so that it shows as a lit lip under the
            // groove.
            scene.Line(Tint.White.Fade(0.5f), 5, [.. way.Select(static it => it + new Vector2(0, 3))]);
            scene.Line(groove.Fade(0.5f), 5, way);
        }

        // Counted in lines from the top one, which is 0; 2.5 lies between the third and the
        // fourth.
        float[] tune = [3, 2, 1, 2.5f, 0.5f, 1, 2, 0, 1.5f, 3];
        for (int i = 0; i < tune.Length; i++)
        {
            Vector2 head = On((i + 0.8f) / tune.Length, tune[i]);
            scene.Line(groove.Fade(0.6f), 5, head + new Vector2(17, -2), head + new Vector2(21, -42));
            scene.Fill(Shape.Oval(head.X + 2, head.Y + 5, 22, 11), groove.Fade(0.35f));
            scene.Fill(Motifs.NoteHead(head, 19), Tint.Of(Finds[i % 8]));
        }

        Vector2 On(float share, float line) => at + new Vector2(share * wide - line * 9, line * Apart + 9 * MathF.Sin(share * 7 + line * 0.3f));
    }

    private static void PaintBulbs(Scenery scene, LightBook lights)
    {
        const float Span = 900;
        string[] colours = ["#ffe2a0", "#ffb0a8", "#a9e8dc", "#ffd07a", "#c9c0ff"];
        // Each span starts where the last one ended, at height -36, so the seven spans join into
        // one line.
        for (float start = -1000; start < 4700; start += Span)
        {
            scene.Line(Iron, 6, [.. Enumerable.Range(0, 13).Select(i => On(i / 12f))]);
            for (int i = 1; i < 8; i++)
            {
                Vector2 at = On(i / 8f) + new Vector2(0, 30);
                scene.Box(at.X - 8, at.Y - 32, 16, 18, Iron, 4);
                SKPath bulb = Shape.Oval(at.X, at.Y, 20, 23);
                Tint colour = Tint.Of(colours[i % 5]);
                scene.Fill(bulb, colour.Light);
                lights.Add(bulb, colour, 0.1f + 0.012f * i, 46, 0.95f);
            }

            // A parabola that adds nothing at either end and 74 at share 0.5, so the middle hangs
            // at y = 38.
            Vector2 On(float share) => new(start + share * Span, -36 + 4 * 74 * share * (1 - share));
        }
    }

    /// <summary>Dune grass, and a shell in it.</summary>
    private static void PaintGrass(Scenery scene, LightBook lights)
    {
        foreach (float root in (float[])[-360, 860, 2600, 3800])
        {
            for (int i = 0; i < 40; i++)
            {
                float x = root + scene.Next(-240, 240), lean = scene.Next(-130, 150), tall = scene.Next(150, 330);
                // The roots at 1200 lie under the 1180 given for this layer, and the tallest tip,
                // at 870, stays below its upper 800.
                scene.Pencil.Brush(Tint.Of(i % 3 == 0 ? "#a9cf8a" : i % 3 == 1 ? "#6fae86" : "#4f9080"), 24, Taper.End, new Vector2(x, 1200), new Vector2(x + lean * 0.3f, 1200 - tall * 0.6f), new Vector2(x + lean, 1200 - tall));
            }

            scene.Pencil.Tone(Shape.Scallops(root + 250, 1140, 62, 50, 9, 0.16f), Tint.Of("#ffc4b0"), 10);
        }
    }
}
