/*
 * Strews strokes over a fixed reach that thin out and fade with distance, wobbling and flickering
 * with the clock.
 */
namespace Velmo;

/// <summary>What a lamp on the quay leaves on the water behind it.</summary>
public sealed class AreaShine : AreaPainter
{
    private const int Strokes = 11;
    private const float Reach = 130;

    private static readonly Color Light = Color.Parse("#FFC26B");

    protected override void Paint()
    {
        // Stays 0 while Lit is at most 1/6 and is full from 0.5 on; Lit 0.4 gives 0.62 * 0.7 =
        // 0.434.
        float strength = 0.62f * Math.Clamp(Hour.Lit * 3 - 0.5f, 0, 1);
        if (strength <= 0) return;
        for (int i = 0; i < Strokes; i++)
        {
            float far = (float)i / Strokes, flicker = MathF.Sin(Now * 2.1f + i * 2.4f + Transform.LocalPosition.X);
            Dash(new Vector2(7 * MathF.Sin(Now + i * 1.3f), Reach * far), 62 * (1 - 0.5f * far) * (0.7f + 0.3f * flicker), 4.5f, Light.WithAlpha(strength * (1 - far)));
        }
    }
}
