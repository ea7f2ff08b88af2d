namespace Velmo.Engine;

/// <summary>
/// Brightness, or one of the two colour planes, of a picture: whole blocks, and around them a border that repeats the edge, so that blocks can
/// come from a little outside.
/// </summary>
internal sealed class MoviePlane
{
    /// <summary>How far a block may reach out. 17 pixels are read at once, also of the colours.</summary>
    public const int Reach = 14;

    private const int Border = 32;

    public MoviePlane(int width, int height)
    {
        (Width, Height, Stride) = (width, height, width + 2 * Border);
        Pixels = new byte[Stride * (height + 2 * Border)];
    }

    public int Width { get; }

    public int Height { get; }

    public int Stride { get; }

    public byte[] Pixels { get; }

    public int PlaceOf(int x, int y) => (y + Border) * Stride + x + Border;

    /// <summary>Takes a picture that may end inside the last blocks.</summary>
    public void Fill(ReadOnlySpan<byte> rows, int width, int height)
    {
        for (int y = 0; y < Height; y++)
        {
            ReadOnlySpan<byte> row = rows.Slice(Math.Min(y, height - 1) * width, width);
            Span<byte> whole = Pixels.AsSpan(PlaceOf(0, y), Width);
            row.CopyTo(whole);
            whole[width..].Fill(row[^1]);
        }
    }

    /// <summary>Gives the picture without what fills up its last blocks.</summary>
    public void CopyTo(Span<byte> rows, int width, int height)
    {
        for (int y = 0; y < height; y++) Pixels.AsSpan(PlaceOf(0, y), width).CopyTo(rows[(y * width)..]);
    }

    public void RepeatEdges()
    {
        for (int y = 0; y < Height; y++)
        {
            int first = PlaceOf(0, y);
            Pixels.AsSpan(first - Border, Border).Fill(Pixels[first]);
            Pixels.AsSpan(first + Width, Border).Fill(Pixels[first + Width - 1]);
        }

        ReadOnlySpan<byte> lowest = Pixels.AsSpan(PlaceOf(-Border, 0), Stride), highest = Pixels.AsSpan(PlaceOf(-Border, Height - 1), Stride);
        for (int y = 1; y <= Border; y++)
        {
            lowest.CopyTo(Pixels.AsSpan(PlaceOf(-Border, -y)));
            highest.CopyTo(Pixels.AsSpan(PlaceOf(-Border, Height - 1 + y)));
        }
    }
}
