/*
 * Paints three background layers of the rooftop area: mountains, the town around its bay, and the
 * roofs just below the terrace. Paint hands PaintPeaks, PaintValley and PaintRoofs to the book as
 * callbacks, and these call the other painters here. Within a layer, later shapes lie over earlier
 * ones, so the order of calls is the order of depth. Sizes, gaps and colours of the houses are
 * drawn from the scene at random, so an extra draw shifts the choices for all that follows it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Rooftop;

/// <content>Mountains, and the town as it falls away towards the sea.</content>
internal static partial class RooftopArea
{
    private static void PaintPeaks(Scenery scene, LightBook lights)
    {
        (float X, float Top, float Wide)[] peaks =
            [(260, 330, 560), (620, 240, 640), (980, 330, 520), (1220, 440, 420), (2300, 470, 400), (2520, 350, 520), (2860, 190, 720), (3240, 270, 620), (3480, 200, 560)];
        // The mountains share the base 690, and a later entry covers an earlier one where they
        // overlap.
        foreach ((float x, float top, float wide) in peaks) Mountain.Draw(scene, x, top, wide, 690);
    }

    /// <summary>Two arms of the town, and the bay between them.</summary>
    private static void PaintValley(Scenery scene, LightBook lights)
    {
        // The arms end at x 1830 and 2070, which leaves 240 units of bay, with the lighthouse at
        // 2020 between them.
        PaintArm(scene, lights, 180, 1830, 470);
        PaintArm(scene, lights, 3460, 2070, 490);
        Lighthouse.Draw(scene, lights, 2020, 640, 0.36f);
        scene.Fill(Shape.Oval(2020, 642, 34, 6), Tint.Of("#9a9cc4"));
    }

    /// <summary>
    /// The high outer end is at from and the low end by the bay at to; from may be the larger, as
    /// in the right arm.
    /// </summary>
    private static void PaintArm(Scenery scene, LightBook lights, float from, float to, float top)
    {
        const int Rows = 7;
        SKPath land = Shape.Pieces(
            [new(from, top), new(float.Lerp(from, to, 0.4f), top + 20), new(float.Lerp(from, to, 0.75f), top + 84), new(to, 690)], [new(to, 690), new(to, 810), new(from, 810)]);
        scene.Gradient(land, top, 760, Tint.Of("#a6d6a0"), Tint.Of("#7db5a8"));
        (float left, float right) = (MathF.Min(from, to), MathF.Max(from, to));
        // Each row stands 32 lower than the one before and is painted over it, so nearer houses
        // cover farther ones.
        for (int row = 0; row < Rows; row++)
        {
            for (float x = left + scene.Next(0, 30); x < right;)
            {
                // The share runs from 0 at the outer end to 1 at the bay, whichever way the arm
                // points. On the right arm x 2765 gives -695 / -1390 = 0.5, so the foot in row 0
                // is 490 + 34 + 170 * 0.25 = 566.5. Squaring makes the slope gentle at first and
                // steep near the water.
                float width = scene.Next(24, 42), share = (x - from) / (to - from), foot = top + 34 + 170 * MathF.Pow(Math.Clamp(share, 0, 1), 2) + row * 32;
                // The last 2% before the bay get no house, only the green oval that also fills the
                // places left out by chance.
                if (scene.Chance(0.82f) && share < 0.98f) FarHouse.Draw(scene, lights, x, foot, width, scene.Next(30, 52), scene.Any(Walls), scene.Any(Roofs));
                else scene.Fill(Shape.Oval(x + 8, foot - 14, 12, 15), Tint.Of("#6fae92"));
                x += width + scene.Next(0, 9);
            }
        }
    }

    /// <summary>The roofs of the street below. One could almost step on them.</summary>
    private static void PaintRoofs(Scenery scene, LightBook lights)
    {
        foreach ((float foot, float open) in ((float, float)[])[(745, 300), (820, 190)])
        {
            for (float x = 100 + scene.Next(0, 60); x < 3520;)
            {
                float width = scene.Next(104, 168), middle = x + width / 2;
                // Houses whose middle is within open of x 1860 are left out, so the valley shows
                // between them: 1560 to 2160 in the first row, 1670 to 2050 in the second.
                if (MathF.Abs(middle - 1860) > open)
                {
                    FarHouse.Draw(scene, lights, x, foot, width, scene.Next(96, 170), scene.Any(Walls), scene.Any(Roofs));
                    if (scene.Chance(0.4f)) PaintAerial(scene, x + width * 0.3f, foot - 170);
                }

                // Moves on even where no house was drawn, or the loop would never leave the gap.
                // The least step is 104 - 6 = 98.
                x += width + scene.Next(-6, 10);
            }
        }

        ClockTower.Draw(scene, lights, new Vector2(1610, 850), 0.8f);
        PaintMill(scene, lights, 1390, 790);
        Tint air = Tint.Of("#e6ecf8");
        var melting = SKShader.CreateLinearGradient(new SKPoint(0, 690), new SKPoint(0, 820), [air.Fade(0), air.Fade(0.4f)], SKShaderTileMode.Clamp);
        // SrcATop tints only what this layer has already painted, so the haze must come last and
        // leaves the open gap clear.
        scene.Pencil.Fill(Shape.Box(40, 690, 3540, 140), melting, SKBlendMode.SrcATop);
    }

    private static void PaintAerial(Scenery scene, float x, float foot)
    {
        scene.Line(Iron.Fade(0.8f), 2.4f, new(x, foot + 60), new(x, foot - 44));
        // Each bar is 9 lower and 6 shorter than the one above, from 38 wide down to 20, with its
        // right end 4 higher.
        for (int i = 0; i < 4; i++) scene.Line(Iron.Fade(0.8f), 2, new(x - 19 + i * 3, foot - 40 + i * 9), new(x + 19 - i * 3, foot - 44 + i * 9));
    }

    /// <summary>Its sails are turned by the game.</summary>
    private static void PaintMill(Scenery scene, LightBook lights, float x, float foot)
    {
        Tint wall = Tint.Of("#fff2e0");
        scene.GradientAcross(Shape.Polygon(new(x - 62, foot), new(x - 40, foot - 260), new(x + 40, foot - 260), new(x + 62, foot)), x - 50, x + 60, wall, wall.Shade);
        foreach (float y in (float[])[220, 140])
        {
            SKPath pane = Shape.Box(x - 11, foot - y, 22, 34, 11);
            scene.Fill(pane, Tint.Of("#7f93c4"));
            lights.Add(pane, halo: 12);
        }

        // The hood starts 4 below the top of the wall, so no slit shows between them.
        Vector2[] hood = [new(x - 50, foot - 256), new(x - 34, foot - 300), new(x, foot - 322), new(x + 34, foot - 300), new(x + 50, foot - 256)];
        scene.Gradient(Shape.Pieces(hood, [hood[^1], hood[0]]), foot - 322, foot - 256, Rose.Light, Rose);
    }
}
