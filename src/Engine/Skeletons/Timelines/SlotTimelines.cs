/*
 * Changes what slots show, their colours, the bends of shapes and the order of drawing.
 * Constructors prepare or check the frames once, so that playing only looks them up. Colours and
 * bends are blended by share and weight into what the skeleton holds, which makes the order of
 * application matter. Attachment keys and draw orders cannot be mixed: they ignore both and take
 * the frame that has begun.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

internal sealed class AttachmentTimeline(int slot, List<SkelAnimationSlotTimelineFrame> frames)
    : SkeletonTimeline(new KeyFrames(frames.Select(static frame => frame.f_time)), new TimelineTarget(TimelineKind.Attachment, slot))
{
    private readonly string?[] keys = [.. frames.Select(static frame => frame.s_attachmentName)];

    /// <summary>
    /// Needed for more than looks: these key frames are made from times alone and have no curves,
    /// so ShareAt must not be asked between two frames. Being whole keeps SkeletonTimeline.Apply
    /// from calling it.
    /// </summary>
    public override bool IsWhole => true;

    /// <summary>
    /// Only the key is set here, not the attachment itself. A null key from the file is passed on.
    /// </summary>
    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn) => skeleton.Slots[slot].Key = keys[frame];
}

internal sealed class ColorTimeline(int slot, List<SkelAnimationSlotTimelineFrame> frames)
    : SkeletonTimeline(new KeyFrames(frames), new TimelineTarget(TimelineKind.Color, slot))
{
    /// <summary>
    /// Full colours, not factors on the slot's rest colour: at weight 1 they replace what was
    /// there.
    /// </summary>
    private readonly Color[] colors = [.. frames.Select(static frame => SkeletonData.ColorOf(frame.i_color))];

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        SkeletonSlot it = skeleton.Slots[slot];
        Color color = share != 0 ? Color.Lerp(colors[frame], colors[frame + 1], share) : colors[frame];
        it.Color = Color.Lerp(it.Color, color, weight);
    }
}

/// <summary>What black becomes.</summary>
internal sealed class DarkColorTimeline(int slot, List<SkelAnimationSlotTimelineFrame> frames)
    : SkeletonTimeline(new KeyFrames(frames), new TimelineTarget(TimelineKind.DarkColor, slot))
{
    /// <summary>
    /// A frame without a dark colour counts as black, so the blend also works to and from it.
    /// </summary>
    private readonly Color[] colors = [.. frames.Select(static frame => SkeletonSlot.DarkOf(frame.i_color2))];

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        SkeletonSlot it = skeleton.Slots[slot];
        Color color = share != 0 ? Color.Lerp(colors[frame], colors[frame + 1], share) : colors[frame];
        it.Dark = Color.Lerp(it.Dark, color, weight);
    }
}

/// <summary>Bends a shape: moves its corners away from rest.</summary>
internal sealed class BendTimeline : SkeletonTimeline
{
    private readonly SkeletonShape shape;
    private readonly List<SkelAnimationSkinDeformTimelineFrame> frames;

    /// <exception cref="InvalidDataException">A frame moves corners that the shape lacks.</exception>
    public BendTimeline(SkeletonShape shape, List<SkelAnimationSkinDeformTimelineFrame> frames)
        : base(new KeyFrames(frames), new TimelineTarget(TimelineKind.Bend, shape.Number))
    {
        (this.shape, this.frames) = (shape, frames);
        // Each corner has two numbers, and vi_endVertex is used as a count. A shape of 4 corners
        // has 8 numbers: from 6 on, 2 fit, but 3 do not, as 6 is more than 8 − 3.
        foreach (SkelAnimationSkinDeformTimelineFrame frame in frames)
            if (frame.vi_startVertex < 0 || frame.vi_startVertex > shape.BendCount * 2 - frame.vi_endVertex)
                throw new InvalidDataException($"{frame.vi_endVertex} numbers from {frame.vi_startVertex} on are more than a shape of {shape.BendCount} corners has");
    }

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn)
    {
        // The cast makes a view, not a copy, so the sums below land directly in the span that the
        // skeleton gave.
        Span<float> bend = MemoryMarshal.Cast<Vector2, float>(skeleton.Bend(shape));
        // Fades the earlier bend first, then adds both frames; the parts always sum to 1. At
        // weight 0.5 and share 0.25 they are 0.5 of the old, 0.375 of this frame and 0.125 of the
        // next.
        foreach (ref float number in bend) number *= 1 - weight;
        Add(bend, frames[frame], weight * (1 - share));
        if (share != 0) Add(bend, frames[frame + 1], weight * share);
    }

    /// <summary>
    /// A frame lists only a run of numbers. Those outside it count as 0, so leaving them alone is
    /// the same as adding them.
    /// </summary>
    private static void Add(Span<float> bend, SkelAnimationSkinDeformTimelineFrame frame, float weight)
    {
        bend = bend[frame.vi_startVertex..];
        for (int i = 0; i < frame.vertexValues.Length; i++) bend[i] += frame.vertexValues[i] * weight;
    }
}

/// <summary>Which slots lie in front of which.</summary>
internal sealed class DrawOrderTimeline : SkeletonTimeline
{
    /// <summary>
    /// For each frame, the slot index at each place in the order.
    /// </summary>
    private readonly int[][] orders;

    public DrawOrderTimeline(List<SkelAnimationDrawOrderFrame> frames, int slotCount)
        : base(new KeyFrames(frames.Select(static frame => frame.f_time)), new TimelineTarget(TimelineKind.DrawOrder)) =>
        orders = [.. frames.Select(frame => OrderOf(frame, slotCount))];

    public override bool IsWhole => true;

    protected override void Apply(Skeleton skeleton, int frame, float share, float weight, ref float turn) => skeleton.DrawOrder = orders[frame];

    /// <summary>Those that are named go to their places; all others fill the gaps in their old order.</summary>
    private static int[] OrderOf(SkelAnimationDrawOrderFrame frame, int slotCount)
    {
        // With four slots and slot 0 moved by 2, place 2 gets slot 0 and the others fill up around
        // it: 1, 2, 0, 3. Until then −1 marks a free place.
        var order = new int[slotCount];
        Array.Fill(order, -1);
        var isNamed = new bool[slotCount];
        foreach (SkelAnimationDrawOrderChange change in frame.changes)
        {
            int slot = SkeletonData.Checked(change.vi_slotIndex, slotCount, "slot");
            int place = SkeletonData.Checked(slot + change.vi_amount, slotCount, "place in the order");
            // Each named slot takes exactly one free place, so as many gaps stay as there are
            // unnamed slots. The filling below relies on this: next cannot run past the end.
            if (isNamed[slot] || order[place] >= 0) throw new InvalidDataException($"slot {slot} changes places with itself or with another one");
            (order[place], isNamed[slot]) = (slot, true);
        }

        int next = 0;
        for (int place = 0; place < slotCount; place++)
        {
            if (order[place] >= 0) continue;
            while (isNamed[next]) next++;
            order[place] = next++;
        }

        return order;
    }
}
