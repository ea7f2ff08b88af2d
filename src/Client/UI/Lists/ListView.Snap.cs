using System.Collections;

namespace Velmo.UI;

public partial class ListView : IDragHandler, IScrollHandler
{
    /// <summary>However far the wheel was turned, the list is there after so many seconds.</summary>
    private const double WheelSeconds = 0.2;

    private Vector2 beginDragPos;
    private Routine? snapCoroutine;
    private float wheelLines;

    /// <summary>The list begins to move to a whole cell.</summary>
    public Action? OnExecuteSnapStart { get; set; }

    /// <summary>It stands there.</summary>
    public Action? OnExecuteSnapEnd { get; set; }

    /// <summary>What <see cref="GetContentCenterIndex"/> needs to tell at the start of a snap which entry will be in the middle.</summary>
    protected float currectSnapPosOffset { get; private set; }

    /// <summary>Where the content will come to rest. None while it rests, or a finger or its fling moves it.</summary>
    protected double? SnapTarget { get; private set; }

    private int Axis => IsHorizontal() ? 0 : 1;

    /// <summary>How far the content has moved on from its start.</summary>
    private double Forward => Axis == 0 ? -ScrollRect.Position.X : ScrollRect.Position.Y;

    /// <summary>Moves to the nearest whole cell. At its end a list without <see cref="Snap"/> stays, so that the last cell is seen whole.</summary>
    /// <param name="skip">It is there at once.</param>
    public void StartSnap(bool skip = false)
    {
        StopSnap();
        if (!EnableScroll() || IsHorizontal() == IsVertical()) return;
        if (skip || !CoroutineExecutor.SceneObject.ActiveInHierarchy) SkipSnap(0.5f);
        else snapCoroutine = CoroutineExecutor.StartRoutine(SnapListView(Vector2.Zero));
    }

    public virtual void OnDragPossible(PointerEvent pointer)
    {
    }

    /// <summary>A list in which everything fits leaves the drag to what lies around it.</summary>
    public virtual bool TakesDrag(PointerEvent pointer) => EnableScroll();

