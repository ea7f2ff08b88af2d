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

    /// <summary>Draws something out of focus, up to the very edge.</summary>
    /// <param name="blur">In pixels.</param>
    public static void Soften(SKCanvas canvas, float blur, Action draw)
    {
        if (blur <= 0)
        {
            draw();
            return;
        }
        using SKImageFilter soft = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp, null, canvas.DeviceClipBounds);
        using var paint = new SKPaint { ImageFilter = soft };
        canvas.Save();
        canvas.ResetMatrix();
        canvas.SaveLayer(paint);
        draw();
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>For a layer that turns what is drawn into its white, round rim.</summary>
    public static SKPaint Rim(float width)
    {
        // Blurred edges are cut off where hardly anything is left of them, so every corner becomes a curve.
        byte[] opacity = [.. Enumerable.Range(0, 256).Select(alpha => (byte)Math.Clamp((alpha - 24) * 26, 0, 255))], white = new byte[256];
        Array.Fill(white, (byte)255);
        using SKImageFilter blur = SKImageFilter.CreateBlur(width * 0.84f, width * 0.84f);
        using SKColorFilter cut = SKColorFilter.CreateTable(opacity, white, white, white);
        return new SKPaint { ImageFilter = SKImageFilter.CreateColorFilter(cut, blur) };
    }

    /// <summary>A fifth of a PNG's size, for large pictures without sharp transparent edges.</summary>
    public static byte[] Webp(SKImage image)
    {
        using SKData data = image.Encode(SKEncodedImageFormat.Webp, 91);
        return data.ToArray();
    }

    public static byte[] Png(SKImage image)
    {
        using SKData data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
