namespace Velmo;

/// <summary>Five strings from edge to edge of the picture, in a window of any width.</summary>
public sealed class TelopStrings : Component
{
    private const int PieceCount = 24;
    private const float Gap = 26, Sag = 14, SwingHeight = 9, SwingSpeed = 40, Beyond = 20;

    [Part] private readonly Line[] strings = null!;
    private (float Width, float Reach, float Swing) held;

    /// <summary>How far they have come from the left edge: 0 to 1.</summary>
    public float Reach { get; set; }

    /// <summary>0 is at rest.</summary>
    public float Swing { get; set; }

    protected override void OnCreated()
    {
        foreach (Line line in strings) line.PointCount = PieceCount + 1;
    }

    protected override void OnLateUpdate()
    {
        (float, float, float) now = (((RectTransform)Transform).Rect.Width, Reach, Swing);
        if (now == held && Swing == 0) return;
        held = now;
        for (int i = 0; i < strings.Length; i++)
        {
            float high = (2 - i) * Gap, swing = Swing * SwingHeight * MathF.Sin((float)Time.Now * SwingSpeed + i);
            for (int k = 0; k <= PieceCount; k++)
            {
                float way = Reach * k / PieceCount, bow = MathF.Sin(way * MathF.PI);
                strings[i].SetPoint(k, new Vector2((way - 0.5f) * (held.Width + 2 * Beyond), high + bow * (swing - Sag)));
            }
        }
    }
}
