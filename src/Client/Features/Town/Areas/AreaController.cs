namespace Velmo;

/// <summary>The town behind the menus: one area at a time, its camera and its clock.</summary>
public sealed partial class AreaController : Component
{
    /// <summary>How much one sees of an area at first, before the camera goes closer.</summary>
    private const float FirstSize = 1.2f;

    [Part] private readonly AreaCamera areaCamera = null!;
    [Part] private readonly AreaClock areaClock = null!;
    private readonly Dictionary<int, AreaCacheData> areaCacheMap = [];
    private SceneObject? currentAreaObjectRef;

    public AreaCamera AreaCamera => areaCamera;

    /// <summary>Before the last change.</summary>
    public int PrevAreaId { get; private set; }

    public int CurrentAreaId { get; private set; }

    public AreaDataController? CurrentAreaDataContoller { get; private set; }

    /// <summary>A new area stands.</summary>
    public Action? OnInstantiateArea { get; set; }

    /// <summary>Builds an area that was loaded. Without its template the place stays empty.</summary>
    /// <param name="cameraPosition">None is the area's own.</param>
    public void InstantiateArea(int areaId, Vector2? cameraPosition = null)
    {
        if (CacheOf(areaId).AreaPrefab is not { } template)
        {
            LogUtility.LogError("AreaCacheData prefab is null area:{0}", areaId);
            return;
        }

        currentAreaObjectRef = template.Create(SceneObject);
        currentAreaObjectRef.SetLayer(RenderLayers.Find("Area"));
        CurrentAreaDataContoller = currentAreaObjectRef.GetComponent<AreaDataController>();
        if (CurrentAreaDataContoller is not { } area)
        {
            LogUtility.LogError("AreaDataController is null area:{0}", areaId);
            return;
        }

        areaCamera.Setup(area.AreaViewType, area.DefaultPosition, area.ScrollMin, area.ScrollMax);
        area.Setup(areaCamera, areaClock);
        areaCamera.AddGestureHandlers(area.CameraGestureHandlers);
        areaCamera.SetPosition(cameraPosition ?? area.DefaultPosition, FirstSize);
        SystemUtility.SafeCallback(OnInstantiateArea);
        ResumeWorld();
    }

    /// <summary>Frees everything. The screen has to boot again afterwards.</summary>
    public void UnloadAll()
    {
        currentAreaObjectRef.OrNone()?.Destroy();
        (currentAreaObjectRef, CurrentAreaDataContoller) = (null, null);
        foreach (AreaCacheData cache in areaCacheMap.Values) cache.Destroy();
        areaCacheMap.Clear();
    }

    private AreaCacheData CacheOf(int areaId)
    {
        if (areaCacheMap.TryGetValue(areaId, out AreaCacheData? known)) return known;
        var cache = new AreaCacheData();
        cache.Init(areaId);
        return areaCacheMap[areaId] = cache;
    }
}
