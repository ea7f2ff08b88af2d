namespace Velmo.Engine;

/// <summary>An animation on its track, from the call that started it until another one has taken over.</summary>
public sealed class TrackEntry
{
    /// <summary>Seconds. Anything shorter is a pose, which nobody wants to see repeated.</summary>
    private const float ShortestLoop = 0.001f;

    private float[] turns = [];
    private float mixDuration;
    private TrackEntry? older;
    private TrackEntry? newer;
    private double time;
    private float mixTime;

    /// <summary>Up to where ends and signals have been told.</summary>
    private double told;

    public SkeletonAnimation Animation { get; private set; } = null!;

    public bool Loops { get; private set; }

    /// <summary>Seconds since its start; a loop goes on counting. Can be set, to begin in the middle.</summary>
    public double TrackTime
    {
        get => time;
        set => (time, told) = (value, Math.BitDecrement(value));
    }

    /// <summary>How far it has taken over from older ones.</summary>
    private float Share => mixTime < mixDuration ? mixTime / mixDuration : 1;

    internal void Begin(SkeletonAnimation animation, bool loops, float mixDuration, TrackEntry? older)
    {
        (Animation, Loops) = (animation, loops && animation.Length >= ShortestLoop);
        (this.older, newer, mixTime, this.mixDuration) = (older, null, 0, older is null ? 0 : mixDuration);
        (time, told) = (0, -1); // Before the start, so that a signal of the first moment is heard.
        if (older is not null) older.newer = this;
        if (turns.Length < animation.Timelines.Length) turns = new float[animation.Timelines.Length];
        else Array.Clear(turns);
    }

    /// <returns>Up to where ends and signals had been told.</returns>
    internal double Advance(float seconds)
    {
        double before = told;
        told = time += seconds;
        mixTime += seconds;
        older?.Advance(seconds);
        return before;
    }

    /// <summary>Lets go of all that newer ones have taken over from.</summary>
    internal void EndOlder(Stack<TrackEntry> ended, bool isHidden = false)
    {
        if (older is null) return;
        isHidden |= Share == 1;
        older.EndOlder(ended, isHidden);
        if (!isHidden) return;
        ended.Push(older);
        older = null;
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
        float length = Animation.Length, mix = Share;
        if (mix < 1) older?.Apply(skeleton);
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
        for (TrackEntry? it = newer; it is not null && !it.Animation.Moves(target); it = it.newer) rest *= 1 - it.Share;
        return rest;
    }
}
