namespace Velmo.Engine;

/// <summary>An animation on its track, from the call that started it until another one has taken over.</summary>
public sealed class TrackEntry
{
    /// <summary>Seconds. Anything shorter is a pose, which nobody wants to see repeated.</summary>
    private const float ShortestLoop = 0.001f;

    private readonly float[] turns;
    private readonly float mixDuration;
    private TrackEntry? older;
    private TrackEntry? newer;
    private double time;
    private float mixTime;

    /// <summary>Up to where ends and signals have been told. Before the start, so that a signal of the first moment is heard.</summary>
    private double told = -1;

    internal TrackEntry(SkeletonAnimation animation, bool loops, float mixDuration, TrackEntry? older)
    {
        (Animation, Loops, this.mixDuration) = (animation, loops && animation.Length >= ShortestLoop, mixDuration);
        turns = new float[animation.Timelines.Length];
        if (older is null || !(mixDuration > 0)) return;
        this.older = older;
        older.newer = this;
    }

    public SkeletonAnimation Animation { get; }

    public bool Loops { get; }

    /// <summary>Seconds since its start; a loop goes on counting. Can be set, to begin in the middle.</summary>
    public double TrackTime
    {
        get => time;
        set => (time, told) = (value, Math.BitDecrement(value));
    }

    /// <returns>Up to where ends and signals had been told.</returns>
    internal double Advance(float seconds)
    {
        double before = told;
        told = time += seconds;
        mixTime += seconds;
        if (mixTime >= mixDuration) older = null;
        older?.Advance(seconds);
        return before;
    }

    internal int EndsSince(double told)
    {
        float length = Animation.Length;
        if (!Loops) return told < length && time >= length ? 1 : 0;
        return (int)(Math.Floor(time / length) - Math.Floor(Math.Max(0, told) / length));
    }

    /// <summary>When a moment of the animation comes next.</summary>
    internal double NextAfter(double told, float moment)
    {
        float length = Animation.Length;
        if (!Loops) return moment > told ? moment : double.PositiveInfinity;
        return moment + Math.Max(0, Math.Floor((told - moment) / length) + 1) * length;
    }

    internal void Apply(Skeleton skeleton)
    {
        older?.Apply(skeleton);
        float length = Animation.Length, mix = older is null ? 1 : mixTime / mixDuration;
        float moment = (float)(Loops ? time % length : Math.Min(time, length));
        SkeletonTimeline[] timelines = Animation.Timelines;
        for (int i = 0; i < timelines.Length; i++)
            timelines[i].Apply(skeleton, moment, newer is null ? mix : mix * Rest(timelines[i].Target), ref turns[i]);
    }

    /// <summary>
    /// How much newer animations leave of something that this one moves. Where they move it too they start from here, and all of it is
    /// needed: else it would sink towards rest in between.
    /// </summary>
    private float Rest(TimelineTarget target)
    {
        float rest = 1;
        for (TrackEntry? it = newer; it is not null && !it.Animation.Moves(target); it = it.newer) rest *= 1 - it.mixTime / it.mixDuration;
        return rest;
    }
}
