namespace Velmo.Engine;

/// <summary>A line in the world through points of its object's plane.</summary>
public sealed class LineRenderer : Renderer
{
    public Vector2[] Points { get; set; } = [];

    public float Width { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    protected internal override void Draw(DrawList list, Camera camera) =>
        list.AddLine(Points, Width, Transform.LocalToWorld, Color, Color * EndColor, SharedMaterial);
}
