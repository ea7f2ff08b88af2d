namespace Velmo;

/// <summary>Leaves of a tree that the wind takes along as they fall.</summary>
public sealed class AreaPetals : AreaPainter
{
    private const int Count = 16;

    public Color Color { get; set; } = Color.Parse("#FFB8CC");

    /// <summary>How far down the ground is.</summary>
    public float Fall { get; set; } = 270;

    /// <summary>How wide the crown is.</summary>
    public float Spread { get; set; } = 220;

    protected override void Paint()
    {
        for (int i = 0; i < Count; i++)
        {
            float age = (Now * 0.11f + i * 0.618f) % 1, sway = MathF.Sin(Now * 1.6f + i * 2);
            float x = (i * 0.37f % 1 - 0.5f) * Spread + 240 * age * AreaWind.At(Transform.LocalPosition.X, 1 - age) + 16 * sway;
            Speck(new Vector2(x, -Fall * age), new Vector2(11, 4 + 4 * MathF.Abs(sway)), i + sway, Color.WithAlpha(MathF.Min(1, 6 * MathF.Min(age, 1 - age))));
        }
    }
}
