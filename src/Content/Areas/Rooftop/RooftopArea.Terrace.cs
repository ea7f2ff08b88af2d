/*
 * Paints the buildings that stand on the roof, with Edge as their common ground line and heights
 * subtracted from it. PaintTerrace sets the order: rails first, then loft, chimneys and tank, and
 * the station last, so later ones cover earlier ones. Only the loft and the station get the
 * LightBook. Positions are fixed numbers, and PaintTiles repeats some of them for the shadows on
 * the floor.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Rooftop;

/// <content>What is built on the roof: the station's hall, a loft under glass, chimneys, a tank, and a rail.</content>
internal static partial class RooftopArea
{
    private static void PaintTerrace(Scenery scene, LightBook lights)
    {
        PaintRail(scene, 620, 2400);
        // The second rail starts where the station ends, at 2390 + 860 = 3250. The first runs ten
        // units behind the station's near end, which hides the joint.
        PaintRail(scene, 3250, 3600);
        PaintLoft(scene, lights, 90, 520);
        foreach ((float x, float tall) in ((float, float)[])[(680, 330), (764, 270), (2200, 300)]) PaintChimney(scene, x, tall);
        PaintTank(scene, 960);
        Station.Draw(scene, lights, 2390, 860, Edge);
    }

    private static void PaintRail(Scenery scene, float from, float to)
    {
        scene.Gradient(Shape.Box(from, Edge - 34, to - from, 50, 3), Edge - 34, Edge + 16, Cream, Tint.Of("#e4c4be"));
        for (float x = from + 14; x < to; x += 46) scene.Box(x, Edge - 110, 5, 78, Iron, 2);
        foreach ((float y, float wide) in ((float, float)[])[(114, 10), (74, 4)]) scene.Box(from, Edge - y, to - from, wide, Iron, wide / 2);
        // The first ring sits 37 in, midway between the posts at 14 and 60. Its step is twice
        // theirs, so the rings fill every other gap.
        for (float x = from + 37; x < to; x += 92) scene.Pencil.Stroke(Shape.Oval(x, Edge - 54, 14, 14), Teal, 4);
    }

    /// <summary>A greenhouse for pigeons and tomatoes.</summary>
    private static void PaintLoft(Scenery scene, LightBook lights, float left, float wide)
    {
        const float Top = 440;
        float right = left + wide, middle = left + wide / 2;
        SKPath glass = Shape.Polygon(new(left, Edge), new(left, Top), new(middle, Top - 130), new(right, Top), new(right, Edge));
        scene.Gradient(glass, Top - 130, Edge, Tint.Of("#c4ecec"), Tint.Of("#a9dccc"), Tint.Of("#8fc8b0"));
        scene.Pencil.Within(glass, () =>
        {
            // i * 37 % 90 scatters the sizes without chance: 190, 227, 264, 211 and so on. Nine
            // bushes 56 apart suit a loft 520 wide; a wider one would need more.
            for (int i = 0; i < 9; i++) Plants.DrawBush(scene, new Vector2(left + 40 + i * 56, Edge - 40), 190 + i * 37 % 90, Tint.Of(i % 2 == 0 ? "#5fae88" : "#7cc490"));
            for (int i = 0; i < 26; i++) scene.Fill(Shape.Oval(scene.Next(left + 20, right - 20), scene.Next(540, 700), 9, 9), Tint.Of(i % 3 == 0 ? "#ffb04a" : "#ff6f5f"));
            scene.Fill(Shape.Polygon(new(left + 70, 300), new(left + 150, 300), new(left + 20, 760), new(left - 60, 760)), Tint.White.Fade(0.3f));
        });
        lights.Hide(glass);
        lights.Add(glass, Tint.Of("#ffb860"), 0.14f, 50, 0.4f);
        for (int i = 0; i <= 6; i++)
        {
            // Follows the gable: 440 at both walls, about 397 for i = 1, and 310 in the middle at
            // i = 3.
            float x = left + wide * i / 6, top = Top - 130 * (1 - MathF.Abs(i / 3f - 1));
            Bar(Shape.Box(x - 4, top, 8, Edge - top));
        }

        foreach (float y in (float[])[Top, 560, 660]) Bar(Shape.Box(left - 6, y - 4, wide + 12, 9, 4));
        scene.Line(Cream, 15, new(left - 18, Top + 8), new(middle, Top - 136));
        scene.Line(Cream, 15, new(middle, Top - 136), new(right + 18, Top + 8));
        scene.Box(left - 8, Edge - 58, wide + 16, 62, Brick, 3);
        // Three courses of twelve bricks, the middle one shifted by 20. For i = 13 that is column
        // 1 of course 1: x = left + 44 - 20, y = Edge - 55 + 19.
        for (int i = 0; i < 36; i++) scene.Box(left + i % 12 * 44 - i / 12 % 2 * 20, Edge - 55 + i / 12 * 19, 40, 16, (i % 3 == 0 ? Brick.Light : Brick.Shade).Fade(0.35f), 2);

        // Painting and covering share one path and come after the glass has been lit, so a bar
        // added through here is known to the lights as well.
        void Bar(SKPath bar)
        {
            scene.Fill(bar, Cream);
            lights.Cover(bar);
        }
    }

    private static void PaintChimney(Scenery scene, float x, float tall)
    {
        float top = Edge - tall;
        scene.GradientAcross(Shape.Box(x, top, 70, tall), x, x + 70, Brick.Light, Brick.Shade);
        for (float y = top + 12; y < Edge - 20; y += 17)
        {
            // Courses are 17 apart, so the whole part of y / 17 grows by one each time and the
            // shift alternates between 0 and 12.
            float shift = (int)(y / 17) % 2 * 12;
            // The Min ends a brick at 68 at the latest, inside the shaft's 70: one that starts at
            // 52 is cut to 16.
            for (float brick = 4 - shift; brick < 64; brick += 24) scene.Box(x + MathF.Max(2, brick), y, MathF.Min(21, 68 - brick), 13, (scene.Chance(0.5f) ? Cream : Brick.Shade).Fade(0.24f), 2);
        }

        scene.Pencil.Tone(Shape.Box(x - 9, top - 16, 88, 22, 5), Cream, 5);
        foreach (float pot in (float[])[8, 40]) scene.Pencil.Tone(Shape.Polygon(new(x + pot, top - 14), new(x + pot + 4, top - 50), new(x + pot + 20, top - 50), new(x + pot + 24, top - 14)), Tint.Of("#c9705f"), 4);
    }

    /// <summary>Water for all who live below.</summary>
    private static void PaintTank(Scenery scene, float x)
    {
        Tint wood = Tint.Of("#d9a070");
        foreach (float leg in (float[])[10, 176]) scene.Box(x + leg, Edge - 170, 13, 174, Iron, 3);
        // The braces meet the legs in their middles: legs start at 10 and 176 and are 13 wide,
        // hence 16 and 182.
        scene.Line(Iron, 5, new(x + 16, Edge - 10), new(x + 182, Edge - 164));
        scene.Line(Iron, 5, new(x + 182, Edge - 10), new(x + 16, Edge - 164));
        scene.GradientAcross(Shape.Box(x, Edge - 350, 200, 184, 8), x, x + 200, wood.Light, wood.Shade);
        for (float plank = 20; plank < 200; plank += 22) scene.Box(x + plank, Edge - 350, 3, 184, wood.Line.Fade(0.35f));
        foreach (float ring in (float[])[330, 262, 196]) scene.Box(x - 3, Edge - ring, 206, 8, Iron, 3);
        // The roof juts out 16 on both sides and starts 4 below the tank's top, so no gap opens
        // between them.
        scene.Gradient(Shape.Polygon(new(x - 16, Edge - 346), new(x + 100, Edge - 424), new(x + 216, Edge - 346)), Edge - 424, Edge - 346, Teal.Light, Teal);
        scene.Fill(Motifs.NoteHead(new Vector2(x + 100, Edge - 236), 30), Cream);
        scene.Box(x + 97, Edge - 556, 7, 140, Cream, 3);
    }
}
