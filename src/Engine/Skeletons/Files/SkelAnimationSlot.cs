/*
 * Holds the slot timelines of an animation and passes them through a SkelPass, for reading and
 * writing alike. A set names one slot, and each of its timelines has a type: attachments, one
 * colour or two. The type decides which fields of a frame are stored, and the others keep their
 * initial values when read.
 */
namespace Velmo.Engine;

/// <summary>What slots show, and in which colours.</summary>
public sealed class SkelAnimationSlot
{
    public List<SkelAnimationSlotTimelineSet> timelineSets = [];

    public int vi_slotCount => timelineSets.Count;
}

public sealed class SkelAnimationSlotTimelineSet
{
    public int vi_slotIndex;
    public List<SkelAnimationSlotTimeline> timelines = [];

    public int vi_timeLineCount => timelines.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref vi_slotIndex);
        pass.List(timelines, timeline => timeline.Accept(pass));
    }
}

public sealed class SkelAnimationSlotTimeline
{
    /// <summary><see cref="SkeletonBinary.SLOT_ATTACHMENT"/> and its neighbours.</summary>
    public byte b_timelineType;

    public List<SkelAnimationSlotTimelineFrame> frames = [];

    public int vi_frameCount => frames.Count;

    internal void Accept(SkelPass pass)
    {
        // It must come before the frames, since the switch uses it at once, even when it has only
        // just been read.
        pass.Byte(ref b_timelineType);
        switch (b_timelineType)
        {
            case SkeletonBinary.SLOT_ATTACHMENT:
                // An attachment is swapped at once, with nothing between two frames to blend. So
                // this goes through List and passes the time itself, without a curve, while the
                // colours use Frames.
                pass.List(frames, frame =>
                {
                    pass.Float(ref frame.f_time);
                    pass.String(ref frame.s_attachmentName);
                });
                break;
            case SkeletonBinary.SLOT_COLOR:
                pass.Frames(frames, frame => pass.Int(ref frame.i_color));
                break;
            case SkeletonBinary.SLOT_TWO_COLOR:
                pass.Frames(frames, frame =>
                {
                    // The order matters: both are whole ints, so swapping these calls would
                    // exchange the colours without any error.
                    pass.Int(ref frame.i_color);
                    pass.Int(ref frame.i_color2);
                });
                break;
            default:
                // For another type the frames are counted but stay empty, without even a time.
                pass.List(frames, static _ => { });
                break;
        }
    }
}

public sealed class SkelAnimationSlotTimelineFrame : SkelFrame
{
    /// <summary>Red, green, blue, opacity, from the highest byte down.</summary>
    public int i_color;

    /// <summary>What black becomes: red, green and blue in the lower three bytes.</summary>
    public int i_color2;

    /// <summary>None empties the slot.</summary>
    public string? s_attachmentName;
}
