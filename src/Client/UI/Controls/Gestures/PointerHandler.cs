/*
 * Turns the pointer callbacks of one component into events, so that listeners such as PinchGesture
 * can share them. Each callback hands its PointerEvent on at once and unchanged; an event that
 * nobody listens to is skipped. Nothing is kept between calls, so following a finger from begin to
 * end is left to the listener.
 */
namespace Velmo;

/// <summary>Tells whoever asks what fingers do on its area.</summary>
public sealed class PointerHandler : Component, IPointerHandler, IDragHandler
{
    public event Action<PointerEvent>? OnClickArea;

    /// <summary>A finger goes down.</summary>
    public event Action<PointerEvent>? OnEnterArea;

    /// <summary>It is lifted.</summary>
    public event Action<PointerEvent>? OnExitArea;

    public event Action<PointerEvent>? OnBeginDragArea;

    public event Action<PointerEvent>? OnDragArea;

    public event Action<PointerEvent>? OnEndDragArea;

    public void OnPointerClick(PointerEvent pointer) => OnClickArea?.Invoke(pointer);

    public void OnPointerDown(PointerEvent pointer) => OnEnterArea?.Invoke(pointer);

    public void OnPointerUp(PointerEvent pointer) => OnExitArea?.Invoke(pointer);

    public void OnBeginDrag(PointerEvent pointer) => OnBeginDragArea?.Invoke(pointer);

    public void OnDrag(PointerEvent pointer) => OnDragArea?.Invoke(pointer);

    public void OnEndDrag(PointerEvent pointer) => OnEndDragArea?.Invoke(pointer);
}
