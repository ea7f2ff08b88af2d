namespace Velmo.Engine;

/// <summary>
/// Keys that play a rhythm game's lanes while it runs. Each makes a touch on the judgement point of its lane; one key plays taps, holds
/// and flicks.
/// </summary>
public sealed class LaneKeys
{
    private readonly TouchTracker touches;
    private readonly IReadOnlySet<Key> held;
    private IReadOnlyList<Key> keys = [];
    private Func<int, Vector2>? pointOfLane;

    internal LaneKeys(TouchTracker touches, IReadOnlySet<Key> held) => (this.touches, this.held) = (touches, held);

    public bool IsOn => pointOfLane is not null;

    /// <summary>Keys that are down already are held from now on, but press nothing.</summary>
    /// <param name="keysOfLanes">The first key plays lane 0.</param>
    /// <param name="pointOfLane">Where a lane is judged, in pixels.</param>
    public void Start(IReadOnlyList<Key> keysOfLanes, Func<int, Vector2> pointOfLane)
    {
        (keys, this.pointOfLane) = (keysOfLanes, pointOfLane);
        foreach (Key key in held) Press(key, Time.RealtimeSinceStartup, wasDown: true);
    }

    public void Stop()
    {
        pointOfLane = null;
        touches.CancelAll(Time.RealtimeSinceStartup, onlyLaneKeys: true);
    }

    internal void Press(Key key, double time, bool wasDown = false)
    {
        if (pointOfLane is null) return;
        for (int lane = 0; lane < keys.Count; lane++)
            if (keys[lane] == key) touches.Press(PointerDevice.LaneKey, (long)key, pointOfLane(lane), time, wasDown);
    }

    internal void Release(Key key, double time) => touches.Release(PointerDevice.LaneKey, (long)key, TouchPhase.Ended, time);
}
