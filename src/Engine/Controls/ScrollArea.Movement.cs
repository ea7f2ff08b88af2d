/*
 * Moves the content by finger, wheel, glide and scrollbar. OnBeginDrag fixes where the drag took
 * hold, OnDrag sets the position from there, and OnEndDrag leaves a velocity for Move to carry on.
 * OnScroll adds to wheelRest, which Move pays out bit by bit. ShowBar notes the value that a bar
 * then has, so TakeBar can tell when something else has moved it.
 */
namespace Velmo.Engine;

public partial class ScrollArea : IDragHandler, IScrollHandler
{
    /// <summary>What the wheel turned arrives softly: two thirds of the rest in so many seconds.</summary>
    private const double WheelSeconds = 0.04;

    private readonly ScrollTrace trace = new();
    private PointerEvent? held;
    private Vector2 grip;
    private ScrollPosition drawn;
    private ScrollPosition wheelRest;
    /// <summary>
    /// NaN means that ShowBar has shown nothing yet on that axis; TakeBar then leaves the bar
    /// alone.
    /// </summary>
    private Vector2 barValues = new(float.NaN);
    private double releaseTime;

    public bool IsDragged => held is not null;

    /// <summary>A finger stops a gliding content.</summary>
    public virtual void OnDragPossible(PointerEvent pointer) => Stop();

    /// <summary>In nested areas, the one that scrolls in the direction of the finger has the drag.</summary>
    public virtual bool TakesDrag(PointerEvent pointer)
    {
        Vector2 way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        // A way of 30 across and 10 down asks about the horizontal axis: a list that scrolls up
        // and down refuses if an area around it scrolls sideways, and otherwise takes the drag
        // without moving.
        return way.X > way.Y ? Horizontal || !IsWithinOther(0) : Vertical || !IsWithinOther(1);
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (held is not null || !Content.IsAlive() || !pointer.TryPointIn(Viewport, pointer.DragStart, out grip)) return;
        held = pointer;
        Stop();
        // Held without stretch, so OnDrag can add the finger's way and stretch the sum once, also
        // when the content is grabbed beyond an end.
        drawn = new ScrollPosition(RangeOf(0).Unstretch(Position.X), RangeOf(1).Unstretch(Position.Y));
        trace.Start(pointer.PressTime, Position);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (held != pointer || !Content.IsAlive() || !pointer.TryPointIn(Viewport, out Vector2 point)) return;
        ScrollPosition to = Position;
        // Measured from the start of the drag, not from the last frame: drawn at 100, gripped at
        // 20 and now at 50 gives Stretch(130).
        if (Horizontal) to = to with { X = RangeOf(0).Stretch(drawn.X + point.X - grip.X) };
        if (Vertical) to = to with { Y = RangeOf(1).Stretch(drawn.Y + point.Y - grip.Y) };
        Position = to;
        Trace(pointer);
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (held != pointer) return;
        Trace(pointer);
        held = null;
        releaseTime = pointer.Time;
        // Must follow Trace, which has just set the velocity.
        if (!HasInertia) Velocity = Vector2.Zero;
    }

    public virtual bool OnScroll(PointerEvent pointer)
    {
        Vector2 lines = pointer.Scroll;
        // A wheel that only turns up and down also moves a row, if there is nothing around it to move up and down.
        if (lines.X == 0 && !Vertical)
        {
            if (IsWithinOther(1)) return false;
            lines = new Vector2(-lines.Y, 0);
        }

        if (!Horizontal) lines.X = 0;
        if (!Vertical) lines.Y = 0;
        if (lines == Vector2.Zero) return false;
        // Taken but not used, so that no area around it scrolls during the drag.
        if (held is not null) return true;
        Velocity = Vector2.Zero;
        wheelRest -= lines * WheelStep;
        return true;
    }

    protected override void OnDisabled()
    {
        held = null;
        Stop();
        // Switched off because everything fits, it must not leave the content half outside.
        if (!SceneObject.ActiveInHierarchy || !Content.IsAlive()) return;
        Position = new ScrollPosition(RangeOf(0).Clamp(Position.X), RangeOf(1).Clamp(Position.Y));
    }

    private bool Scrolls(int axis) => axis == 0 ? Horizontal : Vertical;

    private void Stop()
    {
        Velocity = Vector2.Zero;
        wheelRest = default;
    }

    private void Trace(PointerEvent pointer)
    {
        trace.Add(pointer.Time, Position);
        Velocity = trace.Velocity;
    }

    private void Move(double seconds)
    {
        // The floors keep friction above zero at a SpeedLeft of 1 and hold pull at 2000 for an
        // Elasticity of 0.
        double friction = Math.Max(-Math.Log(SpeedLeft), 0.01), pull = 2 / Math.Max(Elasticity, 0.001);
        // The share depends on time, not on frames: 1/60 second pays out about 34 percent, so a
        // rest of 100 becomes 66. A rest of 0.5 or less goes whole, which ends the movement.
        double wheelShare = 1 - Math.Exp(-seconds / WheelSeconds);
        ScrollPosition to = Position;
        Vector2 velocity = Velocity;
        for (int axis = 0; axis < 2; axis++)
        {
            if (!Scrolls(axis)) continue;
            ScrollRange range = RangeOf(axis);
            double at = to[axis], speed = velocity[axis], turned = wheelRest[axis];
            if (turned != 0)
            {
                if (Math.Abs(turned) > 0.5) turned *= wheelShare;
                wheelRest = wheelRest.With(axis, wheelRest[axis] - turned);
                at = range.Clamp(at + turned);
            }

            range.Move(ref at, ref speed, seconds, friction, pull);
            to = to.With(axis, at);
            velocity[axis] = (float)speed;
        }

        Position = to;
        Velocity = velocity;
    }

    private void TakeBar(Scrollbar? bar, int axis)
    {
        if (!bar.IsAlive() || float.IsNaN(barValues[axis]) || bar.Value == barValues[axis]) return;
        Stop();
        SetNormalized(axis, bar.Value);
    }

    private void ShowBar(Scrollbar? bar, int axis)
    {
        if (!bar.IsAlive()) return;
        ScrollRange range = RangeOf(axis);
        double length = range.High - range.Low + range.ViewLength;
        // Beyond an end the handle shrinks against it.
        double over = Math.Abs(Position[axis] - Math.Clamp(Position[axis], range.Low, range.High));
        // With a range of 300 and a view of 100 the handle fills 100/400 of the bar; 20 beyond an
        // end leaves 80/400.
        bar.Show(Normalized(axis), (float)((range.ViewLength - over) / length));
        barValues[axis] = bar.Value;
    }

    /// <summary>Whether an area around this one scrolls along an axis.</summary>
    private bool IsWithinOther(int axis)
    {
        for (SceneObject? at = SceneObject.Parent; at is not null; at = at.Parent)
            if (at.GetComponent<ScrollArea>() is { IsActiveAndEnabled: true } area && area.Scrolls(axis)) return true;
        return false;
    }
}
