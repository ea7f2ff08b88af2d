namespace Velmo;

/// <summary>The mark that travels between the worlds. It comes in grey; then it begins to play, and with it the music of the next area.</summary>
public sealed class VelmoAreaTransitionPlayMark : Component
{
    private const float PulseScale = 1.25f, PulseDuration = 1, PlayTime = 0.5f, FadeDuration = 0.75f, FadeFrom = 0.75f;

    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly Graphic playMark = null!;
    [Part] private readonly TweenScale playContent = null!;
    private Action? onFinished;

    public enum Mode
    {
        None = 0,
        StandBy = 1,
        Play = 2,
    }

    public Mode PlayMode { get; private set; }

    /// <summary>The mark has gone.</summary>
    public Action? OnAllFinished { get; set; }

    public void Setup()
    {
        PlayMode = Mode.None;
        playMark.SceneObject.SetActive(false);
        canvasGroup.Alpha = 1;
    }

    /// <param name="onFinished">Called when it begins to play, or to go.</param>
    public void Play(Mode mode, Action? onFinished)
    {
        PlayMode = mode;
        if (mode == Mode.StandBy) StandByCore(onFinished);
        else if (mode == Mode.Play) PlayCore(onFinished);
    }

    /// <summary>Called by the template when it stands there.</summary>
    public void OnFinishedPlayMarkStandBy()
    {
        SystemUtility.SafeCallback(onFinished);
        Play(Mode.Play, null);
        ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)?.AreaController.PlayAreaMusic();
    }

    private void StandByCore(Action? onFinished)
    {
        this.onFinished = onFinished;
        Show(ColorUtility.FONT_COLOR_GRAY);
        playContent.Play(TweenBase.PlayDirection.Forward);
    }

    private void PlayCore(Action? onFinished)
    {
        Show(ColorUtility.COLOR_PINK);
        playContent.Transform.ScaleTo(PulseScale, PulseDuration);
        SystemUtility.DelayCall(this, () =>
        {
            SystemUtility.SafeCallback(onFinished);
            canvasGroup.Alpha = FadeFrom;
            canvasGroup.FadeTo(0, FadeDuration).OnFinish(OnAllFinished);
        }, PlayTime);
    }

    private void Show(Color color)
    {
        playMark.SceneObject.SetActive(true);
        playMark.Color = color;
    }
}
