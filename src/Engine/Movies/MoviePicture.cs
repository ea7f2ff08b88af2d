namespace Velmo.Engine;

/// <summary>
/// A picture of a movie: its brightness, and how far its colours lean to blue and to red, at half the size. A byte each; rows run from the
/// bottom up, as those of textures do.
/// </summary>
public sealed class MoviePicture
{
    public MoviePicture(int width, int height)
    {
        (Width, Height) = (width, height);
        Brightness = new byte[width * height];
        Blue = new byte[HalfWidth * HalfHeight];
        Red = new byte[HalfWidth * HalfHeight];
    }

    public int Width { get; }

    public int Height { get; }

    public int HalfWidth => (Width + 1) / 2;

    public int HalfHeight => (Height + 1) / 2;

    public byte[] Brightness { get; }

    public byte[] Blue { get; }

    public byte[] Red { get; }

    /// <summary>Takes the colours of a picture in red, green, blue and opacity, which no movie keeps.</summary>
    public void Fill(ReadOnlySpan<byte> rows)
    {
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                ReadOnlySpan<byte> pixel = rows.Slice((y * Width + x) * 4, 3);
                Brightness[y * Width + x] = (byte)((77 * pixel[0] + 150 * pixel[1] + 29 * pixel[2] + 128) >> 8);
            }

        for (int y = 0; y < HalfHeight; y++)
            for (int x = 0; x < HalfWidth; x++)
            {
                int right = Math.Min(2 * x + 1, Width - 1), up = Math.Min(2 * y + 1, Height - 1);
                int red = 0, green = 0, blue = 0;
                foreach (int place in (ReadOnlySpan<int>)[2 * y * Width + 2 * x, 2 * y * Width + right, up * Width + 2 * x, up * Width + right])
                {
                    red += rows[place * 4];
                    green += rows[place * 4 + 1];
                    blue += rows[place * 4 + 2];
                }

                Blue[y * HalfWidth + x] = Lean(-43 * red - 85 * green + 128 * blue);
                Red[y * HalfWidth + x] = Lean(128 * red - 107 * green - 21 * blue);
            }
    }

    private static byte Lean(int sum) => (byte)Math.Clamp((sum + 512 >> 10) + 128, 0, 255);
}
