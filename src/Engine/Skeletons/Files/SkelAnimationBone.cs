/*
 * Holds the bone timelines of an animation and passes them through a SkelPass, which either reads
 * or writes them. A set names one bone, and each of its timelines has a type that decides which
 * fields of its frames are stored. One Accept serves both directions, so the order of its calls is
 * the order in the file.
 */
namespace Velmo.Engine;

/// <summary>How bones move, beside what they are at rest: turns and places are added, sizes multiplied.</summary>
public sealed class SkelAnimationBone
{
    public List<SkelAnimationBoneTimelineSet> timelineSets = [];

    public int vi_boneCount => timelineSets.Count;
}

public sealed class SkelAnimationBoneTimelineSet
{
    public int vi_boneIndex;
    public List<SkelAnimationBoneTimeline> timelines = [];

    public int vi_timeLineCount => timelines.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref vi_boneIndex);
        pass.List(timelines, timeline => timeline.Accept(pass));
    }
}

public sealed class SkelAnimationBoneTimeline
{
    /// <summary><see cref="SkeletonBinary.BONE_ROTATE"/> and its neighbours.</summary>
    public byte b_timelineType;

    public List<SkelAnimationBoneTimelineFrame> frames = [];

    public int vi_frameCount => frames.Count;

    internal void Accept(SkelPass pass)
    {
        // The type goes first: when reading, the switch depends on the value that has just
        // arrived.
        pass.Byte(ref b_timelineType);
        switch (b_timelineType)
        {
            case SkeletonBinary.BONE_ROTATE:
                pass.Frames(frames, frame => pass.Float(ref frame.f_rotation));
                break;
            case SkeletonBinary.BONE_TRANSLATE:
                pass.Frames(frames, frame =>
                {
                    // Only places go through Length; sizes and shears are not lengths and pass as
                    // plain floats.
                    pass.Length(ref frame.f_x);
                    pass.Length(ref frame.f_y);
                });
                break;
            case SkeletonBinary.BONE_SCALE or SkeletonBinary.BONE_SHEAR:
                pass.Frames(frames, frame =>
                {
                    pass.Float(ref frame.f_x);
                    pass.Float(ref frame.f_y);
                });
                break;
            default:
                // Of a type not listed above, no field of a frame is passed, not even its time.
                pass.List(frames, static _ => { });
                break;
        }
    }
}

public sealed class SkelAnimationBoneTimelineFrame : SkelFrame
{
    /// <summary>Degrees.</summary>
    public float f_rotation;

    /// <summary>
    /// A place, a size or a shear, depending on the timeline's type. Rotation timelines leave both
    /// alone.
    /// </summary>
    public float f_x;
    public float f_y;
}
