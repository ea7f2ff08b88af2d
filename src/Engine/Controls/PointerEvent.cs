namespace Velmo.Engine;

/// <summary>
/// A finger or the pressed mouse, from its press to its release. One object follows it through all frames and events; the next press of the
/// same number uses it again.
/// </summary>
public sealed class PointerEvent
{
    internal PointerEvent(int id) => Id = id;

    /// <summary>The mouse, or the first finger, is 0.</summary>
    public int Id { get; }

    /// <summary>Pixels from the lower left corner of the screen.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Pixels since the frame before.</summary>
    public Vector2 Movement { get; internal set; }

    /// <summary>Where the drag began, on the way from the press to the present position.</summary>
    public Vector2 DragStart { get; internal set; }

    /// <summary>When the device saw what this event tells, on the clock of <see cref="Time.RealtimeSinceStartup"/>.</summary>
    public double Time { get; internal set; }

    public double PressTime { get; internal set; }

    /// <summary>2 for the second of two quick clicks on one object.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>Lines that the mouse wheel turned; up and right are positive.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>The point of the world under the pointer, on the last object that it met.</summary>
    public Vector3 WorldPoint { get; internal set; }

    /// <summary>The camera that shows the pressed object.</summary>
    public Camera? Camera { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>On: the drag does not wait for the finger to move 10 pixels.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>Where the pointer is in the space of a rectangle, inside of it or not.</summary>
    public bool TryPointIn(RectTransform rect, out Vector2 point) => TryPointIn(rect, Position, out point);

    /// <inheritdoc cref="TryPointIn(RectTransform, out Vector2)"/>
    /// <param name="screenPoint">Another place on the pointer's way, such as <see cref="DragStart"/>.</param>
    public bool TryPointIn(RectTransform rect, Vector2 screenPoint, out Vector2 point)
    {
        point = default;
        return Camera.IsAlive() && new HitSearch(Camera, screenPoint).TryMeet(rect, out point);
    }
}
