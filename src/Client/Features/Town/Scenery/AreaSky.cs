/*
 * Paints the sky in layers: the gradient, then stars, sun, moon, and the clouds last. Colours and
 * strengths come from Hour, drift and twinkle from Now, so Paint keeps nothing between frames and
 * reads the star table that OnCreated fills. The places of sun and moon follow half a sine wave
 * above the horizon. Paint hands the place it used to PaintClouds, which thins out the clouds near
 * it.
 */
namespace Velmo;

/// <summary>The sky over the town: its colours, stars, sun and moon on their way, and clouds that never cover them.</summary>
public sealed class AreaSky : AreaPainter
{
    private const int Stars = 110, CloudCount = 9;
    private const float CloudRoom = 3000;

    /// <summary>What the moon leaves on the water.</summary>
    public static readonly Color MoonShine = Color.Parse("#FFF0C7");

    private readonly Vector3[] stars = new Vector3[Stars];

    public Sprite? Sun { get; set; }

    public Sprite? Moon { get; set; }

    public Sprite? Glow { get; set; }

    public Sprite? Star { get; set; }

    public Sprite[] Clouds { get; set; } = [];

    /// <summary>Where sea and sky meet.</summary>
    public float Horizon { get; set; }

    /// <param name="way">How far it has gone, 0 to 1.</param>
    public static Vector2 PlaceOfSun(Rect view, float horizon, float way) => new(
        view.Center.X + float.Lerp(-900, 300, way), horizon - 70 + MathF.Sin(MathF.PI * Math.Clamp(way, 0, 1)) * 1000);

    /// <inheritdoc cref="PlaceOfSun"/>
    public static Vector2 PlaceOfMoon(Rect view, float horizon, float way) => new(
        view.Center.X + float.Lerp(60, 860, way), horizon - 40 + MathF.Sin(MathF.PI * way) * 420);

    protected override void OnCreated()
    {
        base.OnCreated();
        var random = new RandomNumbers(7);
        // X is a fraction of the view's width, Y the way down from the top, and Z sets size and
        // twinkling speed. The power draws stars upwards: 0.5 becomes about 0.41.
        for (int i = 0; i < stars.Length; i++) stars[i] = new Vector3(random.Range(0f, 1), MathF.Pow(random.Range(0f, 1), 1.3f), random.Range(0f, 1));
    }

    protected override void Paint()
    {
        float top = MathF.Max(View.Max.Y, 60);
        Fill(Hour.Sky, top, Horizon);
        if (Hour.Night > 0.02f) PaintStars(top);
        Vector2 light = default;
        if (Hour.HasSun) PaintSun(light = PlaceOfSun(View, Horizon, Hour.SunWay));
        if (Hour.MoonStrength > 0) PaintMoon(light = PlaceOfMoon(View, Horizon, Hour.MoonWay));
        PaintClouds(light);
    }

    private void PaintStars(float top)
    {
        for (int i = 0; i < stars.Length; i++)
        {
            Vector3 star = stars[i];
            float twinkle = 0.6f + 0.4f * MathF.Sin(Now * (1 + star.Z * 2) + i);
            var place = new Vector2(View.Min.X + star.X * View.Width, float.Lerp(top, Horizon + 60, star.Y));
            Put(Star, place, 0.3f + 0.7f * star.Z * star.Z, Color.White.WithAlpha(Hour.Night * twinkle * (1 - star.Y * 0.6f)), isLight: true);
        }
    }

    private void PaintSun(Vector2 at)
    {
        Put(Glow, at, 6, Hour.Glow.WithAlpha(0.2f), isLight: true);
        Put(Glow, at, 2.2f, Hour.Glow.WithAlpha(0.3f), isLight: true);
        Put(Sun, at, 1, Color.White);
    }

    private void PaintMoon(Vector2 at)
    {
        Put(Glow, at, 4, new Color(1, 0.95f, 0.8f, 0.3f * Hour.MoonStrength), isLight: true);
        Put(Moon, at, 1, Color.White.WithAlpha(Hour.MoonStrength));
    }

    private void PaintClouds(Vector2 light)
    {
        // Without sprites nothing is painted, which also keeps the remainder by Clouds.Length
        // below from dividing by zero.
        for (int i = 0; i < CloudCount && Clouds.Length > 0; i++)
        {
            // Three layers by turns: depth 0, 0.5 and 1 give sizes 1.25, 0.95 and 0.65.
            float depth = i % 3 / 2f, size = 1.25f - 0.6f * depth;
            float drift = i * 357 + Now * (9 - 5 * depth) * 0.9f - View.Center.X * (0.02f + 0.05f * (1 - depth));
            // The remainder keeps the sign of drift, so the room is added and the remainder taken
            // again: -100 becomes 2900, and a cloud that leaves on one side comes back on the
            // other.
            var place = new Vector2(View.Center.X - CloudRoom / 2 + (drift % CloudRoom + CloudRoom) % CloudRoom, Horizon * (0.2f + 0.5f * depth) - i % 2 * 34);
            // Transparent up to a scaled distance of 0.68 from the light, and full from 1.08 on.
            float clear = Math.Clamp(((place - light) / new Vector2(330 * size + 150, 200)).Length() * 2.5f - 1.7f, 0, 1);
            Put(Clouds[i % Clouds.Length], place, size, Hour.Cloud.WithAlpha((0.92f - 0.3f * depth) * clear));
        }
    }
}
