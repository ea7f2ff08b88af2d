namespace Velmo;

/// <summary>The town behind the menus: one area at a time with its people and its things, its camera and its clock.</summary>
public sealed partial class AreaController : Component
{
    [Part] private readonly AreaCamera areaCamera = null!;
    [Part] private readonly AreaClock areaClock = null!;
    [Part] private readonly SceneObject areaIconHUDParent = null!;

    /// <summary>Never seen: who is not out walking waits here, and so does an area that is about to be shown.</summary>
    [Part] private readonly SceneObject mobBackyard = null!;

    private readonly Dictionary<int, AreaCacheData> areaCacheMap = [];
    private readonly Dictionary<int, AreaObjectCharacter> spawnCharacters = [];
    private ActionSetController actionSetController = null!;
    private AreaItemController areaItemController = null!;
    private AreaTransitioner? transitioner;
    private SceneObject? currentAreaObjectRef;

    /// <summary>Runs all that takes longer than a frame, also while the town is hidden.</summary>
    private Component coroutineExecutor = null!;

    /// <summary>The server's time when the town opened. It says what people wear.</summary>
    public static long AreaServerTime { get; private set; }

    public AreaCamera AreaCamera => areaCamera;

    public AreaClock AreaClock => areaClock;

    public Camera UIScreenCamera => ScreenManager.Instance.RenderCamera!;

    /// <summary>What icons show on the screen hangs here.</summary>
    public SceneObject AreaIconHUDParent => areaIconHUDParent;

    public AreaTalkBalloonController TalkBalloonController { get; private set; } = null!;

    /// <summary>Who is in the area, by the ids of their 2D characters.</summary>
    public IReadOnlyDictionary<int, AreaObjectCharacter> SpawnCharacters => spawnCharacters;

    /// <summary>By base name.</summary>
    public Dictionary<string, CharacterCacheData> CharacterCacheMap { get; } = [];

    /// <summary>The player's areas by their ids.</summary>
    public Dictionary<int, UserArea> UserAreaMap { get; private set; } = [];

    public int PrevAreaId { get; private set; }

    /// <summary>Where a change leads; else the area that is shown.</summary>
    public int NextAreaId { get; private set; }

    public int CurrentAreaId { get; private set; }

    public AreaDataController? CurrentAreaDataContoller { get; private set; }

    /// <summary>Something that the town cannot be shown without is missing.</summary>
    public Action? OnAreaResourceLoadError { get; set; }

    /// <summary>A new area stands.</summary>
    public Action? OnInstantiateArea { get; set; }

    public Action? OnChangeAreaStart { get; set; }

    public UserArea? GetUserArea(int areaId) => UserAreaMap.GetValueOrDefault(areaId);

    /// <summary>Makes what is asked for the first time. It has loaded nothing then.</summary>
    public static T GetResourceCache<T>(Dictionary<int, T> map, int id) where T : IMapResourceCacheData, new()
    {
        if (map.TryGetValue(id, out T? known)) return known;
        var cache = new T();
        cache.Init(id);
        return map[id] = cache;
    }

    /// <inheritdoc cref="GetResourceCache{T}(Dictionary{int, T}, int)"/>
    public static T GetResourceCache<T>(Dictionary<string, T> map, string id) where T : IMapResourceCacheData, new()
    {
        if (map.TryGetValue(id, out T? known)) return known;
        var cache = new T();
        cache.Init(id);
        return map[id] = cache;
    }

    /// <summary>Frees everything. The screen has to boot again afterwards.</summary>
    public void UnloadAll()
    {
        CurrentAreaDataContoller.OrNone()?.Unload();
        actionSetController.UnloadAll();
        areaItemController.Unload();
        areaMobEmitter.RecallAll();
        mobResourceContainer.DestroyPoolAll();
        DestroyArea();
        foreach (AreaCacheData cache in areaCacheMap.Values) cache.Destroy();
        areaCacheMap.Clear();
        foreach (CharacterCacheData cache in CharacterCacheMap.Values) cache.Destroy();
        CharacterCacheMap.Clear();
        loadMobNames.Clear();
        screenRenderTexture?.Destroy();
        screenRenderTexture = null;
    }

    protected override void OnCreated()
    {
        actionSetController = this.GetComponent<ActionSetController>()!;
        areaItemController = this.GetComponent<AreaItemController>()!;
        TalkBalloonController = this.GetComponent<AreaTalkBalloonController>()!;
    }

    protected override void OnUpdate()
    {
        if (CurrentWorldState != WorldState.Pause && !IsChangingArea) areaMobEmitter.UpdateParam();
    }

    private void DestroyArea()
    {
        spawnCharacters.Clear();
        currentAreaObjectRef.OrNone()?.Destroy();
        preparedArea.OrNone()?.Destroy();
        (currentAreaObjectRef, preparedArea, CurrentAreaDataContoller) = (null, null, null);
        GameObjectUtility.DestroyInTransform(areaIconHUDParent.Transform);
    }
}
