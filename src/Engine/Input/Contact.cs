namespace Velmo.Engine;

/// <summary>One press from the moment it touches down to its release, between what the device said and what the frames have shown.</summary>
internal struct Contact(PointerDevice device, long deviceId, Vector2 position, double time)
{
    public readonly PointerDevice Device = device;
    public readonly long DeviceId = deviceId;
    public int FingerId;
    public int PointerId = -1;

    private Vector2 latest = position;
    private Vector2 shown = position;
    private readonly double pressed = time;
    private double changed = time;
    private TouchPhase? end;
    private int frames;

    public readonly bool HasBegun => frames > 0;

    public readonly bool IsReleased => end is not null;

    /// <summary>The frame that showed the end has been made.</summary>
    public bool IsOver { get; private set; }

    public void Move(Vector2 position, double time) => (latest, changed) = (position, time);

    public void End(TouchPhase phase, double time) => (end, changed) = (phase, time);

    /// <summary>The touch of the next frame.</summary>
    /// <param name="now">When this frame began.</param>
    /// <param name="flick">How far a lane key moves to count as a flick.</param>
    public Touch Advance(double now, float flick)
    {
        Vector2 from = shown;
        TouchPhase phase;
        double time = changed;
        Vector2 movement = Vector2.Zero;
        if (frames++ == 0)
        {
            (phase, time) = (TouchPhase.Began, pressed);
        }
        else
        {
            shown = latest;
            movement = shown - from;
            // One key plays taps, holds and flicks: it jerks up once after its press and once with its release.
            if (Device == PointerDevice.LaneKey && (frames == 2 || end == TouchPhase.Ended)) movement = new Vector2(0, flick);
            phase = end ?? (movement == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved);
            if (phase == TouchPhase.Stationary) time = now;
            IsOver = end is not null;
        }

        return new Touch(Device, FingerId, PointerId, phase, shown, movement, time);
    }
}
