using System.Runtime.Intrinsics;

namespace Velmo.Engine;

/// <summary>
/// 16 × 16 pixels: where in the earlier picture they come from, and what has to be added, as waves of six squares of 8 × 8: four of brightness,
/// one of each colour.
/// </summary>
internal sealed class MovieBlock
{
    public const int Squares = 6;

    // Rows of 16 bytes: 16 of brightness, then 8 of each colour, whose second halves nobody reads.
    private readonly byte[] guess = new byte[32 * 16];
    private readonly short[] waves = new short[Squares * 64];

    /// <summary>It moves as its left neighbour does, and nothing is added.</summary>
    public bool IsCalm { get; set; }

    /// <summary>It needs no earlier picture.</summary>
    public bool IsNew { get; set; }

    public MovieMove Move { get; set; }

    /// <summary>For each square, how many of its waves are written. The others are none.</summary>
    public int[] Counts { get; } = new int[Squares];

    public ReadOnlySpan<byte> Guess => guess;

    /// <summary>The waves of a square, counted in steps, in <see cref="Cosines.Order"/>.</summary>
    public Span<short> WavesOf(int square) => waves.AsSpan(square * 64, 64);

    /// <summary>Where a square begins in its plane, and where in the guess.</summary>
    public static (MoviePlane Plane, int Place, int InGuess) Find(MoviePlanes planes, int square, int x, int y) => square switch
    {
        4 => (planes.Blue, planes.Blue.PlaceOf(x / 2, y / 2), 16 * 16),
        5 => (planes.Red, planes.Red.PlaceOf(x / 2, y / 2), 24 * 16),
        _ => (planes.Brightness, planes.Brightness.PlaceOf(x + square % 2 * 8, y + square / 2 * 8), square / 2 * 8 * 16 + square % 2 * 8),
    };

    /// <summary>What the block looks like before anything is added.</summary>
    public void MakeGuess(MoviePlanes earlier, int x, int y)
    {
        if (IsNew)
        {
            guess.AsSpan().Fill(128);
            return;
        }

        // Only damaged moves lead further out.
        MovieMove move = Move.Within(earlier.Brightness, x, y);
        Fetch(earlier.Brightness, 2 * x + move.X, 2 * y + move.Y, guess, 16);
        Fetch(earlier.Blue, x + (move.X >> 1), y + (move.Y >> 1), guess.AsSpan(16 * 16), 8);
        Fetch(earlier.Red, x + (move.X >> 1), y + (move.Y >> 1), guess.AsSpan(24 * 16), 8);
    }

    /// <summary>Puts the guess, and what is added to it, into the picture.</summary>
    public void Paint(MoviePlanes picture, int x, int y, MovieSteps steps)
    {
        Span<int> added = stackalloc int[64];
        for (int square = 0; square < Squares; square++)
        {
            (MoviePlane plane, int place, int inGuess) = Find(picture, square, x, y);
            int count = IsCalm ? 0 : Counts[square];
            if (count > 0) ReadWaves(square, count, steps.Of(square, IsNew), added);
            for (int row = 0; row < 8; row++)
            {
                ReadOnlySpan<byte> before = guess.AsSpan(inGuess + row * 16, 8);
                Span<byte> after = plane.Pixels.AsSpan(place + row * plane.Stride, 8);
                if (count == 0) before.CopyTo(after);
                else Add(before, added.Slice(row * 8, 8), after);
            }
        }
    }

    /// <summary>16 pixels a row from a place in half pixels, of which a colour uses the first half.</summary>
    public static void Fetch(MoviePlane plane, int halfX, int halfY, Span<byte> to, int rows)
    {
        int stride = plane.Stride, across = halfX & 1, up = (halfY & 1) * stride;
        ReadOnlySpan<byte> from = plane.Pixels.AsSpan(plane.PlaceOf(halfX >> 1, halfY >> 1));
        for (int row = 0; row < rows; row++, from = from[stride..])
        {
            Vector128<byte> pixels = Vector128.Create(from);
            if (across != 0) pixels = Between(pixels, Vector128.Create(from[across..]));
            if (up != 0)
            {
                Vector128<byte> above = Vector128.Create(from[up..]);
                if (across != 0) above = Between(above, Vector128.Create(from[(up + across)..]));
                pixels = Between(pixels, above);
            }

            pixels.CopyTo(to[(row * 16)..]);
        }
    }

    /// <summary>The mean, a half rounded up, without room for a ninth bit.</summary>
    private static Vector128<byte> Between(Vector128<byte> one, Vector128<byte> other) => (one | other) - ((one ^ other) >>> 1);

    private static void Add(ReadOnlySpan<byte> before, ReadOnlySpan<int> added, Span<byte> after)
    {
        for (int i = 0; i < 8; i++) after[i] = (byte)Math.Clamp(before[i] + added[i], 0, 255);
    }

    private void ReadWaves(int square, int count, ReadOnlySpan<int> steps, Span<int> into)
    {
        into.Clear();
        ReadOnlySpan<short> counted = WavesOf(square);
        for (int i = 0; i < count; i++)
            into[Cosines.Order[i]] = Math.Clamp(counted[i] * steps[i], -Cosines.Largest, Cosines.Largest);
        Cosines.ToPixels(into);
    }
}
