namespace Velmo.Engine;

/// <summary>A panel, row, button or framed picture: a box with round corners.</summary>
public sealed class Box : ShapeGraphic
{
    private Vector4 corners;

    /// <summary>Radii of the corners: top left, top right, bottom right, bottom left. More than half the box makes half circles.</summary>
    public Vector4 Corners { get => corners; set => Set(ref corners, value); }

    /// <summary>One radius for all corners.</summary>
    public float Corner { get => corners.X; set => Corners = new Vector4(value); }

    protected override Shape ShapeOf(Vector2 size) => new(size) { Corners = corners };
}
