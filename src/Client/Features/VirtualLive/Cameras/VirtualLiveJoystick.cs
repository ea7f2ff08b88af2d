/*
 * Shows the stick under the finger that starts a drag and hides it again when that finger lifts.
 * StartDrag claims the pointer, and moves and lifts of other fingers are ignored until OnPointerUp
 * frees it. OnUpdate reports the direction each frame, so walking goes on while the finger rests
 * off centre.
 */
namespace Velmo;

/// <summary>A stick that appears where a finger begins to drag, and lets one walk.</summary>
public sealed class VirtualLiveJoystick : Joystick
{
    private const float ShownAlpha = 0.8f;

    [Part] private readonly CanvasGroup stickCanvas = null!;
    private int? pointerId;
    private Vector2 initPosition;

    /// <summary>In each frame in which it is pushed.</summary>
    public Action<Vector2>? OnDragJoyStick { get; set; }

    public Action? OnDragEndJoystick { get; set; }

    public void StartDrag(PointerEvent pointer)
    {
        if (pointerId is not null) return;
        pointerId = pointer.Id;
        stickCanvas.Alpha = ShownAlpha;
        if (Background!.Parent is RectTransform parent && pointer.TryPointIn(parent, pointer.DragStart, out Vector2 point)) Background.LocalPosition = new Vector3(point, Background.LocalPosition.Z);
        Background.SceneObject.SetActive(true);
        // Called on the base, because the override here is empty and would leave the stick
        // unpressed.
        base.OnPointerDown(pointer);
    }

    /// <summary>Only a drag brings it.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id == pointerId) base.OnDrag(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Id != pointerId) return;
        pointerId = null;
        stickCanvas.Alpha = 0;
        Background!.AnchoredPosition = initPosition;
        OnDragEndJoystick?.Invoke();
        base.OnPointerUp(pointer);
    }

    protected override void OnFirstFrame()
    {
        // Remembers the resting place, to which OnPointerUp returns the stick after StartDrag has
        // moved it.
        initPosition = Background!.AnchoredPosition;
        stickCanvas.Alpha = 0;
    }

    protected override void OnUpdate()
    {
        // A centred stick reports nothing.
        if (Direction != Vector2.Zero) OnDragJoyStick?.Invoke(Direction);
    }
}
