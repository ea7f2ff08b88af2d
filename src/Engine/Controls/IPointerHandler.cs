namespace Velmo.Engine;

/// <summary>
/// Takes the presses on its object and on what lies in it. The nearest one around the touched point has the press; the others only hear
/// that a finger comes and goes.
/// </summary>
public interface IPointerHandler
{
    void OnPointerEnter(PointerEvent pointer) { }

    void OnPointerDown(PointerEvent pointer) { }

    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>Let go above the pressed object, without a drag.</summary>
    void OnPointerClick(PointerEvent pointer) { }

    /// <summary>The finger was lifted or has left the object; then it comes at once.</summary>
    void OnPointerExit(PointerEvent pointer) { }
}
