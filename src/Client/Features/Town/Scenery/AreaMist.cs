namespace Velmo;

/// <summary>Mist that comes in from the sea by night and in the early morning, and goes when the sun is up.</summary>
public sealed class AreaMist : AreaPainter
{
    private const int Banks = 9;

    public Sprite? Puff { get; set; }

    public float Span { get; set; } = 1800;

    protected override void Paint()
    {
        float strength = 0.3f * Math.Clamp(Hour.Lit * 2.2f - 0.1f, 0, 1);
        if (strength < 0.01f) return;
        for (int i = 0; i < Banks; i++)
        {
            float way = (i * 0.618f + Now * 0.006f * (1 + i % 3)) % 1, breath = 0.8f + 0.2f * MathF.Sin(Now * 0.3f + i);
            Put(Puff, new Vector2((way - 0.5f) * Span, i % 3 * 26 - 20), 5 + i % 4, Hour.Cloud.WithAlpha(strength * breath * MathF.Sin(MathF.PI * way)));
        }
    }
}
