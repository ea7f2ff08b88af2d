using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Lays a figure into the light of a place: dimmed by the hour, warmed by the lamp, with a bright rim towards it.</summary>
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

        Vector2 away = Vector2.Normalize(face - lamp) * (1.3f + 2.2f * (1 - hour.Ambient.Y)) * unit;
        using var glow = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(hour.Glow.Light, SKBlendMode.SrcIn) };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstOut };
        canvas.SaveLayer();
        canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, glow);
        canvas.DrawImage(figure, away.X, away.Y, new SKSamplingOptions(SKFilterMode.Linear), cut);
        Fade(canvas, lamp, reach * 1.25f, 0.95f);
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
