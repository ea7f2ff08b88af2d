namespace Velmo;

/// <summary>
/// Five strings from the radio through the game's name to the edge of the window, and notes that travel on them. Each beat of the music
/// plucks them.
/// </summary>
public sealed class TitleStrings : Component
{
    /// <summary>Fine enough that no bend shows corners.</summary>
    private const int PiecesOfString = 48;

    /// <summary>Seconds of a note from end to end.</summary>
    private const float JourneyTime = 9;

    private const float PluckHeight = 7, PluckSpeed = 42, PluckDecay = 9;

    [Part] private readonly Line[] strings = null!;
    [Part] private readonly Ellipse[] notes = null!;
    [Part] private readonly RectTransform antenna = null!;
    [Part] private readonly RectTransform logo = null!;
    private float travelled;
    private double lastPluck = -1000;

    /// <summary>How far they have grown: from 0, the radio, to 1, the edge.</summary>
    public float Reach { get; set; }

    /// <summary>Of the notes; 1 is a stroll.</summary>
    public float Speed { get; set; } = 1;

    protected override void OnCreated()
    {
        foreach (Line line in strings) line.PointCount = PiecesOfString + 1;
    }

    protected override void OnEnabled() => SoundManager.Instance.Register4BeatEvent(Pluck);

    protected override void OnDisabled()
    {
        if (SoundManager.ExistsInstance) SoundManager.Instance.Unregister4BeatEvent(Pluck);
    }

    protected override void OnLateUpdate()
    {
        travelled += Time.DeltaTime * Speed / JourneyTime;
        Span<Vector2> bends = stackalloc Vector2[7];
        for (int i = 0; i < strings.Length; i++)
        {
            Bend(bends, i);
            float swing = SwingOf(i);
            for (int k = 0; k <= PiecesOfString; k++) strings[i].SetPoint(k, PlaceAt(bends, swing, Reach * k / PiecesOfString));
            for (int n = i; n < notes.Length; n += strings.Length) Travel(notes[n], bends, swing, (travelled + n * 0.38f) % 1);
        }
    }

    private void Pluck() => lastPluck = Time.Now;

    private void Travel(Ellipse note, ReadOnlySpan<Vector2> bends, float swing, float way)
    {
        note.RectTransform.AnchoredPosition = PlaceAt(bends, swing, way);
        // It comes out of the radio small, and only where there is a string.
        float size = way <= Reach ? MathF.Min(1, way * 5) : 0;
        note.Transform.LocalScale = new Vector3(size, size, 1);
    }

    /// <summary>From the radio up between the two friends, where the strings part, then through the name. 0 is the highest.</summary>
    private void Bend(Span<Vector2> bends, int number)
    {
        float low = number / 4f;
        Vector2 name = Here(logo, default);
        bends[0] = Here(antenna, default);
        bends[1] = Here(antenna, new Vector2(-15, 184));
        bends[2] = Here(antenna, new Vector2(-76, 316));
        bends[4] = name + new Vector2(473, float.Lerp(66, -66, low));
        bends[3] = Vector2.Lerp(bends[2], bends[4], 0.43f) + new Vector2(0, float.Lerp(47, 26, low));
        bends[5] = name + new Vector2(-54, float.Lerp(129, -83, low));
        bends[6] = new Vector2(((RectTransform)Transform).Rect.Min.X - 30, name.Y + float.Lerp(286, -24, low));
    }

    private Vector2 Here(RectTransform marker, Vector2 point) =>
        Transform.InverseTransformPoint(marker.TransformPoint(new Vector3(point, 0))).AsVector2();

    /// <summary>How far the middle of a string is from its place: a little always, more just after a beat.</summary>
    private float SwingOf(int number)
    {
        var sincePluck = (float)(Time.Now - lastPluck);
        float breath = 4 * MathF.Sin((float)Time.Now * 0.8f + number);
        return breath + PluckHeight * MathF.Sin(sincePluck * PluckSpeed + number) * MathF.Exp(-sincePluck * PluckDecay);
    }

    /// <summary>A point of a string that swings; its ends are held.</summary>
    private static Vector2 PlaceAt(ReadOnlySpan<Vector2> bends, float swing, float way)
    {
        float at = way * (bends.Length - 1);
        int i = Math.Min((int)at, bends.Length - 2);
        Vector2 still = Line.Bend(bends[Math.Max(i - 1, 0)], bends[i], bends[i + 1], bends[Math.Min(i + 2, bends.Length - 1)], at - i);
        return still + new Vector2(0, swing * MathF.Sin(MathF.PI * way));
    }
}
