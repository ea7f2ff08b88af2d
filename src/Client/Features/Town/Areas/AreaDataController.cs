namespace Velmo;

/// <summary>
/// The root of every area: how it is looked at, and where what stands, walks and can be tapped in it is found. Parts that an area does not have
/// are left out.
/// </summary>
public sealed class AreaDataController : ResourceContainer
{
    private readonly List<EventSystemGestureHandler> cameraGestureHandlers = [];

    [Part] private readonly AreaLamps? lamps = null;
    private Camera? lamplit;

    public AreaViewType AreaViewType { get; set; }

    /// <summary>The ground as a record; none is a single cell.</summary>
    public TextAsset? Grid { get; set; }

    /// <summary>What the camera may see: the upper left corner, then the lower right one.</summary>
    public Vector2 ScrollMin { get; set; }

    public Vector2 ScrollMax { get; set; }

    /// <summary>Where the camera stands at first.</summary>
    public Vector2 DefaultPosition { get; set; }

    /// <summary>How people grow in a side view as they come nearer.</summary>
    public SideViewParam SideViewParamater { get; set; }

    [Part] public AreaHour Hour { get; private set; } = null!;

    public AreaGridData GridData => field ??= Grid?.Read<AreaGridData>() ?? new AreaGridData { CellSize = ScrollMax - ScrollMin };

    /// <summary>The ground, turned away from the viewer in areas that are seen from above.</summary>
    public SceneObject? PersParent => SceneObject.FindByPath("Pers");

    public SceneObject? StaticObjectParent => SceneObject.FindByPath("Pers/StaticObjects");

    public SceneObject? DynamicObjectParent => SceneObject.FindByPath("Pers/DynamicObjects");

    /// <summary>What is seen of whoever walks there.</summary>
    public SceneObject? ViewAreaObjectsParent => SceneObject.FindByPath("View");

    /// <summary>All that fingers may begin to push the camera on.</summary>
    public IReadOnlyList<EventSystemGestureHandler> CameraGestureHandlers => cameraGestureHandlers;

    public Action<IAreaObject>? OnClickAreaObject { get; set; }

    /// <summary>For an area that has just been made.</summary>
    public void Setup(AreaCamera camera, AreaClock? clock)
    {
        cameraGestureHandlers.Clear();
        Hour.Clock = clock;
        foreach (PanoramaAreaMultiScroller layer in this.GetComponentsInChildren<PanoramaAreaMultiScroller>(includeInactive: true)) layer.Setup(camera);
        foreach (AreaForeground near in this.GetComponentsInChildren<AreaForeground>(includeInactive: true)) near.Setup(camera);
        AttachEvents(StaticObjectParent);
        AttachDynamicObjectEvent();
        if (lamps is not null) (lamplit = camera.ViewCamera).Drawing += lamps.Follow;
    }

    /// <summary>Again whenever people have come.</summary>
    public void AttachDynamicObjectEvent() => AttachEvents(DynamicObjectParent);

    /// <summary>Lets everything right below an object take taps, according to what it is.</summary>
    public void AttachEvents(SceneObject? parent)
    {
        foreach (SceneObject child in parent?.Children ?? [])
        {
            if (child.GetComponent<IAreaObject>() is not { } thing) continue;
            if (thing is AreaObjectStatic fixture) fixture.Setup(this);
            else if (thing.RoleType != AreaObjectRoleType.None) thing.OnClick = it => SystemUtility.SafeCallback(OnClickAreaObject, it);
            if (thing.EventGestureHandler is { } handler) cameraGestureHandlers.Add(handler);
        }
    }

    public SceneObject? GetViewObject(string name) => ViewAreaObjectsParent?.Children.FirstOrDefault(it => it.Name == name);

    protected override void OnDestroyed()
    {
        if (lamplit.IsAlive()) lamplit.Drawing -= lamps!.Follow;
    }

    /// <param name="BaseLineY">How far down the picture they have the size that they are painted in.</param>
    /// <param name="ScaleRev">By how much they are larger for each unit below it.</param>
    public readonly record struct SideViewParam(float BaseLineY, float ScaleRev);
}
