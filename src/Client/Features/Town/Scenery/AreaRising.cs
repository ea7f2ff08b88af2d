namespace Velmo;

/// <summary>Floats up into the air, one after another, and the wind takes it along: lanterns, notes, sparks of a song.</summary>
public sealed class AreaRising : AreaPainter
{
    public Sprite? Thing { get; set; }

    /// <summary>Around each.</summary>
    public Sprite? Glow { get; set; }

    public Color Color { get; set; } = Color.Parse("#FFC26B");

    public float Width { get; set; } = 1600;

    public float Height { get; set; } = 800;

    public int Count { get; set; } = 12;

    public float Size { get; set; } = 0.5f;

    protected override void Paint()
    {
        for (int i = 0; i < Count; i++)
        {
            float age = (Now * (0.016f + i % 3 * 0.004f) + i * 0.618f) % 1, seen = MathF.Min(1, 8 * MathF.Min(age, 1 - age)), size = Size * (0.6f + i % 4 * 0.16f);
            float x = ((i * 0.37f % 1) - 0.5f) * Width + 150 * age * AreaWind.At(Transform.LocalPosition.X, 1 - age) + 26 * MathF.Sin(Now * 0.5f + i * 2);
            var at = new Vector2(x, Height * age);
            Put(Glow, at, size, Color.WithAlpha(0.36f * seen), isLight: true);
            Put(Thing, at, size, Color.White.WithAlpha(seen), 0.1f * MathF.Sin(Now * 0.9f + i));
        }
    }
}
