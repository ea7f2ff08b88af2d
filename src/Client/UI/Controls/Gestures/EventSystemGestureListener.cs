/*
 * Collects fingers from the events of its handlers and turns them into gestures once a frame. The
 * events only keep pointerList and dragInfo up to date; OnUpdate then drops lifted fingers,
 * measures the rest and tells of a drag or a pinch. A flick is the exception and is told straight
 * from OnEndDrag. All listeners get the same gestureData object, which later frames overwrite, so
 * they must copy what they want to keep.
 */
namespace Velmo.UI;

/// <summary>Makes drags, pinches and flicks out of what fingers do on any number of areas.</summary>
public sealed class EventSystemGestureListener : Component
{
    private const int MostPointers = 2;

    private readonly List<PointerEvent> pointerList = new(MostPointers);
    /// <summary>
    /// Where and when each finger began its drag, by pointer id, kept until that drag ends.
    /// </summary>
    private readonly Dictionary<int, DragInfo> dragInfo = [];
    private readonly PointerGestureData gestureData = new();
    private readonly List<EventSystemGestureHandler> handlers = [];
    private bool isDragging;
    /// <summary>
    /// Compared with isDragging at the end of OnUpdate, so that the end of a drag is told once.
    /// </summary>
    private bool isPrevFrameDragging;

    /// <summary>
    /// Read once, in OnCreated; later areas come through AddGestureHandler.
    /// </summary>
    public EventSystemGestureHandler[] GestureHandlers { get; set; } = [];

    /// <summary>In every frame in which two fingers are down. The first tells of no change.</summary>
    public Listeners<PointerGestureData> OnPinchScale { get; } = new();

    /// <summary>In every frame in which one finger is away from where it went down.</summary>
    public Listeners<PointerGestureData> OnSingleDrag { get; } = new();

    public Listeners<PointerGestureData> OnDragEndEvent { get; } = new();

    public Listeners<PointerGestureData> OnFlick { get; } = new();

    /// <summary>Pixels that a finger may stray before it drags.</summary>
    public float SingleDragThreshold { get; set; } = 10;

    /// <summary>Seconds that a flick takes at most.</summary>
    public float FlickThresholdTime { get; set; } = 1;

    public int TouchCount => pointerList.Count;

    public void AddGestureHandler(EventSystemGestureHandler handler)
    {
        // A second binding would call each method twice for one event.
        if (handlers.Contains(handler)) return;
        handlers.Add(handler);
        handler.OnPointerDownEvent.Add(OnPointerDown);
        handler.OnPointerUpEvent.Add(OnPointerUp);
        handler.OnBeginDragEvent.Add(OnBeginDrag);
        handler.OnDragEvent.Add(OnDrag);
        handler.OnEndDragEvent.Add(OnEndDrag);
    }

    public void RemoveGestureHandler(EventSystemGestureHandler handler)
    {
        if (!handlers.Remove(handler)) return;
        handler.OnPointerDownEvent.Remove(OnPointerDown);
        handler.OnPointerUpEvent.Remove(OnPointerUp);
        handler.OnBeginDragEvent.Remove(OnBeginDrag);
        handler.OnDragEvent.Remove(OnDrag);
        handler.OnEndDragEvent.Remove(OnEndDrag);
    }

    /// <summary>Forgets areas that were destroyed.</summary>
    public void CleanUpGestureHandler() => handlers.RemoveAll(static it => !it.IsAlive());

    /// <summary>
    /// Goes through RemoveGestureHandler, so that each area is also unbound. That call shortens the
    /// list, which ends the loop.
    /// </summary>
    public void ClearGestureHandler()
    {
        while (handlers.Count > 0) RemoveGestureHandler(handlers[^1]);
    }

    public void OnPointerDown(PointerEvent pointer) => Track(pointer);

    public void OnPointerUp(PointerEvent pointer) => pointerList.Remove(pointer);

    public void OnBeginDrag(PointerEvent pointer) => dragInfo[pointer.Id] = new DragInfo(pointer.Position, Time.RealtimeSinceStartup);

