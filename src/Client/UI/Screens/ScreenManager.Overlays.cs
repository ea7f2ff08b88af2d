namespace Velmo;

/// <summary>The background, the area world, the loading screen and the network indicator.</summary>
public sealed partial class ScreenManager
{
    private bool isTownAwaited, isTownBackdrop;

    /// <summary>Shows again the background that was shown last.</summary>
    public void ShowBackground(Action<CrossFader.FinishedStatus>? onFinished = null) =>
        ShowOverlay<ScreenLayerBackground>(MenuScreenType.Background)?.ShowBackground(StopAreaWhenDone(onFinished));

    public void ShowBackground(ScreenLayerBackground.BackgroundType type, Action<CrossFader.FinishedStatus>? onFinished = null) =>
        ShowOverlay<ScreenLayerBackground>(MenuScreenType.Background)?.ShowBackground(type, StopAreaWhenDone(onFinished));

    public void ShowBackground(string bundleName, string fileName, Action<CrossFader.FinishedStatus>? onFinished = null) =>
        ShowOverlay<ScreenLayerBackground>(MenuScreenType.Background)?.ShowBackground(bundleName, fileName, StopAreaWhenDone(onFinished));

    /// <summary>Without a background nothing happens, and nobody is called.</summary>
    public void HideBackground(Action<CrossFader.FinishedStatus>? onFinished = null, bool isPlayArea = true)
    {
        if (!IsActiveScreen(MenuScreenType.Background)) return;
        GetLayerComponent<ScreenLayerBackground>(MenuScreenType.Background)!.HideBackground(status =>
        {
            if (status == CrossFader.FinishedStatus.Completed) RemoveScreen(MenuScreenType.Background);
            onFinished?.Invoke(status);
        });
        if (isPlayArea) PlayArea();
    }

    /// <summary>Lets the town be seen behind the menus; where there is none, or none yet, the common picture.</summary>
    /// <param name="isBackdrop">Whether it is nothing but a picture that lives.</param>
    public void ShowTown(bool isBackdrop = false)
    {
        var town = FindOverlay<ScreenLayerArea>(MenuScreenType.Area);
        isTownBackdrop = isBackdrop;
        if (town is { IsReady: true }) town.AreaController.IsBackdrop = isBackdrop;
        if (town is { IsReady: true } or { IsAwaited: true })
        {
            HideBackground();
            PlayArea(); // A background that is leaving has stopped it, too.
            return;
        }

        ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        isTownAwaited = true;
    }

    /// <summary>To be called when the town stands: menus that wanted it get it now.</summary>
    public void ShowAwaitedTown()
    {
        FindOverlay<ScreenLayerArea>(MenuScreenType.Area)!.AreaController.IsBackdrop = isTownBackdrop;
        if (isTownAwaited) HideBackground();
        isTownAwaited = false;
    }

    public ScreenLayerBackground.BackgroundType GetCurrentBackgroundType() => IsActiveScreen(MenuScreenType.Background)
        ? GetLayerComponent<ScreenLayerBackground>(MenuScreenType.Background)!.GetCurrentBackgroundType()
        : ScreenLayerBackground.BackgroundType.Unknown;

    public void StopArea() => FindOverlay<ScreenLayerArea>(MenuScreenType.Area)?.Stop();

    public void PlayArea() => FindOverlay<ScreenLayerArea>(MenuScreenType.Area)?.Play();

    public void PauseArea() => FindOverlay<ScreenLayerArea>(MenuScreenType.Area)?.Pause();

    public void ResumeArea() => FindOverlay<ScreenLayerArea>(MenuScreenType.Area)?.Resume();

    /// <summary>Shows the loading screen for as long as the object holds it.</summary>
    public ScreenLayerLoading? ShowLoadingScreen(object holdObject)
    {
        ScreenLayerLoading? loading = ShowOverlay<ScreenLayerLoading>(MenuScreenType.Loading);
        loading?.Hold(holdObject);
        return loading;
    }

    public void ReleaseLoadingScreen(object holdObject) => FindOverlay<ScreenLayerLoading>(MenuScreenType.Loading)?.Release(holdObject);

    public void ReleaseLoadingScreenForce() => FindOverlay<ScreenLayerLoading>(MenuScreenType.Loading)?.ForceRelease();

    public ScreenLayerLoading.DownloadStatus GetLoadingScreenState() =>
        FindOverlay<ScreenLayerLoading>(MenuScreenType.Loading)?.CurrentDownloadStatus ?? ScreenLayerLoading.DownloadStatus.ErrorFinish;

    public int GetLoadingScreenHoldingCount() => FindOverlay<ScreenLayerLoading>(MenuScreenType.Loading)?.CurrentHoldObjectCount ?? 0;

    /// <summary>Shows the sign of a busy network for as long as the object holds it.</summary>
    public ScreenLayerNetworkIndicator? ShowNetworkIndicatorScreen(object holdObject)
    {
        ScreenLayerNetworkIndicator? indicator = ShowOverlay<ScreenLayerNetworkIndicator>(MenuScreenType.NetworkIndicator);
        indicator?.Hold(holdObject);
        return indicator;
    }

    public void ReleaseNetworkIndicatorScreen(object holdObject) =>
        FindOverlay<ScreenLayerNetworkIndicator>(MenuScreenType.NetworkIndicator)?.Release(holdObject);

    public void SwitchNetworkIndicatorDisplayType(ScreenLayerNetworkIndicator.DisplayType displayType)
    {
        ScreenLayerNetworkIndicator.CurrentDisplayType = displayType;
        if (IsActiveScreen(MenuScreenType.NetworkIndicator))
            FindOverlay<ScreenLayerNetworkIndicator>(MenuScreenType.NetworkIndicator)!.UpdateDisplayType();
    }

    private T? FindOverlay<T>(MenuScreenType screenType) where T : ScreenLayer =>
        screenMap.GetValueOrDefault(screenType)?.ScreenLayer.OrNone() as T;

    /// <summary>Its component can be used at once. One that was just leaving comes back as it is.</summary>
    private T? ShowOverlay<T>(MenuScreenType screenType) where T : ScreenLayer
    {
        if (Find(screenType) is not { } state) return null;
        if (state.IsLeaving) TurnBack(state);
        else if (!state.IsActive) StartRoutine(Enter(state, isForward: true));
        return state.ScreenLayer.OrNone() as T;
    }

    /// <summary>For every background that is asked for: the town is not wanted any more.</summary>
    private Action<CrossFader.FinishedStatus> StopAreaWhenDone(Action<CrossFader.FinishedStatus>? onFinished)
    {
        isTownAwaited = false;
        return status =>
        {
            if (status == CrossFader.FinishedStatus.Completed) StopArea();
            onFinished?.Invoke(status);
        };
    }
}
