namespace Velmo.Engine;

/// <summary>Turns the bytes of one movie back into pictures, one after the other. Every machine gives the same ones.</summary>
internal sealed class MovieDecoder(int width, int height, int coarseness)
{
    private readonly int columns = (width + 15) / 16, rows = (height + 15) / 16;
    private readonly MovieSteps steps = new(coarseness);
    private readonly BlockNeighbours neighbours = new((width + 15) / 16, (height + 15) / 16);
    private readonly MovieBlock block = new();
    private MoviePlanes earlier = new((width + 15) / 16, (height + 15) / 16), now = new((width + 15) / 16, (height + 15) / 16);

    /// <param name="isWhole">Whether the picture stands for itself. Any other one follows from the one before.</param>
    public void Decode(byte[] data, int length, bool isWhole)
    {
        var code = new BlockCode<BitReader>(new BitReader(data, length), neighbours, isWhole);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                code.Code(block, column, row);
                block.MakeGuess(earlier, column * 16, row * 16);
                block.Paint(now, column * 16, row * 16, steps);
            }

        now.RepeatEdges();
        (earlier, now) = (now, earlier);
    }

    /// <summary>The last picture. Those that are only passed on the way to a later one need not be copied.</summary>
    public void CopyTo(MoviePicture picture) => earlier.CopyTo(picture);
}
