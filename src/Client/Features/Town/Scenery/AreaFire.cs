/*
 * Paints the whole fire from the clock and the hour with each call of Paint, so no flame or spark
 * is kept between frames. How lit the hour is becomes one strength, which weakens the glow and the
 * sparks and shrinks the tongues.
 */
namespace Velmo;

/// <summary>A fire that burns from dusk to dawn, and its sparks.</summary>
public sealed class AreaFire : AreaPainter
{
    private const int Tongues = 9, Sparks = 14;

    private static readonly Color Outer = Color.Parse("#FF7A3C"), Inner = Color.Parse("#FFE08A");

    public Sprite? Glow { get; set; }

    protected override void Paint()
    {
        // Nothing burns up to a Lit of 0.1, and the fire is at full strength from 0.3.
        float strength = Math.Clamp(Hour.Lit * 5 - 0.5f, 0, 1);
        if (strength == 0) return;
        Put(Glow, new Vector2(0, 40), 2.4f + 0.12f * MathF.Sin(Now * 7), Outer.WithAlpha(0.4f * strength), isLight: true);
        for (int i = 0; i < Tongues * 2; i++)
        {
            bool isInner = i >= Tongues;
            // The remainder puts both sets of nine at places -4 to 4, the inner ones painted after
            // the outer.
            float flicker = 0.72f + 0.28f * MathF.Sin(Now * (6 + i % 5) + i * 2.4f), size = (isInner ? 0.56f : 1) * strength, x = (i % Tongues - Tongues / 2) * 9 * size;
            float high = (96 - 2.6f * MathF.Abs(x)) * flicker * size;
            Flame(new Vector2(x + 5 * MathF.Sin(Now * 3 + i), high / 2 + 8), new Vector2(26 * size, high), isInner ? Inner : Outer);
        }

        for (int i = 0; i < Sparks; i++)
        {
            float age = (Now * 0.45f + i * 0.618f) % 1;
            var place = new Vector2(30 * MathF.Sin(i * 5 + Now) * age + 70 * age * (AreaWind.At(Transform.LocalPosition.X) - 0.3f), 60 + 230 * age);
            Flame(place, new Vector2(5, 5) * (1 - age * 0.6f), Inner.WithAlpha(strength * (1 - age)));
        }
    }
}
