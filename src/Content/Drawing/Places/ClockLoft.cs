/*
 * Paints the loft from back to front: boards and beams, wheels, floor, then the great round glass
 * with the town behind it, and last the light that falls in. DrawLoft mixes one wood tint with the
 * hour and passes it on, so that wheels and window frame match the walls. Glass, rim, marks, hands
 * and shaft are all placed from Middle.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The loft behind the face of the town's clock.</summary>
internal static class ClockLoft
{
    private const float Radius = 440;

    private static readonly Vector2 Middle = new(1010, 400);
    private static readonly Tint Brass = Tint.Of("#e0b05a");

    public static readonly Place BehindTheFace = new(DrawLoft, new Vector2(1010, 380));

    private static void DrawLoft(Scenery scene)
    {
        Tint wood = Tint.Of("#75568a").Mix(scene.Hour.Near, 0.3f);
        Room.DrawBoards(scene, 0, 986, 148, wood);
        foreach (float y in new[] { 26f, 700 }) scene.Pencil.Part(Shape.Box(-20, y, 1640, 46, 4), wood.Shade, 12);
        DrawWheels(scene, wood);
        Ferry.DrawPlanks(scene, 880, Tint.Of("#a8786a"));
        // Dimmed after the wheels and the floor but before the glass, so the sky in the window
        // keeps its full brightness.
        scene.Dim(Middle, 1240, Tint.Of("#9a8ac8"));
        DrawGlass(scene, wood);
        scene.Beam(Middle, new Vector2(330, 1040), 400, scene.Hour.Glow, 0.34f);
        scene.Glow(new Vector2(560, 930), 420, scene.Hour.Glow, 0.3f);
    }

    private static void DrawWheels(Scenery scene, Tint wood)
    {
        Tint metal = Brass.Mix(wood, 0.16f);
        var first = new Wheel(new Vector2(170, 236), 18);
        // Second is placed from first and third from second, so moving the first shifts all three
        // and the shaft; last stands on its own.
        Wheel second = first.Next(11, 48), third = second.Next(16, 152), last = new(new Vector2(1530, 800), 20, 5);
        scene.Line(wood.Shade.Shade, 26, second.At, Middle);
        scene.Line(wood.Light.Mix(wood, 0.5f), 7, second.At - new Vector2(0, 7), Middle - new Vector2(0, 7));
        third.Draw(scene, metal.Shade);
        first.Draw(scene, metal);
        second.Draw(scene, metal.Light.Mix(metal, 0.7f));
        last.Draw(scene, metal.Shade);
    }

    private static void DrawGlass(Scenery scene, Tint wood)
    {
        SKPath glass = Shape.Oval(Middle.X, Middle.Y, Radius, Radius);
        scene.Pencil.Within(glass, () =>
        {
            scene.Gradient(Shape.Box(0, 0, 1600, 860), 0, 760, scene.Hour.Sky);
            if (scene.Hour.IsDark) Sky.DrawStars(scene, 520, 90);
            // The sun sinks with the hour: Sunk 0 puts it at y 360, Sunk 1 at y 550.
            Sky.DrawSun(scene, Middle + new Vector2(150, -40 + 190 * scene.Hour.Sunk));
            Clouds.DrawOne(scene, new Vector2(600, 250), 330, 0.9f);
            Clouds.DrawOne(scene, new Vector2(1120, 190), 250, 0.75f);
            Sky.DrawHills(scene, 760, 150, 0.1f);
            Houses.DrawRow(scene, 520, 1500, 800, 110, 0.3f);
            Houses.DrawRow(scene, 520, 1500, 880, 170, 0.5f);
            scene.Fill(glass, Tint.White.Fade(0.1f));
        });
        // Stroked outside Within, or the outer half would be cut off: 62 wide on radius 440 covers
        // 409 to 471.
        scene.Pencil.Stroke(glass, wood.Shade.Shade, 62);
        scene.Pencil.Stroke(glass, Brass.Mix(wood, 0.12f), 26);
        scene.Pencil.Stroke(Shape.Oval(Middle.X, Middle.Y, Radius + 4, Radius + 4), Brass.Light, 5);
        for (int i = 0; i < 12; i++)
        {
            float wide = i % 3 == 0 ? 13 : 7;
            DrawBar(scene, i * 30, i % 3 == 0 ? 318 : 346, 392, wide, wide, wood.Shade);
        }
        // From behind the hands run the wrong way round.
        DrawBar(scene, -125, -70, 330, 13, 2, wood.Shade.Shade);
        DrawBar(scene, -32, -70, 216, 18, 3, wood.Shade.Shade);
        new Wheel(Middle, 7).Draw(scene, Brass, isFree: true);
    }

    /// <summary>
    /// Both wide and narrow are half widths, so 13 gives a bar 26 across. A negative from starts
    /// the bar beyond the middle, as the tails of the hands do.
    /// </summary>
    private static void DrawBar(Scenery scene, float turn, float from, float to, float wide, float narrow, Tint colour)
    {
        Vector2 way = Motifs.Way(turn), side = new(-way.Y, way.X);
        scene.Fill(
            Shape.Polygon(
                Middle + way * from + side * wide, Middle + way * to + side * narrow, Middle + way * to - side * narrow,
                Middle + way * from - side * wide),
            colour);
    }
}
