namespace Velmo.Engine;

/// <summary>Along which axes a joystick can be pushed.</summary>
public enum JoystickAxes
{
    Both, Horizontal, Vertical,
}

/// <summary>A stick for the thumb: tells how far and where to it is pushed.</summary>
public class Joystick : Control, IDragHandler
{
    private PointerEvent? held;

    /// <summary>The thumb pushes the stick about its middle; half its size is a full push.</summary>
    public RectTransform? Background { get; set; }

    /// <summary>Lies in the background and follows the thumb.</summary>
    public RectTransform? Handle { get; set; }

    /// <summary>How far the handle goes at a full push, in halves of the background.</summary>
    public float HandleRange { get; set; } = 1;

    /// <summary>A weaker push counts as none.</summary>
    public float DeadZone { get; set; }

    public JoystickAxes Axes { get; set; }

    /// <summary>Where to it is pushed: right and up are positive, a full push has a length of 1.</summary>
    public Vector2 Direction { get; private set; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (held is not null || !IsUsable) return;
        held = pointer;
        Push(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (held == pointer) LetGo();
    }

    public virtual void OnDragPossible(PointerEvent pointer) => pointer.DragsAtOnce = true;

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (held == pointer) Push(pointer);
    }

    protected override void OnDisabled() => LetGo();

    /// <summary>Moves the handle to where the stick is pushed.</summary>
    protected virtual void ShowDirection()
    {
        if (Handle.IsAlive() && Background.IsAlive()) Handle.AnchoredPosition = Direction * Background.Size / 2 * HandleRange;
    }

    private void Push(PointerEvent pointer)
    {
        if (!Background.IsAlive() || !pointer.TryPointIn(Background, out Vector2 point)) return;
        Vector2 push = (point - Background.Rect.Center) / (Background.Size / 2);
        if (Axes == JoystickAxes.Horizontal) push.Y = 0;
        if (Axes == JoystickAxes.Vertical) push.X = 0;
        float strength = push.Length();
        Direction = strength <= DeadZone ? Vector2.Zero : push / MathF.Max(strength, 1);
        ShowDirection();
    }

    private void LetGo()
    {
        held = null;
        Direction = Vector2.Zero;
        ShowDirection();
    }
}
