namespace Velmo.Engine;

/// <summary>
/// The animations of a skeleton file or a pack, just as they are stored. The beginning of a field's name tells how it is written:
/// vi and vim are varints (vim may lie below 0), f floats, i whole ints, s strings, b and sb bytes.
/// </summary>
public sealed class SkelAnimationList
{
    public List<SkelAnimation> animations = [];

    public int vi_animCount => animations.Count;

    /// <exception cref="InvalidDataException">The pack is damaged.</exception>
    /// <exception cref="EndOfStreamException">It is cut off.</exception>
    public static SkelAnimationList Read(Stream input)
    {
        var list = new SkelAnimationList();
        list.Accept(new SkelReader(input));
        return list;
    }

    /// <summary>Alone in a file, they are an animation pack.</summary>
    public void Write(Stream output) => Accept(new SkelWriter(output));

    internal void Accept(SkelPass pass) => pass.List(animations, animation => animation.Accept(pass));
}

public sealed class SkelAnimation
{
    public string? s_name;
    public SkelAnimationSlot slot = new();
    public SkelAnimationBone bone = new();
    public SkelAnimationIK ik = new();
    public SkelAnimationTransform transform = new();
    public SkelAnimationPath path = new();
    public SkelAnimationSkin skin = new();
    public SkelAnimationDrawOrder drawOrder = new();
    public SkelAnimationEvent events = new();

    internal void Accept(SkelPass pass)
    {
        pass.String(ref s_name);
        pass.List(slot.timelineSets, set => set.Accept(pass));
        pass.List(bone.timelineSets, set => set.Accept(pass));
        pass.List(ik.timelines, timeline => timeline.Accept(pass));
        pass.List(transform.timelines, timeline => timeline.Accept(pass));
        pass.List(path.timelineSets, set => set.Accept(pass));
        pass.List(skin.skinSets, set => set.Accept(pass));
        pass.List(drawOrder.frames, frame => frame.Accept(pass));
        pass.List(events.frames, frame => frame.Accept(pass));
    }
}

/// <summary>A moment of a timeline, and how its values move on to the next.</summary>
public abstract class SkelFrame
{
    /// <summary>Seconds.</summary>
    public float f_time;

    /// <summary>None is a straight line; the last frame has none.</summary>
    public SkelCurve? curve;
}

public sealed class SkelCurve
{
    /// <summary><see cref="SkeletonBinary.CURVE_LINEAR"/> and its neighbours.</summary>
    public byte b_curveType;

    /// <summary>Both handles of a Bezier curve from (0, 0) to (1, 1): x and y of each.</summary>
    public float f_c1;
    public float f_c2;
    public float f_c3;
    public float f_c4;
}
