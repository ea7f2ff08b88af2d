using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Lays a figure into the light of a place: dimmed by the hour, warmed by the lamp, round in its light and shade, with a bright rim.
/// </summary>
internal static class Lighting
{
    /// <param name="figure">As large as the canvas.</param>
    /// <param name="unit">Pixels for one unit of the figure.</param>
    public static void Lay(SKCanvas canvas, SKImage figure, Hour hour, Vector2 lamp, Vector2 face, float unit)
    {
        using (var dim = new SKPaint { ColorFilter = Multiply(hour.Ambient) }) canvas.DrawImage(
            figure, 0, 0, SKSamplingOptions.Default, dim);

        float reach = Vector2.Distance(lamp, face) + 95 * unit;
        using (var lit = new SKPaint { ColorFilter = Multiply(hour.Lamp) })
        {
            canvas.SaveLayer();
            canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, lit);
            Fade(canvas, lamp, reach, 0.9f);
            canvas.Restore();
        }

        Vector2 away = Vector2.Normalize(face - lamp) * unit;
        float contrast = 1 - hour.Ambient.Y;
        Edge(canvas, figure, hour.Near.Light.Mix(Tint.White, 0.25f), SKBlendMode.Multiply, -away * 9, 6 * unit, null);
        Edge(canvas, figure, hour.Glow.Fade(0.42f + 0.5f * contrast), SKBlendMode.Screen, away * 8, 5 * unit, (lamp, reach * 1.3f));
        Edge(canvas, figure, hour.Glow.Light, SKBlendMode.SrcOver, away * (1.1f + 1.5f * contrast), 0, (lamp, reach * 1.25f));
    }

    /// <summary>Colours the side of a figure that a moved copy of it leaves free.</summary>
    /// <param name="blur">In pixels: how softly the colour ends inside.</param>
    private static void Edge(
        SKCanvas canvas, SKImage figure, SKColor colour, SKBlendMode mode, Vector2 move, float blur, (Vector2 At, float Reach)? lamp)
    {
        using SKColorFilter opaque = SKColorFilter.CreateBlendMode(colour.WithAlpha(255), SKBlendMode.SrcIn);
        using SKImageFilter? soft = blur > 0 ? SKImageFilter.CreateBlur(blur, blur) : null;
        using var whole = new SKPaint { BlendMode = mode, Color = SKColors.White.WithAlpha(colour.Alpha) };
        using var edge = new SKPaint { ColorFilter = opaque };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstOut, ImageFilter = soft };
        canvas.SaveLayer(whole);
        canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, edge);
        canvas.DrawImage(figure, move.X, move.Y, new SKSamplingOptions(SKFilterMode.Linear), cut);
        if (lamp is { } light) Fade(canvas, light.At, light.Reach, 0.95f);
        canvas.Restore();
    }

    private static void Fade(SKCanvas canvas, Vector2 lamp, float reach, float strength)
    {
        using var mask = new SKPaint
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateRadialGradient(
                lamp, reach,
                [SKColors.Black.WithAlpha((byte)(255 * strength)), SKColors.Black.WithAlpha((byte)(190 * strength)), SKColors.Transparent],
                [0, 0.55f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(mask);
    }

    private static SKColorFilter Multiply(Vector3 by) => SKColorFilter.CreateColorMatrix(
    [
        by.X, 0, 0, 0, 0,
        0, by.Y, 0, 0, 0,
        0, 0, by.Z, 0, 0,
        0, 0, 0, 1, 0,
    ]);
}
