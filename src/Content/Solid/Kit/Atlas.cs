using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>A part of the atlas, in pixels. Its places go from 0 to 1, y downwards.</summary>
internal readonly record struct Patch(float X, float Y, float Width, float Height)
{
    public Vector2 At(Vector2 place) => new(X + Math.Clamp(place.X, 0, 1) * Width, Y + Math.Clamp(place.Y, 0, 1) * Height);
}

/// <summary>One picture for a whole model: patches in shelves, each painted in its own units.</summary>
internal sealed class Atlas(int width) : IDisposable
{
    private const int Gap = 3, MostRows = 1024;

    /// <summary>In bytes. Much that is painted takes a fifth in the other format; flat colours do not.</summary>
    private const int LargestPng = 25_000;

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(width, MostRows, SKColorType.Rgba8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb()));
    private readonly Dictionary<SKColor, Patch> flats = [];
    private int x = Gap, y = Gap, shelf;

    public int Width => width;

    /// <summary>Grows with what is painted.</summary>
    public int Height => (y + shelf + Gap + 63) / 64 * 64;

    /// <param name="paint">Draws in units of its own, so many for the whole patch.</param>
    public Patch Add(int columns, int rows, float unitsX, float unitsY, Action<Pencil> paint)
    {
        if (x + columns + Gap > width) (x, y, shelf) = (Gap, y + shelf + 2 * Gap, 0);
        if (y + rows + Gap > MostRows) throw new InvalidOperationException("The atlas is full");
        using SKImage image = Picture.Draw(columns, rows, canvas =>
        {
            canvas.Scale(columns / unitsX, rows / unitsY);
            paint(new Pencil(canvas, 1));
        });
        // The border repeats the edge, so that no neighbour shines through.
        using SKShader shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(x, y));
        using var brush = new SKPaint { Shader = shader };
        surface.Canvas.DrawRect(x - Gap, y - Gap, columns + 2 * Gap, rows + 2 * Gap, brush);
        var patch = new Patch(x + 0.5f, y + 0.5f, columns - 1, rows - 1);
        x += columns + 2 * Gap;
        shelf = Math.Max(shelf, rows);
        return patch;
    }

    /// <summary>A patch of one colour.</summary>
    public Patch Flat(SKColor color)
    {
        if (!flats.TryGetValue(color, out Patch patch)) flats[color] = patch = Add(6, 6, 1, 1, pencil => pencil.Canvas.Clear(color));
        return patch;
    }

    /// <summary>The picture as a file, with each of its colours changed by a rule.</summary>
    /// <param name="isHalf">In half of its size: enough for what is never seen closely.</param>
    public (string File, byte[] Data) Write(string name, Func<Tint, Tint>? rule = null, bool isHalf = false)
    {
        using SKImage picture = Paint(rule, isHalf);
        byte[] file = Picture.Png(picture);
        return file.Length <= LargestPng ? ($"{name}.png", file) : ($"{name}.webp", Picture.Webp(picture));
    }

    public void Dispose() => surface.Dispose();

    private SKImage Paint(Func<Tint, Tint>? rule, bool isHalf)
    {
        SKImage whole = surface.Snapshot(SKRectI.Create(width, Height));
        if (rule is null) return whole;
        using var pixels = SKBitmap.FromImage(whole);
        whole.Dispose();
        var known = new Dictionary<SKColor, SKColor>();
        pixels.Pixels = Array.ConvertAll(pixels.Pixels, color =>
        {
            if (color.Alpha == 0) return color;
            if (!known.TryGetValue(color, out SKColor changed)) known[color] = changed = rule(Tint.Of(color));
            return changed;
        });
        if (!isHalf) return SKImage.FromBitmap(pixels);
        using SKBitmap half = pixels.Resize(new SKImageInfo(width / 2, Height / 2, SKColorType.Rgba8888, SKAlphaType.Premul), new SKSamplingOptions(SKFilterMode.Linear));
        return SKImage.FromBitmap(half);
    }
}
