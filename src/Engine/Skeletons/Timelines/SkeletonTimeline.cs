namespace Velmo.Engine;

/// <summary>One thing that an animation moves.</summary>
internal abstract class SkeletonTimeline(KeyFrames frames, TimelineTarget target)
{
    public TimelineTarget Target { get; } = target;

    public KeyFrames Frames { get; } = frames;

    /// <summary>Cannot be halfway: the newer animation has it from the start.</summary>
    public virtual bool IsWhole => false;

    /// <param name="weight">From leaving things as they are (0) to the timeline's own values (1).</param>
    /// <param name="turn">By how much the timeline turned something in the last frame: while two animations mix, it keeps to that way round.</param>
    public void Apply(Skeleton skeleton, float time, float weight, ref float turn)
    {
        int frame = Frames.FrameAt(time);
        if (frame >= 0) Apply(skeleton, frame, IsWhole ? 0 : Frames.ShareAt(frame, time), weight, ref turn);
    }

    protected abstract void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn);
}

/// <summary>What a timeline moves: when two animations move the same, the newer takes it over from the older.</summary>
internal readonly record struct TimelineTarget(TimelineKind Kind, int Number = 0);

internal enum TimelineKind
{
    Rotation,
    Translation,
    Scale,
    Shear,
    Attachment,
    Color,
    DarkColor,
    Bend,
    IK,
    Transform,
    PathPosition,
    PathSpacing,
    PathMix,
    DrawOrder,
}
