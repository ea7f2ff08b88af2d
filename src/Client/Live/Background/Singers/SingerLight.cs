namespace Velmo;

/// <summary>A light behind somebody, in their own colour: it lifts them off the picture, and swells with the beat.</summary>
public sealed class SingerLight : Renderer
{
    private static readonly Material Shine = new(Shader.Find("Velmo/Add"));

    private static readonly Color Gold = Color.Parse("#FFB020");

    public SingerLight() => SortingOrder = 1;

    public Color Color { get; set; } = Color.White;

    /// <summary>From 0 to 1.</summary>
    public float Strength { get; set; }

    /// <summary>How golden it is, from 0 to 1.</summary>
    public float Fever { get; set; }

    /// <summary>The height of whoever stands in it.</summary>
    public float Size { get; set; } = 1;

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Strength <= 0) return;
        Add(new Vector2(0.2f, 0.62f), 0.11f, -0.22f, 0.5f);
        Add(new Vector2(0.16f, 0.16f), 0.07f, -0.03f, 0.45f);

        void Add(Vector2 size, float blur, float y, float alpha) => list.AddShape(
            Shape.Ellipse(size * Size) with { Blur = blur * Size }, Matrix4x4.CreateTranslation(0, y * Size, 0) * Matrix4x4.CreateTranslation(Transform.Position),
            Color.Lerp(Color, Gold, Fever).WithAlpha(alpha * Strength), material: Shine);
    }
}
