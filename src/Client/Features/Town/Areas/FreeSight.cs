namespace Velmo;

/// <summary>
/// Home's signs cover the edges of the town. From the place that this finds as few people, doors and stalls as can be lie behind the signs, whole or
/// in part, and as many as can be are seen. All places are in units of the area, to the right and down.
/// </summary>
internal static class FreeSight
{
    private const float Step = 20;

    /// <summary>At the lower right of the window.</summary>
    public static readonly Vector2 Signs = new(740, 620);

    /// <summary>Of the notes along the left edge.</summary>
    public const float NotesWidth = 210;

    private const float HeaderHeight = 130;

    /// <summary>Below the left half of the header hangs what one may do next.</summary>
    private static readonly Vector2 NextStep = new(800, 240);

    private static readonly Vector2 Banner = new(560, 250);

    /// <summary>Somebody is not cut off by the window's edges: room at the left and right, at the top and bottom.</summary>
    private static readonly Vector2 Edge = new(240, 200);

    /// <summary>How much of the window's upper edge is covered, on home or elsewhere in the town.</summary>
    /// <param name="left">Where something begins that is to stay below it, from the middle of the canvas.</param>
    public static float HeaderOver(float left) =>
        ScreenManager.Instance.IsActiveScreen(MenuScreenType.Home) && left < NextStep.X - ScreenManager.Instance.ContentSize.X / 2 ? NextStep.Y : HeaderHeight;

    /// <param name="near">The camera stays as near to it as it can.</param>
    /// <param name="isSomebody">Whoever is there has to be seen.</param>
    /// <param name="others">With their signs, from the upper left corner.</param>
    /// <param name="window">What the camera sees from there, and whether it can move up and down.</param>
    /// <returns>The place for the camera's middle, and how many lie behind signs.</returns>
    public static (Vector2 Place, int Hidden) Find(Vector2 near, bool isSomebody, IReadOnlyCollection<Rect> others, in Window window)
    {
        (Vector2 Place, int Hidden) best = (Vector2.Clamp(near, window.Min, window.Max), int.MaxValue);
        (int most, float nearest) = (0, float.MaxValue);
        int columns = StepsOf(window.Max.X - window.Min.X), rows = StepsOf(window.Max.Y - window.Min.Y);
        for (int i = 0; i <= columns * rows + columns + rows; i++)
        {
            var share = new Vector2((float)(i % (columns + 1)) / Math.Max(1, columns), (float)(i / (columns + 1)) / Math.Max(1, rows));
            Vector2 place = Vector2.Lerp(window.Min, window.Max, share.X) with { Y = float.Lerp(window.Min.Y, window.Max.Y, share.Y) };
            Vector2 seen = window.See(near, place);
            if (isSomebody && (IsCovered(new Rect(seen, Vector2.Zero), window.Size) || Vector2.Clamp(seen, Edge, window.Size - Edge) != seen)) continue;
            (int hidden, int free) = Count(others, place, window);
            float distance = Vector2.Distance(place, near);
            if ((hidden, -free, distance).CompareTo((best.Hidden, -most, nearest)) >= 0) continue;
            (best, most, nearest) = ((place, hidden), free, distance);
        }

        return best;
    }

    /// <summary>Whoever is out of sight counts for nothing.</summary>
    private static (int Hidden, int Free) Count(IReadOnlyCollection<Rect> others, Vector2 place, in Window window)
    {
        (int hidden, int free) = (0, 0);
        foreach (Rect other in others)
        {
            Rect seen = Rect.FromCorners(window.See(other.Min, place), window.See(other.Max, place));
            if (!seen.Overlaps(new Rect(Vector2.Zero, window.Size))) continue;
            if (IsCovered(seen, window.Size) || seen.Max.X > window.Size.X || seen.Max.Y > window.Size.Y) hidden++; // Half out of the window is no better.
            else free++;
        }

        return (hidden, free);
    }

    private static int StepsOf(float way) => way <= 0 ? 0 : (int)MathF.Ceiling(way / Step);

    /// <param name="seen">From the upper left corner of the window.</param>
    private static bool IsCovered(Rect seen, Vector2 window) =>
        (seen.Max.X > window.X - Signs.X && seen.Max.Y > window.Y - Signs.Y)
        || seen.Min.X < NotesWidth
        || seen.Min.Y < HeaderHeight
        || (seen.Min.X < NextStep.X && seen.Min.Y < NextStep.Y)
        || (seen.Min.X < Banner.X && seen.Max.Y > window.Y - Banner.Y);

    /// <param name="Size">In interface units.</param>
    /// <param name="Zoom">Units of the area for each of them.</param>
    /// <param name="Min">Where the camera's middle can be: from there to <paramref name="Max"/>.</param>
    public readonly record struct Window(Vector2 Size, float Zoom, Vector2 Min, Vector2 Max)
    {
        public Vector2 See(Vector2 it, Vector2 from) => (it - from) / Zoom + Size / 2;
    }
}
