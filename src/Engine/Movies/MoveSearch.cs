using System.Runtime.Intrinsics;

namespace Velmo.Engine;

/// <summary>Looks for the place in the earlier picture that a block comes from.</summary>
internal sealed class MoveSearch(MoviePlane wanted, MoviePlane earlier)
{
    /// <summary>What it costs to move other than the neighbour does, for each half pixel: the move has to be written.</summary>
    private const int PriceOfTurning = 1;

    /// <summary>A half pixel blurs, and a block that stands for itself takes far more room.</summary>
    private const int PriceOfHalf = 24, PriceOfNew = 512;

    private readonly byte[] tried = new byte[16 * 16];
    private int x, y, best;
    private MovieMove left, found;

    /// <summary>None when the block is better off without an earlier picture.</summary>
    public MovieMove? Find(int x, int y, MovieMove left, MovieMove below)
    {
        (this.x, this.y, this.left, found, best) = (x, y, left, default, int.MaxValue);
        Try(default, 0);
        Try(new(left.X & ~1, left.Y & ~1), 0);
        Try(new(below.X & ~1, below.Y & ~1), 0);

        // Ever smaller steps, a few of each, towards whatever fits better.
        for (int step = 16; step > 1; step /= 2)
            for (int time = 0; time < 3 && TryAround(step); time++);
        MovieMove whole = found;
        for (int up = -1; up <= 1; up++)
            for (int across = -1; across <= 1; across++)
                if (up != 0 || across != 0) Try(new(whole.X + across, whole.Y + up), PriceOfHalf);
        return DifferenceToMean() + PriceOfNew < best ? null : found;
    }

    private bool TryAround(int step)
    {
        MovieMove from = found;
        Try(new(from.X + step, from.Y), 0);
        Try(new(from.X - step, from.Y), 0);
        Try(new(from.X, from.Y + step), 0);
        Try(new(from.X, from.Y - step), 0);
        return found != from;
    }

    private void Try(MovieMove move, int price)
    {
        if (move != move.Within(earlier, x, y)) return;
        MovieBlock.Fetch(earlier, 2 * x + move.X, 2 * y + move.Y, tried, 16);
        price += Difference() + PriceOfTurning * (Math.Abs(move.X - left.X) + Math.Abs(move.Y - left.Y));
        if (price < best) (best, found) = (price, move);
    }

    private int DifferenceToMean()
    {
        int sum = 0;
        for (int row = 0; row < 16; row++)
            foreach (byte pixel in wanted.Pixels.AsSpan(wanted.PlaceOf(x, y + row), 16)) sum += pixel;
        tried.AsSpan().Fill((byte)(sum / 256));
        return Difference();
    }

    private int Difference()
    {
        // 16 rows of two bytes fit a lane, and so do all lanes together.
        Vector128<ushort> sum = default;
        for (int row = 0; row < 16; row++)
        {
            Vector128<byte> one = Vector128.Create(wanted.Pixels.AsSpan(wanted.PlaceOf(x, y + row), 16));
            Vector128<byte> other = Vector128.Create(tried.AsSpan(row * 16, 16));
            (Vector128<ushort> lower, Vector128<ushort> upper) = Vector128.Widen(Vector128.Max(one, other) - Vector128.Min(one, other));
            sum += lower + upper;
        }

        return Vector128.Sum(sum);
    }
}
