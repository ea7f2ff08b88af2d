/*
 * Paints the three distant layers seen over the terrace wall: peaks, two hillsides with trees and
 * houses, and the roofs of the lower town. StreetArea.Paint registers the three entry methods as
 * separate layers. Each paints from back to front, and all leave the middle low or open so that
 * the view to the water stays clear. Walls and Roofs are the palettes from which the hillsides and
 * the lower town pick at random.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Street;

/// <content>What one sees over the wall: the lower town, the bay, and mountains on both sides of it.</content>
internal static partial class StreetArea
{
    private static readonly string[] Walls = ["#ffd2a6", "#f6b49c", "#ffe9c4", "#c4dfd8", "#f4bfd0", "#ffdc94", "#cfc6ee"], Roofs = ["#c9707a", "#a9689a", "#d98a66", "#7f7cc0"];

    /// <summary>Peaks with snow, lower towards the middle: there the sun goes down.</summary>
    private static void PaintPeaks(Scenery scene, LightBook lights)
    {
        (float X, float Top, float Wide)[] peaks =
        [
            (430, 300, 480), (720, 240, 500), (1010, 300, 460), (1260, 250, 520), (1520, 290, 480), (1730, 400, 340), (1880, 490, 240),
            (2290, 500, 260), (2440, 430, 320), (2680, 310, 420), (2960, 240, 480), (3230, 310, 440), (3440, 260, 400),
        ];
        // Later peaks cover earlier ones, so the order of the list decides which slope lies in
        // front. All stand on 600.
        foreach ((float x, float top, float wide) in peaks) Mountain.Draw(scene, x, top, wide, 600);
    }

    /// <summary>Two hillsides with houses, and the open water between them.</summary>
    private static void PaintSlopes(Scenery scene, LightBook lights)
    {
        PaintSlope(scene, lights, 300, 1700);
        PaintSlope(scene, lights, 3560, 2110);
    }

    /// <summary>
    /// Both high and low are x positions: the hill is tall at high and runs down to low. As high
    /// may lie on either side, one method paints both slopes, and 1700 to 2110 stays open between
    /// them.
    /// </summary>
    private static void PaintSlope(Scenery scene, LightBook lights, float high, float low)
    {
        const int Rows = 6, Trees = 90;
        SKPath hill = Shape.Pieces(
            [new(high, 330), new(float.Lerp(high, low, 0.35f), 360), new(float.Lerp(high, low, 0.7f), 480), new(low, 620)], [new(low, 620), new(low, 770), new(high, 770)]);
        scene.Gradient(hill, 320, 700, Tint.Of("#93c79c"), Tint.Of("#6b9fa4"));
        // Trees are painted before the houses, which therefore stand in front of them.
        for (int i = 0; i < Trees; i++)
        {
            float share = scene.Next(0, 0.9f), size = scene.Next(10, 20);
            scene.Fill(
                Shape.Oval(float.Lerp(high, low, share), HillAt(share) + scene.Next(-4, 130), size, size * 1.25f), Tint.Of(i % 2 == 0 ? "#5f9f8a" : "#7fbb8c"));
        }

        for (int row = 0; row < Rows; row++)
        {
            float from = MathF.Min(high, low), end = MathF.Max(high, low);
            for (float x = from + scene.Next(0, 40); x < end;)
            {
                // Share works in both directions, since both differences change sign together: on
                // the right slope x = 2835 gives -725 / -1450 = 0.5.
                float width = scene.Next(38, 64), share = (x - high) / (low - high), foot = HillAt(share) + 52 + row * 46;
                // The limit of 700 thins the rows towards the water: at share 0 even the sixth row
                // stands at 618, while at share 1 only the first fits, at 668.
                if (scene.Chance(0.74f) && foot < 700) FarHouse.Draw(scene, lights, x, foot, width, scene.Next(48, 84), scene.Any(Walls), scene.Any(Roofs));
                x += width + scene.Next(2, 16);
            }
        }

        // Follows the ridge of the hill shape closely, from 336 to 616, so a change to one needs a
        // change to the other. Without the clamp a negative share would make the power NaN.
        static float HillAt(float share) => 336 + 280 * MathF.Pow(Math.Clamp(share, 0, 1), 2.1f);
    }

    /// <summary>Roofs right below the wall. The clock tower looks over them.</summary>
    private static void PaintLowTown(Scenery scene, LightBook lights)
    {
        float left = 200, right = 3500;
        (float Foot, float Gap)[] rows = [(730, 300), (775, 180), (830, 0)];
        for (int row = 0; row < rows.Length; row++)
        {
            (float foot, float gap) = rows[row];
            // Stands between the second and third rows, so the front row, whose foot is 60 lower,
            // hides its base.
            if (row == 2) ClockTower.Draw(scene, lights, new Vector2(1585, 770), 0.92f);
            for (float x = left; x < right;)
            {
                float width = scene.Next(84, 132), middle = x + width / 2;
                // The view to the water stays free.
                bool isOpen = MathF.Abs(middle - 1930) < gap;
                if (!isOpen) FarHouse.Draw(scene, lights, x, foot, width, scene.Next(80, 128) - row * 8, scene.Any(Walls), scene.Any(Roofs));
                x += width + scene.Next(-4, 8);
            }
        }

        Tint air = Tint.Of("#e9e4f6");
        var melting = SKShader.CreateLinearGradient(new SKPoint(0, 690), new SKPoint(0, 800), [air.Fade(0), air.Fade(0.4f)], SKShaderTileMode.Clamp);
        // SrcATop tints only what is already painted, so the haze veils the roofs and leaves the
        // open view transparent.
        scene.Pencil.Fill(Shape.Box(left, 690, right - left, 110), melting, SKBlendMode.SrcATop);
    }
}
