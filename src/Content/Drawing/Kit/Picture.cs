using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Makes pictures: a canvas of a size, drawn on, and the bytes of a PNG.</summary>
internal static class Picture
{
    public static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(
            width, height, SKColorType.Rgba8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb()));
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>A fifth of a PNG's size, for large pictures without sharp transparent edges.</summary>
    public static byte[] Webp(SKImage image)
    {
        using SKData data = image.Encode(SKEncodedImageFormat.Webp, 93);
        return data.ToArray();
    }

    public static byte[] Png(SKImage image)
    {
        using SKData data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
