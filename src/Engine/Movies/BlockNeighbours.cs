namespace Velmo.Engine;

/// <summary>What is known of the blocks of a picture so far, and the chances that its bits have taught. One for all pictures of a movie.</summary>
internal sealed class BlockNeighbours(int columns, int rows)
{
    private const int Kinds = 1024;

    private readonly ushort[] chances = new ushort[Kinds];
    private readonly MovieMove[] moves = new MovieMove[columns * rows];
    private readonly bool[] calm = new bool[columns * rows];

    /// <summary>Forgets the picture before, and gives the chances: each bit as likely as not.</summary>
    public ushort[] Begin()
    {
        chances.AsSpan().Fill(2048);
        return chances;
    }

    /// <summary>None outside of the picture.</summary>
    public MovieMove MoveOf(int column, int row) => column < 0 || row < 0 ? default : moves[row * columns + column];

    /// <summary>How many of the blocks to the left and below are calm.</summary>
    public int CountCalm(int column, int row) =>
        (column > 0 && calm[row * columns + column - 1] ? 1 : 0) + (row > 0 && calm[(row - 1) * columns + column] ? 1 : 0);

    public void Keep(int column, int row, MovieBlock block)
    {
        moves[row * columns + column] = block.Move;
        calm[row * columns + column] = block.IsCalm;
    }
}
