namespace Velmo.Engine;

/// <summary>Takes the mouse wheel above its object.</summary>
public interface IScrollHandler
{
    /// <summary>No leaves the wheel to an object further out.</summary>
    bool OnScroll(PointerEvent pointer);
}
