/*
 * Moves single bones: their rotation, place, scale and shear. SkeletonTimeline.Apply finds the
 * frame and the share of the way to the next; the code here mixes the two frames, combines the
 * result with the bone's rest pose and blends it by weight into skeleton.Poses. It starts from
 * what the pose already holds, so what older entries and lower tracks wrote before shows through
 * wherever the weight is below 1.
 */
namespace Velmo.Engine;

internal sealed class RotationTimeline : SkeletonTimeline
{
    private readonly int bone;
    private readonly float[] rotations;

    public RotationTimeline(int bone, List<SkelAnimationBoneTimelineFrame> frames) : base(new KeyFrames(frames), new TimelineTarget(TimelineKind.Rotation, bone))
    {
        this.bone = bone;
        // Angles are unrolled so that a plain Lerp goes the right way. Frames at 170 and −170
        // become 170 and 190: the remainder of −340 by 360 is 20. Values may therefore leave the
        // range of one full turn.
        rotations = new float[frames.Count];
        // From each frame it is the short way to the next.
        for (int i = 0; i < rotations.Length; i++)
            rotations[i] = i == 0 ? frames[0].f_rotation : rotations[i - 1] + MathF.IEEERemainder(frames[i].f_rotation - rotations[i - 1], 360);
    }

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        // At the last frame the share is 0, so frame + 1 is not read past the end.
        float rotation = share != 0 ? float.Lerp(rotations[frame], rotations[frame + 1], share) : rotations[frame];
        rotation += skeleton.Data.RestPoses[bone].Rotation;
        ref BonePose pose = ref skeleton.Poses[bone];
        if (weight >= 1)
        {
            pose.Rotation = rotation;
            return;
        }

        // The short way, unless that would be the other way round than a frame ago.
        turn += MathF.IEEERemainder(rotation - pose.Rotation - turn, 360);
        // The turn of the last frame decides between two ways round. If it was 170 and the
        // difference is now −175, the remainder of −345 is 15, so turn becomes 185 instead of
        // jumping to −175; at weight 0.5 the bone moves by 92.5.
        pose.Rotation += turn * weight;
    }
}

/// <summary>Places are added to rest.</summary>
internal sealed class TranslationTimeline(int bone, List<SkelAnimationBoneTimelineFrame> frames) : VectorTimeline(TimelineKind.Translation, bone, frames)
{
    protected override void Apply(ref BonePose pose, in BonePose rest, Vector2 value, float weight) =>
        pose.Place = Vector2.Lerp(pose.Place, rest.Place + value, weight);
}

/// <summary>Sizes multiply those at rest.</summary>
internal sealed class ScaleTimeline(int bone, List<SkelAnimationBoneTimelineFrame> frames) : VectorTimeline(TimelineKind.Scale, bone, frames)
{
    /// <summary>
    /// A value of 1 keeps the size at rest. With rest 2, value 1.5 and weight 0.5, a pose of 2 goes
    /// halfway to 3 and becomes 2.5.
    /// </summary>
    protected override void Apply(ref BonePose pose, in BonePose rest, Vector2 value, float weight) =>
        pose.Scale = Vector2.Lerp(pose.Scale, rest.Scale * value, weight);
}

internal sealed class ShearTimeline(int bone, List<SkelAnimationBoneTimelineFrame> frames) : VectorTimeline(TimelineKind.Shear, bone, frames)
{
    protected override void Apply(ref BonePose pose, in BonePose rest, Vector2 value, float weight) =>
        pose.Shear = Vector2.Lerp(pose.Shear, rest.Shear + value, weight);
}

internal abstract class VectorTimeline(TimelineKind kind, int bone, List<SkelAnimationBoneTimelineFrame> frames)
    : SkeletonTimeline(new KeyFrames(frames), new TimelineTarget(kind, bone))
{
    private readonly Vector2[] values = [.. frames.Select(static frame => new Vector2(frame.f_x, frame.f_y))];

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        Vector2 value = share != 0 ? Vector2.Lerp(values[frame], values[frame + 1], share) : values[frame];
        Apply(ref skeleton.Poses[bone], skeleton.Data.RestPoses[bone], value, weight);
    }

    /// <summary>
    /// Blends a value already mixed between frames into one part of the pose; how it combines with
    /// rest is up to each kind.
    /// </summary>
    protected abstract void Apply(ref BonePose pose, in BonePose rest, Vector2 value, float weight);
}
