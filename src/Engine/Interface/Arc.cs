namespace Velmo.Engine;

/// <summary>A part of a ring that fits its rectangle, from the top clockwise: progress, a rank, a countdown.</summary>
public sealed class Arc : Graphic
{
    private const int MostPieces = 64;

    private float amount = 1;
    private float thickness = 8;
    private bool hasFlatEnds;

    /// <summary>0 is nothing, 1 the whole ring.</summary>
    public float Amount { get => amount; set => Set(ref amount, Math.Clamp(value, 0, 1)); }

    public float Thickness { get => thickness; set => Set(ref thickness, value); }

    /// <summary>On: it ends in straight cuts. With half the size as its thickness it is a slice of a disc.</summary>
    public bool HasFlatEnds { get => hasFlatEnds; set => Set(ref hasFlatEnds, value); }

    protected override void Draw(DrawList list)
    {
        Rect rect = RectTransform.Rect;
        if (amount == 1)
        {
            Matrix4x4 toWorld = Matrix4x4.CreateTranslation(new Vector3(rect.Center, 0)) * Transform.LocalToWorld;
            list.AddShape(Shape.Ellipse(rect.Size) with { Rim = thickness }, toWorld, DrawnColor, material: Material);
            return;
        }

        // A tiny hole in the middle keeps the pieces of a slice from folding over each other there.
        float breadth = MathF.Min(thickness, MathF.Min(rect.Width, rect.Height) / 2 - 2);
        Vector2 radius = (rect.Size - new Vector2(breadth)) / 2;
        int pieces = (int)MathF.Ceiling(amount * MostPieces);
        Span<Vector2> points = stackalloc Vector2[MostPieces + 1];
        for (int i = 0; i <= pieces; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * amount * i / pieces);
            points[i] = rect.Center + radius * new Vector2(sin, cos);
        }

        list.AddLine(points[..(pieces + 1)], breadth, Transform.LocalToWorld, DrawnColor, Material, hasFlatEnds);
    }
}
