namespace Velmo;

/// <summary>Lines that follow each other by themselves, at the pace of a reader or as fast as they can.</summary>
public sealed partial class TalkWindow
{
    private const float SlowBlink = 1, FastBlink = 0.5f, FastBlinkDelay = 0.125f;

    [Part] private readonly SceneObject autoSpriteObject = null!;
    [Part] private readonly CustomText autoSignalText = null!;
    [Part] private readonly TweenAlpha autoSignalIcon1 = null!;
    [Part] private readonly TweenAlpha autoSignalIcon2 = null!;

    public bool IsAutoMode { get; private set; }

    public bool IsSkipMode { get; private set; }

    /// <summary>The reader wants to turn the pages again.</summary>
    public Action? OnStopAuto { get; set; }

    /// <summary>A finished line gives way at once when it is switched on.</summary>
    public void SetAutoMode(bool activeAutoMode)
    {
        IsAutoMode = activeAutoMode;
        ActiveAutoObject(IsAutoMode || IsSkipMode);
        if (IsAutoMode && windowState == WindowState.Open && IsEndShowWords()) OnClick();
    }

    /// <inheritdoc cref="SetAutoMode"/>
    public void SetSkipMode(bool activeSkipMode)
    {
        IsSkipMode = activeSkipMode;
        ActiveAutoObject(IsAutoMode || IsSkipMode);
        if (IsSkipMode && IsEndShowWords()) OnClick();
    }

    public void OnClickStopAuto() => OnStopAuto?.Invoke();

    private void ActiveAutoObject(bool isActive)
    {
        // The icons begin to blink anew whenever they are shown.
        autoSpriteObject.SetActive(false);
        if (!isActive) return;
        autoSignalText.SetWordingText(IsSkipMode ? "WORD_PLAYING_FASTFORWARD" : "WORD_PLAYING_AUTO");
        autoSignalIcon2.SceneObject.SetActive(IsSkipMode);
        autoSignalIcon1.Duration = IsSkipMode ? FastBlink : SlowBlink;
        (autoSignalIcon2.Duration, autoSignalIcon2.Delay) = (FastBlink, FastBlinkDelay);
        autoSpriteObject.SetActive(true);
    }
}
