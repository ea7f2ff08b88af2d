/*
 * Keeps the reading modes of a story as flags and draws the bar with which the reader switches
 * them. ScenarioPlayer hands its callbacks to Init; the handlers for auto, fast and hidden reading
 * change the flags first and then call back, so the listener already finds the new state in the
 * properties. Each change of the bar's width, be it from Init, a tween or a new window size,
 * passes through Show, which stores state and width together for the next redraw.
 */
namespace Velmo;

/// <summary>The small menu of a story. It knows how the reader reads, and tells whoever plays the story.</summary>
public sealed class ScenarioMenu : Component
{
    private const float OpenWidth = 980, OpenTime = 0.2f;

    /// <summary>In a window twice as wide as high it keeps so far away from the edge, where a phone has its corner.</summary>
    private const float Inset = 90;

    [Part] private readonly SceneObject fillCollider = null!;
    [Part] private readonly RectTransform backgroundRectT = null!;
    [Part] private readonly RectTransform contents = null!;
    [Part] private readonly CanvasGroup barGroup = null!;
    [Part] private readonly Transform menuSprite = null!;
    [Part] private readonly CustomImage autoSprite = null!;
    [Part] private readonly CustomImage fastSprite = null!;
    private Action? onChangeAutoMode, onChangeSkipMode, onChangeHideUI, onClickShowLog, onClickAllSkip;
    private WindowState state;
    private Motion? menuTween, visibleTween;
    /// <summary>
    /// The width is the one last drawn, without the inset; tweens start from it and FitScreen draws
    /// it again.
    /// </summary>
    private float width, inset;

    private enum WindowState
    {
        Close = 0,
        Open = 1,
    }

    /// <summary>
    /// Exactly two to one already counts as wide: 2000 by 1000 does, 1999 by 1000 does not.
    /// ScenarioPlayer lowers its talk window by the same test.
    /// </summary>
    internal static bool IsWideWindow => Screen.Width >= Screen.Height * 2;

    public Vector2 InitializeMenuSize { get; set; } = new(128, 84);

    public bool IsAutoMode
    {
        get;
        set
        {
            field = value;
            autoSprite.SpriteName = value ? "icon_menu_auto_active" : "icon_menu_auto";
        }
    }

    /// <summary>Lines pass as fast as they can.</summary>
    public bool IsSkipMode
    {
        get;
        set
        {
            field = value;
            fastSprite.SpriteName = value ? "icon_menu_fast_active" : "icon_menu_fast";
        }
    }

    /// <summary>Only the picture is seen. A tap brings the rest back.</summary>
    public bool IsHideUI
    {
        get;
        set
        {
            field = value;
            fillCollider.SetActive(value);
        }
    }

    public bool IsAllSkip { get; set; }

    public void Init(Action onChangeAutoMode, Action onChangeSkipMode, Action onChangeHideUI, Action onClickShowLog, Action onClickAllSkip)
    {
        (this.onChangeAutoMode, this.onChangeSkipMode, this.onChangeHideUI) = (onChangeAutoMode, onChangeSkipMode, onChangeHideUI);
        (this.onClickShowLog, this.onClickAllSkip) = (onClickShowLog, onClickAllSkip);
        // Each assignment runs its setter, so the icons and the tap collider are reset along with
        // the flags.
        IsHideUI = IsSkipMode = IsAutoMode = IsAllSkip = false;
        // A tween left running would go on writing its own width over the closed one.
        menuTween?.Kill();
        Show(WindowState.Close, InitializeMenuSize.X);
    }

    public void SetVisible(bool isVisible, float duration)
    {
        visibleTween?.Kill();
        // The object has to be active before a fade-in can be seen; on a fade-out it stays active
        // until the tween has finished.
        if (isVisible) barGroup.SceneObject.SetActive(true);
        visibleTween = barGroup.FadeTo(isVisible ? 1 : 0, duration).With(Ease.Linear).OnFinish(() => barGroup.SceneObject.SetActive(isVisible));
        // With no duration, as ScenarioPlayer.Init asks, the tween is completed within this call
        // instead of being left to run.
        if (duration <= 0) visibleTween.Kill(complete: true);
    }

    public void OnClickMenu()
    {
        // The direction is fixed before the tween starts, because Show changes the state with the
        // first value. A second tap at width 500 while opening therefore turns round and shrinks
        // from 500 to 128, without a jump.
        bool opens = state == WindowState.Close;
        menuTween?.Kill();
        menuTween = Motion.To(() => width, value => Show(opens ? WindowState.Open : WindowState.Close, value), opens ? OpenWidth : InitializeMenuSize.X, OpenTime)
            .With(Ease.InOutCubic).On(SceneObject);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_DECIDE1);
    }

    public void OnClickAuto()
    {
        (IsAutoMode, IsHideUI) = (!IsAutoMode, false);
        onChangeAutoMode?.Invoke();
    }

    public void OnClickFastForward()
    {
        (IsSkipMode, IsHideUI) = (!IsSkipMode, false);
        onChangeSkipMode?.Invoke();
    }

    /// <summary>
    /// Auto and fast reading end both when the rest is hidden and when it comes back, whereas
    /// switching either of those modes always ends the hiding.
    /// </summary>
    public void OnClickVisible()
    {
        (IsHideUI, IsSkipMode, IsAutoMode) = (!IsHideUI, false, false);
        onChangeHideUI?.Invoke();
    }

    public void OnClickLog() => onClickShowLog?.Invoke();

    public void OnClickSkip() => onClickAllSkip?.Invoke();

    protected override void OnCreated()
    {
        ScreenManager.Instance.OnChangeScreenSize += FitScreen;
        // The event only tells of later changes, so the first layout is made by hand. The argument
        // is not read, which is why default will do.
        FitScreen(default);
    }

    protected override void OnDestroyed()
    {
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.OnChangeScreenSize -= FitScreen;
    }

    private void FitScreen(ScreenSize size)
    {
        inset = IsWideWindow ? Inset : 0;
        contents.AnchoredPosition = new Vector2(-inset, 0);
        // The background's size includes the inset, so it has to be drawn again at the present
        // state and width.
        Show(state, width);
    }

    private void Show(WindowState state, float width)
    {
        (this.state, this.width) = (state, width);
        // It grows out of the edge, however far in its signs stand.
        backgroundRectT.Size = new Vector2(width + inset, InitializeMenuSize.Y);
        menuSprite.LocalScale = new Vector3(state == WindowState.Open ? 1 : -1, 1, 1);
    }
}
