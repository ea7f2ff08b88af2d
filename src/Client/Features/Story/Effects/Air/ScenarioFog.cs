namespace Velmo;

/// <summary>Fog that drifts in two layers. It is thick on the ground and thin before faces.</summary>
public sealed class ScenarioFog : ScenarioVeil
{
    public float Thickness { get; set; } = 0.9f;

    /// <summary>Heights of the picture a second.</summary>
    public float Speed { get; set; } = 0.05f;

    protected override Color ColorAt(Vector2 place)
    {
        float near = Cloud(place * new Vector2(1.1f, 2.3f) + new Vector2(Age * Speed * 2, 0), 1), far = Cloud(place * new Vector2(1.9f, 3.6f) - new Vector2(Age * Speed, Age * 0.02f), 2);
        float ground = Course.Smooth(0.35f - place.Y, -0.1f, 0.75f);
        // It goes from the top down.
        float there = Math.Clamp(Presence * 1.5f - 0.5f * Course.Share(place.Y, -0.5f, 0.5f), 0, 1);
        return new Color(1, 1, 1, Thickness * there * (0.11f + 0.89f * MathF.Pow(ground, 1.35f)) * (0.3f + 0.5f * near + 0.35f * far));
    }

    /// <summary>Random heights on a net, mixed smoothly, and finer ones on top.</summary>
    private static float Cloud(Vector2 at, int seed) => 0.68f * Hill(at, seed) + 0.32f * Hill(at * 2.1f, seed + 7);

    private static float Hill(Vector2 at, int seed)
    {
        int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y);
        float right = Course.Smooth(at.X - x, 0, 1), up = Course.Smooth(at.Y - y, 0, 1);
        return float.Lerp(float.Lerp(Knot(x, y), Knot(x + 1, y), right), float.Lerp(Knot(x, y + 1), Knot(x + 1, y + 1), right), up);

        float Knot(int column, int row) => Course.Chance(column * 57 + row, seed);
    }
}
