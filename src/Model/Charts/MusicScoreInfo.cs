namespace Velmo;

/// <summary>A place in a chart. Every bar has four beats.</summary>
public struct MusicScoreInfo
{
    public int bar;

    /// <summary>Counts parts of the bar, of which there are <see cref="beat"/>.</summary>
    public int rhythm;

    public int beat;

    /// <summary>From 0 up to 1.</summary>
    public float barProgress;

    /// <summary>Seconds from the start of bar 0.</summary>
    public float time;

    /// <summary>Whether <paramref name="a"/> lies at or before <paramref name="b"/>.</summary>
    public static bool GreaterEqual(MusicScoreInfo a, MusicScoreInfo b) =>
        a.bar < b.bar || (a.bar == b.bar && a.barProgress <= b.barProgress);
}
