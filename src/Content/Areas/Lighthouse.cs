/*
 * Paints a small striped tower in its own units, with the foot at 0, 0, and enters its lantern in
 * the light book, so that a caller only chooses place and size.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>The lighthouse before the harbour. Its beam is drawn by the game.</summary>
internal static class Lighthouse
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a");

    public static void Draw(Scenery scene, LightBook lights, float x, float foot, float size = 1)
    {
        scene.Canvas.Save();
        scene.Canvas.Translate(x, foot);
        scene.Canvas.Scale(size);
        SKPath shaft = Shape.Polygon(new(-21, 0), new(-13, -168), new(13, -168), new(21, 0));
        scene.Fill(shaft, Tint.White);
        scene.Pencil.Within(shaft, () =>
        {
            foreach (float stripe in (float[])[150, 94, 38]) scene.Box(-30, -stripe, 60, 28, Tint.Of("#ee5577"));
            scene.GradientAcross(Shape.Box(0, -170, 24, 172), 0, 20, Tint.Of("#5a5a9a").Fade(0), Tint.Of("#5a5a9a").Fade(0.4f));
        });
        scene.Box(-20, -176, 40, 8, Iron, 3);
        scene.Fill(Shape.Box(-11, -200, 22, 25, 3), Tint.Of("#fff3cf"));
        Vector2[] hood = [new(-17, -199), new(-10, -212), new(0, -221), new(10, -212), new(17, -199)];
        scene.Fill(Shape.Pieces(hood, [hood[^1], hood[0]]), Tint.Of("#d94468"));
        scene.Canvas.Restore();
        // The canvas is restored by now, so the lantern's box from above is worked out again in
        // the caller's units: with size 2 its left edge of -11 becomes x - 22 and its top foot -
        // 400.
        lights.Add(Shape.Box(x - 11 * size, foot - 200 * size, 22 * size, 25 * size, 3), Tint.Of("#ffe9b0"), 0.15f, 34, 1);
    }
}
