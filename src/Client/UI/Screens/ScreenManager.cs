namespace Velmo;

/// <summary>
/// Shows the screens of a canvas: one main screen after another, and others beside it. The present canvas is <see cref="Instance"/>;
/// keep it no longer than the scene.
/// </summary>
public sealed partial class ScreenManager : Component
{
    /// <summary>Seconds that every transition of a screen takes.</summary>
    public const float SCREEN_TRANSITION_TIME = 0.2f;

    private const string CanvasName = "CanvasRoot";

    private static ScreenManager? instance;

    private readonly Dictionary<MenuScreenType, ScreenLayerState> screenMap = [];
    private readonly Dictionary<DisplayLayerType, SceneObject> displayLayersCache = [];
    [Part] private readonly KeyFinger keyFinger = null!;

    /// <summary>A main screen has begun to come in.</summary>
    public event Action<MenuScreenType>? OnChangeUILayer;

    public static ScreenManager Instance => ExistsInstance
        ? instance!
        : instance = GameLoop.Current.Scenes.Find(CanvasName)?.GetComponent<ScreenManager>()
            ?? throw new InvalidOperationException($"No {CanvasName} in this scene: create the template {nameof(ScreenManager)} first");

    public KeyFinger KeyFinger => keyFinger;

    /// <summary>Whether there is one already. Asking looks for none.</summary>
    public static bool ExistsInstance => instance.IsAlive();

    /// <summary>The descriptions of all screens. Without them, the templates tell.</summary>
    public ScreenLayerDataList? EntryScreenLayers { get; set; }

    public static void SetupInstance(ScreenManager target) => instance = target;

    public MenuScreenType GetCurrentUIScreenType() => TypeOf(currentUI);

    /// <summary>Where the last navigation leads or led to.</summary>
    public MenuScreenType GetNextUIScreenType() => TypeOf(nextUI);

    public MenuScreenType GetPrevUIScreenType() => TypeOf(prevUI);

    /// <summary>Where the next way back leads to.</summary>
    public MenuScreenType GetPeekScreenType() => TypeOf(uiScreenStack.Peek());

    public bool IsActiveScreen(MenuScreenType screenType) =>
        screenMap.TryGetValue(screenType, out ScreenLayerState? state) && state.IsActive;

    public bool IsInstantiatedScreen(MenuScreenType screenType) =>
        screenMap.TryGetValue(screenType, out ScreenLayerState? state) && state.RefInstance.IsAlive();

    /// <summary>The screen as a T; none when it was not made yet or is no T.</summary>
    public T? GetLayerComponent<T>(MenuScreenType screenType) where T : class
    {
        if (screenMap.TryGetValue(screenType, out ScreenLayerState? state)) return state.ScreenLayer.OrNone() as T;
        LogUtility.LogError("not found " + screenType);
        return null;
    }

    public SceneObject? GetLayerObject(DisplayLayerType layerType)
    {
        if (displayLayersCache.TryGetValue(layerType, out SceneObject? layer) && layer.IsAlive()) return layer;
        layer = SceneObject.FindByPath(layerType.ToString());
        if (layer is not null) displayLayersCache[layerType] = layer;
        return layer;
    }

    /// <summary>The render layer on which the layer's object lies.</summary>
    public string GetDisplayLayerName(DisplayLayerType layerTye) =>
        GetLayerObject(layerTye) is { } layer ? RenderLayers.NameOf(layer.Layer) : "";

    /// <summary>Tells every screen that the scene is about to change.</summary>
    public void ExitScene()
    {
        foreach (ScreenLayerState state in screenMap.Values) state.ScreenLayer.OrNone()?.OnScreenLayerExitScene();
    }

    protected override void OnCreated()
    {
        SetupInstance(this);
        APIExecutor.SetupInstance(this.GetComponent<APIExecutor>() ?? SceneObject.AddComponent<APIExecutor>());
        foreach (ScreenLayerData data in (EntryScreenLayers ?? ScreenLayerDataList.Gather()).Entries)
            screenMap.TryAdd(data.ScreenType, new ScreenLayerState(data));
        SetupScreenSize();
        Sources.Renewed += RenewDescriptions;
    }

    protected override void OnUpdate() => WatchScreenSize();

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
        Sources.Renewed -= RenewDescriptions;
    }

    /// <summary>Developers add screens and change what they want of the header while the game runs.</summary>
    private void RenewDescriptions()
    {
        foreach (ScreenLayerData data in ScreenLayerDataList.Gather().Entries)
        {
            if (!screenMap.TryAdd(data.ScreenType, new ScreenLayerState(data))) screenMap[data.ScreenType].Data = data;
        }

        if (currentUI is not null) ApplyHeaderChoice(currentUI.Data);
    }

    private static MenuScreenType TypeOf(ScreenLayerState? state) => state?.Data.ScreenType ?? MenuScreenType.None;

    private ScreenLayerState? Find(MenuScreenType screenType, string complaint = "Not Register ScreenLayer;")
    {
        if (screenMap.TryGetValue(screenType, out ScreenLayerState? state)) return state;
        LogUtility.LogError(complaint + screenType);
        return null;
    }
}