    /// <summary>
    /// A finger left out while two others were down gets its place here, once one is free and it
    /// moves.
    /// </summary>
    public void OnDrag(PointerEvent pointer) => Track(pointer);

    public void OnEndDrag(PointerEvent pointer)
    {
        // The entry goes even if the drag took too long. Time counts from the start of the drag,
        // not from the touch: with a limit of 1, a drag of 1.2 s is no flick.
        if (!dragInfo.Remove(pointer.Id, out DragInfo begun) || Time.RealtimeSinceStartup - begun.StartTime > FlickThresholdTime) return;
        gestureData.FlickVector = pointer.Position - begun.StartPosition;
        OnFlick.Invoke(gestureData);
    }

    protected override void OnCreated()
    {
        foreach (EventSystemGestureHandler handler in GestureHandlers) AddGestureHandler(handler);
    }

    protected override void OnUpdate()
    {
        // The order matters: lifted fingers must be gone before Measure counts them, and the
        // Follow methods need the previous values that Measure saves.
        ForgetLifted();
        Measure();
        if (pointerList.Count == 0) isDragging = false;
        else if (pointerList.Count == 1) FollowOne(pointerList[0]);
        else FollowTwo();
        // A second finger leaves isDragging as it is, so a drag that turns into a pinch ends only
        // when no finger is left.
        if (isPrevFrameDragging && !isDragging) OnDragEndEvent.Invoke(gestureData);
        isPrevFrameDragging = isDragging;
    }

    protected override void OnDisabled()
    {
        pointerList.Clear();
        dragInfo.Clear();
    }

    private void Track(PointerEvent pointer)
    {
        if (pointerList.Count < MostPointers && !pointerList.Contains(pointer)) pointerList.Add(pointer);
    }

    /// <summary>An area that was hidden under a finger does not hear that it was lifted.</summary>
    private void ForgetLifted()
    {
        // Runs backwards, because RemoveAt moves the later entries down.
        for (int i = pointerList.Count - 1; i >= 0; i--)
            if (!IsDown(pointerList[i].Id)) pointerList.RemoveAt(i);
    }

    private static bool IsDown(int pointerId)
    {
        foreach (Touch touch in Input.Touches)
            if (touch.IsPointer && touch.PointerId == pointerId) return !touch.IsOver;
        // A finger that is missing from the touches counts as lifted.
        return false;
    }

    private void Measure()
    {
        // Saved before FollowOne or FollowTwo writes the new distance.
        gestureData.PrevDistance = gestureData.Distance;
        gestureData.PrevPointerCount = gestureData.PointerCount;
        gestureData.PointerCount = pointerList.Count;
        for (int i = 0; i < pointerList.Count; i++)
        {
            gestureData.ScreenPosition[i] = pointerList[i].Position;
            gestureData.DragDelta[i] = pointerList[i].Movement;
        }
    }

    private void FollowOne(PointerEvent pointer)
    {
        gestureData.Distance = gestureData.DeltaScale = 0;
        // A finger exactly at the threshold does not drag yet. One that comes back within it stops
        // the calls, but the drag has not ended.
        if (Vector2.Distance(pointer.PressPosition, pointer.Position) <= SingleDragThreshold) return;
        gestureData.PointerEventData = pointer;
        isDragging = true;
        OnSingleDrag.Invoke(gestureData);
    }

    private void FollowTwo()
    {
        gestureData.Distance = Vector2.Distance(pointerList[0].Position, pointerList[1].Position);
        // With one finger the distance was 0, so the first frame of a pinch would otherwise report
        // the whole gap as growth.
        if (gestureData.PrevPointerCount < MostPointers) gestureData.PrevDistance = gestureData.Distance;
        gestureData.DeltaScale = gestureData.Distance - gestureData.PrevDistance;
        // A share of the screen's diagonal: on 600 x 800 pixels that is 1000, so fingers that part
        // from 300 to 350 give 0.05.
        gestureData.NormalizeDeltaScale = gestureData.DeltaScale / new Vector2(Screen.Width, Screen.Height).Length();
        OnPinchScale.Invoke(gestureData);
    }

    private readonly record struct DragInfo(Vector2 StartPosition, double StartTime);
}
