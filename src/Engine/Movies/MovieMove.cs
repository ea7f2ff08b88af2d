namespace Velmo.Engine;

/// <summary>From where in the earlier picture a block comes, in half pixels.</summary>
internal readonly record struct MovieMove(int X, int Y)
{
    /// <summary>The nearest move that stays within the border of the earlier picture.</summary>
    public MovieMove Within(MoviePlane earlier, int x, int y) => new(Cut(X, x, earlier.Width), Cut(Y, y, earlier.Height));

    private static int Cut(int move, int at, int length) =>
        Math.Clamp(move, 2 * (-MoviePlane.Reach - at), 2 * (length - 16 + MoviePlane.Reach - at));
}
