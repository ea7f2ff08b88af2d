/*
 * Moves a fixed set of puffs through one repeating age, evenly staggered, that drives height,
 * drift, size and opacity.
 */
namespace Velmo;

/// <summary>Rises from a chimney, and the wind takes it along.</summary>
public sealed class AreaSteam : AreaPainter
{
    private const int Puffs = 7;
    private const float Height = 110;

    public Sprite? Puff { get; set; }

    public float Size { get; set; } = 1;

    protected override void Paint()
    {
        for (int i = 0; i < Puffs; i++)
        {
            float age = (Now * 0.24f + (float)i / Puffs) % 1, wind = AreaWind.At(Transform.LocalPosition.X, 1 - age);
            var place = new Vector2(90 * age * age * wind + 8 * MathF.Sin(i * 3 + Now * 0.5f), Height * age);
            // Zero at both ends of the age, so the jump back to the chimney is not seen; fullest
            // at age 0.25.
            Put(Puff, place, Size * (0.25f + 0.9f * age), Color.White.WithAlpha(0.5f * MathF.Sin(MathF.PI * MathF.Sqrt(age))));
        }
    }
}
