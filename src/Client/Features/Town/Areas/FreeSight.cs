namespace Velmo;

/// <summary>
/// Home's signs cover two corners of the town. From the place that this finds one sees somebody, and as few others, doors and stalls as can be lie
/// behind the signs. All places are in units of the area, to the right and down.
/// </summary>
internal static class FreeSight
{
    private const float Step = 40;

    /// <summary>At the lower right and at the lower left of the window.</summary>
    public static readonly Vector2 Signs = new(740, 620);

    /// <summary>Of the notes along the left edge.</summary>
    public const float NotesWidth = 200;

    private static readonly Vector2 Banner = new(560, 250);

    /// <summary>Somebody is not cut off by the window's edges: room at the left and right, at the top and bottom.</summary>
    private static readonly Vector2 Edge = new(240, 200);

    /// <param name="window">What the camera sees from there, and whether it can move up and down.</param>
    /// <returns>The place for the camera's middle, and how many lie behind signs.</returns>
    public static (Vector2 Place, int Hidden) Find(Vector2 somebody, IReadOnlyCollection<Vector2> others, in Window window)
    {
        (Vector2 Place, int Hidden) best = (Vector2.Clamp(somebody, window.Min, window.Max), int.MaxValue);
        float nearest = float.MaxValue;
        int columns = StepsOf(window.Max.X - window.Min.X), rows = StepsOf(window.Max.Y - window.Min.Y);
        for (int i = 0; i <= columns * rows + columns + rows; i++)
        {
            var share = new Vector2((float)(i % (columns + 1)) / Math.Max(1, columns), (float)(i / (columns + 1)) / Math.Max(1, rows));
            Vector2 place = Vector2.Lerp(window.Min, window.Max, share.X) with { Y = float.Lerp(window.Min.Y, window.Max.Y, share.Y) };
            Vector2 seen = window.See(somebody, place);
            if (IsCovered(seen, window.Size) || Vector2.Clamp(seen, Edge, window.Size - Edge) != seen) continue;
            int hidden = 0;
            foreach (Vector2 other in others)
                if (IsCovered(window.See(other, place), window.Size)) hidden++;
            float distance = Vector2.Distance(place, somebody);
            if (hidden > best.Hidden || (hidden == best.Hidden && distance >= nearest)) continue;
            (best, nearest) = ((place, hidden), distance);
        }

        return best;
    }

    private static int StepsOf(float way) => way <= 0 ? 0 : (int)MathF.Ceiling(way / Step);

    /// <param name="seen">From the upper left corner of the window.</param>
    private static bool IsCovered(Vector2 seen, Vector2 window) =>
        seen.X <= window.X && seen.X >= 0 && seen.Y <= window.Y
        && ((seen.X > window.X - Signs.X && seen.Y > window.Y - Signs.Y) || seen.X < NotesWidth || (seen.X < Banner.X && seen.Y > window.Y - Banner.Y));

    /// <param name="Size">In interface units.</param>
    /// <param name="Zoom">Units of the area for each of them.</param>
    /// <param name="Min">Where the camera's middle can be: from there to <paramref name="Max"/>.</param>
    public readonly record struct Window(Vector2 Size, float Zoom, Vector2 Min, Vector2 Max)
    {
        public Vector2 See(Vector2 it, Vector2 from) => (it - from) / Zoom + Size / 2;
    }
}
