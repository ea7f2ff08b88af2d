namespace Velmo.Engine;

/// <summary>What a slot shows: a picture, or a shape that others ask for.</summary>
public abstract class SkeletonAttachment(string name)
{
    public string Name { get; } = name;
}

/// <summary>A place on a bone, and where it points to.</summary>
public sealed class PointAttachment(string name, Vector2 place, float rotation) : SkeletonAttachment(name)
{
    /// <summary>As the slot's bone sees it.</summary>
    public Vector2 Place { get; } = place;

    /// <summary>Degrees.</summary>
    public float Rotation { get; } = rotation;
}

/// <summary>Cuts what its slot and those after it show, up to the last one.</summary>
public sealed class ClippingAttachment(string name, SkeletonShape shape, int endSlot) : ShapeAttachment(name, shape)
{
    /// <summary>The number of the slot.</summary>
    public int EndSlot { get; } = endSlot;
}

/// <summary>A chain of Bezier curves. Each of its points has a handle before it and one behind it.</summary>
public sealed class PathAttachment(string name, SkeletonShape shape, SkelAttachment file) : ShapeAttachment(name, shape)
{
    /// <summary>The end leads back to the beginning.</summary>
    public bool IsClosed { get; } = file.closed;

    /// <summary>Equal steps are equally long, instead of going through each curve in equal time.</summary>
    public bool HasConstantSpeed { get; } = file.constantSpeed;

    /// <summary>How far it is to the end of each curve, at rest.</summary>
    public float[] Lengths { get; } = file.lengths;
}
