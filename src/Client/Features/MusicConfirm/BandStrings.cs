namespace Velmo;

/// <summary>A string from the place of each singer to where the song starts. It follows both in windows of any shape.</summary>
public sealed class BandStrings : Component
{
    private const float Fall = 34, Gap = 15;

    /// <summary>How many gaps above the middle each arrives, so that none crosses another.</summary>
    private static readonly int[] Arrivals = [0, 1, -1, 2, -2];

    [Part] private readonly Line[] strings = null!;
    [Part] private readonly RectTransform[] deckDanceFormationCells = null!;
    [Part] private readonly RectTransform decideButton = null!;
    private (Vector2 Start, Vector2 Singer) held;

    protected override void OnLateUpdate()
    {
        Vector2 start = Here(decideButton, new Vector2(0, 0.5f));
        if (held == (start, Here(deckDanceFormationCells[0], default))) return;
        held = (start, Here(deckDanceFormationCells[0], default));
        for (int i = 0; i < strings.Length; i++)
            strings[i].Points = Way(Here(deckDanceFormationCells[i], new Vector2(0.5f, 0)), start + new Vector2(Gap, Arrivals[i] * Gap));
    }

    /// <summary>Who stands above the start has a string straight down.</summary>
    private static Vector2[] Way(Vector2 singer, Vector2 start) => start.X - singer.X < Fall
        ? [singer, singer with { Y = start.Y }]
        : [singer, singer + new Vector2(Fall, -Fall), Vector2.Lerp(singer - new Vector2(0, Fall), start, 0.6f), start];

    private Vector2 Here(RectTransform it, Vector2 part) =>
        Transform.InverseTransformPoint(it.TransformPoint(new Vector3(it.Rect.Min + it.Rect.Size * part, 0))).AsVector2();
}
