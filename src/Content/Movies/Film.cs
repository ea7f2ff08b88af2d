using SkiaSharp;
using Velmo.Engine;

namespace Velmo.Content.Movies;

/// <summary>Draws a movie, picture by picture.</summary>
internal static class Film
{
    public const int Rate = 30;

    /// <summary>Two thirds of the room that the finest take, at 41 dB: drawn pictures show no difference.</summary>
    private const int Coarseness = 12;

    /// <param name="draw">Gets the time of each picture as a share of the whole, from 0 up to, but without, 1: what is the same at both makes a loop.</param>
    public static byte[] Draw(int width, int height, double seconds, Action<SKCanvas, float> draw)
    {
        int frames = (int)(seconds * Rate);
        var writer = new MovieWriter(width, height, Rate, coarseness: Coarseness);
        var picture = new MoviePicture(width, height);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKSurface surface = SKSurface.Create(info);
        // Movies begin with their lowest row.
        surface.Canvas.Scale(1, -1, 0, height / 2f);
        for (int i = 0; i < frames; i++)
        {
            surface.Canvas.Save();
            draw(surface.Canvas, (float)i / frames);
            surface.Canvas.Restore();
            using SKPixmap pixels = surface.PeekPixels();
            picture.Fill(pixels.GetPixelSpan());
            writer.Add(picture);
        }

        return writer.ToArray();
    }
}
