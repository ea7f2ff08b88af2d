/*
 * Wraps children into rows of equal cells and reports the size of the whole block. With free
 * columns the height follows from the width, so widths must be settled first.
 */
namespace Velmo.Engine;

/// <summary>Cells of one size in rows, from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 cellSize = new(100);
    private Vector2 spacing;
    private int columns;

    public Vector2 CellSize { get => cellSize; set => Set(ref cellSize, value); }

    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value); }

    internal override LayoutSize Measure(int axis)
    {
        CollectChildren();
        int inRow = columns > 0 ? columns : axis == 0 ? Children.Count : Fitting();
        float size = Extent(Math.Min(inRow, Children.Count), Children.Count, axis) + Padding.Size[axis];
        // Free columns can shrink to a single one, so the least width is one cell.
        float least = axis == 0 && columns == 0 ? cellSize.X + Padding.Size.X : size;
        return new LayoutSize(least, size, 0);
    }

    private protected override void Arrange(int axis)
    {
        CollectChildren();
        int inRow = columns > 0 ? columns : Fitting();
        float before = (Inner(axis) - Extent(Math.Min(inRow, Children.Count), Children.Count, axis)) * Before(axis);
        for (int i = 0; i < Children.Count; i++)
            Place(Children[i], axis, before + (axis == 0 ? i % inRow : i / inRow) * (cellSize[axis] + spacing[axis]), cellSize[axis]);
    }

    /// <summary>
    /// One gap is added because n cells have n - 1: room 320, cells 100 and gaps 10 give 330 / 110
    /// = 3. The 0.01 absorbs rounding.
    /// </summary>
    private int Fitting() => Math.Max(1, (int)((Inner(0) + spacing.X + 0.01f) / (cellSize.X + spacing.X)));

    /// <summary>The width, or height, of all cells together.</summary>
    private float Extent(int inRow, int count, int axis)
    {
        // Without children inRow is 0 too, and counting rows would divide by it.
        if (count == 0) return 0;
        // Rounds rows up: 7 cells by 3 give 9 / 3 = 3.
        int cells = axis == 0 ? inRow : (count + inRow - 1) / inRow;
        return cells * (cellSize[axis] + spacing[axis]) - spacing[axis];
    }
}
