namespace Velmo.Engine;

/// <summary>
/// A box with round corners or an ellipse, painted by the shader and sharp at any size. Filled, or a rim alone, or soft like a shadow.
/// </summary>
public record struct Shape(Vector2 Size)
{
    /// <summary>Radii of the corners: top left, top right, bottom right, bottom left.</summary>
    public Vector4 Corners { get; set; }

    /// <summary>0 fills the shape; more leaves only its edge, so wide, inside of it.</summary>
    public float Rim { get; set; }

    /// <summary>Softens it like a shadow, as wide as drawing programs mean the number: the edge fades over about twice as much.</summary>
    public float Blur { get; set; }

    /// <summary>
    /// Leaves out the same shape, moved by so much and softened by <see cref="HollowBlur"/>: what remains is light or shadow along the
    /// inner edge. Such a shape takes no picture.
    /// </summary>
    public Vector2 Hollow { get; set; }

    public float HollowBlur { get; set; }

    public bool IsEllipse { get; set; }

    public static Shape Box(Vector2 size, float corner = 0) => new(size) { Corners = new Vector4(corner) };

    public static Shape Ellipse(Vector2 size) => new(size) { IsEllipse = true };
}
