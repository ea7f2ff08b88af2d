/*
 * Turns pointer events into a press with shrinking, cover, sound and long press. OnPointerDown
 * starts these effects once the ControlPress admits the finger, and OnFinishedControlSelectable,
 * the callback that the ControlPress holds, takes them back. OnPointerClick then decides whether
 * the click still counts. The highlight and the greying share the same cover graphics, so the
 * order in which they are shown and hidden matters.
 */
namespace Velmo.UI;

/// <summary>The game's button: shrinks under the finger, sounds when clicked, greys out when switched off, and may know a long press.</summary>
public class CustomButton : Button
{
    public const float PRESS_SCALE_RATIO = 0.95f;

    private readonly ControlPress press;
    /// <summary>
    /// A factor on BaseScale, not a scale of its own: a button that rests at 2 shrinks to 1.9 with
    /// 0.95.
    /// </summary>
    private float pressScale = PRESS_SCALE_RATIO;
    private Motion? pressTween;
    /// <summary>
    /// Set when the long press fires, so that the click of the same touch is swallowed.
    /// </summary>
    private bool executedLongPress;

    public CustomButton() => press = new ControlPress(OnFinishedControlSelectable);

    /// <summary>The finger has rested on it for 0.4 s. No click follows.</summary>
    public event Action? OnLongPressEvent;

    /// <summary>The shapes that buttons have; each is a style of this name.</summary>
    public enum ShapeType
    {
        Manual = 0,
        Rect_64_White = 1,
        Rect_104_Green = 2,
        Rect_104_White = 3,
        Square_112_Green = 4,
        Square_112_White = 5,
        Circle_72_White = 6,
        Circle_128_White = 7,
    }

    public enum PressActionType
    {
        None = 0,
        Scale = 1,
        ScaleHighlight = 2,
    }

    public enum DisableActionType
    {
        None = 0,
        Grayout = 1,
    }

    public SeType SE { get; set; } = SeType.Decide;

    public InputManager.IntervalUseType Interval { get; set; } = InputManager.IntervalUseType.Use;

    /// <summary>Can be pressed beside other fingers and controls.</summary>
    public bool AbsolutelyPress { get; set; }

    public bool EnableLongPress { get; set; }

    public ShapeType Shape { get; set; }

    public PressActionType PressType { get; set; } = PressActionType.Scale;

    public DisableActionType DisableType { get; set; } = DisableActionType.Grayout;

    /// <summary>Lies over the button while it is switched off, or pressed with <see cref="PressActionType.ScaleHighlight"/>.</summary>
    public Graphic? CoverImage { get; set; }

    public Graphic[] OptionalCoverImages { get; set; } = [];

    public Color DisableColor { get; set; } = new(0, 0, 0, 0.5f);

    public Color CoverHighlightColor { get; set; }

    /// <summary>Seconds in which it shrinks, and grows back.</summary>
    public float ScaleTime { get; set; } = 0.125f;

    /// <summary>The scale at rest.</summary>
    public Vector3 BaseScale { get; private set; }

    private bool Scales => PressType is PressActionType.Scale or PressActionType.ScaleHighlight;

    /// <summary>
    /// Counts from the next press on; a shrink that is already running keeps its target.
    /// </summary>
    public void SetPressScaleRatio(float ratio) => pressScale = ratio;

    /// <summary>
    /// Does nothing with DisableActionType.None, whereas HideCover never asks for the type.
    /// </summary>
    public void ShowCover()
    {
        if (DisableType == DisableActionType.Grayout) ControlCovers.Show(CoverImage, OptionalCoverImages, DisableColor);
    }

    public void HideCover() => ControlCovers.Hide(CoverImage, OptionalCoverImages);

    public override void OnPointerDown(PointerEvent pointer)
    {
        // A refused finger returns before the base class hears of it, so the base gets no press
        // either.
        if (!press.CanBegin(AbsolutelyPress)) return;
        base.OnPointerDown(pointer);
        if (!IsUsable) return;

        press.Begin(pointer);
        if (Scales) ScaleTo(BaseScale * pressScale);
        if (PressType == PressActionType.ScaleHighlight) ControlCovers.Show(CoverImage, OptionalCoverImages, CoverHighlightColor);
        // Cleared here as well as after a click, because a long press whose finger is lifted
        // elsewhere may get no click to clear it.
        executedLongPress = false;
        if (EnableLongPress) InputManager.Instance.StartLongPressCheck(pointer, OnLongPress);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        // Stands before Lift, because the callback held by the press cancels the long-press check.
        if (EnableLongPress) InputManager.Instance.TellLongPress();
        press.Lift(pointer);
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!AbsolutelyPress && !press.IsClick(pointer)) return;
        // The flag is tested first: after a long press the interval is not touched and no click
        // sound is played on top of the one from OnLongPress.
        if (!executedLongPress && CustomSelectableDefine.CheckPointerClickAction(this, Interval, SE)) base.OnPointerClick(pointer);
        executedLongPress = false;
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        press.Leave(pointer);
    }

    protected override void OnCreated()
    {
        ShrinkAboutMiddle();
        // Read once. Every later tween and reset starts from this value, so a LocalScale set from
        // elsewhere afterwards is overwritten by the next press.
        BaseScale = Transform.LocalScale;
        if (!Enabled) ShowCover();
    }

    protected override void OnEnabled()
    {
        HideCover();
        if (Scales) ResetScale();
    }

    protected override void OnDisabled()
    {
        // Comes first, because the callback held by the press can hide the cover and start a
        // tween. ShowCover and ResetScale then have the last word.
        press.Cancel();
        ShowCover();
        if (Scales) ResetScale();
    }

    /// <summary>A template holds it by the edge or corner at which it is docked.</summary>
    private void ShrinkAboutMiddle()
    {
        var middle = new Vector2(0.5f);
        Vector3 scale = Transform.LocalScale;
        // Moving the pivot alone would shift the button, so the position makes up for it. With
        // pivot (0, 0), size 200 x 100 and scale 1 it moves by (100, 50); at scale 2 by (200,
        // 100).
        RectTransform.AnchoredPosition += (middle - RectTransform.Pivot) * RectTransform.Size * scale.AsVector2();
        RectTransform.Pivot = middle;
    }

    private void OnLongPress()
    {
        executedLongPress = true;
        SoundManager.Instance.PlaySEOneShot("SE_DECIDE1");
        OnLongPressEvent?.Invoke();
    }

    private void OnFinishedControlSelectable()
    {
        if (EnableLongPress) InputManager.Instance.CancelLongPressCheck();
        if (Scales) ScaleTo(BaseScale);
        if (PressType == PressActionType.ScaleHighlight) HideCover();
    }

    private void ScaleTo(Vector3 scale)
    {
        // A quick tap starts growing back while it still shrinks; two living tweens would both
        // write the scale.
        pressTween?.Kill();
        pressTween = Transform.ScaleTo(scale, ScaleTime).With(Ease.OutCubic);
    }

    /// <summary>
    /// Jumps to rest without a tween, for when the button is switched on or off.
    /// </summary>
    private void ResetScale()
    {
        pressTween?.Kill();
        Transform.LocalScale = BaseScale;
    }
}
