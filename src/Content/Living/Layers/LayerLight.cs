using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>The light of a place and an hour, painted into each layer: for people who always stand there.</summary>
/// <param name="Sun">Where it comes from, seen from the middle of the head.</param>
internal sealed record LayerLight(Hour Hour, Vector2 Sun)
{
    /// <summary>Eyes and lips are too small for a rim of light.</summary>
    private const float SmallestLit = 40;

    public int Side => MathF.Sign(Sun.X);

    /// <param name="layers">All of one person: light that comes from behind shines where the whole person ends, not at each lock and collar.</param>
    public void Fall(IReadOnlyList<PaintedLayer> layers)
    {
        PaintedLayer[] solid = [.. layers.Where(static layer => !layer.IsShadow)];
        SKImage[] plain = [.. solid.Select(static layer => SKImage.FromBitmap(layer.Picture))];
        foreach (PaintedLayer layer in layers)
        {
            using SKImage own = SKImage.FromBitmap(layer.Picture);
            using var canvas = new SKCanvas(layer.Picture);
            canvas.Clear(SKColors.Transparent);
            if (MathF.Min(own.Width, own.Height) <= SmallestLit * layer.Density)
            {
                using var dim = new SKPaint { ColorFilter = Lighting.Dim(Hour.Ambient) };
                canvas.DrawImage(own, 0, 0, SKSamplingOptions.Default, dim);
                continue;
            }

            using SKImage person = Picture.Draw(own.Width, own.Height, around =>
            {
                for (int i = 0; i < solid.Length; i++) around.DrawImage(plain[i], AreaOn(layer, solid[i]), new SKSamplingOptions(SKFilterMode.Linear));
                around.DrawImage(own, 0, 0, SKSamplingOptions.Default);
            });
            Lighting.Lay(canvas, person, Hour, layer.Corner + Sun * layer.Density, layer.Corner, layer.Density);
            using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.DrawImage(own, 0, 0, SKSamplingOptions.Default, cut);
        }

        foreach (SKImage image in plain) image.Dispose();
    }

    /// <summary>Where another layer lies on the picture of this one.</summary>
    private static SKRect AreaOn(PaintedLayer layer, PaintedLayer other)
    {
        float scale = layer.Density / other.Density;
        Vector2 corner = layer.Corner - other.Corner * scale;
        return SKRect.Create(corner.X, corner.Y, other.Picture.Width * scale, other.Picture.Height * scale);
    }
}
