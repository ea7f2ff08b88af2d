using SkiaSharp;
using Velmo.Engine;

namespace Velmo.Content.Movies;

/// <summary>Draws a movie, picture by picture.</summary>
internal static class Film
{
    /// <summary>Two thirds of the room that the finest take, at 41 dB: drawn pictures show no difference.</summary>
    private const int Fine = 12;

    /// <summary>For what is seen behind something else.</summary>
    public const int Plain = 19;

    /// <param name="rate">Pictures a second.</param>
    /// <param name="draw">Gets the number of each picture.</param>
    public static byte[] Draw(int width, int height, int rate, int frames, Action<SKCanvas, int> draw, int coarseness = Fine)
    {
        var writer = new MovieWriter(width, height, rate, coarseness: coarseness);
        var picture = new MoviePicture(width, height);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb());
        using SKSurface surface = SKSurface.Create(info);
        byte[] upright = new byte[info.BytesSize];
        for (int i = 0; i < frames; i++)
        {
            surface.Canvas.Save();
            draw(surface.Canvas, i);
            surface.Canvas.Restore();
            using SKPixmap pixels = surface.PeekPixels();
            // Movies begin with their lowest row.
            for (int row = 0; row < height; row++) pixels.GetPixelSpan().Slice((height - 1 - row) * info.RowBytes, info.RowBytes).CopyTo(upright.AsSpan(row * info.RowBytes));
            picture.Fill(upright);
            writer.Add(picture);
        }

        return writer.ToArray();
    }
}
