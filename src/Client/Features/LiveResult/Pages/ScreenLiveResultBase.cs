using System.Collections;

namespace Velmo;

/// <summary>
/// A page of a result. It comes in, reveals bit by bit what it has to tell, and goes when the player wants the next one. A tap meanwhile
/// leads to its final display.
/// </summary>
public abstract class ScreenLiveResultBase : Component
{
    [Part] private readonly TweenBase? startTween = null;
    [Part] private readonly TweenBase? endTween = null;
    private readonly HashSet<uint> managedSeIds = [];
    private CanvasGroup canvasGroup = null!;
    private Routine? reveal;

    public event Action? OnPlayStart;

    public event Action? OnFinishStart;

    public event Action? OnSetFinalDisplay;

    public event Action? OnPlayEnd;

    /// <summary>The next page can come.</summary>
    public event Action? OnFinishEnd;

    public ScreenLiveResultState CurrentState { get; private set; }

    /// <summary>Everything is revealed.</summary>
    public bool IsFinalDisplay { get; private set; }

    /// <summary>Otherwise it stays in its last display.</summary>
    public bool IsEnedeDestroy { get; private set; }

    public void Initialize(bool isEndedDestroy)
    {
        IsEnedeDestroy = isEndedDestroy;
        CurrentState = ScreenLiveResultState.Initialized;
    }

    public virtual void StartScreen()
    {
        IsFinalDisplay = false;
        SceneObject.SetActive(true);
        if (SceneObject.Parent is { } parent) SceneObject.SetLayer(parent.Layer);
        CurrentState = ScreenLiveResultState.PlayStartAnimation;
        OnPlayStart?.Invoke();
        Play(startTween, OnFinishStartAnimation);
    }

    /// <summary>Has no effect before the page has come in.</summary>
    public void EndScreen()
    {
        if (CurrentState != ScreenLiveResultState.Show) return;
        SetFinalDisplay();
        CurrentState = ScreenLiveResultState.PlayEndAnimation;
        PlayEndAnimaiton();
    }

    /// <summary>Shows at once what would have been revealed.</summary>
    public virtual void SetFinalDisplay()
    {
        IsFinalDisplay = true;
        StopRoutine(reveal);
        StopSounds();
        if (CurrentState == ScreenLiveResultState.PlayStartAnimation) startTween?.ForceFinish();
        CurrentState = ScreenLiveResultState.Show;
        OnSetFinalDisplay?.Invoke();
    }

    /// <summary>What the page does once it has come in: a routine that a tap cuts short.</summary>
    protected abstract IEnumerator Reveal();

    /// <summary>Lets something grow to a sound: a routine.</summary>
    /// <param name="show">Gets how far it is, from 0 to 1.</param>
    protected IEnumerator Countup(float seconds, string sound, Action<float> show)
    {
        uint id = SoundManager.Instance.PlaySE(sound);
        managedSeIds.Add(id);
        for (float elapsed = 0; elapsed < seconds; elapsed += Time.DeltaTime)
        {
            show(elapsed / seconds);
            yield return null;
        }

        show(1);
        SoundManager.Instance.StopSE(id);
        managedSeIds.Remove(id);
    }

    protected virtual void PlayEndAnimaiton()
    {
        OnPlayEnd?.Invoke();
        Play(endTween, OnFinishEndAnimation);
    }

    protected void OnFinishEndAnimation()
    {
        canvasGroup.Interactable = false;
        OnFinishEnd?.Invoke();
        CurrentState = ScreenLiveResultState.Ended;
        if (IsEnedeDestroy) SceneObject.Destroy();
    }

    protected override void OnDisabled() => StopSounds();

    /// <summary>Pages are not seen before they start.</summary>
    protected override void OnCreated()
    {
        canvasGroup = this.GetComponent<CanvasGroup>() ?? SceneObject.AddComponent<CanvasGroup>();
        SceneObject.SetActive(false);
    }

    private void OnFinishStartAnimation()
    {
        CurrentState = ScreenLiveResultState.Show;
        OnFinishStart?.Invoke();
        if (!IsFinalDisplay) reveal = StartRoutine(Reveal());
    }

    private void StopSounds()
    {
        if (!SoundManager.ExistsInstance) return;
        foreach (uint id in managedSeIds) SoundManager.Instance.StopSE(id);
        managedSeIds.Clear();
    }

    private static void Play(TweenBase? tween, Action onFinished)
    {
        if (tween is null)
        {
            onFinished();
            return;
        }

        tween.SetCallback(_ => onFinished());
        tween.Play(TweenBase.PlayDirection.Forward);
    }
}
