namespace Velmo.Engine;

/// <summary>One press from the moment it touches down to its release, between what the device said and what the frames have shown.</summary>
/// <param name="wasDown">It came down before anyone looked: it is held, but no new press.</param>
internal struct Contact(PointerDevice device, long deviceId, Vector2 position, double time, bool wasDown)
{
    public readonly PointerDevice Device = device;
    public readonly long DeviceId = deviceId;
    public int FingerId;
    public int PointerId = -1;

    private Vector2 latest = position;
    private Vector2 shown = position;
    private readonly double pressed = time;
    private double ended;
    private double? moved;
    private TouchPhase? end;
    private int frames;

    public readonly bool HasBegun => frames > 0;

    public readonly bool IsReleased => end is not null;

    /// <summary>The frame that showed the end has been made.</summary>
    public bool IsOver { get; private set; }

    public void Move(Vector2 position, double time) => (latest, moved) = (position, moved ?? time);

    public void End(TouchPhase phase, double time) => (end, ended) = (phase, time);

    /// <summary>The touch of the next frame.</summary>
    /// <param name="now">When this frame began.</param>
    /// <param name="flick">How far a lane key moves to count as a flick.</param>
    public Touch Advance(double now, float flick)
    {
        if (frames++ == 0 && !wasDown) return new Touch(Device, FingerId, PointerId, TouchPhase.Began, shown, Vector2.Zero, pressed) { MoveTime = pressed };

        Vector2 movement = latest - shown;
        shown = latest;
        // One key plays taps, holds and flicks: it jerks up once after its press and once with its release.
        bool hasJustBegun = frames == 2 && !wasDown;
        bool jerks = Device == PointerDevice.LaneKey && (hasJustBegun || end == TouchPhase.Ended);
        if (jerks) (movement, moved) = (new Vector2(0, flick), hasJustBegun ? pressed : ended);

        TouchPhase phase = end ?? (movement == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved);
        double moveTime = moved ?? (end is null ? now : ended);
        double time = end is null ? moveTime : ended;
        moved = null;
        IsOver = end is not null;
        return new Touch(Device, FingerId, PointerId, phase, shown, movement, time) { MoveTime = moveTime };
    }
}
