namespace Velmo;

/// <summary>The root of every area: how it is looked at, and the parts that others find things in.</summary>
public sealed class AreaDataController : ResourceContainer
{
    public AreaViewType AreaViewType { get; set; }

    /// <summary>How far the camera may see.</summary>
    public Vector2 ScrollMin { get; set; }

    public Vector2 ScrollMax { get; set; }

    /// <summary>Where the camera stands at first.</summary>
    public Vector2 DefaultPosition { get; set; }

    [Part] public AreaHour Hour { get; private set; } = null!;

    [Part] private readonly AreaLamps? lamps = null;

    /// <summary>For an area that has just been made.</summary>
    public void Setup(AreaCamera camera, AreaClock? clock)
    {
        Hour.Clock = clock;
        foreach (PanoramaAreaMultiScroller layer in this.GetComponentsInChildren<PanoramaAreaMultiScroller>(includeInactive: true)) layer.Setup(camera);
        foreach (AreaForeground near in this.GetComponentsInChildren<AreaForeground>(includeInactive: true)) near.Setup(camera);
        if (lamps is not null) camera.ViewCamera.Drawing += lamps.Follow;
    }
}
