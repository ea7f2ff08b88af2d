using System.Collections;

namespace Velmo;

/// <content>From one area to another: a cover and the loading go side by side and meet in the status.</content>
public sealed partial class AreaController
{
    /// <summary>The least time until a new area stands, so that no change is a flicker.</summary>
    private const float LeastTime = 0.75f;

    /// <summary>The one that runs stands first.</summary>
    private readonly Queue<IEnumerator> changes = [];

    private RenderTexture? screenRenderTexture;

    public enum AreaChangeStatus
    {
        None = 0,
        Fadeing = 1,
        FadeFinished = 2,
        FadeAndAsyncLoad = 3,
        DestoryArea = 4,
        InstantiateArea = 5,
        PostProcess = 6,
    }

    public AreaChangeStatus CurrentAreaChangeStatus { get; private set; }

    public bool IsChangingArea => CurrentAreaChangeStatus != AreaChangeStatus.None;

    /// <summary>For the next change; then it is 0.75 s again.</summary>
    public float AreaChangeSleepTime { get; set; } = LeastTime;

    /// <summary>One that is asked for during another comes after it.</summary>
    /// <param name="wipePosition">Where the cover begins, from the middle of the canvas.</param>
    /// <param name="changeBGM">Off: the music that plays goes on.</param>
    public void ChangeArea(AreaTransitioner.TransitionType transitionType, int areaId, Vector2 wipePosition, bool changeBGM, Action? callback) =>
        Enqueue(Change(() => transitionType, areaId, null, wipePosition, changeBGM, callback));

    /// <summary>Builds the area anew, with what has changed in it. The camera stays where it is.</summary>
    public void RefreshArea(Action? callback) => Enqueue(Refresh(callback));

    /// <summary>What plays in the area that is shown, or that one is on the way to.</summary>
    public void PlayAreaMusic() => OutGameController.PlayAreaBGM(MasterDataManager.Instance.GetMasterAreaPlaylistByAreaId(NextAreaId));

    private void OnChangeArea(IAreaObjectAreaChange door)
    {
        if (!TakesTaps) return;
        SoundManager.Instance.PlaySE("SE_AREA_TRANSITION");
        Enqueue(Change(GetAreaChangeTransition, door.NextAreaId, door.NextAreaCameraPosition, ToCanvas(door.WorldPosition), true, null));
    }

    /// <summary>Out of a side view one walks into the picture.</summary>
    private AreaTransitioner.TransitionType GetAreaChangeTransition()
    {
        MasterArea? from = MasterDataManager.Instance.GetMasterArea(CurrentAreaId), to = MasterDataManager.Instance.GetMasterArea(NextAreaId);
        if (from is null || to is null) LogUtility.LogError("エリアマスタが取得できない：{0} to {1}", CurrentAreaId, NextAreaId);
        return from?.ViewType == AreaViewType.side_view && to is not null ? AreaTransitioner.TransitionType.TextureZoom : AreaTransitioner.TransitionType.TextureWipe;
    }

    private void Enqueue(IEnumerator change)
    {
        changes.Enqueue(change);
        if (changes.Count == 1) coroutineExecutor.StartRoutine(RunChanges());
    }

    private IEnumerator RunChanges()
    {
        for (; changes.TryPeek(out IEnumerator? change); changes.Dequeue()) yield return change;
    }

    private IEnumerator Refresh(Action? callback)
    {
        areaCamera.BackupPosition();
        yield return Change(static () => AreaTransitioner.TransitionType.TextureWipe, CurrentAreaId, null, default, false, () =>
        {
            areaCamera.RestorePosition();
            SystemUtility.SafeCallback(callback);
        });
    }

