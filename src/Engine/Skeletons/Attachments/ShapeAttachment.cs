namespace Velmo.Engine;

/// <summary>An attachment that has corners: a picture, an outline to touch, a path, a shape that cuts.</summary>
public class ShapeAttachment(string name, SkeletonShape shape) : SkeletonAttachment(name)
{
    public SkeletonShape Shape { get; } = shape;
}
