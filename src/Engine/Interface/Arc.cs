namespace Velmo.Engine;

/// <summary>A part of a ring that fits its rectangle, from the top clockwise: progress, a rank, a countdown.</summary>
public sealed class Arc : Graphic
{
    private const int MostPieces = 64;

    private float amount = 1;
    private float width = 8;

    /// <summary>0 is nothing, 1 the whole ring.</summary>
    public float Amount { get => amount; set => Set(ref amount, Math.Clamp(value, 0, 1)); }

    public float Width { get => width; set => Set(ref width, value); }

    protected override void Draw(DrawList list)
    {
        Rect rect = RectTransform.Rect;
        if (amount == 1)
        {
            Matrix4x4 toWorld = Matrix4x4.CreateTranslation(new Vector3(rect.Center, 0)) * Transform.LocalToWorld;
            list.AddShape(Shape.Ellipse(rect.Size) with { Rim = width }, toWorld, DrawnColor, material: Material);
            return;
        }

        Vector2 radius = (rect.Size - new Vector2(width)) / 2;
        int pieces = (int)MathF.Ceiling(amount * MostPieces);
        Span<Vector2> points = stackalloc Vector2[MostPieces + 1];
        for (int i = 0; i <= pieces; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * amount * i / pieces);
            points[i] = rect.Center + radius * new Vector2(sin, cos);
        }

        list.AddLine(points[..(pieces + 1)], width, Transform.LocalToWorld, DrawnColor, DrawnColor, Material);
    }
}
