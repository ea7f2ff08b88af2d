/*
 * Encodes each picture block by block: finds a move, guesses from the earlier picture, counts the
 * remaining difference in steps, writes it, and paints the block as the decoder will. Painting
 * uses the rounded waves, not the wanted pixels, so both sides guess from equal pictures. They
 * must therefore take the pictures in the same order, with the same isWhole.
 */
namespace Velmo.Engine;

/// <summary>Turns pictures into bytes, and remembers what the player will see, so that errors never add up.</summary>
internal sealed class MovieEncoder(int width, int height, int coarseness)
{
    private readonly int columns = (width + 15) / 16, rows = (height + 15) / 16;
    private readonly MovieSteps steps = new(coarseness);
    private readonly BlockNeighbours neighbours = new((width + 15) / 16, (height + 15) / 16);
    private readonly MovieBlock block = new();
    private readonly MoviePlanes wanted = new((width + 15) / 16, (height + 15) / 16);
    private MoviePlanes earlier = new((width + 15) / 16, (height + 15) / 16), now = new((width + 15) / 16, (height + 15) / 16);

    public byte[] Encode(MoviePicture picture, bool isWhole)
    {
        wanted.Fill(picture);
        var code = new BlockCode<BitWriter>(new BitWriter(), neighbours, isWhole);
        var search = new MoveSearch(wanted.Brightness, earlier.Brightness);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int x = column * 16, y = row * 16;
                MovieMove left = neighbours.MoveOf(column - 1, row);
                // Both neighbours were kept by code.Code earlier in this picture, since blocks go
                // left to right in rising rows.
                MovieMove? move = isWhole ? null : search.Find(x, y, left, neighbours.MoveOf(column, row - 1));
                block.IsNew = move is null;
                block.Move = move ?? default;
                block.MakeGuess(earlier, x, y);
                bool isSame = CountWaves(x, y);
                // A calm block writes no move and the decoder takes the left one, so both must
                // hold. A new block has a null move and is never calm.
                block.IsCalm = isSame && move == left;
                code.Code(block, column, row);
                block.Paint(now, x, y, steps);
            }

        now.RepeatEdges();
        (earlier, now) = (now, earlier);
        return code.Coder.Finish();
    }

    /// <summary>Whether the guess needs nothing added.</summary>
    private bool CountWaves(int x, int y)
    {
        // Values under a step are mostly noise: rounding down more often than up saves far more room than it costs.
        int up = block.IsNew ? 4 : 3;
        bool isSame = true;
        Span<int> difference = stackalloc int[64];
        for (int square = 0; square < MovieBlock.Squares; square++)
        {
            (MoviePlane plane, int place, int inGuess) = MovieBlock.Find(wanted, square, x, y);
            for (int i = 0; i < 64; i++)
                difference[i] = plane.Pixels[place + i / 8 * plane.Stride + i % 8] - block.Guess[inGuess + i / 8 * 16 + i % 8];
            Cosines.ToWaves(difference);

            ReadOnlySpan<int> step = steps.Of(square, block.IsNew);
            Span<short> waves = block.WavesOf(square);
            int count = 0;
            for (int i = 0; i < 64; i++)
            {
                int wave = difference[Cosines.Order[i]];
                // Rounds up from 0.7 of a step, or 0.6 in a new block: with up 3 and step 16, 11
                // gives 158 / 160 = 0 and 12 gives 168 / 160 = 1.
                int counted = (10 * Math.Abs(wave) + up * step[i]) / (10 * step[i]);
                waves[i] = (short)(wave < 0 ? -counted : counted);
                // Ends behind the last wave that is not 0, because BlockCode marks the end only at
                // such a wave.
                if (counted != 0) count = i + 1;
            }

            block.Counts[square] = count;
            isSame &= count == 0;
        }

        return isSame;
    }
}
