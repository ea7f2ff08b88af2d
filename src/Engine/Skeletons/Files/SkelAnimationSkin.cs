namespace Velmo.Engine;

/// <summary>How meshes are bent.</summary>
public sealed class SkelAnimationSkin
{
    public List<SkelAnimationSkinSet> skinSets = [];

    public int vi_skinCount => skinSets.Count;
}

public sealed class SkelAnimationSkinSet
{
    /// <summary>0 is the default skin, 1 the first of the others.</summary>
    public int vi_skinIndex;

    public List<SkelAnimationSkinSlot> slots = [];

    public int vi_slotCount => slots.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref vi_skinIndex);
        pass.List(slots, slot => slot.Accept(pass));
    }
}

public sealed class SkelAnimationSkinSlot
{
    public int vi_slotIndex;
    public List<SkelAnimationSkinDeformTimeline> timelines = [];

    public int vi_deformTimelineCount => timelines.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref vi_slotIndex);
        pass.List(timelines, timeline => timeline.Accept(pass));
    }
}

public sealed class SkelAnimationSkinDeformTimeline
{
    /// <summary>The key of the attachment in its skin.</summary>
    public string? s_name;

    public List<SkelAnimationSkinDeformTimelineFrame> frames = [];

    public int vi_frameCount => frames.Count;

    internal void Accept(SkelPass pass)
    {
        pass.String(ref s_name);
        pass.Frames(frames, frame => frame.Accept(pass));
    }
}

public sealed class SkelAnimationSkinDeformTimelineFrame : SkelFrame
{
    /// <summary>The first number that moves: x and y of each vertex count, or of each bone that holds it.</summary>
    public int vi_startVertex;

    /// <summary>What is added from there on. Everything else stays as it is at rest.</summary>
    public float[] vertexValues = [];

    public int vi_endVertex => vertexValues.Length;

    internal void Accept(SkelPass pass)
    {
        int count = vi_endVertex;
        pass.Varint(ref count);
        if (count == 0) return;
        pass.Varint(ref vi_startVertex);
        pass.Lengths(ref vertexValues, count);
    }
}
