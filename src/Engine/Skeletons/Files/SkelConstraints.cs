namespace Velmo.Engine;

/// <summary>Lets one bone, or two like an arm, reach for a target.</summary>
public sealed class SkelIKConstraint
{
    public string? name;
    public int order;
    public int[] bones = [];
    public int target;
    public float mix = 1;

    /// <summary>1 or −1: to which side two bones bend.</summary>
    public sbyte bendDirection = 1;

    internal void Accept(SkelPass pass)
    {
        pass.String(ref name);
        pass.Varint(ref order);
        pass.Indices(ref bones);
        pass.Varint(ref target);
        pass.Float(ref mix);
        pass.SByte(ref bendDirection);
    }
}

/// <summary>Lets bones follow another one, in place, turn and size.</summary>
public sealed class SkelTransformConstraint
{
    public string? name;
    public int order;
    public int[] bones = [];
    public int target;

    /// <summary>As their parents see them, instead of in the world.</summary>
    public bool local;

    /// <summary>Adds to what the bones do, instead of drawing them to the target.</summary>
    public bool relative;

    public float offsetRotation;
    public float offsetX;
    public float offsetY;
    public float offsetScaleX;
    public float offsetScaleY;
    public float offsetShearY;
    public float rotateMix;
    public float translateMix;
    public float scaleMix;
    public float shearMix;

    internal void Accept(SkelPass pass)
    {
        pass.String(ref name);
        pass.Varint(ref order);
        pass.Indices(ref bones);
        pass.Varint(ref target);
        if (!pass.IsOldLayout)
        {
            pass.Bool(ref local);
            pass.Bool(ref relative);
        }

        pass.Float(ref offsetRotation);
        pass.Length(ref offsetX);
        pass.Length(ref offsetY);
        pass.Float(ref offsetScaleX);
        pass.Float(ref offsetScaleY);
        pass.Float(ref offsetShearY);
        pass.Float(ref rotateMix);
        pass.Float(ref translateMix);
        pass.Float(ref scaleMix);
        pass.Float(ref shearMix);
    }
}

public enum PathPositionMode
{
    Fixed,
    Percent,
}

public enum PathSpacingMode
{
    Length,
    Fixed,
    Percent,
}

public enum PathRotateMode
{
    Tangent,
    Chain,
    ChainScale,
}

/// <summary>Lays bones along the path that a slot shows.</summary>
public sealed class SkelPathConstraint
{
    public string? name;
    public int order;
    public int[] bones = [];

    /// <summary>The number of a slot.</summary>
    public int target;

    public int positionMode;
    public int spacingMode;
    public int rotateMode;
    public float offsetRotation;
    public float position;
    public float spacing;
    public float rotateMix;
    public float translateMix;

    internal void Accept(SkelPass pass)
    {
        pass.String(ref name);
        pass.Varint(ref order);
        pass.Indices(ref bones);
        pass.Varint(ref target);
        pass.Varint(ref positionMode);
        pass.Varint(ref spacingMode);
        pass.Varint(ref rotateMode);
        pass.Float(ref offsetRotation);
        Position(pass, ref position);
        Spacing(pass, ref spacing);
        pass.Float(ref rotateMix);
        pass.Float(ref translateMix);
    }

    /// <summary>Only here one sees whether a timeline holds distances or shares of the path.</summary>
    internal void Scale(SkelAnimationPathTimelineSet set, SkelScaler scaler)
    {
        foreach (SkelAnimationPathTimeline timeline in set.timelines)
        {
            foreach (SkelAnimationPathTimelineFrame frame in timeline.frames)
            {
                if (timeline.sb_timelineType == SkeletonBinary.PATH_POSITION) Position(scaler, ref frame.f_value);
                else if (timeline.sb_timelineType == SkeletonBinary.PATH_SPACING) Spacing(scaler, ref frame.f_value);
            }
        }
    }

    private void Position(SkelPass pass, ref float value)
    {
        if (positionMode == (int)PathPositionMode.Fixed) pass.Length(ref value);
        else pass.Float(ref value);
    }

    private void Spacing(SkelPass pass, ref float value)
    {
        if (spacingMode == (int)PathSpacingMode.Percent) pass.Float(ref value);
        else pass.Length(ref value);
    }
}
