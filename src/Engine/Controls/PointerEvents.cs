/*
 * Finds what lies under a screen point and spreads a frame's touches and wheel turns over the
 * objects there. Send tidies the lists, gives each pointer touch to the PointerPress of its
 * number, which keeps its state between frames, and lets the wheel turn last. TryHit asks the
 * interface first, then the raycasters of the world.
 */
namespace Velmo.Engine;

/// <summary>Turns the touches of a frame into events of the objects under them.</summary>
public sealed class PointerEvents
{
    private const int Fingers = 10;

    private readonly List<PointerPress> presses = [.. Enumerable.Range(0, Fingers).Select(static id => new PointerPress(id))];
    private readonly PointerEvent wheel = new(-1);

    internal ActiveList<PointerRaycaster> Raycasters { get; } = new();

    /// <summary>What a point of the screen touches: the interface from front to back, then the world.</summary>
    public bool TryHit(Vector2 screenPoint, out PointerHit hit)
    {
        if (GameLoop.Current.Interface.TryHit(screenPoint, out hit)) return true;
        if (Input.Front is not null) return false;
        foreach (PointerRaycaster raycaster in Raycasters.Items)
        {
            // While there is no hit with a camera, the comparison with null is false and any
            // active camera may try. After that a lower order is passed over; at equal order the
            // later raycaster wins.
            if (raycaster.Camera is not { IsActiveAndEnabled: true } camera || camera.Order < hit.Camera?.Order) continue;
            if (raycaster.TryHit(screenPoint, out PointerHit found)) hit = found;
        }

        return hit.Object is not null;
    }

    internal void Send()
    {
        Raycasters.Tidy();
        GameLoop.Current.Colliders.Tidy();
        foreach (PointerPress press in presses) press.ForgetOldClick();
        foreach (Touch touch in GameLoop.Current.Devices.Touches)
        {
            if (!touch.IsPointer) continue;
            while (presses.Count <= touch.PointerId) presses.Add(new PointerPress(presses.Count));
            // The index is the pointer's number, which the loop above ensures: number 12 with 10
            // entries adds 10, 11 and 12.
            presses[touch.PointerId].Follow(touch);
        }

        if (Input.Wheel != Vector2.Zero) Scroll(Input.Wheel);
    }

    private void Scroll(Vector2 lines)
    {
        wheel.Position = Input.PointerPosition;
        wheel.Time = Time.RealtimeSinceStartup;
        wheel.Scroll = lines;
        if (!TryHit(wheel.Position, out PointerHit hit)) return;
        (wheel.WorldPoint, wheel.Camera) = (hit.WorldPoint, hit.Camera);

        SceneObject? at = PointerRoute.Find<IScrollHandler>(hit.Object);
        // Asking is already scrolling: OnScroll answers false if it has no use for the turn, and
        // the next handler outwards gets it.
        while (at is not null && !PointerRoute.Ask<IScrollHandler>(at, static (handler, pointer) => handler.OnScroll(pointer), wheel))
            at = PointerRoute.Find<IScrollHandler>(at.Parent);
        wheel.Camera = null;
    }
}
