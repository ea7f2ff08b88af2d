namespace Velmo;

/// <summary>Five strings from one thing to another, wherever the two stand. A touch lets them swing.</summary>
public sealed class TiedStrings : Component
{
    private const int PieceCount = 12;

    /// <summary>How close together the strings leave, and how far apart they arrive.</summary>
    private const float LeavingGap = 7.5f, ArrivingGap = 34;

    private const float PluckHeight = 14, PluckSpeed = 42, PluckDecay = 9;

    [Part] private readonly Line[] strings = null!;
    private double lastPluck = -1000;
    private (Vector2 From, Vector2 To) held;

    /// <summary>Where sound begins.</summary>
    public RectTransform LeavingPoint { get; set; } = null!;

    /// <summary>Where it goes.</summary>
    public RectTransform ArrivingPoint { get; set; } = null!;

    public void Pluck() => lastPluck = Time.Now;

    /// <summary>A place on the middle string, as its parts see it.</summary>
    /// <param name="way">From 0, where sound begins, to 1.</param>
    public Vector2 PointAt(float way) => PointAt(held.From, held.To, way, 0);

    protected override void OnCreated()
    {
        foreach (Line line in strings) line.PointCount = PieceCount + 1;
    }

    protected override void OnLateUpdate()
    {
        (Vector2, Vector2) ends = (Here(LeavingPoint), Here(ArrivingPoint));
        var sincePluck = (float)(Time.Now - lastPluck);
        if (ends == held && sincePluck > 1) return;
        held = ends;
        float swing = PluckHeight * MathF.Exp(-sincePluck * PluckDecay);
        for (int i = 0; i < strings.Length; i++) Tie(strings[i], i - 2, swing * MathF.Sin(sincePluck * PluckSpeed + i));
    }

    private Vector2 Here(RectTransform marker) => Transform.InverseTransformPoint(marker.TransformPoint(default)).AsVector2();

    private void Tie(Line line, int place, float swing)
    {
        Vector2 from = held.From - new Vector2(0, place * LeavingGap), to = held.To - new Vector2(0, place * ArrivingGap);
        for (int i = 0; i <= PieceCount; i++) line.SetPoint(i, PointAt(from, to, (float)i / PieceCount, swing));
    }

    private static Vector2 PointAt(Vector2 from, Vector2 to, float way, float swing)
    {
        float fall = way * way * (3 - 2 * way), bow = MathF.Sin(way * MathF.PI);
        return new Vector2(float.Lerp(from.X, to.X, way), float.Lerp(from.Y, to.Y, fall) + bow * (40 * (1 - way) + swing));
    }
}
