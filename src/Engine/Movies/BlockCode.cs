namespace Velmo.Engine;

/// <summary>
/// Names the bits of a picture's blocks, row by row. What each kind of bit has been so far, and what the neighbours are like, tells how likely
/// the next one is. Every picture begins anew, so that damage ends with the next whole one.
/// </summary>
internal sealed class BlockCode<TCoder>(TCoder coder, BlockNeighbours neighbours, bool isWhole) where TCoder : struct, IBitCoder
{
    // Where the chances of each kind begin.
    private const int Calm = 0, New = 4, MoveX = 8, MoveY = 32, Any = 64, Set = 128, Last = Set + 4 * 64, Size = Last + 4 * 64;

    /// <summary>Larger numbers than this are rare, and written in plain bits.</summary>
    private const int Steps = 14;

    private const int PlainBits = 14;

    private TCoder coder = coder;
    private readonly ushort[] chances = neighbours.Begin();

    public ref TCoder Coder => ref coder;

    /// <summary>Writes the block, or fills it.</summary>
    public void Code(MovieBlock block, int column, int row)
    {
        MovieMove left = neighbours.MoveOf(column - 1, row);
        if (isWhole)
        {
            (block.IsNew, block.IsCalm) = (true, false);
        }
        else
        {
            block.IsCalm = Code(Calm + neighbours.CountCalm(column, row), block.IsCalm);
            block.IsNew = !block.IsCalm && Code(New, block.IsNew);
            if (block.IsCalm) block.Move = left;
            else if (!block.IsNew) block.Move = new(left.X + Number(block.Move.X - left.X, MoveX), left.Y + Number(block.Move.Y - left.Y, MoveY));
        }

        if (block.IsNew) block.Move = default;
        if (!block.IsCalm) CodeWaves(block);
        neighbours.Keep(column, row, block);
    }

    private void CodeWaves(MovieBlock block)
    {
        bool isBusy = false;
        for (int square = 0; square < MovieBlock.Squares; square++)
        {
            int kind = (square < 4 ? 0 : 2) + (block.IsNew ? 1 : 0);
            int count = block.Counts[square];
            isBusy = Code(Any + kind * 2 + (isBusy ? 1 : 0), count > 0);
            block.Counts[square] = isBusy ? CodeWaves(block.WavesOf(square), count, kind) : 0;
        }
    }

    private int CodeWaves(Span<short> waves, int count, int kind)
    {
        for (int i = 0; i < 64; i++)
        {
            if (!Code(Set + kind * 64 + i, waves[i] != 0))
            {
                waves[i] = 0;
                continue;
            }

            waves[i] = (short)Sized(waves[i], Size + (kind * 4 + Math.Min(i, 3)) * 16);
            if (Code(Last + kind * 64 + i, i == count - 1)) return i + 1;
        }

        return 64;
    }

    private int Number(int number, int kind) => Code(kind, number != 0) ? Sized(number, kind + 1) : 0;

    /// <summary>A number that is not 0.</summary>
    private int Sized(int number, int kind)
    {
        bool isNegative = Plain(number < 0);
        int wanted = Math.Abs(number) - 1, size = 0;
        while (size < Steps && Code(kind + size, wanted > size)) size++;
        if (size == Steps)
        {
            int rest = 0;
            for (int bit = PlainBits - 1; bit >= 0; bit--) rest = rest << 1 | (Plain((wanted - Steps >> bit & 1) != 0) ? 1 : 0);
            size += rest;
        }

        return isNegative ? -size - 1 : size + 1;
    }

    private bool Code(int kind, bool bit) => coder.Code(ref chances[kind], bit);

    private bool Plain(bool bit)
    {
        ushort even = 2048;
        return coder.Code(ref even, bit);
    }
}
