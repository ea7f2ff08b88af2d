/*
 * Keeps the stick invisible until pointer 0 drags, then places it under the finger. OnFirstFrame
 * notes the resting place, the first OnDrag calls Appear, and OnPointerUp hides the stick and puts
 * it back. In between, the base class does the steering, and ShowDirection copies its handle to
 * the two dummies.
 */
namespace Velmo.UI;

/// <summary>
/// A joystick that appears where the first finger begins to drag. Two others stand still at the sides and move along, to show the thumb
/// where a stick is.
/// </summary>
public sealed class FixedFloatingJoystick : Joystick
{
    private const float ShownAlpha = 0.8f;

    [Part] private readonly CanvasGroup stickCanvas = null!;
    [Part] private readonly RectTransform? dummyHandleL = null;
    [Part] private readonly RectTransform? dummyHandleR = null;
    [Part] private readonly CanvasGroup? dummyBackgroundL = null;
    [Part] private readonly CanvasGroup? dummyBackgroundR = null;
    private Vector2 initPos;
    /// <summary>
    /// True from the first drag event until the lift, so that Appear runs once per touch.
    /// </summary>
    private bool isTouch;

    public event Action<PointerEvent>? OnJoystickUp;

    public enum JoystickType
    {
        Fixed = 0,
        Floating = 1,
        Dynamic = 2,
    }

    /// <summary>Where a fixed one stands.</summary>
    public Vector2 FixedPosition { get; set; }

    /// <summary>
    /// Any mode but Fixed switches the background off until Appear switches it on again.
    /// </summary>
    public void SetMode(JoystickType joystickType)
    {
        if (joystickType == JoystickType.Fixed) Background!.AnchoredPosition = FixedPosition;
        Background!.SceneObject.SetActive(joystickType == JoystickType.Fixed);
    }

    /// <summary>
    /// Left empty so that a mere touch shows nothing; Appear hands the press to the base class
    /// later.
    /// </summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
    }

    public override void OnDrag(PointerEvent pointer)
    {
        // Other fingers are ignored here and in OnPointerUp, so they can neither move nor release
        // the stick.
        if (pointer.Id != 0) return;
        if (!isTouch) Appear(pointer);
        base.OnDrag(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Id != 0) return;
        isTouch = false;
        stickCanvas.Alpha = 0;
        Background!.AnchoredPosition = initPos;
        base.OnPointerUp(pointer);
        OnJoystickUp?.Invoke(pointer);
    }

    protected override void OnFirstFrame()
    {
        initPos = Background!.AnchoredPosition;
        stickCanvas.Alpha = 0;
    }

    protected override void ShowDirection()
    {
        base.ShowDirection();
        if (dummyHandleL is not null) dummyHandleL.AnchoredPosition = Handle!.AnchoredPosition;
        if (dummyHandleR is not null) dummyHandleR.AnchoredPosition = Handle!.AnchoredPosition;
    }

    private void Appear(PointerEvent pointer)
    {
        isTouch = true;
        // The middle belongs to the right: at a width of 1000, 499 is left and 500 is right. Only
        // the dummy background on the finger's side is shown.
        bool isLeft = pointer.Position.X < Screen.Width / 2f;
        if (dummyBackgroundL is not null) dummyBackgroundL.Alpha = isLeft ? 1 : 0;
        if (dummyBackgroundR is not null) dummyBackgroundR.Alpha = isLeft ? 0 : 1;
        stickCanvas.Alpha = ShownAlpha;
        Background!.SceneObject.SetActive(true);
        // If the finger cannot be placed in the parent, the background stays where it is. Its
        // depth is kept in either case.
        if (Background.Parent is RectTransform parent && pointer.TryPointIn(parent, out Vector2 point))
            Background.LocalPosition = new Vector3(point, Background.LocalPosition.Z);
        // Only now does the base class hear of the press, with the background already in its new
        // place.
        base.OnPointerDown(pointer);
    }
}
