using System.Runtime.Intrinsics;

namespace Velmo.Engine;

/// <summary>
/// Turns 8 × 8 pixels into waves and back, in whole numbers: with floats two machines could round apart, and the difference would grow from
/// picture to picture.
/// </summary>
internal static class Cosines
{
    /// <summary>No wave of a picture is larger. Damaged ones are cut to it, so that no sum overflows.</summary>
    public const int Largest = 4095;

    private const int Bits = 11;

    // In eight lanes each: wave k at every pixel, and every wave at pixel n.
    private static readonly Vector256<int>[] Waves = new Vector256<int>[8], Pixels = new Vector256<int>[8];

    static Cosines()
    {
        for (int i = 0; i < 8; i++)
        {
            Waves[i] = Vector256.Create([.. Enumerable.Range(0, 8).Select(n => Factor(i, n))]);
            Pixels[i] = Vector256.Create([.. Enumerable.Range(0, 8).Select(k => Factor(k, i))]);
        }
    }

    /// <summary>The order in which waves are written: the long ones first, the fine ones, which are mostly none, last.</summary>
    public static ReadOnlySpan<byte> Order =>
    [
        0, 1, 8, 16, 9, 2, 3, 10, 17, 24, 32, 25, 18, 11, 4, 5, 12, 19, 26, 33, 40, 48, 41, 34, 27, 20, 13, 6, 7, 14, 21, 28,
        35, 42, 49, 56, 57, 50, 43, 36, 29, 22, 15, 23, 30, 37, 44, 51, 58, 59, 52, 45, 38, 31, 39, 46, 53, 60, 61, 54, 47, 55, 62, 63,
    ];

    public static void ToWaves(Span<int> block) => Turn(block, Pixels);

    public static void ToPixels(Span<int> block) => Turn(block, Waves);

    private static void Turn(Span<int> block, Vector256<int>[] factors)
    {
        Span<int> between = stackalloc int[64];
        between.Clear();
        for (int row = 0; row < 8; row++)
        {
            Vector256<int> values = Vector256.Create(block.Slice(row * 8, 8));
            // Most rows of fine waves are empty.
            if (values == Vector256<int>.Zero) continue;
            for (int i = 0; i < 8; i++)
            {
                Span<int> sum = between.Slice(i * 8, 8);
                (Vector256.Create(sum) + values * factors[row][i]).CopyTo(sum);
            }
        }

        // Three bits more than the result, and all sums stay within 32.
        const int first = Bits - 3, second = Bits + 3;
        for (int row = 0; row < 8; row++)
        {
            Vector256<int> sum = Vector256.Create(1 << (second - 1));
            for (int i = 0; i < 8; i++)
                sum += Vector256.Create(between[row * 8 + i] + (1 << (first - 1)) >> first) * factors[i];
            (sum >> second).CopyTo(block[(row * 8)..]);
        }
    }

    private static int Factor(int wave, int pixel) =>
        (int)Math.Round((1 << Bits) * Math.Sqrt(wave == 0 ? 0.125 : 0.25) * Math.Cos(Math.PI * (2 * pixel + 1) * wave / 16));
}
