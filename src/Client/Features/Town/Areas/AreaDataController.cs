namespace Velmo;

/// <summary>
/// The root of every area: how it is looked at, and where what stands, walks and can be tapped in it is found. Parts that an area does not have
/// are left out.
/// </summary>
public sealed partial class AreaDataController : ResourceContainer
{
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

    /// <summary>Places for what the player may buy, by their names.</summary>
    public SceneObject? AreaItemObjectParent => SceneObject.FindByPath("Pers/AreaItems");

    /// <summary>What is seen of whoever walks there.</summary>
    public SceneObject? ViewAreaObjectsParent => SceneObject.FindByPath("View");

    public SceneObject? IconAreaObjectsParent => SceneObject.FindByPath("Icon");

    /// <summary>Where the crowd walks.</summary>
    public PanoramaAreaWalkPathData[] WalkPathDataList => [.. InEach<PanoramaAreaWalkPathData>(SceneObject.FindByPath("Pers/WalkPaths"))];

    /// <summary>The feet of its lamps.</summary>
    public Vector2[] LampPlaces => field ??=
        [.. (StaticObjectParent?.Children ?? []).Where(static it => it.Name == "lamp").Select(static it => it.Transform.LocalPosition.AsVector2())];

    /// <summary>Its ground and its light take longer to read than a frame. On any thread, before it is shown.</summary>
    public void ReadAhead()
    {
        _ = GridData;
        Hour.ReadDay();
    }

    /// <summary>For an area that has just been made.</summary>
    public void Setup(AreaController areaController)
    {
        Setup(areaController.AreaCamera, areaController.AreaClock);
        SetupIconObjects(areaController);
        AttachEvents(IconAreaObjectsParent);
        AttachEvents(AreaItemObjectParent);
    }

    /// <summary>Only what can be seen, for whoever shows an area without a town around it.</summary>
    public void Setup(ScrollCameraBase camera, AreaClock? clock)
    {
        cameraGestureHandlers.Clear();
        Hour.Clock = clock;
        foreach (PanoramaAreaMultiScroller layer in this.GetComponentsInChildren<PanoramaAreaMultiScroller>(includeInactive: true)) layer.Setup(camera);
        foreach (AreaForeground near in this.GetComponentsInChildren<AreaForeground>(includeInactive: true)) near.Setup(camera);
        AttachEvents(StaticObjectParent);
        AttachDynamicObjectEvent();
        if (lamps is not null) (lamplit = camera.ViewCamera).Drawing += lamps.Follow;
    }

    /// <summary>Who may walk here, each as the first way says that names them.</summary>
    public Dictionary<int, PanoramaAreaWalkPathData.ApperMobInfo> GetApperMobs()
    {
        Dictionary<int, PanoramaAreaWalkPathData.ApperMobInfo> mobs = [];
        foreach (PanoramaAreaWalkPathData.ApperMobInfo mob in WalkPathDataList.SelectMany(static way => way.ApperMobs)) mobs.TryAdd(mob.Character2dId, mob);
        return mobs;
    }

    public AreaObjectAreaItem? GetAreaItemSpawnObject(string? spawnPoint) =>
        AreaItemObjectParent?.Children.FirstOrDefault(it => it.Name == spawnPoint)?.GetComponent<AreaObjectAreaItem>();

    /// <summary>Where it stands; none while it does not.</summary>
    public AreaObjectAreaItem? FindAreaItem(int areaItemId) =>
        InEach<AreaObjectAreaItem>(AreaItemObjectParent).FirstOrDefault(it => it.IsPut && it.Master!.id == areaItemId);

    public void PauseAreaItemAnimation()
    {
        foreach (AreaObjectAreaItem item in InEach<AreaObjectAreaItem>(AreaItemObjectParent)) item.PauseAnimation();
    }

    public void ResumeAreaItemAnimation(float timeScale)
    {
        foreach (AreaObjectAreaItem item in InEach<AreaObjectAreaItem>(AreaItemObjectParent)) item.ResumeAnimation(timeScale);
    }

    public SceneObject? GetViewObject(string name) => ViewAreaObjectsParent?.Children.FirstOrDefault(it => it.Name == name);

    protected override void OnDestroyed()
    {
        if (lamplit.IsAlive()) lamplit.Drawing -= lamps!.Follow;
    }

    private static IEnumerable<T> InEach<T>(SceneObject? parent) where T : class =>
        (parent?.Children ?? []).Select(static child => child.GetComponent<T>()).OfType<T>();

    /// <param name="BaseLineY">How far down the picture they have the size that they are painted in.</param>
    /// <param name="ScaleRev">By how much they are larger for each unit below it.</param>
    public readonly record struct SideViewParam(float BaseLineY, float ScaleRev)
    {
        /// <param name="down">Of the foot, in units of the picture.</param>
        public float SizeAt(float down) => (down - BaseLineY) * ScaleRev + 1;
    }
}
