/*
 * Turns the touches of one pointer into handler events, all with the same PointerEvent. Follow
 * runs per touch: the first phase enters and presses, later ones enter, drag and, at the end,
 * release. The field pressed is who gets up and click, touched is where the search for a drag
 * starts, and dragged is who took it. If another object takes the drag, the pressed one is let go
 * at once and gets no click.
 */
namespace Velmo.Engine;

/// <summary>Follows one pointer: what it is above, what it pressed and what it drags.</summary>
internal sealed class PointerPress(int id)
{
    /// <summary>Pixels on a screen of 1080 lines.</summary>
    private const float DragThreshold = 10;
    private const double DoubleClickSeconds = 0.3;

    private readonly PointerEvent pointer = new(id);
    private readonly List<SceneObject> entered = [];
    private SceneObject? touched;
    private SceneObject? pressed;
    private SceneObject? dragged;
    private SceneObject? clicked;
    private double clickTime;
    private bool isDragSettled;

    public void Follow(in Touch touch)
    {
        pointer.Position = touch.Position;
        pointer.Movement = touch.Movement;
        pointer.Time = touch.Time;
        SceneObject? under = null;
        if (GameLoop.Current.PointerEvents.TryHit(touch.Position, out PointerHit hit))
        {
            under = hit.Object;
            pointer.WorldPoint = hit.WorldPoint;
        }

        if (touch.Phase == TouchPhase.Began)
        {
            // Stays that of the press until Release, so TryPointIn measures a drag by one camera
            // even when the pointer is above something else.
            pointer.Camera = hit.Camera;
            Enter(under);
            Press(under);
            return;
        }

        Enter(under);
        Drag();
        if (touch.IsOver) Release(under, touch.Phase == TouchPhase.Cancelled);
    }

    /// <summary>Lets go of the object, which may be gone with its scene.</summary>
    public void ForgetOldClick()
    {
        // Press tests the 0.3 seconds itself; this drops the reference after 0.6.
        if (clicked is not null && Time.RealtimeSinceStartup - clickTime > 2 * DoubleClickSeconds) clicked = null;
    }

    private void Press(SceneObject? under)
    {
        pointer.PressPosition = pointer.Position;
        pointer.PressTime = pointer.Time;
        pointer.DragsAtOnce = isDragSettled = false;
        touched = under;
        pressed = PointerRoute.Find<IPointerHandler>(under);
        // Counts from the last click's release to this press: after a click at 10.0, a press on
        // the same object at 10.2 makes it 2, one at 10.4 begins again at 1. Without the null
        // test, empty space would equal a forgotten click.
        bool isAgain = pressed is not null && pressed == clicked && pointer.Time - clickTime < DoubleClickSeconds;
        pointer.ClickCount = isAgain ? pointer.ClickCount + 1 : 1;

        PointerRoute.Send<IPointerHandler>(pressed, static (handler, it) => handler.OnPointerDown(it), pointer);
        for (SceneObject? at = PointerRoute.Find<IDragHandler>(under); at is not null; at = PointerRoute.Find<IDragHandler>(at.Parent))
            PointerRoute.Send<IDragHandler>(at, static (handler, it) => handler.OnDragPossible(it), pointer);
    }

    private void Drag()
    {
        if (pointer.Movement == Vector2.Zero) return;
        if (!isDragSettled) TryBeginDrag();
        if (pointer.IsDragging) PointerRoute.Send<IDragHandler>(dragged, static (handler, it) => handler.OnDrag(it), pointer);
    }

    private void TryBeginDrag()
    {
        Vector2 way = pointer.Position - pointer.PressPosition;
        // Ten pixels at 1080 lines are 20 at 2160. With a threshold of 0, the test for a zero way
        // below still keeps Normalize from dividing by zero.
        float threshold = pointer.DragsAtOnce ? 0 : DragThreshold * Screen.Height / 1080;
        if (way.Length() < threshold || way == Vector2.Zero) return;

        // Settled even if nobody takes the drag: handlers are not asked again until the next
        // press, and a release may still click.
        isDragSettled = true;
        dragged = FindDragged();
        if (dragged is null) return;
        pointer.IsDragging = true;
        // However far the finger came in its first frame, only the threshold is lost.
        pointer.DragStart = pointer.PressPosition + Vector2.Normalize(way) * threshold;
        PointerRoute.Send<IDragHandler>(dragged, static (handler, it) => handler.OnBeginDrag(it), pointer);
        if (pressed != dragged) LetGo();
    }

    private SceneObject? FindDragged()
    {
        for (SceneObject? at = PointerRoute.Find<IDragHandler>(touched); at is not null; at = PointerRoute.Find<IDragHandler>(at.Parent))
            if (PointerRoute.Ask<IDragHandler>(at, static (handler, it) => handler.TakesDrag(it), pointer)) return at;
        return null;
    }

    private void Release(SceneObject? under, bool isCancelled)
    {
        SceneObject? target = pressed;
        // Up comes before click, and target keeps what LetGo clears. After a drag that went to
        // another object it is null, so no click follows.
        LetGo();
        clicked = null;
        if (target is not null && !isCancelled && !pointer.IsDragging && PointerRoute.Find<IPointerHandler>(under) == target)
        {
            (clicked, clickTime) = (target, pointer.Time);
            PointerRoute.Send<IPointerHandler>(target, static (handler, it) => handler.OnPointerClick(it), pointer);
        }

        if (pointer.IsDragging) PointerRoute.Send<IDragHandler>(dragged, static (handler, it) => handler.OnEndDrag(it), pointer);
        Enter(null);
        touched = dragged = null;
        // Cleared after OnEndDrag, whose handlers can still read the drag and its camera.
        pointer.IsDragging = false;
        pointer.Camera = null;
    }

    private void LetGo()
    {
        SceneObject? target = pressed;
        pressed = null;
        PointerRoute.Send<IPointerHandler>(target, static (handler, it) => handler.OnPointerUp(it), pointer);
    }

    /// <summary>Leaves what no longer lies under the pointer, then enters what newly does, from the inside out.</summary>
    private void Enter(SceneObject? under)
    {
        for (int i = 0; i < entered.Count; i++)
        {
            SceneObject left = entered[i];
            if (under?.IsWithin(left) == true) continue;
            // Stepping back makes up for the removed entry; otherwise the next one would be
            // skipped.
            entered.RemoveAt(i--);
            PointerRoute.Send<IPointerHandler>(left, static (handler, it) => handler.OnPointerExit(it), pointer);
        }

        for (SceneObject? at = under; at is not null; at = at.Parent)
        {
            if (entered.Contains(at) || !PointerRoute.Has<IPointerHandler>(at)) continue;
            entered.Add(at);
            PointerRoute.Send<IPointerHandler>(at, static (handler, it) => handler.OnPointerEnter(it), pointer);
        }
    }
}
