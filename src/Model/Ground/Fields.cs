namespace Velmo;

/// <summary>A plan of square fields, some of which one can stand on. Ways are searched over it and then pulled straight; a search makes no garbage.</summary>
public sealed class Fields
{
    private const float Diagonal = 1.4142f;

    private static readonly (int Column, int Row, float Length)[] Steps =
        [(1, 0, 1), (-1, 0, 1), (0, 1, 1), (0, -1, 1), (1, 1, Diagonal), (1, -1, Diagonal), (-1, 1, Diagonal), (-1, -1, Diagonal)];

    private readonly int columns, rows;
    private readonly float size;
    private readonly Vector2 corner;
    private readonly bool[] free;
    private readonly float[] cost;
    private readonly int[] from, seen, way; // seen: "turn" once a field is reached, "turn + 1" once it is done
    private readonly PriorityQueue<int, float> open;
    private int turn;

    /// <param name="start">What cannot be reached from there is not free. None: all of it counts.</param>
    public Fields(int columns, int rows, float size, Vector2 corner, Func<Vector2, bool> isFree, Vector2? start = null)
    {
        (this.columns, this.rows, this.size, this.corner) = (columns, rows, size, corner);
        free = [.. Enumerable.Range(0, columns * rows).Select(field => isFree(MiddleOf(field)))];
        cost = new float[free.Length];
        from = new int[free.Length];
        seen = new int[free.Length];
        way = new int[free.Length];
        open = new(free.Length);
        if (start is { } home) LeaveOutIslands(home);
    }

    public Vector2 MiddleOf(int field) => corner + new Vector2(field % columns + 0.5f, field / columns + 0.5f) * size;

    public bool IsFree(Vector2 place)
    {
        (int column, int row) = At((place - corner) / size);
        return IsFree(column, row);
    }

    /// <summary>The free field nearest to a place, or -1 where nothing is free.</summary>
    public int Nearest(Vector2 place)
    {
        (int column, int row) = At((place - corner) / size);
        (column, row) = (Math.Clamp(column, 0, columns - 1), Math.Clamp(row, 0, rows - 1));
        for (int ring = 0; ring < columns + rows; ring++)
        {
            int nearest = -1;
            float least = float.MaxValue;
            for (int y = -ring; y <= ring; y++)
            for (int x = -ring; x <= ring; x += Math.Abs(y) == ring ? 1 : 2 * ring)
            {
                if (!IsFree(column + x, row + y)) continue;
                int field = (row + y) * columns + column + x;
                float distance = Vector2.DistanceSquared(place, MiddleOf(field));
                if (distance < least) (least, nearest) = (distance, field);
            }
            if (nearest >= 0) return nearest;
        }
        return -1;
    }

    /// <summary>Whether one can walk straight: each field that the line touches is free.</summary>
    public bool IsStraight(Vector2 start, Vector2 end)
    {
        (start, end) = ((start - corner) / size, (end - corner) / size);
        (int column, int row) = At(start);
        (int lastColumn, int lastRow) = At(end);
        Vector2 line = end - start;
        int right = Math.Sign(line.X), up = Math.Sign(line.Y);
        // How far along the line the next column and the next row begin, and how far apart they are.
        float nextColumn = right == 0 ? float.MaxValue : ((right > 0 ? column + 1 : column) - start.X) / line.X, columnStep = right == 0 ? 0 : right / line.X;
        float nextRow = up == 0 ? float.MaxValue : ((up > 0 ? row + 1 : row) - start.Y) / line.Y, rowStep = up == 0 ? 0 : up / line.Y;
        for (int left = Math.Abs(lastColumn - column) + Math.Abs(lastRow - row) + 2; left > 0; left--)
        {
            if (!IsFree(column, row)) return false;
            if (column == lastColumn && row == lastRow) return true;
            bool isCorner = MathF.Abs(nextColumn - nextRow) < 1e-4f && nextColumn < 2;
            if (isCorner && (!IsFree(column + right, row) || !IsFree(column, row + up))) return false;
            bool isColumn = isCorner || nextColumn < nextRow, isRow = isCorner || !isColumn;
            if (isColumn) (column, nextColumn) = (column + right, nextColumn + columnStep);
            if (isRow) (row, nextRow) = (row + up, nextRow + rowStep);
        }
        return IsFree(lastColumn, lastRow);
    }

    /// <summary>Writes the corners of the way, its end included, and returns how many; 0 where no way leads or it has more than fit.</summary>
    public int Find(Vector2 start, Vector2 goal, Span<Vector2> corners)
    {
        if (!float.IsFinite(start.X + start.Y + goal.X + goal.Y)) return 0;
        int first = Nearest(start), last = Nearest(goal);
        if (first < 0) return 0;
        (int column, int row) = At((goal - corner) / size);
        Vector2 here = MiddleOf(first), end = IsFree(column, row) ? goal : MiddleOf(last);
        if (IsStraight(here, end))
        {
            corners[0] = end;
            return 1;
        }
        if (!Search(first, last)) return 0;

        int length = 0, count = 0;
        for (int field = last; field >= 0; field = from[field]) way[length++] = field; // from the goal to the start
        for (int at = length - 1; at > 0;)
        {
            int next = at - 1;
            while (next > 0 && IsStraight(here, Place(next - 1))) next--;
            if (count == corners.Length) return 0;
            corners[count++] = here = Place(next);
            at = next;
        }
        return count;

        Vector2 Place(int index) => index == 0 ? end : MiddleOf(way[index]);
    }

    private bool Search(int first, int last)
    {
        turn += 2;
        open.Clear();
        (cost[first], from[first], seen[first]) = (0, -1, turn);
        open.Enqueue(first, 0);
        while (open.TryDequeue(out int field, out _))
        {
            if (field == last) return true;
            if (seen[field] == turn + 1) continue;
            seen[field] = turn + 1;
            int column = field % columns, row = field / columns;
            foreach ((int x, int y, float length) in Steps)
            {
                if (!IsFree(column + x, row + y) || !IsFree(column + x, row) || !IsFree(column, row + y)) continue;
                int next = (row + y) * columns + column + x;
                float sum = cost[field] + length;
                if (seen[next] == turn + 1 || (seen[next] == turn && cost[next] <= sum)) continue;
                (cost[next], from[next], seen[next]) = (sum, field, turn);
                open.Enqueue(next, sum + AtLeast(next, last));
            }
        }
        return false;
    }

    /// <summary>A search for what is not there reaches everything that can be reached.</summary>
    private void LeaveOutIslands(Vector2 start)
    {
        Search(Nearest(start), -1);
        for (int field = 0; field < free.Length; field++) free[field] &= seen[field] == turn + 1;
    }

    private float AtLeast(int field, int last)
    {
        if (last < 0) return 0;
        int x = Math.Abs(field % columns - last % columns), y = Math.Abs(field / columns - last / columns);
        return Math.Max(x, y) + (Diagonal - 1) * Math.Min(x, y);
    }

    private bool IsFree(int column, int row) => column >= 0 && row >= 0 && column < columns && row < rows && free[row * columns + column];

    private static (int Column, int Row) At(Vector2 place) => ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
}
