/*
 * Paints falling streaks across the view and then splashes on the band of ground, both worked out
 * from the clock and their index.
 */
namespace Velmo;

/// <summary>A warm rain that catches the light, and what it does to the ground.</summary>
public sealed class AreaRain : AreaPainter
{
    private const int Drops = 110, Splashes = 60;
    private const float Slant = 0.16f;

    private static readonly Color Light = Color.Parse("#C9D6FF");

    /// <summary>How far down the ground begins, and where it ends.</summary>
    public Vector2 Ground { get; set; } = new(-780, -1300);

    protected override void Paint()
    {
        for (int i = 0; i < Drops; i++)
        {
            float near = 0.5f + i % 5 * 0.16f, way = (Now * (0.9f + near) + i * 0.618f) % 1, high = float.Lerp(View.Max.Y, View.Min.Y, way);
            // A drop moves left as it falls, by the same slant its streak is drawn with, so it
            // travels along its own line.
            var at = new Vector2(View.Min.X + i * 0.7548f % 1 * View.Width + (high - View.Min.Y) * Slant, high);
            Line(at, at + new Vector2(Slant, 1) * 46 * near, 1.6f * near, Light.WithAlpha(0.2f + 0.12f * near));
        }

        for (int i = 0; i < Splashes; i++)
        {
            // The whole part counts a splash's rounds and shifts it by 0.37 of the view each time;
            // within a round it stays put and widens while it fades.
            float age = (Now * 1.7f + i * 0.618f) % 1, round = MathF.Floor(Now * 1.7f + i * 0.618f), near = i * 0.7548f % 1;
            var at = new Vector2(View.Min.X + (i * 0.5698f + round * 0.37f) % 1 * View.Width, float.Lerp(Ground.X, Ground.Y, near));
            Dash(at, (12 + 34 * near) * (0.3f + age), 1.6f + 1.6f * near, Light.WithAlpha(0.5f * (1 - age)));
        }
    }
}
