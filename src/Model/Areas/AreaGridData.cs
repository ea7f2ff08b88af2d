namespace Velmo;

/// <summary>The ground of an area, in cells, as its bundle holds it.</summary>
public sealed class AreaGridData
{
    public int Columns = 1;
    public int Rows = 1;
    public Vector2 CellSize = Vector2.One;

    /// <summary>The upper left corner of the first cell.</summary>
    public Vector2 Offset;

    /// <summary>How high the ground lies in each cell, row after row. None is flat.</summary>
    public float[] Heights = [];

    /// <summary>The height of a cell; none beyond the last one. After the end of a row the next one begins.</summary>
    public float? Cell(int column, int row)
    {
        int index = column + row * Columns;
        return index < 0 || index >= Columns * Rows ? null : Heights.ElementAtOrDefault(index);
    }
}
