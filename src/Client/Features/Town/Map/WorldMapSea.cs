namespace Velmo;

/// <summary>Ripples on the water around the town, seen from above: short strokes that come, breathe and go.</summary>
public sealed class WorldMapSea : AreaPainter
{
    private const float Drift = 7;

    private readonly Vector4[] ripples = MakeStrokes(210, seed: 19);

    /// <summary>Of the map.</summary>
    public Vector2 MapSize { get; set; }

    protected override void Paint()
    {
        Color light = Color.Lerp(Hour.Water[0], Color.White, 0.45f), dark = Hour.Water[^1];
        for (int i = 0; i < ripples.Length; i++)
        {
            Vector4 ripple = ripples[i];
            float breath = 0.5f + 0.5f * MathF.Sin(Now * (0.4f + 0.5f * ripple.Z) + ripple.W);
            var place = new Vector2((ripple.X * MapSize.X + Now * Drift) % MapSize.X, -ripple.Y * MapSize.Y);
            Dash(place, (34 + 90 * ripple.Z) * (0.5f + 0.5f * breath), 5, i % 3 == 0 ? dark.WithAlpha(0.26f * breath) : light.WithAlpha(0.42f * breath));
        }
    }
}
