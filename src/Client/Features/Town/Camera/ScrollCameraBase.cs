namespace Velmo;

/// <summary>
/// Looks at a large picture that fingers push and pinch. Its places count to the right and down from the picture's upper left corner; at size
/// 1 it shows as much as the canvas. It moves before all that follow it late in a frame.
/// </summary>
[FrameOrder(-10)]
public class ScrollCameraBase : Component, IFollowsKeys
{
    protected const float BaseOrthoSize = 1;

    /// <summary>What is left of a push after a sixtieth of a second.</summary>
    private const float Glide = 0.8f;

    private const float WheelStep = 0.05f;

    /// <summary>How far from the middle something may lie before the camera follows the keys there, and which part of the way it goes in a second.</summary>
    private const float KeyFreedom = 0.12f, KeyPull = 1.8f;

    [Part] private readonly BoxCollider screenCollider = null!;
    private EventSystemGestureListener gestureListener = null!;
    private PointerRaycaster raycaster = null!;
    private Vector2 calcVector;
    private Vector2 calcPosition;
    private Vector2 scrollLimitMin;
    private Vector2 scrollLimitMax;

    public Camera ViewCamera { get; private set; } = null!;

    /// <summary>Off: it cannot be pushed, pinched or zoomed.</summary>
    public bool EnabledScroll { get => gestureListener.Enabled; set => gestureListener.Enabled = value; }

    /// <summary>Off: nothing that it shows can be touched.</summary>
    public bool EnabledInputEvent { get => raycaster.Enabled; set => raycaster.Enabled = value; }

    public Vector2 Position => calcPosition;

    public float OrthoSize { get; private set; } = BaseOrthoSize;

    /// <summary>How near and how far fingers can take it.</summary>
    protected (float Min, float Max) OrthoSizes { get; set; } = (0.85f, 1.5f);

    private static Vector2 ContentSize => ScreenManager.Instance.ContentSize;

    /// <summary>Sixtieths of a second by which a push carries on in this frame, each as long as a fresh one.</summary>
    private static float FrameShare => (1 - GlideOfFrame) / (1 - Glide);

    private static float GlideOfFrame => MathF.Pow(Glide, Time.UnscaledDeltaTime * 60);

    /// <summary>Says how much of the picture may be seen.</summary>
    public void SetupScrollAreaSize(Vector2 scrollLimitMin, Vector2 scrollLimitMax) =>
        (this.scrollLimitMin, this.scrollLimitMax) = (scrollLimitMin, scrollLimitMax);

    public void AddGestureHandlers(IEnumerable<EventSystemGestureHandler>? handlers)
    {
        foreach (EventSystemGestureHandler handler in handlers ?? []) AddGestureHandler(handler);
    }

    public void AddGestureHandler(EventSystemGestureHandler handler) => gestureListener.AddGestureHandler(handler);

    public void SetPosition(Vector2 position)
    {
        calcPosition = ClampPosition(position, OrthoSize);
        Apply();
    }

    public void SetPosition(Vector2 position, float size)
    {
        SetSize(size);
        SetPosition(position);
    }

    public void SetSize(float size) => OrthoSize = size;

    /// <summary>The nearest place from which a camera of this size sees nothing beyond the edges.</summary>
    public Vector2 ClampPosition(Vector2 position, float pinch)
    {
        CalcScrollLimitArea(pinch, out Vector2 min, out Vector2 max);
        return new Vector2(Clamp(position.X, min.X, max.X), Clamp(position.Y, min.Y, max.Y));

        // Where the picture is too small, the bounds are the wrong way round.
        static float Clamp(float value, float min, float max) => value < min ? min : MathF.Min(value, max);
    }

    /// <summary>Where its middle may be.</summary>
    public void CalcScrollLimitArea(float orthoSize, out Vector2 scrollMin, out Vector2 scrollMax)
    {
        Vector2 half = ContentSize / 2 * orthoSize;
        (scrollMin, scrollMax) = (scrollLimitMin + half, scrollLimitMax - half);
    }

    /// <summary>The size at which it sees the picture from edge to edge.</summary>
    public float CalcScrollLimitOrthoSize()
    {
        Vector2 size = (scrollLimitMax - scrollLimitMin) / ContentSize;
        return MathF.Min(size.X, size.Y);
    }

    /// <inheritdoc/>
    public void FollowKeys(Vector2 place, bool isHidden)
    {
        Vector2 size = new(Screen.Width, Screen.Height), aside = place - size / 2;
        Vector2 way = Vector2.Max(Vector2.Abs(aside) - size * (isHidden ? 0 : KeyFreedom), Vector2.Zero) * new Vector2(MathF.Sign(aside.X), -MathF.Sign(aside.Y));
        if (EnabledScroll && way != Vector2.Zero) Push(way * MathF.Min(KeyPull * Time.UnscaledDeltaTime, 1) * ScreenManager.Instance.ScreenToUIRatio * OrthoSize);
    }

    protected override void OnCreated()
    {
        ViewCamera = this.GetComponent<Camera>()!;
        raycaster = this.GetComponent<PointerRaycaster>()!;
        gestureListener = this.GetComponent<EventSystemGestureListener>()!;
        gestureListener.OnSingleDrag.Add(OnDrag);
        gestureListener.OnPinchScale.Add(pinch => Zoom(-2 * pinch.NormalizeDeltaScale));
        ListenToScreen();
    }

    protected override void OnUpdate()
    {
        if (Input.Wheel.Y == 0 || !EnabledScroll) return;
        if (GameLoop.Current.PointerEvents.TryHit(Input.PointerPosition, out PointerHit hit) && hit.Camera == ViewCamera) Zoom(-WheelStep * Input.Wheel.Y);
    }

    protected override void OnLateUpdate()
    {
        Carry();
        OrthoSize = MathF.Min(OrthoSize, CalcScrollLimitOrthoSize());
        SetPosition(calcPosition);
    }

    /// <summary>Forgets all areas that lead to it but the screen.</summary>
    protected void ListenToScreen()
    {
        gestureListener.ClearGestureHandler();
        AddGestureHandler(screenCollider.GetComponent<EventSystemGestureHandler>()!);
    }

    /// <summary>Takes it on by what is left of the last push.</summary>
    protected virtual void Carry()
    {
        calcPosition += calcVector * FrameShare;
        calcVector *= GlideOfFrame;
    }

    /// <param name="way">How far it shall go in this frame. Then it glides on.</param>
    protected virtual void Push(Vector2 way) => calcVector = way / MathF.Max(FrameShare, 0.01f);

    /// <summary>As far as fingers can take it.</summary>
    protected void Zoom(float change) =>
        SetSize(Math.Clamp(OrthoSize + change, OrthoSizes.Min, Math.Clamp(CalcScrollLimitOrthoSize(), OrthoSizes.Min, OrthoSizes.Max)));

    private void OnDrag(PointerGestureData drag)
    {
        if (drag.PointerCount == 1) Push(drag.DragDelta[0] * new Vector2(-1, 1) * ScreenManager.Instance.ScreenToUIRatio * OrthoSize);
    }

    private void Apply()
    {
        Transform.LocalPosition = new Vector3(calcPosition.X, -calcPosition.Y, Transform.LocalPosition.Z);
        ViewCamera.HalfHeight = OrthoSize;
        screenCollider.Size = new Vector3(ContentSize * OrthoSize, 0);
    }
}
