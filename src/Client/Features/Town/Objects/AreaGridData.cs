namespace Velmo;

/// <summary>The ground of an area, in cells. Columns count from the left, rows downwards.</summary>
public sealed class AreaGridData
{
    /// <summary>How many columns and rows there are.</summary>
    public (int X, int Y) CellRange { get; init; }

    public Vector2 CellSize { get; init; }

    /// <summary>The upper left corner of the first cell.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>Row after row.</summary>
    public AreaGridCell[] Cells { get; init; } = [];

    /// <summary>Beyond the end of a row the next one begins.</summary>
    public AreaGridCell? Cell(int column, int row) => Cells.ElementAtOrDefault(column + row * CellRange.X);

    /// <param name="Height">How high the ground lies there.</param>
    public sealed record AreaGridCell(float Height);
}
