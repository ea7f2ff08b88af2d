/*
 * Hands the pointer and drag events of one area on to lists of listeners. Presses, lifts and drags
 * pass unfiltered, and only clicks are judged, by the rule shared with EventSystemClickHandler.
 * EventSystemGestureListener binds itself to the press, lift and drag lists and leaves the clicks
 * to others.
 */
namespace Velmo.UI;

/// <summary>Tells of all that fingers do on its area. Several areas can lead to one <see cref="EventSystemGestureListener"/>.</summary>
public sealed class EventSystemGestureHandler : Component, IPointerHandler, IDragHandler
{
    /// <summary>
    /// On: each click of a quick pair is told, and the shared interval is neither asked nor
    /// restarted.
    /// </summary>
    public bool EnableDoubleClick { get; set; }

    public Listeners OnClickEvent { get; } = new();

    /// <summary>Right after <see cref="OnClickEvent"/>.</summary>
    public Listeners<PointerEvent> OnClickDetailEvent { get; } = new();

    public Listeners<PointerEvent> OnPointerDownEvent { get; } = new();

    public Listeners<PointerEvent> OnPointerUpEvent { get; } = new();

    public Listeners<PointerEvent> OnBeginDragEvent { get; } = new();

    public Listeners<PointerEvent> OnDragEvent { get; } = new();

    public Listeners<PointerEvent> OnEndDragEvent { get; } = new();

    public void OnPointerDown(PointerEvent pointer) => OnPointerDownEvent.Invoke(pointer);

    public void OnPointerUp(PointerEvent pointer) => OnPointerUpEvent.Invoke(pointer);

    public void OnPointerClick(PointerEvent pointer)
    {
        // The drag is tested first, because IsClick can restart the shared interval, and a click
        // that ends a drag must not do that.
        if (pointer.IsDragging || !EventSystemClickHandler.IsClick(pointer, EnableDoubleClick)) return;
        OnClickEvent.Invoke();
        OnClickDetailEvent.Invoke(pointer);
    }

    public void OnBeginDrag(PointerEvent pointer) => OnBeginDragEvent.Invoke(pointer);

    public void OnDrag(PointerEvent pointer) => OnDragEvent.Invoke(pointer);

    public void OnEndDrag(PointerEvent pointer) => OnEndDragEvent.Invoke(pointer);
}
