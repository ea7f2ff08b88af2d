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

    /// <param name="corner">Where the painter's origin lies on the picture.</param>
    /// <param name="density">Pixels a unit.</param>
    public void Fall(SKBitmap picture, Vector2 corner, float density)
    {
        using SKImage plain = SKImage.FromBitmap(picture);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        if (MathF.Min(picture.Width, picture.Height) > SmallestLit * density)
        {
            Lighting.Lay(canvas, plain, Hour, corner + Sun * density, corner, density);
            return;
        }

        using var dim = new SKPaint { ColorFilter = Lighting.Dim(Hour.Ambient) };
        canvas.DrawImage(plain, 0, 0, SKSamplingOptions.Default, dim);
    }
}
