/*
 * Turns pointer, key and wheel input into walking, turning, zooming and swinging. A finger's area
 * is looked up when it enters and again when its drag begins; the joystick and the rotater then
 * get the drag through the same handlers. Fingers entering the camera area gather in pointers, and
 * the second one switches inputMode from Neutral to Pinch, which halts turning and drops waiting
 * swings. Setup must run first, for OnUpdate does nothing until it has.
 */
namespace Velmo;

/// <summary>Tells by where a finger goes down whether it walks, looks round, comes nearer or swings the lights. Keys and the wheel do the same.</summary>
public sealed class GestureManager : Component, IScrollHandler
{
    private const float SwingDelay = 0.2f, CentimetresPerZoom = 5, ZoomPerLine = 0.12f;

    /// <summary>Whoever taps the hands that they see swings them.</summary>
    private static readonly GestureAreaLayer gestureAreaLayer = new(
        new GestureArea(GestureAreaTag.Joystick, Vector2.Zero, new Vector2(0.22f, 0.55f)), new GestureArea(GestureAreaTag.Action, new Vector2(0.22f, 0), new Vector2(1, 0.36f)),
        new GestureArea(GestureAreaTag.Camera, Vector2.Zero, Vector2.One));

    private readonly List<PointerEvent> pointers = [];
    /// <summary>
    /// When each waiting tap falls due, in unscaled time.
    /// </summary>
    private readonly List<double> swings = [];
    private VirtualLiveCameraManager cameras = null!;
    private VirtualLiveCameraRotater cameraRotater = null!;
    private VirtualLiveJoystick joystick = null!;
    private Mode inputMode;
    private float prevDistance;
    private bool isKeyWalk;

    private enum Mode
    {
        Neutral = 0,
        Sasage = 1,
        Wave = 2,
        Pinch = 3,
    }

    /// <summary>The player makes a stroke with both lights.</summary>
    public Action? OnSwing { get; set; }

    /// <summary>Whether arrow keys have something else to do now.</summary>
    public Func<bool> IsAsked { get; set; } = static () => false;

    private static IVirtualLivePlayer? MyPlayer => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer;

    /// <summary>
    /// Call it once: each call adds the handlers to the pointer handler and the joystick again.
    /// </summary>
    public void Setup(VirtualLiveCameraManager cameras, VirtualLiveJoystick joystick)
    {
        (this.cameras, this.joystick, cameraRotater, inputMode) = (cameras, joystick, new VirtualLiveCameraRotater(cameras), Mode.Neutral);
        PointerHandler handler = this.GetComponent<PointerHandler>() ?? SceneObject.AddComponent<PointerHandler>();
        handler.OnEnterArea += OnEnterArea;
        handler.OnExitArea += OnExitArea;
        handler.OnBeginDragArea += OnBeginDragArea;
        handler.OnDragArea += OnDragArea;
        handler.OnEndDragArea += OnEndDragArea;
        joystick.OnDragJoyStick += OnMoveMyPlayer;
        joystick.OnDragEndJoystick += OnMoveEnd;
    }

    public bool OnScroll(PointerEvent pointer)
    {
        OnPinchScale(pointer.Scroll.Y * ZoomPerLine);
        return true;
    }

    protected override void OnUpdate()
    {
        if (cameras is null) return;
        SwingLate();
        Vector2 keys = IsAsked() ? Vector2.Zero : Input.Axes;
        // Normalised, so a diagonal (1, 1) becomes about (0.71, 0.71), no longer than a straight
        // step. OnMoveEnd comes only in the first frame without keys, as calling it in every idle
        // frame would also stop a joystick walk.
        if (keys != Vector2.Zero) OnMoveMyPlayer(Vector2.Normalize(keys));
        else if (isKeyWalk) OnMoveEnd();
        isKeyWalk = keys != Vector2.Zero;
        if (Input.WentDown(Key.Space)) Swing();
    }

    private static void OnMoveMyPlayer(Vector2 direction) => MyPlayer?.MoveTo(direction);

    private static void OnMoveEnd() => MyPlayer?.MoveFinish();

    private void OnEnterArea(PointerEvent pointer)
    {
        GestureAreaTag tag = gestureAreaLayer.GetAreaTag(pointer.Position);
        // A tap waits 0.2 seconds, so that a pinch beginning meanwhile can cancel it. The joystick
        // area does nothing until a drag begins.
        if (tag == GestureAreaTag.Action) swings.Add(Time.UnscaledNow + SwingDelay);
        else if (tag == GestureAreaTag.Camera) BeginPinch(pointer);
    }

    private void OnExitArea(PointerEvent pointer)
    {
        pointers.Remove(pointer);
        if (inputMode != Mode.Pinch || pointers.Count > 1) return;
        inputMode = Mode.Neutral;
        // Taps made during the pinch must not swing once the mode is Neutral again.
        swings.Clear();
    }

    private void OnBeginDragArea(PointerEvent pointer)
    {
        // The place of the press decides, not the present one: a finger that went down on the
        // joystick still moves it after sliding out.
        GestureAreaTag tag = gestureAreaLayer.GetAreaTag(pointer.PressPosition);
        if (tag == GestureAreaTag.Joystick) joystick.StartDrag(pointer);
        else if (tag == GestureAreaTag.Camera && inputMode == Mode.Neutral) cameraRotater.StartDrag(pointer);
    }

    private void OnDragArea(PointerEvent pointer)
    {
        joystick.OnDrag(pointer);
        if (inputMode == Mode.Neutral) cameraRotater.OnDrag(pointer);
        if (pointers.Count != 2) return;
        float distance = Distance(), change = distance - prevDistance;
        prevDistance = distance;
        // Five centimetres further apart give 1, and two and a half closer give -0.5.
        if (inputMode == Mode.Pinch) OnPinchScale(change / VirtualLiveCameraRotater.PixelsPerCentimetre / CentimetresPerZoom);
    }

    private void OnEndDragArea(PointerEvent pointer)
    {
        joystick.OnPointerUp(pointer);
        cameraRotater.EndDrag(pointer);
    }

    private void BeginPinch(PointerEvent pointer)
    {
        pointers.Add(pointer);
        if (pointers.Count != 2) return;
        prevDistance = Distance();
        if (inputMode != Mode.Neutral) return;
        inputMode = Mode.Pinch;
        // Both fingers now zoom, so a turn that either had begun ends here.
        pointers.ForEach(cameraRotater.EndDrag);
    }

    private float Distance() => Vector2.Distance(pointers[0].Position, pointers[1].Position);

    /// <summary>
    /// Zoom reaches a GyroCamera only; with another camera the value is dropped.
    /// </summary>
    private void OnPinchScale(float value) => (cameras.VirtualLiveCamera as GyroCamera)?.OnPinchScale(value);

    /// <summary>A moment later it is clear that no second finger comes.</summary>
    private void SwingLate()
    {
        // Backwards, since RemoveAt shifts the later entries.
        for (int i = swings.Count - 1; i >= 0; i--)
        {
            if (swings[i] > Time.UnscaledNow) continue;
            // Removed before the mode is checked, so a tap due during a pinch is lost, not put
            // off.
            swings.RemoveAt(i);
            if (inputMode == Mode.Neutral) Swing();
        }
    }

    private void Swing()
    {
        MyPlayer?.SwingPenlights();
        OnSwing?.Invoke();
    }
}
