namespace Velmo;

/// <summary>Two fingers that spread or close. A third one interrupts them.</summary>
public sealed class PinchGesture(PointerHandler pointerHandler) : BaseGesture(pointerHandler)
{
    /// <summary>In the order in which they began to move. Each tells where its finger is now.</summary>
    private readonly List<PointerEvent> pointers = [];

    private Action<float>? onPinchScale;
    private float prevDistance;

    private float Distance => Vector2.Distance(pointers[0].Position, pointers[1].Position);

    /// <param name="onPinchScale">Gets the pixels by which the fingers have gone apart since it was last called.</param>
    public void SetEvent(Action<float> onPinchScale) => this.onPinchScale = onPinchScale;

    public override void Bind()
    {
        PointerHandler.OnBeginDragArea += Begin;
        PointerHandler.OnDragArea += Drag;
        PointerHandler.OnEndDragArea += End;
    }

    public override void Unbind()
    {
        PointerHandler.OnBeginDragArea -= Begin;
        PointerHandler.OnDragArea -= Drag;
        PointerHandler.OnEndDragArea -= End;
        onPinchScale = null;
    }

    private void Begin(PointerEvent pointer)
    {
        if (!pointers.Contains(pointer)) pointers.Add(pointer);
        if (pointers.Count == 2) prevDistance = Distance;
    }

    private void Drag(PointerEvent pointer)
    {
        if (pointers.Count != 2) return;
        float distance = Distance;
        onPinchScale?.Invoke(distance - prevDistance);
        prevDistance = distance;
    }

    private void End(PointerEvent pointer) => pointers.Remove(pointer);
}
