/*
 * Draws the top of a near house: DrawRoof paints a chimney, then one of five gables chosen by
 * number, with helpers for tiles and dormers. The measures are taken from x, top and width, where
 * top is the upper edge of the wall and smaller y lies higher. Heights are mostly fixed while
 * horizontal positions scale with width, so a wider house gets a flatter roof.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <content>Roofs, gables, chimneys and dormers.</content>
internal sealed partial class TownHouse
{
    private void DrawRoof(float x, float top, float width, Tint wall, Tint roof, Tint accent, int gable)
    {
        float middle = x + width / 2;
        // The chimney goes first and reaches 14 below top, so that the roof painted next hides its
        // foot.
        DrawChimney(x + width * 0.76f, top - 96, roof);
        switch (gable)
        {
            case 0:
                scene.Gradient(
                    Shape.Pieces(
                        [new(x, top + 4), new(x + 8, top - 40), new(x + width * 0.22f, top - 62), new(x + width * 0.3f, top - 120), new(middle, top - 158),
                            new(x + width * 0.7f, top - 120), new(x + width * 0.78f, top - 62), new(x + width - 8, top - 40), new(x + width, top + 4)],
                        [new(x + width, top + 4), new(x, top + 4)]), top - 158, top, wall.Light.Mix(wall, 0.4f), wall);
                // Traces the same points as the gable above, apart from ends that lie 2 higher, so
                // both lists have to change together.
                scene.Line(
                    wall.Light.Mix(Tint.White, 0.4f), 11, new(x, top + 2), new(x + 8, top - 40), new(x + width * 0.22f, top - 62), new(x + width * 0.3f, top - 120),
                    new(middle, top - 158), new(x + width * 0.7f, top - 120), new(x + width * 0.78f, top - 62), new(x + width - 8, top - 40), new(x + width, top + 2));
                DrawRound(middle, top - 76, 25, wall, accent);
                break;
            case 1:
                // The rectangle after the polygon is its bounding box, from x - 16 and top - 116,
                // 120 high. Tiles fills from it, so it must cover the whole shape.
                Tiles(Shape.Polygon(new(x - 16, top + 4), new(x + width * 0.13f, top - 116), new(x + width * 0.87f, top - 116), new(x + width + 16, top + 4)), x - 16, top - 116, width + 32, 120, roof);
                scene.Box(x + width * 0.12f, top - 122, width * 0.76f, 11, roof.Light.Mix(roof, 0.5f), 5);
                for (int i = 0; i < 2; i++) DrawDormer(x + width * (0.3f + 0.4f * i), top - 12, wall, roof, accent);
                break;
            case 2:
                for (int i = 0; i < 4; i++)
                {
                    // Each tier is narrower by 0.115 of the width on both sides: for a width of
                    // 200 the four are 200, 154, 108 and 62 wide. They rise by 36 but are 42 tall,
                    // so each overlaps the one below by 6.
                    float inset = i * width * 0.115f;
                    scene.Box(x + inset, top - 36 * (i + 1), width - 2 * inset, 42, wall.Light.Mix(wall, 0.6f - i * 0.08f));
                    // Caps the exposed tread on each side and sticks out 4 beyond the tier.
                    foreach (float side in (float[])[x + inset - 4, x + width - inset - width * 0.115f]) scene.Box(side, top - 36 * (i + 1) - 6, width * 0.115f + 4, 9, wall.Light.Mix(Tint.White, 0.4f), 3);
                }
                scene.Box(middle - width * 0.06f, top - 160, width * 0.12f, 20, wall.Light.Mix(wall, 0.4f), 5);
                DrawRound(middle, top - 62, 23, wall, accent);
                break;
            case 3:
                // A terrace with pots, a parasol and somebody's washing.
                for (int i = 0; i < 11; i++) scene.Box(x + 8 + i * (width - 22) / 10, top - 44, 7, 42, wall.Light.Mix(wall, 0.3f), 3);
                scene.Box(x - 5, top - 52, width + 10, 10, wall.Light.Mix(Tint.White, 0.3f), 4);
                for (int i = 0; i < 4; i++) Plants.DrawBush(scene, new Vector2(x + width * (0.12f + i * 0.1f), top - 44), 58, Tint.Of(i % 2 == 0 ? "#6fbf7e" : "#4fa383"));
                scene.Box(x + width * 0.68f, top - 138, 6, 96, Tint.Of("#8a6f7e"));
                // The canopy reaches 65 to each side of the middle of the pole, which lies 3 right
                // of x + 0.68 * width.
                scene.Fill(Shape.Pieces([new(x + width * 0.68f - 62, top - 112), new(x + width * 0.68f - 30, top - 142), new(x + width * 0.68f + 3, top - 152), new(x + width * 0.68f + 36, top - 142), new(x + width * 0.68f + 68, top - 112)], [new(x + width * 0.68f + 68, top - 112), new(x + width * 0.68f - 62, top - 112)]), accent);
                scene.Fill(Shape.Polygon(new(x + width * 0.68f + 3, top - 152), new(x + width * 0.68f - 20, top - 112), new(x + width * 0.68f + 26, top - 112)), Tint.White);
                break;
            default:
                scene.Gradient(Shape.Polygon(new(x, top + 4), new(middle, top - 140), new(x + width, top + 4)), top - 140, top, wall.Light.Mix(wall, 0.4f), wall);
                // The left slope is light and the right one shaded. Both beams overhang the wall
                // by 18 and meet above its peak.
                scene.Line(roof, 24, new(x - 18, top + 12), new(middle, top - 144));
                scene.Line(roof.Shade, 24, new(middle, top - 144), new(x + width + 18, top + 12));
                scene.Line(roof.Light, 5, new(x - 14, top + 2), new(middle, top - 154));
                DrawRound(middle, top - 54, 24, wall, accent);
                break;
        }
    }

    /// <summary>Rows of rounded tiles, their lower edges in the shade.</summary>
    private void Tiles(SKPath shape, float x, float y, float width, float height, Tint roof) => scene.Pencil.Within(shape, () =>
    {
        scene.Gradient(shape, y, y + height, roof.Light.Mix(roof, 0.65f), roof, roof.Shade.Mix(roof, 0.4f));
        // A height of 120 gives eight rows, as 120 / 17 is just over 7. Odd rows start at 0
        // instead of -11, which shifts them by half a tile of 22. Tiles past the edges are cut off
        // by Within.
        for (int row = 0; row < height / 17; row++) for (float t = row % 2 * 11 - 11; t < width; t += 22)
        {
            scene.Pencil.Stroke(Shape.Arc(new Vector2(x + t + 11, y + row * 17), 11.5f, 15, 150), roof.Shade.Fade(0.55f), 3);
            if (scene.Chance(0.12f)) scene.Fill(Shape.Oval(x + t + 11, y + row * 17 + 3, 9, 7), roof.Light.Fade(0.55f));
        }
    });

    private void DrawChimney(float x, float y, Tint roof)
    {
        scene.Box(x, y, 34, 110, Tint.Of("#e8b9a0"));
        scene.Box(x + 22, y, 12, 110, Tint.Of("#c98f86").Mix(roof, 0.2f));
        scene.Box(x - 5, y - 8, 44, 13, Tint.Of("#fff0e0"), 4);
        // Pots are painted over the cap and overlap it by 2, so they seem to stand on it.
        foreach (float pot in (float[])[4f, 19]) scene.Box(x + pot, y - 26, 11, 20, Tint.Of("#d9785f"), 3);
    }

    /// <summary>
    /// Here x is the middle of the dormer, and foot its lower edge; the small roof peaks 104 above
    /// that.
    /// </summary>
    private void DrawDormer(float x, float foot, Tint wall, Tint roof, Tint accent)
    {
        scene.Box(x - 29, foot - 72, 58, 72, wall.Light.Mix(wall, 0.5f), 3);
        scene.Fill(Shape.Polygon(new(x - 40, foot - 68), new(x, foot - 104), new(x + 40, foot - 68)), roof.Shade);
        scene.Line(roof.Light, 5, new(x - 40, foot - 68), new(x, foot - 104));
        Glass(Shape.Box(x - 17, foot - 60, 34, 46, 6), x, foot - 60, foot - 14, null);
        scene.Box(x - 2, foot - 60, 4, 46, Tint.White);
        // The bar over the glass uses the same box for paint and for lights, so the lit window
        // stays divided. Keep the two equal.
        lights.Cover(Shape.Box(x - 2, foot - 60, 4, 46));
        scene.Box(x - 23, foot - 14, 46, 7, Tint.White.Mix(accent, 0.1f), 3);
    }
}
