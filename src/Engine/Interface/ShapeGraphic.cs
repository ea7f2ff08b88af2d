namespace Velmo.Engine;

/// <summary>A shape painted by the shader, sharp at any size: shadows, the filling, inner shadows, a rim.</summary>
public abstract class ShapeGraphic : Graphic
{
    private Gradient fill = Color.White;
    private Sprite? picture;
    private Gradient rim = Color.White;
    private float rimWidth;
    private float rimOffset;
    private Shadow[] shadows = [];
    private Shadow[] innerShadows = [];

    public Gradient Fill { get => fill; set => Set(ref fill, value); }

    /// <summary>Covers the shape, cut where its sides do not fit, and is cut to the shape's edge. <see cref="Fill"/> tints it.</summary>
    public Sprite? Picture { get => picture; set => Set(ref picture, value); }

    public Gradient Rim { get => rim; set => Set(ref rim, value); }

    public float RimWidth { get => rimWidth; set => Set(ref rimWidth, value); }

    /// <summary>How far outside the shape the rim ends: 0 lies inside the edge; 10 with a width of 6 leaves a gap of 4.</summary>
    public float RimOffset { get => rimOffset; set => Set(ref rimOffset, value); }

    /// <summary>The first lies at the very back.</summary>
    public Shadow[] Shadows { get => shadows; set => Set(ref shadows, value); }

    /// <summary>Light or shadow along the inner edge. With a negative Y it lies at the upper edge: a well, or a gloss.</summary>
    public Shadow[] InnerShadows { get => innerShadows; set => Set(ref innerShadows, value); }

    /// <summary>Degrees by which the shape alone is turned, to the left. What lies in it stays upright.</summary>
    protected virtual float ShapeAngle => 0;

    protected abstract Shape ShapeOf(Vector2 size);

    protected override void Draw(DrawList list)
    {
        Rect rect = RectTransform.Rect;
        if (rect.Width <= 0 || rect.Height <= 0) return;
        Shape shape = ShapeOf(rect.Size);
        var turn = Matrix4x4.CreateRotationZ(float.DegreesToRadians(ShapeAngle));
        Matrix4x4 toWorld = turn * Matrix4x4.CreateTranslation(new Vector3(rect.Center, 0)) * Transform.LocalToWorld;

        foreach (Shadow shadow in shadows)
        {
            var away = Matrix4x4.CreateTranslation(new Vector3(rect.Center + shadow.Offset, 0));
            Add(Grown(shape, shadow.Grow) with { Blur = shadow.Blur }, turn * away * Transform.LocalToWorld, shadow.Color);
        }

        // An opaque rim hides the edge of the filling: ending under its middle, that does not shine through.
        bool isFramed = rimOffset >= 0 && rimOffset <= rimWidth && rim.From.A >= 1 && rim.To.A >= 1;
        Shape filling = isFramed ? Grown(shape, rimOffset - rimWidth / 2) : shape;
        if (Picture.IsAlive()) Add(filling, toWorld, fill, Picture.Texture, Cover(Picture, filling.Size));
        else if (fill.From.A > 0 || fill.To.A > 0) Add(filling, toWorld, fill);
        foreach (Shadow inner in innerShadows)
            Add(shape with { Hollow = Upright(inner.Offset), HollowBlur = inner.Blur }, toWorld, inner.Color);
        if (rimWidth > 0) Add(Grown(shape, rimOffset) with { Rim = rimWidth }, toWorld, rim);

        void Add(in Shape it, in Matrix4x4 place, Gradient color, Texture? texture = null, Rect part = default) =>
            list.AddShape(it, place, new Gradient(color.From * DrawnColor, color.To * DrawnColor, color.Angle), texture, part, Material);
    }

    /// <summary>A direction of the object, as the turned shape sees it.</summary>
    private Vector2 Upright(Vector2 offset) =>
        ShapeAngle == 0 ? offset : Vector2.Transform(offset, Matrix3x2.CreateRotation(-float.DegreesToRadians(ShapeAngle)));

    private static Shape Grown(Shape shape, float by)
    {
        if (by == 0) return shape;
        Vector4 corners = Vector4.Max(shape.Corners + new Vector4(by), Vector4.Zero);
        return shape with { Size = shape.Size + new Vector2(2 * by), Corners = shape.Corners == Vector4.Zero ? Vector4.Zero : corners };
    }

    /// <summary>The largest part of a picture that has the shape's proportions.</summary>
    private static Rect Cover(Sprite picture, Vector2 size)
    {
        Vector2 perPixel = size / new Vector2(picture.Area.Width, picture.Area.Height);
        Vector2 part = perPixel / MathF.Max(perPixel.X, perPixel.Y) * picture.Uv.Size;
        return new Rect(picture.Uv.Center - part / 2, part);
    }
}