    /// <summary>The scrolling finger takes the press from the button under it.</summary>
    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        InputManager manager = InputManager.Instance;
        if (!manager.EnableControledTouchCount()) return;
        manager.ControlPointerId = pointer.Id;
        manager.FinishControlSelectable();
        manager.CancelLongPressCheck();
        StopSnap();
        pointer.TryPointIn(ScrollRect.Viewport, out beginDragPos);
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (!Snap || !EnableScroll() || !InputManager.Instance.EnableControledTouch(pointer)) return;
        StopSnap();
        pointer.TryPointIn(ScrollRect.Viewport, out Vector2 end);
        snapCoroutine = CoroutineExecutor.StartRoutine(SnapListView(beginDragPos - end));
    }

    /// <summary>In a list that snaps, a notch of the wheel is one line.</summary>
    public bool OnScroll(PointerEvent pointer)
    {
        if (!Snap || !EnableScroll()) return true;
        wheelLines += IsHorizontal() && pointer.Scroll.X != 0 ? pointer.Scroll.X : -pointer.Scroll.Y;
        var lines = (int)wheelLines;
        wheelLines -= lines;
        if (lines != 0) TurnBy(lines, SnapSpeed, WheelSeconds);
        return true;
    }

    protected virtual double GetSnapTargetPosX(double checkPosX) => ClampX(checkPosX);

    protected virtual double GetSnapTargetPosY(double checkPosY) => ClampY(checkPosY);

    protected virtual void ExecuteSnapStartAction()
    {
    }

    protected virtual void ExecuteSnapEndAction()
    {
    }

    /// <summary>Moves on by whole lines, counted from where the content is going already.</summary>
    /// <param name="speed">Units a second.</param>
    /// <param name="longest">Seconds after which it is there in any case.</param>
    protected void TurnBy(int lines, double speed, double longest = double.PositiveInfinity)
    {
        double rest = (SnapTarget ?? TargetOf(0.5f)) - ScrollRect.Position[Axis];
        StopSnap();
        BeginSnap(0.5f);
        double to = ScrollRect.Position[Axis] + rest + lines * pitch[Axis] * (Axis == 0 ? -1.0 : 1);
        to = Axis == 0 ? GetSnapTargetPosX(to) : GetSnapTargetPosY(to);
        snapCoroutine = CoroutineExecutor.StartRoutine(MoveTo(to, Math.Max(speed, Math.Abs(to - ScrollRect.Position[Axis]) / longest)));
    }

    /// <summary>Puts the content elsewhere; whatever way it still has to go stays as long.</summary>
    private protected void Leap(double to)
    {
        SnapTarget += to - ScrollRect.Position[Axis];
        ScrollRect.Position = ScrollRect.Position.With(Axis, to);
    }

    private void StopSnap()
    {
        SystemUtility.StopCoroutine(CoroutineExecutor, snapCoroutine);
        (snapCoroutine, SnapTarget) = (null, null);
    }

    private void SkipSnap(float share)
    {
        BeginSnap(share);
        EndSnap(TargetOf(share));
    }

    private IEnumerator SnapListView(Vector2 dragDistance)
    {
        float share = ShareOfNext(dragDistance[Axis]);
        while (IsGliding()) yield return null;
        BeginSnap(share);
        yield return MoveTo(TargetOf(share), SnapSpeed);
    }

    private IEnumerator MoveTo(double target, double speed)
    {
        SnapTarget = target;
        while (Approach(SnapTarget.Value, speed)) yield return null;
        EndSnap(SnapTarget.Value);
    }

    /// <summary>Who flings a list, or drags it over two cells, wants the next cell in that direction (1 or 0), all others the nearest (½).</summary>
    private float ShareOfNext(float dragged)
    {
        float speed = ScrollRect.Velocity[Axis] * (Axis == 0 ? -1 : 1);
        bool isFling = MathF.Abs(speed) > SnapSpeed || MathF.Abs(dragged) > 2 * pitch[Axis];
        return OffSnapTypeCalc || !isFling || speed == 0 ? 0.5f : speed > 0 ? 1 : 0;
    }

    /// <summary>Inertia moves the list until it is slow and within its ends.</summary>
    private bool IsGliding()
    {
        float speed = ScrollRect.Velocity[Axis];
        if (MathF.Abs(speed) > SnapSpeed) return true;
        double at = ScrollRect.Position[Axis];
        return ScrollRect.Movement == ScrollMovement.Elastic && speed != 0 && at != (Axis == 0 ? ClampX(at) : ClampY(at));
    }

    private void BeginSnap(float share)
    {
        currectSnapPosOffset = (share - 0.5f) * pitch[Axis];
        ExecuteSnapStartAction();
        OnExecuteSnapStart?.Invoke();
        ResetScrollRectVelocity();
    }

    private double TargetOf(float share)
    {
        double length = pitch[Axis], start = LeadingPadding - SnapTargetPosOffset, end = ContentLength - ScrollRect.Viewport.Size[Axis];
        double forward = !Snap && Forward > end - 1 ? end : length * Math.Floor((Forward - start) / length + share) + start;
        return Axis == 0 ? GetSnapTargetPosX(-forward) : GetSnapTargetPosY(forward);
    }

    /// <summary>Takes the content on by a frame. No when it has arrived.</summary>
    private bool Approach(double target, double speed)
    {
        double way = target - ScrollRect.Position[Axis], step = speed * Time.DeltaTime;
        if (Math.Abs(way) <= step) return false;
        ScrollRect.Position = ScrollRect.Position.With(Axis, ScrollRect.Position[Axis] + Math.Sign(way) * step);
        return true;
    }

    private void EndSnap(double target)
    {
        ScrollRect.Position = ScrollRect.Position.With(Axis, target);
        (snapCoroutine, SnapTarget) = (null, null);
        ExecuteSnapEndAction();
        OnExecuteSnapEnd?.Invoke();
    }
}
