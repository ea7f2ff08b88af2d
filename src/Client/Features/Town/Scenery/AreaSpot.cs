namespace Velmo;

/// <summary>A lamp above a stage whose light wanders to and fro.</summary>
public sealed class AreaSpot : AreaPainter
{
    private const float Wide = 0.17f, Turn = 0.24f, Lamp = 46;

    public Color Color { get; set; } = Color.Parse("#FFE2B0");

    public float Reach { get; set; } = 1000;

    protected override void Paint()
    {
        float middle = -MathF.PI / 2 + Turn * MathF.Sin(Now * 0.5f + Transform.LocalPosition.X * 0.01f);
        (float midSin, float midCos) = MathF.SinCos(middle);
        Span<Vertex> corners = Quads(Texture.White, 2);
        // Brightest in its middle, nothing at its sides and where it ends.
        for (int side = 0; side < 2; side++)
        {
            float way = side == 0 ? 1 : -1;
            (float sin, float cos) = MathF.SinCos(middle + way * Wide);
            corners[side * 4] = At(0, 0, Color.WithAlpha(0.4f));
            corners[side * 4 + 1] = At(-midSin * way * Lamp, midCos * way * Lamp, Color.WithAlpha(0));
            corners[side * 4 + 2] = At(cos * Reach, sin * Reach, Color.WithAlpha(0));
            corners[side * 4 + 3] = At(midCos * Reach, midSin * Reach, Color.WithAlpha(0.04f));
        }
    }
}
