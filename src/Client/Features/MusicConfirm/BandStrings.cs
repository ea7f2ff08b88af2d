namespace Velmo;

/// <summary>A string from the place of each singer to where the song starts. It follows both in windows of any shape.</summary>
public sealed class BandStrings : Component
{
    private const int PieceCount = 16;

    /// <summary>How far a string runs down from its singer before it turns.</summary>
    private const float Drop = 30;

    private const float LongFall = 100, ArrivingGap = 15, PluckHeight = 9, PluckSpeed = 42, PluckDecay = 9;

    /// <summary>
    /// How many gaps above the middle each arrives, so that none crosses another: in a tall window, where they fall further, in another order.
    /// </summary>
    private static readonly int[] Arrivals = [-1, 0, 2, 1, 0], ArrivalsFromAbove = [1, 0, 2, -1, 0];

    [Part] private readonly Line[] strings = null!;
    [Part] private readonly RectTransform[] deckDanceFormationCells = null!;
    [Part] private readonly RectTransform decideButton = null!;
    private double lastPluck = -1000;
    private (Vector2 Start, Vector2 Singer) held;

    public void Pluck() => lastPluck = Time.Now;

    protected override void OnCreated()
    {
        foreach (Line line in strings) line.PointCount = PieceCount + 1;
    }

    protected override void OnLateUpdate()
    {
        (Vector2 Start, Vector2 Singer) ends = (Here(decideButton, new Vector2(0, 0.5f)), Here(deckDanceFormationCells[0], default));
        var sincePluck = (float)(Time.Now - lastPluck);
        if (held == ends && sincePluck > 1) return;
        held = ends;
        float swing = PluckHeight * MathF.Exp(-sincePluck * PluckDecay);
        int[] arrivals = ends.Singer.Y - ends.Start.Y > LongFall ? ArrivalsFromAbove : Arrivals;
        for (int i = 0; i < strings.Length; i++)
        {
            Vector2 singer = Here(deckDanceFormationCells[i], new Vector2(0.5f, 0)), start = ends.Start + new Vector2(ArrivingGap, arrivals[i] * ArrivingGap);
            Tie(strings[i], singer, start, swing * MathF.Sin(sincePluck * PluckSpeed + i));
        }
    }

    private static void Tie(Line line, Vector2 singer, Vector2 start, float swing)
    {
        // Who stands above the start has a string straight down.
        if (start.X < singer.X) start.X = singer.X;
        var turn = new Vector2(float.Lerp(singer.X, start.X, 0.02f), singer.Y - Drop);
        var arrival = new Vector2(float.Lerp(singer.X, start.X, 0.75f), start.Y);
        for (int i = 0; i <= PieceCount; i++)
        {
            float way = (float)i / PieceCount, rest = 1 - way;
            Vector2 point = rest * rest * rest * singer + 3 * rest * rest * way * turn + 3 * rest * way * way * arrival + way * way * way * start;
            line.SetPoint(i, point + new Vector2(0, swing * MathF.Sin(way * MathF.PI)));
        }
    }

    private Vector2 Here(RectTransform it, Vector2 part) =>
        Transform.InverseTransformPoint(it.TransformPoint(new Vector3(it.Rect.Min + it.Rect.Size * part, 0))).AsVector2();
}
