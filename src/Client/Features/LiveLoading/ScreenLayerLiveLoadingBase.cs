namespace Velmo;

/// <summary>What is seen between the last check and a live. One way out leads into the live, the other one back.</summary>
public abstract partial class ScreenLayerLiveLoadingBase : ScreenLayer
{
    private const float FrontFadeDelay = 0.1f, FrontFadeTime = 0.2f;

    [Part] protected readonly VelmoBG background = null!;
    [Part] private readonly CanvasGroup frontGroup = null!;

    protected override void OnInitComponent()
    {
        background.Initialize();
        background.Show(null, null);
        frontGroup.Alpha = 0;
        frontGroup.FadeTo(1, FrontFadeTime).After(FrontFadeDelay);
        if (EntryPoint.PlayMode != PlayMode.VirtualLive) LoadingMusic.Play();
    }

    /// <summary>Covers the picture in white, and then calls back.</summary>
    protected static void StartTransition(Action? onFinished) => UIUtility.PlayLiveTransition(TransitionType.Live, onFinished);

    public void ReturnScreen(Action? onFinished)
    {
        if (LoadingMusic.IsPlaying) OutGameController.PlayTitleMusic();
        Motion.KillAll(frontGroup);
        frontGroup.Alpha = 0;
        background.Hidden(() =>
        {
            ScreenManager.Instance.RemoveScreen(screenData.ScreenType);
            onFinished?.Invoke();
        });
    }
}
