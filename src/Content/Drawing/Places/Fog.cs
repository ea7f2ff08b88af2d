using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Lays fog over a place: thick at its far end, thin at the viewer's feet, in banks, with lamps that shine through it.</summary>
internal static class Fog
{
    private const float Horizon = 640;

    /// <param name="lamp">The light that people stand in.</param>
    public static void Draw(Scenery scene, Vector2 lamp)
    {
        Tint air = scene.Hour.Sky[^1].Mix(scene.Hour.Far, 0.3f);
        float thick = scene.Hour.Fog;
        scene.Pencil.Fill(Shape.Box(0, 0, Scenery.Width, Scenery.Height), SKShader.CreateLinearGradient(
            default, new SKPoint(0, Scenery.Height), [air.Fade(thick * 0.5f), air.Fade(thick * 0.8f), air.Fade(thick), air.Fade(thick * 0.3f)], SKShaderTileMode.Clamp));
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 34);
        for (int i = 0; i < 9; i++)
        {
            float near = i / 8f, y = Horizon - 160 + 420 * near, wide = 260 + 330 * near;
            using var bank = new SKPaint { IsAntialias = true, MaskFilter = soft, Color = (i % 2 == 0 ? air.Light : air).Fade(thick * (0.42f - 0.2f * near)) };
            scene.Canvas.DrawOval(scene.Next(0, Scenery.Width), y, wide, 30 + 34 * near, bank);
        }

        // On air that is nearly white, added light is not seen: the lamp colours it.
        scene.Pencil.Haze(lamp, 420, 420, scene.Hour.Glow.Fade(0.6f));
        scene.Glow(lamp, 260, scene.Hour.Glow, 0.8f);
    }
}
