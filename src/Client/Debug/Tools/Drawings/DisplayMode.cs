namespace Velmo.IllustViewer;

/// <summary>What a drawing is for.</summary>
public enum DisplayMode
{
    /// <summary>Seen in its own pixels.</summary>
    Scenario = 0,

    /// <summary>Fills a frame.</summary>
    Card = 1,
}
