/*
 * Works out each spark from its index and Age in closed form, so no position or speed is stored
 * between frames. Draw shares the sparks out among the strikes, skips those not alive, and
 * stretches the rest along their flight.
 */
namespace Velmo;

/// <summary>Sparks that leap from one place, draw light behind them, fall and go out. Each strike throws new ones.</summary>
public sealed class ScenarioSparks : ScenarioAir
{
    private const float Gravity = 1500, LongestLife = 1.1f, Tail = 0.045f;

    private static readonly Rect Sharp = new(0, 0.5f, 1, 0.5f);

    public Texture Picture { get; set; } = Texture.White;

    public int Count { get; set; } = 90;

    /// <summary>Seconds at which it strikes.</summary>
    public float[] Strikes { get; set; } = [0];

    public Color[] Tones { get; set; } = [Color.White];

    protected override void OnCreated() => Material = new Material(Shader.Find("Velmo/Add"));

    protected override void Draw(DrawList list)
    {
        Matrix4x4 toWorld = Transform.LocalToWorld;
        Span<Vertex> corners = list.AddQuads(Picture, Count, Material);
        for (int i = 0; i < Count; i++)
        {
            // Spark i belongs to strike i % Strikes.Length: 90 sparks and two strikes give 45
            // each. left runs from 1 at the strike to 0 at the end of life.
            float age = Age - Strikes[i % Strikes.Length], life = LongestLife * (0.35f + 0.65f * Course.Chance(i, 1)), left = 1 - age / life;
            Span<Vertex> quad = corners.Slice(4 * i, 4);
            if (age < 0 || left <= 0)
            {
                // The quads for all Count sparks are already reserved, so an unborn or dead one
                // must still be written, as a clear point without area.
                quad.Fill(new Vertex(At(default, toWorld), Color.Clear, default));
                continue;
            }

            float turn = MathF.PI * (0.14f + 0.72f * Course.Chance(i, 2)), speed = 150 + 1150 * MathF.Pow(Course.Chance(i, 3), 1.6f);
            Vector2 start = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * speed, now = start - new Vector2(0, Gravity * age);
            // place is the integral of now: thrown straight up at 1000, after 0.1 s it is at 100 -
            // 7.5 = 92.5 and moves at 850.
            Vector2 place = start * age - new Vector2(0, Gravity / 2 * age * age), way = Vector2.Normalize(now);
            float wide = (4 + 8 * Course.Chance(i, 5)) * (0.4f + 0.6f * left);
            // Opacity stays full until left drops below 0.4, then falls evenly to 0, under a
            // flicker between 0.5 and 1.
            Color light = DrawnColor * Color.Lerp(Tones[i % Tones.Length], Color.White, 0.5f * left * left * left) with { A = Math.Min(1, left * 2.5f) * (0.75f + 0.25f * MathF.Sin(Age * 45 + i)) };
            Place(quad, toWorld, place, new Vector2(way.Y, -way.X) * wide, way * (wide + now.Length() * Tail / 2), light, Sharp);
        }
    }
}
