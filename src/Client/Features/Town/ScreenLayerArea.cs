/*
 * Boots the town and switches it on and off as it is needed. OnBoot starts the Boot routine, which
 * obtains the player's areas, sets up the one to show and loads its assets; OnInitComponent builds
 * it, lets go of the loading screen and raises OnAreaStart. bootStatus tells how far this has
 * come, and a load error leads to a dialog whose button requests the title. Play and Stop may come
 * before the town is ready, since isStopped remembers the wish.
 */
using System.Collections;

namespace Velmo;

/// <summary>The town behind the menus.</summary>
public sealed class ScreenLayerArea : ScreenLayer
{
    private const int FirstArea = 1;

    [Part] private readonly AreaController areaController = null!;
    private AreaBootStatus bootStatus;
    private bool isStopped;

    /// <summary>The town can be seen.</summary>
    public event Action? OnAreaStart;

    private enum AreaBootStatus
    {
        Boot = 0,
        PostAPI = 1,
        SelectingArea = 2,
        LoadAssets = 3,
        InitComponent = 4,
        Ready = 5,
        Error = 6,
    }

    public AreaController AreaController => areaController;

    /// <summary>There is something to be seen; else it is on its way.</summary>
    public bool IsReady => bootStatus == AreaBootStatus.Ready;

    /// <summary>Nobody sees anything before it is ready.</summary>
    public bool IsAwaited { get; private set; }

    public void Pause() => areaController.PauseWorld();

    public void Resume() => areaController.ResumeWorld();

    public void Play() => SetPlaying(true);

    /// <summary>Behind a background that hides it, it sleeps.</summary>
    public void Stop() => SetPlaying(false);

    /// <summary>Whether it or the area shown now belongs to a Velmo world.</summary>
    public bool IsSpiritArea(int areaId) => IsSpirit(areaId) || IsSpirit(areaController.CurrentAreaId);

    protected override void OnBoot()
    {
        bootStatus = AreaBootStatus.Boot;
        areaController.OnAreaResourceLoadError = OnResourceLoadError;
        isStopped = ScreenManager.Instance.IsActiveScreen(MenuScreenType.Background);
        // Who waits for the menus waits for the town, too. Behind a menu that stands it comes quietly.
        IsAwaited = ScreenManager.Instance.GetLoadingScreenHoldingCount() > 0;
        // The hold taken here has to be given back, so both OnInitComponent and
        // OnResourceLoadError release it.
        if (IsAwaited) ScreenManager.Instance.ShowLoadingScreen(this)?.SetupLoading();
        ScreenManager.Instance.StartRoutine(Boot());
    }

    protected override void OnInitComponent()
    {
        // Boot can reach ScreenBootDone after a failed load; without this check Error would be
        // overwritten and an area built without its assets.
        if (bootStatus == AreaBootStatus.Error) return;
        bootStatus = AreaBootStatus.InitComponent;
        areaController.InitComponent();
        areaController.InstantiateArea(areaController.CurrentAreaId);
        // Has to come before Stop below, which merely keeps the flag until IsReady holds.
        bootStatus = AreaBootStatus.Ready;
        ScreenManager.Instance.ReleaseLoadingScreen(this);
        areaController.StartWorld();
        if (isStopped) Stop();
        ScreenManager.Instance.ShowAwaitedTown();
        OnAreaStart?.Invoke();
    }

    protected override void OnExitScene() => areaController.UnloadAll();

    /// <summary>
    /// An id without a master row gives null and so does not count as spirit.
    /// </summary>
    private static bool IsSpirit(int areaId) => MasterDataManager.Instance.GetMasterArea(areaId)?.areaType == MasterArea.AREA_TYPE_SPIRIT;

    private void SetPlaying(bool isPlaying)
    {
        isStopped = !isPlaying;
        // The wish is already kept in isStopped; OnInitComponent applies a Stop that came too
        // early.
        if (!IsReady) return;
        areaController.SetActive(isPlaying);
        SceneObject.SetActive(isPlaying);
    }

    private IEnumerator Boot()
    {
        areaController.BootInitialize(FirstArea, ScreenManager.Instance);
        // A list that is already known saves the request.
        if (UserDataManager.Instance.AreaList is { } known) areaController.BootSetupUserAreaList(known);
        else yield return areaController.ExecuteUserAreaAPI();

        bootStatus = AreaBootStatus.SelectingArea;
        // Comes before the load, which is given CurrentAreaId.
        areaController.SetupBootArea();
        bootStatus = AreaBootStatus.LoadAssets;
        yield return areaController.LoadAreaAssets(areaController.CurrentAreaId, OnResourceLoadError);
        ScreenBootDone();
    }

    private void OnResourceLoadError()
    {
        bootStatus = AreaBootStatus.Error;
        ScreenManager.Instance.ReleaseLoadingScreen(this);
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
            "WORD_ERROR", "MSG_ERROR_TO_TITLE", "WORD_OK", static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title), DialogSize.Small, DisplayLayerType.Layer_Overlay);
    }
}
