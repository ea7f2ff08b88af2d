/*
 * Holds the timelines that change IK, transform and path constraints, and passes them through a
 * SkelPass for reading and writing alike. IK and transform frames carry all their values at once,
 * so one timeline for each entry is enough. Path values are split by type, which is why a path has
 * a set of timelines, each with its own type. The order of the calls in each Accept is the order
 * in the file.
 */
namespace Velmo.Engine;

public sealed class SkelAnimationIK
{
    public List<SkelAnimationIKTimeline> timelines = [];

    public int vi_ikCount => timelines.Count;
}

public sealed class SkelAnimationIKTimeline
{
    public int vi_ikIndex;
    public List<SkelAnimationIKTimelineFrame> frames = [];

    public int vi_frameCount => frames.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref vi_ikIndex);
        // The lambda passes only the values of a frame; its time and curve are left to Frames. The
        // same holds for the other calls of Frames here.
        pass.Frames(frames, frame =>
        {
            pass.Float(ref frame.f_mix);
            pass.SByte(ref frame.sb_bendDirection);
        });
    }
}

public sealed class SkelAnimationIKTimelineFrame : SkelFrame
{
    public float f_mix;
    /// <summary>
    /// A new frame bends the positive way. At 0, IKConstraint would drop the shoulder's angle and
    /// keep the upper arm pointed at the target.
    /// </summary>
    public sbyte sb_bendDirection = 1;
}

public sealed class SkelAnimationTransform
{
    public List<SkelAnimationTransformTimeline> timelines = [];

    public int vi_transformCount => timelines.Count;
}

public sealed class SkelAnimationTransformTimeline
{
    public int vi_transformIndex;
    public List<SkelAnimationTransformTimelineFrame> frames = [];

    public int vi_frameCount => frames.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref vi_transformIndex);
        // These four stand in the order of TransformConstraint.Mix: X, Y, Z and W.
        pass.Frames(frames, frame =>
        {
            pass.Float(ref frame.f_rotate_mix);
            pass.Float(ref frame.f_translate_mix);
            pass.Float(ref frame.f_scale_mix);
            pass.Float(ref frame.f_shear_mix);
        });
    }
}

public sealed class SkelAnimationTransformTimelineFrame : SkelFrame
{
    public float f_rotate_mix;
    public float f_translate_mix;
    public float f_scale_mix;
    public float f_shear_mix;
}

public sealed class SkelAnimationPath
{
    public List<SkelAnimationPathTimelineSet> timelineSets = [];

    public int vi_pathCount => timelineSets.Count;
}

public sealed class SkelAnimationPathTimelineSet
{
    public int vi_pathIndex;
    public List<SkelAnimationPathTimeline> timelines = [];

    public int vi_timelineCount => timelines.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref vi_pathIndex);
        pass.List(timelines, timeline => timeline.Accept(pass));
    }
}

public sealed class SkelAnimationPathTimeline
{
    /// <summary><see cref="SkeletonBinary.PATH_POSITION"/> and its neighbours.</summary>
    public sbyte sb_timelineType;

    public List<SkelAnimationPathTimelineFrame> frames = [];

    public int vi_frameCount => frames.Count;

    internal void Accept(SkelPass pass)
    {
        // Passed before the switch, which when reading needs the value that has just arrived.
        pass.SByte(ref sb_timelineType);
        switch (sb_timelineType)
        {
            // Each type below PATH_MIX has a single value. The type is signed, so a negative one
            // lands here too.
            case < SkeletonBinary.PATH_MIX:
                pass.Frames(frames, frame => pass.Float(ref frame.f_value));
                break;
            case SkeletonBinary.PATH_MIX:
                pass.Frames(frames, frame =>
                {
                    pass.Float(ref frame.f_rotateMix);
                    pass.Float(ref frame.f_translateMix);
                });
                break;
            default:
                // Types above PATH_MIX keep their number of frames, but nothing inside a frame is
                // passed.
                pass.List(frames, static _ => { });
                break;
        }
    }
}

public sealed class SkelAnimationPathTimelineFrame : SkelFrame
{
    /// <summary>
    /// Used by types below PATH_MIX; the two mixes belong to PATH_MIX alone.
    /// </summary>
    public float f_value;
    public float f_rotateMix;
    public float f_translateMix;
}
