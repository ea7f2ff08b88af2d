namespace Velmo;

/// <summary>Rings that run out over the ground, like those on water, around the place that is meant.</summary>
public sealed class WorldMapRings : Renderer
{
    private const int Rings = 3;
    private const float Seconds = 2.4f, Width = 10;

    private static readonly Vector2 Reach = new(360, 190);

    public Color Color { get; set; } = Color.White;

    protected override void Draw(DrawList list, Camera camera)
    {
        for (int i = 0; i < Rings; i++)
        {
            float age = (float)((Time.Now / Seconds + (float)i / Rings) % 1);
            list.AddShape(Shape.Ellipse(Reach * (0.2f + 0.8f * age)) with { Rim = Width * (1 - 0.6f * age) }, Transform.LocalToWorld, Color.WithAlpha((1 - age) * 0.9f));
        }
    }
}
