namespace Velmo;

/// <summary>A clip that follows the bars of a song.</summary>
public interface IRhythmEvent
{
    int Bar { get; }

    float BarProgress { get; }

    string AssetbundleName { get; }

    /// <summary>One round; without it the clip runs by itself.</summary>
    float LoopBars { get; }

    /// <summary>Seconds in which it takes the place of the one before.</summary>
    float Fade { get; }
}
