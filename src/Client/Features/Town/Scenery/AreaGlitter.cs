/*
 * Lays a dash on the water every 8 units along Span, with its flicker taken from the clock.
 */
namespace Velmo;

/// <summary>What the lights of a whole shore leave on the water before it.</summary>
public sealed class AreaGlitter : AreaPainter
{
    private const float Distance = 8, Reach = 46;

    private static readonly Color Light = Color.Parse("#FFCB7A");

    public float Span { get; set; }

    protected override void Paint()
    {
        // Dark up to a Lit of about 0.17, full from 0.5.
        float strength = 0.95f * Math.Clamp(Hour.Lit * 3 - 0.5f, 0, 1);
        if (strength <= 0) return;
        for (int i = 0; i * Distance < Span; i++)
        {
            // The depth hangs on i alone, so a dash keeps its distance from the shore while it
            // flickers.
            float far = i * 0.618f % 1, flicker = 0.5f + 0.5f * MathF.Sin(Now * (0.9f + far) + i * 1.7f);
            Dash(new Vector2(i * Distance + 3 * MathF.Sin(Now + i), -4 - Reach * far), 6 + 16 * flicker, 3, Light.WithAlpha(strength * flicker * (1 - 0.8f * far)));
        }
    }
}
