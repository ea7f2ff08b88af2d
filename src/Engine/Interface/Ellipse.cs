namespace Velmo.Engine;

/// <summary>A disc, ring, dot or note head.</summary>
public sealed class Ellipse : ShapeGraphic
{
    private float tilt;

    /// <summary>Degrees by which its right end is raised. What lies in it stays upright.</summary>
    public float Tilt { get => tilt; set => Set(ref tilt, value); }

    protected override float ShapeAngle => tilt;

    protected override Shape ShapeOf(Vector2 size) => Shape.Ellipse(size);
}
