/*
 * Builds each cloud as one merged outline of ovals and bars, fills it in two tones and wipes its
 * foot away on a layer of its own. Draw scatters such clouds over a whole sky and adds thin bars
 * when the sun is sinking; other places call DrawOne directly for a single cloud.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws clouds in two tones, their feet melting into the air.</summary>
internal static class Clouds
{
    /// <summary>Spreads them over the sky, so that none lies on another and the sun stays clear.</summary>
    public static void Draw(Scenery scene, float horizon, int count, Vector2? sun)
    {
        // Max keeps the divisor at 1 or more; with a count of 0 no cloud is drawn, though the bars
        // still may be.
        float room = (Scenery.Width + 200) / Math.Max(1, count);
        for (int i = 0; i < count; i++)
        {
            // Neighbours hang high and low in turn.
            float depth = (i % 2 == 0 ? 0.05f : 0.5f) + scene.Next(0, 0.42f), width = scene.Next(210, 340) * (1.25f - 0.7f * depth);
            // Greater depth means nearer the horizon, narrower and fainter: depth 0.05 hangs at
            // 0.17 of the horizon's height, depth 0.92 at 0.71.
            var at = new Vector2((i - 0.3f) * room + scene.Next(-0.15f, 0.3f) * room, horizon * (0.14f + 0.62f * depth));
            // A cloud too near the sun is dropped, not moved, so fewer than count may appear. At
            // width 300 its middle must keep 280 away sideways, or its foot 150 up or down.
            if (sun is { } light && MathF.Abs(at.X + width / 2 - light.X) < width * 0.6f + 100 && MathF.Abs(at.Y - light.Y) < 150) continue;
            DrawOne(scene, at, width, 0.95f - 0.35f * depth);
        }
        if (scene.Hour.Sunk > 0) DrawBars(scene, horizon, sun);
    }

    /// <param name="at">The left end of its foot.</param>
    public static void DrawOne(Scenery scene, Vector2 at, float width, float opacity)
    {
        const int Bumps = 6;
        var parts = new List<SKPath>();
        float top = scene.Next(0.3f, 0.7f);
        for (int i = 0; i < Bumps; i++)
        {
            // Bumps shrink with their distance from top; the floor of 0.12 stops far ones from
            // turning negative, as at top 0.7 and share 0.08.
            float share = (i + 0.5f) / Bumps, tall = MathF.Max(0.12f, 1 - 1.9f * MathF.Abs(share - top)) * scene.Next(0.8f, 1.1f);
            float radius = width * (0.075f + 0.085f * tall);
            parts.Add(Shape.Oval(at.X + width * share, at.Y - width * 0.17f * tall, radius, radius));
        }
        parts.Add(Shape.Box(at.X - width * 0.1f, at.Y - width * 0.07f, width * 1.2f, width * 0.12f, width * 0.06f));
        parts.Add(Shape.Box(at.X + width * 0.14f, at.Y, width * 1.06f, width * 0.07f, width * 0.035f));
        SKPath cloud = Shape.Union(parts);

        Tint light = scene.Hour.Cloud, shade = light.Mix(scene.Hour.Sky[1], 0.42f);
        using var layer = new SKPaint { Color = Tint.White.Fade(opacity) };
        // The layer applies the opacity once to the finished cloud and keeps the DstOut wipe below
        // from erasing the sky. It needs the Restore at the end.
        scene.Canvas.SaveLayer(cloud.Bounds, layer);
        scene.Pencil.Within(cloud, () =>
        {
            scene.Fill(cloud, shade);
            scene.Fill(cloud.Moved(width * 0.022f, -width * 0.04f), light);
        });
        // DstOut removes what the gradient covers: nothing at its upper end, and 215 of 255 at the
        // foot, where about a sixth remains.
        scene.Pencil.Fill(
            Shape.Box(at.X - width * 0.2f, at.Y - width * 0.2f, width * 1.5f, width * 0.3f),
            SKShader.CreateLinearGradient(
                new SKPoint(0, at.Y - width * 0.14f), new SKPoint(0, at.Y + width * 0.08f),
                [SKColors.Transparent, SKColors.Black.WithAlpha(215)],
                SKShaderTileMode.Clamp),
            SKBlendMode.DstOut);
        scene.Canvas.Restore();
    }

    /// <summary>Long thin ones that catch the low sun.</summary>
    private static void DrawBars(Scenery scene, float horizon, Vector2? sun)
    {
        for (int i = 0; i < 11; i++)
        {
            float y = horizon * scene.Next(0.56f, 0.93f), length = scene.Next(110, 420);
            Tint colour = scene.Hour.Sky[^1].Mix(scene.Hour.Cloud, scene.Next(0, 1));
            float x = i * 160 + scene.Next(-200, 60);
            // The second bar starts at 0.3 of the length and is 0.9 long, so the pair ends at 1.2
            // lengths; that whole span must clear the sun.
            if (sun is { } light && x < light.X + 110 && x + length * 1.2f > light.X - 110 && MathF.Abs(y - light.Y) < 115) continue;
            scene.Box(x, y, length, 10, colour.Fade(0.4f), 5);
            scene.Box(x + length * 0.3f, y + 13, length * 0.9f, 7, colour.Fade(0.26f), 3.5f);
        }
    }
}
