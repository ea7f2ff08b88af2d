/*
 * Paints the far side of the water in two layers: pale ridges on both sides of an open gap, and a
 * nearer shore with trees, houses, rocks and a lighthouse. Both methods work from back to front.
 * The houses come from FarHouse, which also enters their windows in the light book, so each row
 * has to be painted after the one above it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <content>What lies beyond the water.</content>
internal static partial class HarbourArea
{
    private static readonly string[] ShoreWalls = ["#ffd9b3", "#f9b9a4", "#fff0d6", "#cfe8dc", "#f7c9d4", "#ffe0a0"], ShoreRoofs = ["#d9795f", "#c97a86", "#b8708f"];

    /// <summary>Two arms of land around the bay. Between them the sea stays open, and the sun goes down there.</summary>
    private static void PaintHills(Scenery scene, LightBook lights)
    {
        (Tint far, Tint farFoot, Tint near, Tint nearFoot) = (Tint.Of("#a3b6e0"), Tint.Of("#cbd8f0"), Tint.Of("#8fb8b4"), Tint.Of("#bfdcd8"));
        // The far ridges leave the sea open from 1590 to 1900, the near ones from 1480 to 2020.
        // Their outer ends lie beyond the layer's sides at -160 and 3340.
        Ridge(far, farFoot, new(-200, 330), new(100, 300), new(360, 262), new(640, 300), new(900, 276), new(1160, 372), new(1400, 420), new(1590, 492));
        Ridge(far, farFoot, new(1900, 494), new(2060, 440), new(2200, 384), new(2380, 290), new(2560, 262), new(2760, 300), new(2950, 280), new(3360, 330));
        Ridge(near, nearFoot, new(-200, 380), new(100, 390), new(420, 372), new(760, 408), new(1080, 424), new(1330, 460), new(1480, 494));
        Ridge(near, nearFoot, new(2020, 496), new(2190, 452), new(2380, 400), new(2600, 372), new(2760, 380), new(2950, 360), new(3360, 390));

        // Every ridge is closed at 520, under the layer's lower edge of 500. The gradient runs
        // from 250 to 500 for all of them, so equal heights get equal shades.
        void Ridge(Tint top, Tint low, params Vector2[] points) => scene.Gradient(
            Shape.Pieces(points, [points[^1], new Vector2(points[^1].X, 520), new Vector2(points[0].X, 520)]), 250, 500, top, low);
    }

    private static void PaintBay(Scenery scene, LightBook lights)
    {
        const int Trees = 90, Rows = 3;
        SKPath hill = Shape.Pieces(
            [new(1990, 496), new(2120, 462), new(2300, 372), new(2520, 320), new(2760, 300), new(3100, 330), new(3460, 300)], [new(3460, 300), new(3460, 512), new(1990, 512)]);
        scene.Gradient(hill, 300, 500, Tint.Of("#9fd09a"), Tint.Of("#6fa9a0"));
        for (int i = 0; i < Trees; i++)
        {
            // Trees follow the slope: the base height is 450 at x 2220, 390 at 2540 and stays 330
            // from 2860 on, where Min stops the climb.
            float x = scene.Next(2220, 3420), y = float.Lerp(450, 330, Math.Min(1, (x - 2220) / 640)) + scene.Next(0, 60), size = scene.Next(9, 18);
            scene.Fill(Shape.Oval(x, y, size, size * 1.1f), Tint.Of(i % 3 == 0 ? "#5f9f8a" : "#7fbb8c"));
        }

        for (int row = 0; row < Rows; row++)
        {
            // Each row starts 90 farther left and stands 44 lower. x moves on even when Chance
            // paints no house, which leaves a gap.
            for (float x = 2330 - row * 90 + scene.Next(0, 20); x < 3440;)
            {
                float width = scene.Next(30, 48);
                if (scene.Chance(0.78f)) FarHouse.Draw(scene, lights, x, 408 + row * 44, width, scene.Next(34, 62), scene.Any(ShoreWalls), scene.Any(ShoreRoofs));
                x += width + scene.Next(0, 8);
            }
        }

        scene.Fill(Shape.Blob(new Vector2(1930, 500), new(1990, 476), new(2070, 474), new(2160, 484), new(2200, 504), new(2050, 512)), Tint.Of("#8f9ac0"));
        scene.Fill(Shape.Blob(new Vector2(1950, 500), new(1996, 482), new(2060, 481), new(2100, 500)), Tint.Of("#b9c0dc"));
        Lighthouse.Draw(scene, lights, 2040, 482);
    }
}
