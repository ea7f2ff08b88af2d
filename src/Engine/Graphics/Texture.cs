namespace Velmo.Engine;

/// <summary>
/// A picture for drawing. Its rows run from the bottom up. Pixels can change at any time; what changed is uploaded before it is drawn.
/// </summary>
public class Texture : EngineObject
{
    private readonly byte[] pixels;

    /// <summary>An empty texture, transparent all over.</summary>
    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba8)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        (Width, Height, Format) = (width, height, format);
        pixels = new byte[width * height * BytesPerPixel];
        Changed = new PixelArea(0, 0, width, height);
    }

    /// <summary>One white pixel.</summary>
    public static Texture White { get; } = CreateWhite();

    public int Width { get; }

    public int Height { get; }

    public TextureFormat Format { get; }

    /// <summary>Off: each texel is a hard square when enlarged.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>On: the picture goes on past its edges.</summary>
    public bool IsRepeating { get; init; }

    /// <summary>On: drawn much smaller than it is, the picture stays calm.</summary>
    public bool HasMipmaps { get; init; }

    public int BytesPerPixel => Format switch { TextureFormat.R8 => 1, TextureFormat.R16 => 2, TextureFormat.RgbaHalf => 8, _ => 4 };

    internal PixelArea Changed { get; private set; }

    /// <summary>Replaces a part of the picture. The rows follow one another without gaps, the lowest first.</summary>
    public void Write(PixelArea area, ReadOnlySpan<byte> rows)
    {
        int length = area.Width * BytesPerPixel;
        if (area.IsEmpty) return;
        if (area.X < 0 || area.Y < 0 || area.X + area.Width > Width || area.Y + area.Height > Height || rows.Length < length * area.Height)
            throw new ArgumentException($"{area} with {rows.Length} bytes does not fit a texture of {Width} × {Height}");
        for (int row = 0; row < area.Height; row++)
            rows.Slice(row * length, length).CopyTo(pixels.AsSpan(((area.Y + row) * Width + area.X) * BytesPerPixel));
        Changed = Changed.Join(area);
    }

    private static Texture CreateWhite()
    {
        var white = new Texture(1, 1);
        white.Write(new PixelArea(0, 0, 1, 1), [255, 255, 255, 255]);
        return white;
    }
}
