/*
 * Changes how strongly constraints act and, for paths, also their position and spacing. Each
 * timeline holds the index of one constraint, mixes two neighbouring frames by share and moves the
 * constraint's present value towards the result by weight. These values replace each other instead
 * of being added to rest, so at weight 1 nothing of the earlier value is left.
 */
namespace Velmo.Engine;

internal sealed class IKTimeline(int constraint, List<SkelAnimationIKTimelineFrame> frames)
    : SkeletonTimeline(new KeyFrames(frames), new TimelineTarget(TimelineKind.IK, constraint))
{
    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        IKConstraint it = skeleton.IK[constraint];
        float mix = share != 0 ? float.Lerp(frames[frame].f_mix, frames[frame + 1].f_mix, share) : frames[frame].f_mix;
        it.Mix = float.Lerp(it.Mix, mix, weight);
        // A direction has no halfway, so it comes from the frame that has begun and is set at
        // once, even while the weight is still small and Mix has hardly moved.
        it.BendDirection = frames[frame].sb_bendDirection;
    }
}

internal sealed class TransformTimeline(int constraint, List<SkelAnimationTransformTimelineFrame> frames)
    : SkeletonTimeline(new KeyFrames(frames), new TimelineTarget(TimelineKind.Transform, constraint))
{
    /// <summary>Turn, place, size, shear.</summary>
    private readonly Vector4[] mixes =
        [.. frames.Select(static frame => new Vector4(frame.f_rotate_mix, frame.f_translate_mix, frame.f_scale_mix, frame.f_shear_mix))];

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        TransformConstraint it = skeleton.Transforms[constraint];
        // All four mixes share one curve and one weight, so they go from frame to frame in step.
        it.Mix = Vector4.Lerp(it.Mix, share != 0 ? Vector4.Lerp(mixes[frame], mixes[frame + 1], share) : mixes[frame], weight);
    }
}

/// <summary>
/// One class serves three kinds of target; kind decides both which numbers are read from the frames
/// and which property is written.
/// </summary>
internal sealed class PathTimeline(TimelineKind kind, int constraint, List<SkelAnimationPathTimelineFrame> frames)
    : SkeletonTimeline(new KeyFrames(frames), new TimelineTarget(kind, constraint))
{
    /// <summary>Position or spacing, or how much the path turns and moves the bones.</summary>
    private readonly Vector2[] values =
        [.. frames.Select(frame => kind == TimelineKind.PathMix ? new Vector2(frame.f_rotateMix, frame.f_translateMix) : new Vector2(frame.f_value))];

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        PathConstraint it = skeleton.Paths[constraint];
        // For position and spacing both halves hold the same number, and only X is used below.
        // Going from 10 to 20 at share 0.25 gives 12.5.
        Vector2 value = share != 0 ? Vector2.Lerp(values[frame], values[frame + 1], share) : values[frame];
        switch (kind)
        {
            case TimelineKind.PathPosition:
                it.Position = float.Lerp(it.Position, value.X, weight);
                break;
            case TimelineKind.PathSpacing:
                it.Spacing = float.Lerp(it.Spacing, value.X, weight);
                break;
            default:
                it.Mix = Vector2.Lerp(it.Mix, value, weight);
                break;
        }
    }
}
