/*
 * Paints water from the horizon down to a given foot, and boats and a lighthouse placed by their
 * own foot point. Draw lays the colour, scatters waves and may add a path of light through
 * DrawShine, which can also be called on its own. The ferry is scaled through the canvas, whereas
 * sailboat and lighthouse scale each point themselves. Only the water uses the scene's random
 * numbers.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws water and what swims on it.</summary>
internal static class Sea
{
    /// <summary>
    /// Without a shine no path of light is drawn; otherwise it is the path's x. Hour.Water needs at
    /// least one colour, as its first and last are read.
    /// </summary>
    public static void Draw(Scenery scene, float horizon, float foot = Scenery.Height, float? shine = null)
    {
        scene.Gradient(Shape.Box(0, horizon, Scenery.Width, foot - horizon), horizon, foot, scene.Hour.Water);
        Tint light = scene.Hour.Water[0].Light, dark = scene.Hour.Water[^1];
        for (int i = 0; i < 120; i++)
        {
            // Waves grow and part towards the viewer.
            float depth = scene.Next(0, 1), y = horizon + 6 + (foot - horizon) * MathF.Pow(depth, 1.6f);
            // Nearer waves are longer: at most 26 units at depth 0, and from 86 to 176 at depth 1.
            float length = 26 + 150 * depth * scene.Next(0.4f, 1);
            scene.Box(
                scene.Next(-80, Scenery.Width), y, length, 2 + 4 * depth,
                scene.Chance(0.6f) ? light.Fade(0.16f + 0.14f * (1 - depth)) : dark.Fade(0.25f), 3);
        }
        // Behind rain there is no sun to see.
        if (shine is { } x && scene.Hour != Hour.Of("rain")) DrawShine(scene, x, horizon, foot, scene.Hour.Sky[^1].Light, 150);
    }

    /// <summary>The path of a light on the water, in rounded dashes.</summary>
    public static void DrawShine(Scenery scene, float x, float horizon, float foot, Tint colour, float width)
    {
        // One dash every 11 units; nothing is drawn when foot is not below horizon.
        for (float y = horizon + 5; y < foot; y += 11)
        {
            // The path widens from 0.5 to 1.3 of the random length as it nears the viewer, while
            // it fades from 0.75 to 0.15.
            float depth = (y - horizon) / (foot - horizon), length = width * scene.Next(0.35f, 1) * (0.5f + 0.8f * depth);
            scene.Box(x - length / 2 + scene.Next(-18, 18), y, length, 4.4f, colour.Fade(0.75f * (1 - depth * 0.8f)), 2.2f);
        }
    }

    public static void DrawFerry(Scenery scene, Vector2 at, float size)
    {
        SKCanvas canvas = scene.Canvas;
        // Everything up to Restore uses ferry units with the waterline at y 0; without the
        // Restore, later drawing would stay moved and scaled.
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.Scale(size);
        Tint hull = scene.Hour.Near, white = Tint.White.Mix(scene.Hour.Far, 0.18f), window = Window(scene);
        scene.Box(10, -112, 16, 34, Tint.Of("#ff5599"), 3);
        scene.Box(-32, -82, 66, 26, white, 5);
        scene.Box(-66, -60, 124, 30, white.Mix(scene.Hour.Far, 0.14f), 5);
        for (int i = 0; i < 7; i++) scene.Box(-56 + i * 15.5f, -50, 8.5f, 8.5f, window, 2);
        // The hull follows the cabins because its top at -32 covers their lower edge at -30.
        scene.Fill(
            Shape.Pieces([new(-104, -32), new(106, -32)], [new(106, -32), new(82, 0)], [new(82, 0), new(-78, 0), new(-104, -32)]), hull);
        scene.Box(-98, -27, 198, 4, white, 2);
        scene.Box(-130, 2, 270, 4, Tint.White.Fade(0.55f), 2);
        canvas.Restore();
    }

    public static void DrawSailboat(Scenery scene, Vector2 at, float size, Tint sail)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y) * size;
        // The canvas is not scaled here, so line widths must be multiplied by size too.
        scene.Line(scene.Hour.Near, 2.6f * size, P(0, 0), P(0, -116));
        scene.Fill(Shape.Pieces([P(4, -112), P(34, -66), P(48, -20)], [P(48, -20), P(4, -24)]), sail);
        scene.Fill(Shape.Pieces([P(-4, -104), P(-22, -60), P(-38, -20)], [P(-38, -20), P(-4, -24)]), sail.Shade);
        // Comes after mast and sails to cover the mast's foot.
        scene.Fill(
            Shape.Pieces([P(-56, -16), P(0, -8), P(58, -18)], [P(58, -18), P(40, 4), P(0, 8), P(-40, 4), P(-56, -16)]), scene.Hour.Near);
        scene.Line(Tint.White.Fade(0.7f), 2 * size, P(-50, -10), P(0, -3), P(52, -12));
        scene.Box(at.X - 70 * size, at.Y + 9 * size, 140 * size, 3 * size, Tint.White.Fade(0.35f), 2);
    }

    public static void DrawLighthouse(Scenery scene, Vector2 foot, float size)
    {
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        Tint white = Tint.White.Mix(scene.Hour.Far, 0.25f), red = Tint.Of("#ee5577").Mix(scene.Hour.Far, 0.2f);
        SKPath shaft = Shape.Polygon(P(-17, 0), P(-10, -150), P(10, -150), P(17, 0));
        scene.Fill(Shape.Blob(P(-70, 4), P(-30, -14), P(30, -16), P(76, 4)), scene.Hour.Layer(0.75f));
        scene.Fill(shaft, white);
        scene.Pencil.Within(shaft, () =>
        {
            // The bands are 60 wide but the shaft at most 34, so they must be drawn within it to
            // follow its taper.
            foreach (float y in new[] { -135f, -85, -35 }) scene.Box(foot.X - 30 * size, foot.Y + y * size, 60 * size, 25 * size, red);
        });
        scene.Box(foot.X - 14 * size, foot.Y - 155 * size, 28 * size, 6 * size, scene.Hour.Near, 2);
        scene.Box(foot.X - 8 * size, foot.Y - 174 * size, 16 * size, 20 * size, scene.Hour.Glow.Light);
        scene.Fill(Shape.Polygon(P(-11, -174), P(0, -190), P(11, -174)), scene.Hour.Near);
        // By day the drawing ends here; the light comes last so that it also falls on the lantern
        // and roof.
        if (scene.Hour.Lit < 0.4f) return;
        scene.Glow(P(0, -164), 90 * size, scene.Hour.Glow);
        scene.Beam(P(0, -164), P(-560, -250), 60 * size, scene.Hour.Glow, 0.45f);
    }

    /// <summary>
    /// Windows light up above 0.3, a little before the lighthouse, which starts at 0.4.
    /// </summary>
    private static Tint Window(Scenery scene) => scene.Hour.Lit > 0.3f ? scene.Hour.Glow : scene.Hour.Near;
}
