namespace Velmo;

/// <summary>The water behind the quay: light and dark strokes that breathe, and the path of sun or moon.</summary>
public sealed class AreaSea : AreaPainter
{
    private const int PathStrokes = 25;

    /// <summary>Waves begin along so much of it.</summary>
    private const float Coast = 3400;

    private readonly Vector4[] waves = MakeStrokes(330, seed: 11);

    /// <summary>Where it meets the sky.</summary>
    public float Horizon { get; set; }

    /// <summary>Where it meets the land.</summary>
    public float Shore { get; set; }

    /// <summary>How fast it passes by: 1 in a bay, more from a ship.</summary>
    public float Flow { get; set; } = 1;

    protected override void Paint()
    {
        Fill(Hour.Water, Horizon, Shore);
        Color light = Color.Lerp(Hour.Water[0], Color.White, 0.45f), dark = Hour.Water[^1];
        for (int i = 0; i < waves.Length; i++) PaintWave(waves[i], i % 5 < 3 ? light : dark, i % 5 < 3);
        if (Hour.HasSun) PaintPath(AreaSky.PlaceOfSun(View, Horizon, Hour.SunWay), Hour.Shine, 150, 0.75f);
        if (Hour.MoonStrength > 0) PaintPath(AreaSky.PlaceOfMoon(View, Horizon, Hour.MoonWay), AreaSky.MoonShine, 90, 0.6f * Hour.MoonStrength);
    }

    /// <summary>Near ones are longer and pass by faster.</summary>
    private void PaintWave(Vector4 wave, Color color, bool isLight)
    {
        float near = MathF.Pow(wave.Y, 1.5f), speed = 0.16f + 0.74f * near, room = View.Width + 500;
        float breath = MathF.Sin(Now * (0.5f + wave.Z * 0.6f) + wave.W);
        float x = ((wave.X * Coast + Now * (5 + 16 * near) * Flow - View.Center.X * speed) % room + room) % room + View.Min.X - 250;
        float length = (22 + 130 * near * (0.4f + 0.6f * wave.Z)) * (0.75f + 0.25f * breath);
        float opacity = isLight ? (0.32f - 0.12f * near) * (0.6f + 0.4f * breath) : 0.22f;
        Dash(new Vector2(x, float.Lerp(Horizon - 5, Shore + 3, near)), length, 2 + 4 * near, color.WithAlpha(opacity));
    }

    private void PaintPath(Vector2 body, Color color, float width, float strength)
    {
        // The lower it stands, the brighter its path.
        strength *= Math.Clamp(1 - (body.Y - Horizon) / 500, 0.12f, 1);
        for (int i = 0; i < PathStrokes; i++)
        {
            float near = (float)i / PathStrokes, flicker = MathF.Sin(Now * 1.7f + i * 2.4f), drift = MathF.Sin(Now * 0.9f + i * 1.3f);
            float length = width * (0.45f + 0.9f * near) * (0.55f + 0.35f * flicker + 0.25f * MathF.Sin(i * 5.1f));
            var place = new Vector2(body.X + drift * (6 + 16 * near), float.Lerp(Horizon - 5, Shore, near));
            Dash(place, MathF.Max(10, length), 4.4f, color.WithAlpha(strength * (1 - 0.72f * near)));
        }
    }
}