    private IEnumerator Change(
        Func<AreaTransitioner.TransitionType> getTransition, int areaId, Vector2? cameraPosition, Vector2 wipePosition, bool changeBGM, Action? onFinished)
    {
        ScreenManager.Instance.DisableTapScreen(this);
        (NextAreaId, CurrentAreaChangeStatus) = (areaId, AreaChangeStatus.Fadeing);
        double start = Time.RealtimeSinceStartup;
        AreaTransitioner.TransitionType transition = getTransition();
        StartAreaChangeTransition(transition, wipePosition, OnFinishedAreaChangeFadeOut);
        CurrentAreaDataContoller?.DeactiveIconObjects<AreaIconAreaChange>();
        SystemUtility.SafeCallback(OnChangeAreaStart);

        yield return LoadAreaAssets(areaId, OnAreaResourceLoadError);
        while (CurrentAreaChangeStatus != AreaChangeStatus.FadeFinished) yield return null;

        areaCamera.ViewCamera.Target = null;
        CurrentAreaChangeStatus = AreaChangeStatus.FadeAndAsyncLoad;
        PauseWorld();
        while (transition != AreaTransitioner.TransitionType.Immediately && Time.RealtimeSinceStartup - start < AreaChangeSleepTime) yield return null;

        AreaChangeSleepTime = LeastTime;
        CurrentAreaChangeStatus = AreaChangeStatus.DestoryArea;
        LeaveArea();
        CurrentAreaChangeStatus = AreaChangeStatus.InstantiateArea;
        (PrevAreaId, CurrentAreaId) = (CurrentAreaId, areaId);
        if (!Safely.Run(() => InstantiateArea(areaId, cameraPosition))) ResumeWorld(); // The map still leads elsewhere.

        CurrentAreaChangeStatus = AreaChangeStatus.PostProcess;
        areaCamera.ViewCamera.Enabled = true;
        if (changeBGM) Safely.Run(PlayAreaMusic);
        transitioner!.FadeIn(transitioner.CurrentTransitionType, default, null);
        ScreenManager.Instance.EnableTapScreen(this);
        CurrentAreaChangeStatus = AreaChangeStatus.None;
        SystemUtility.SafeCallback(onFinished);
    }

    private void OnFinishedAreaChangeFadeOut() => CurrentAreaChangeStatus = AreaChangeStatus.FadeFinished;

    private void StartAreaChangeTransition(AreaTransitioner.TransitionType transition, Vector2 position, Action onFinished)
    {
        switch (transition)
        {
            case AreaTransitioner.TransitionType.Immediately: onFinished(); break;
            case AreaTransitioner.TransitionType.TextureZoom:
                transitioner!.FadeOut(transition, position, onFinished);
                screenRenderTexture ??= new RenderTexture(Screen.Width, Screen.Height) { Name = "Town" };
                screenRenderTexture.Resize(Screen.Width, Screen.Height);
                areaCamera.ViewCamera.Target = screenRenderTexture;
                transitioner.SetTexture(screenRenderTexture);
                break;
            default:
                transitioner!.FadeOut(transition, position, () =>
                {
                    areaCamera.ViewCamera.Enabled = false; // Nobody sees the town now. Loading has the time that drawing took.
                    onFinished();
                });
                break;
        }
    }

    /// <summary>What the next area needs as well stays loaded.</summary>
    private void LeaveArea()
    {
        StopBalloon();
        actionSetController.DestroyCurrentPlayer();
        areaMobEmitter.RecallAll();
        AreaDataController? left = CurrentAreaDataContoller;
        SceneObject? next = preparedArea;
        preparedArea = null;
        DestroyArea();
        preparedArea = next;
        if (NextAreaId == CurrentAreaId) return;
        left?.Unload();
        if (areaCacheMap.Remove(CurrentAreaId, out AreaCacheData? cache)) cache.Destroy();
    }

    /// <summary>A place of the town as one from the middle of the canvas.</summary>
    private Vector2 ToCanvas(Vector3 worldPosition) => ScreenManager.Instance.ToCanvas(areaCamera.ViewCamera.WorldToScreen(worldPosition).AsVector2());
}
