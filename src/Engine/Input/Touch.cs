namespace Velmo.Engine;

/// <summary>
/// A finger, pressed mouse or lane key in one frame. It is there in every frame from <see cref="TouchPhase.Began"/> to
/// <see cref="TouchPhase.Ended"/>, also after a tap so short that both fell between two frames.
/// </summary>
/// <param name="FingerId">The lowest number that was free when the touch began.</param>
/// <param name="PointerId">The same, counted among fingers and mouse alone; −1 for a lane key.</param>
/// <param name="Position">Pixels from the lower left corner of the screen.</param>
/// <param name="Movement">Pixels since the frame before.</param>
/// <param name="Time">
/// When the device saw it press, begin to move or let go, on the clock of <see cref="Time.RealtimeSinceStartup"/>.
/// </param>
public readonly record struct Touch(
    PointerDevice Device, int FingerId, int PointerId, TouchPhase Phase, Vector2 Position, Vector2 Movement, double Time)
{
    /// <summary>When its movement began. A release has a time of its own, and may come in the same frame.</summary>
    public double MoveTime { get; init; }

    public bool IsPointer => Device != PointerDevice.LaneKey;

    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
