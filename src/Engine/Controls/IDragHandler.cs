namespace Velmo.Engine;

/// <summary>Follows fingers that go down on its object, or on anything in it, and then move.</summary>
public interface IDragHandler
{
    /// <summary>
    /// A finger went down that may drag this. Here <see cref="PointerEvent.DragsAtOnce"/> can be set for things that follow the slightest
    /// movement.
    /// </summary>
    void OnDragPossible(PointerEvent pointer) { }

    /// <summary>No leaves the drag to an object further out.</summary>
    bool TakesDrag(PointerEvent pointer) => true;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer) { }

    void OnEndDrag(PointerEvent pointer) { }
}
