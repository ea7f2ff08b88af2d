using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>A small picture of the interface, in its units: it begins at (0, 0) and y grows downwards.</summary>
/// <param name="Border">Width of edges that keep their size when it is stretched.</param>
internal sealed record AtlasPicture(string Name, float Width, float Height, Action<Brush> Draw, int Border = 0)
{
    /// <summary>Two pixels for each unit: sharp in a window of 3840 × 2160.</summary>
    public const int Density = 2;

    public int PixelWidth => (int)MathF.Ceiling(Width * Density);

    public int PixelHeight => (int)MathF.Ceiling(Height * Density);

    public void DrawAt(SKCanvas canvas, int x, int y)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(Density);
        canvas.ClipRect(SKRect.Create(Width, Height)); // Some draw more than they show, and have neighbours.
        Draw(new Brush(canvas));
        canvas.Restore();
    }

    public SKBitmap ToBitmap()
    {
        var picture = new SKBitmap(PixelWidth, PixelHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        DrawAt(canvas, 0, 0);
        return picture;
    }

    public byte[] ToPng()
    {
        using SKBitmap picture = ToBitmap();
        using SKData file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
