namespace Velmo;

/// <summary>The water of a fountain with two bowls: it rises, falls into the upper one, and runs over into the lower one.</summary>
public sealed class AreaFountain : AreaPainter
{
    private const int Drops = 84;

    protected override void Paint()
    {
        Color water = Color.Lerp(Hour.Water[0], Color.White, 0.5f);
        for (int i = 0; i < Drops; i++)
        {
            bool isLow = i % 3 > 0;
            float age = (Now * (isLow ? 0.9f : 1.1f) + i * 0.618f) % 1;
            (float sin, float cos) = MathF.SinCos(i * 2.399f);
            Vector2 place = isLow
                ? new Vector2(cos * (46 + 57 * age), 104 + 26 * age - 134 * age * age - sin * (17 + 28 * age))
                : new Vector2(cos * 46 * age, 150 + 60 * age - 110 * age * age - sin * 16 * age);
            Speck(place, new Vector2(5, 5 + 13 * MathF.Abs(age - 0.25f)), 0, water.WithAlpha(0.85f - 0.35f * age));
        }
    }
}
