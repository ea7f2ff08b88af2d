using System.Runtime.InteropServices;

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
        ReadOnlySpan<Pixel> pixels = MemoryMarshal.Cast<byte, Pixel>(rows)[..(Width * Height)];
        for (int i = 0; i < pixels.Length; i++) Brightness[i] = (byte)((77 * pixels[i].Red + 150 * pixels[i].Green + 29 * pixels[i].Blue + 128) >> 8);

        for (int y = 0; y < HalfHeight; y++)
        {
            ReadOnlySpan<Pixel> lower = pixels.Slice(2 * y * Width, Width), upper = pixels.Slice(Math.Min(2 * y + 1, Height - 1) * Width, Width);
            for (int x = 0; x < HalfWidth; x++)
            {
                int left = 2 * x, right = Math.Min(left + 1, Width - 1);
                int red = lower[left].Red + lower[right].Red + upper[left].Red + upper[right].Red;
                int green = lower[left].Green + lower[right].Green + upper[left].Green + upper[right].Green;
                int blue = lower[left].Blue + lower[right].Blue + upper[left].Blue + upper[right].Blue;
                Blue[y * HalfWidth + x] = Lean(-43 * red - 85 * green + 128 * blue);
                Red[y * HalfWidth + x] = Lean(128 * red - 107 * green - 21 * blue);
            }
        }
    }

    private static byte Lean(int sum) => (byte)Math.Clamp((sum + 512 >> 10) + 128, 0, 255);

    private readonly record struct Pixel(byte Red, byte Green, byte Blue, byte Opacity);
}
