namespace Velmo;

/// <summary>Water seen from above: strokes that come and go, and sparks where sun or moon are mirrored.</summary>
public sealed class AreaWater : AreaPainter
{
    private const int Sparks = 44;
    private const float Speed = 0.93f;

    private readonly Vector4[] waves = MakeStrokes(210, seed: 13);
    private readonly Color[] colors = new Color[3];

    protected override void Paint()
    {
        // From above one sees the highest sky in it.
        colors[0] = Color.Lerp(Hour.Water[2], Hour.Sky[1], 0.5f);
        colors[1] = Color.Lerp(Hour.Water[2], Hour.Sky[0], 0.5f);
        colors[2] = Color.Lerp(Hour.Water[3], Hour.Sky[0], 0.4f);
        Fill(colors, View.Max.Y, View.Min.Y);
        Color light = Color.Lerp(Hour.Water[0], Color.White, 0.45f), dark = Hour.Water[^1];
        Vector2 room = View.Size + new Vector2(400, 60);
        for (int i = 0; i < waves.Length; i++)
        {
            Vector4 wave = waves[i];
            float breath = MathF.Sin(Now * (0.5f + wave.Z * 0.6f) + wave.W);
            Vector2 place = On(new Vector2(wave.X, wave.Y) * new Vector2(3100, 2300) + new Vector2(Now * 9, 0), room);
            bool isLight = i % 5 < 3;
            Dash(place, (30 + 90 * wave.Z) * (0.75f + 0.25f * breath), 3.6f, (isLight ? light : dark).WithAlpha((isLight ? 0.3f : 0.24f) * (0.65f + 0.35f * breath)));
        }

        if (Hour.HasSun) PaintSparks(room, Hour.Shine, 0.5f + 0.4f * MathF.Abs(Hour.SunWay - 0.5f) * 2);
        if (Hour.MoonStrength > 0) PaintSparks(room, AreaSky.MoonShine, 0.7f * Hour.MoonStrength);
    }

    /// <summary>They lie in a band across the view, which moves with it as a mirrored light does.</summary>
    private void PaintSparks(Vector2 room, Color color, float strength)
    {
        for (int i = 0; i < Sparks; i++)
        {
            Vector4 wave = waves[i];
            float flicker = MathF.Max(0, MathF.Sin(Now * (1.4f + wave.Z) + wave.W));
            var place = new Vector2(View.Center.X + room.X * (0.3f * (wave.X - 0.5f) + 0.22f * (1 - wave.Y)), View.Min.Y + wave.Y * View.Height);
            Dash(place, 12 + 46 * flicker * wave.Z, 4, color.WithAlpha(strength * flicker));
        }
    }

    /// <summary>The same strokes again beyond the edge of the view.</summary>
    private Vector2 On(Vector2 place, Vector2 room)
    {
        Vector2 from = place - View.Center * new Vector2(Speed, 1);
        return View.Min - new Vector2(200, 30) + new Vector2((from.X % room.X + room.X) % room.X, (from.Y % room.Y + room.Y) % room.Y);
    }
}
