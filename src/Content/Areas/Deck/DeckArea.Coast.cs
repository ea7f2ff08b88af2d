/*
 * Paints what lies beyond the water as seen from the ship: far ridges, then the town on its hill
 * and a rock with a lighthouse. Trees and houses are strewn with draws from the scene, but the
 * rows of houses run from far to near, so that each one can cover the feet of the row behind. The
 * middle is left open between the two sides.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <content>The town as one sees it from the sea, and the islands before it.</content>
internal static partial class DeckArea
{
    private static readonly string[] Walls = ["#ffd9b3", "#f9b9a4", "#fff0d6", "#cfe8dc", "#f7c9d4", "#ffe0a0"], Roofs = ["#d9795f", "#c97a86", "#b8708f"];

    private static void PaintCoast(Scenery scene, LightBook lights)
    {
        Vector2[] far = [new(300, 420), new(560, 350), new(820, 330), new(1060, 380), new(1300, 350), new(1640, 400), new(1860, 500)];
        Vector2[] right = [new(2240, 502), new(2420, 460), new(2640, 440), new(2900, 380), new(3300, 400)];
        foreach (Vector2[] ridge in (Vector2[][])[far, right])
            scene.Gradient(Shape.Pieces(ridge, [ridge[^1], new Vector2(ridge[^1].X, 520), new Vector2(ridge[0].X, 520)]), 320, 512, Tint.Of("#a3b0e0"), Tint.Of("#cfdaf2"));
    }

    /// <summary>On the left the town with its tower, on the right a rock with the lighthouse. Between them the sun goes down.</summary>
    private static void PaintShore(Scenery scene, LightBook lights)
    {
        const int Trees = 80, Rows = 4;
        scene.Gradient(
            Shape.Pieces([new(340, 330), new(820, 352), new(1240, 376), new(1560, 452), new(1740, 506)], [new(1740, 506), new(1740, 516), new(340, 516)]), 370, 510, Tint.Of("#a2cfa0"), Tint.Of("#7fb3ac"));
        for (int i = 0; i < Trees; i++)
        {
            float x = scene.Next(380, 1480), size = scene.Next(7, 14);
            // Up to 1200 the trees keep one base height; past it they sink by 0.16 per unit with
            // the falling hill, which makes 44.8 at 1480.
            scene.Fill(Shape.Oval(x, 392 + MathF.Max(0, x - 1200) * 0.16f + scene.Next(0, 30), size, size * 1.2f), Tint.Of(i % 2 == 0 ? "#6fa892" : "#8cc49a"));
        }

        for (int row = 0; row < Rows; row++)
        {
            float foot = 436 + row * 24, end = 1390 + row * 100;
            // The header has no step: x moves on inside, by a house's width and a small gap, even
            // when Chance leaves the plot empty.
            for (float x = 380 + scene.Next(0, 24); x < end;)
            {
                float width = scene.Next(20, 34);
                if (scene.Chance(0.84f)) FarHouse.Draw(scene, lights, x, foot + 4, width, scene.Next(26, 42), scene.Any(Walls), scene.Any(Roofs));
                x += width + scene.Next(0, 5);
            }

            // The foot at 488 is that of the houses in row 2 (484 + 4). Row 3 is drawn afterwards,
            // so the nearest houses stand in front of the tower.
            if (row == 2) ClockTower.Draw(scene, lights, new Vector2(1420, 488), 0.42f);
        }

        scene.Box(340, 506, 1410, 8, Tint.Of("#a8a6c8"), 4);
        scene.Fill(Shape.Blob(new Vector2(2290, 512), new(2350, 478), new(2440, 470), new(2540, 484), new(2620, 512), new(2450, 520)), Tint.Of("#8f9ac0"));
        scene.Fill(Shape.Blob(new Vector2(2320, 510), new(2370, 486), new(2440, 480), new(2500, 510)), Tint.Of("#b9c0dc"));
        Lighthouse.Draw(scene, lights, 2440, 480, 0.8f);
    }
}
