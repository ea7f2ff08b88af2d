namespace Velmo;

/// <summary>What lies behind the notes of a live, and how finely it is drawn.</summary>
public class BackgroundPerformanceSettings
{
    /// <summary>In pixels.</summary>
    public Vector2 RenderSize { get; set; }
}
