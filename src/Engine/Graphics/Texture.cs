using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// A picture for drawing. Its rows run from the bottom up. Pixels can change at any time; what changed is uploaded before it is drawn.
/// </summary>
public class Texture : EngineObject
{
    private readonly List<Pixels> waiting = [];

    /// <summary>An empty texture, transparent all over.</summary>
    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba8)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        (Width, Height, Format) = (width, height, format);
    }

    /// <summary>One white pixel.</summary>
    public static Texture White { get; } = CreateWhite();

    /// <summary>Nothing to be seen.</summary>
    public static Texture Clear { get; } = new(1, 1) { Name = "Clear" };

    public int Width { get; private protected set; }

    public int Height { get; private protected set; }

    public TextureFormat Format { get; }

    /// <summary>Off: each texel is a hard square when enlarged.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>On: the picture goes on past its edges.</summary>
    public bool IsRepeating { get; init; }

    /// <summary>
    /// How often it is halved, so that it stays calm when it is drawn much smaller than it is. To be said before it is first drawn or sent
    /// ahead.
    /// </summary>
    public int MipmapLevels { get; set; }

    public int BytesPerPixel => Format switch { TextureFormat.R8 => 1, TextureFormat.R16 => 2, TextureFormat.RgbaHalf => 8, _ => 4 };

    /// <summary>
    /// Its pixels, <see cref="BytesPerPixel"/> each, the lowest row first. Only until it is first drawn: then they are on the graphics card alone.
    /// </summary>
    public ReadOnlySpan<byte> AllPixels => WholePicture ?? (Gpu is null && waiting.Count == 0
        ? new byte[Width * Height * BytesPerPixel]
        : throw new InvalidOperationException($"The picture {Name} has been drawn already, and is no longer here"));

    /// <summary>Nothing waits to be uploaded.</summary>
    public bool IsUploaded => waiting.Count == 0;

    /// <summary>What the graphics device keeps for it.</summary>
    internal GpuTexture? Gpu { get; set; }

    internal Span<Pixels> Waiting => CollectionsMarshal.AsSpan(waiting);

    /// <summary>Replaces a part of the picture. The rows follow one another without gaps, the lowest first.</summary>
    public void Write(PixelArea area, ReadOnlySpan<byte> rows)
    {
        if (area.IsEmpty) return;
        int length = area.Width * area.Height * BytesPerPixel;
        if (area.X < 0 || area.Y < 0 || area.X + area.Width > Width || area.Y + area.Height > Height || rows.Length < length)
            throw new ArgumentException($"{area} with {rows.Length} bytes does not fit a texture of {Width} × {Height}");

        for (int i = waiting.Count - 1; i >= 0; i--)
            if (area.Contains(waiting[i].Area)) waiting.RemoveAt(i);
        waiting.Add(new Pixels(area, rows[..length].ToArray()));
    }

    /// <summary>Replaces the whole picture.</summary>
    public void Write(ReadOnlySpan<byte> rows) => Write(new PixelArea(0, 0, Width, Height), rows);

    /// <summary>The same without a copy, which counts for large pictures. Nobody may change the rows afterwards.</summary>
    internal void Take(byte[] rows)
    {
        waiting.Clear();
        waiting.Add(new Pixels(new PixelArea(0, 0, Width, Height), rows));
    }

    /// <summary>Its pixels, as long as none of them has been uploaded.</summary>
    internal byte[]? WholePicture =>
        waiting is [{ Sent: 0 } only] && only.Area == new PixelArea(0, 0, Width, Height) ? only.Rows : null;

    internal void Uploaded(int count) => waiting.RemoveRange(0, count);

    private protected override void OnLeave()
    {
        waiting.Clear();
        Gpu?.Free();
        Gpu = null;
    }

    private static Texture CreateWhite()
    {
        var white = new Texture(1, 1) { Name = "White" };
        white.Write([255, 255, 255, 255]);
        return white;
    }

    /// <summary>Pixels on their way to the graphics card.</summary>
    internal record struct Pixels(PixelArea Area, byte[] Rows)
    {
        /// <summary>How many rows have arrived already.</summary>
        public int Sent { get; set; }
    }
}
