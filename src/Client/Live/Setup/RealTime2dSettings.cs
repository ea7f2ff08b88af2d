namespace Velmo;

/// <summary>A flat scene, as large as the screen.</summary>
public sealed class RealTime2dSettings : BackgroundPerformanceSettings
{
    public RealTime2dSettings() => RenderSize = new Vector2(Screen.Width, Screen.Height);
}
