/*
 * Works out each rocket from the clock alone: Paint splits its time into a round, which decides
 * place, height and colour, and an age, which decides whether PaintRocket, PaintBurst or nothing
 * draws it. No rocket is stored, so a round must give the same values in each frame.
 */
namespace Velmo;

/// <summary>Rockets that rise and burst, each in its own colour, as long as it is dark.</summary>
public sealed class AreaFireworks : AreaPainter
{
    private const int Rockets = 5, Sparks = 20, Rings = 2;
    private const float Cycle = 6.4f, Rise = 0.2f, Burst = 0.62f, Height = 620;

    private static readonly Color[] Colors = [Color.Parse("#FF6FAE"), Color.Parse("#FFD76A"), Color.Parse("#5FE6D8"), Color.Parse("#8AA4FF"), Color.Parse("#FF9A6A")];

    public float Width { get; set; } = 2200;

    public Sprite? Glow { get; set; }

    protected override void Paint()
    {
        for (int i = 0; i < Rockets; i++)
        {
            // At Now 16, rocket 1 has 2.5 + 0.618 = 3.118: round 3 at age 0.118, so it is still
            // rising.
            float time = Now / Cycle + i * 0.618f;
            var round = (int)time;
            // Each one goes up somewhere else.
            float chance = MathF.Abs(MathF.Sin(round * 12.9898f + i * 78.233f)) * 43.7f % 1, age = time - round;
            var top = new Vector2((chance - 0.5f) * Width, Height * (0.62f + 0.38f * MathF.Abs(MathF.Sin(round * 3.7f + i))));
            Color color = Colors[(round + i) % Colors.Length];
            // The last 0.18 of a cycle stays dark, so the jump to the next round's place is not
            // seen.
            if (age < Rise) PaintRocket(top, age / Rise, color);
            else if (age < Rise + Burst) PaintBurst(top, (age - Rise) / Burst, 150 + 130 * chance, color);
        }
    }

    private void PaintRocket(Vector2 top, float way, Color color)
    {
        // Slows towards the top and gets to 1 there, just where the burst begins.
        float high = 1 - (1 - way) * (1 - way);
        Line(top * new Vector2(1, high - 0.12f), top * new Vector2(1, high), 4, color.WithAlpha(0.7f * (1 - way * 0.6f)));
    }

    private void PaintBurst(Vector2 at, float age, float size, Color color)
    {
        // Sparks shoot out fast and slow down; they begin to fade at an age of 0.375.
        float reach = 1 - MathF.Pow(1 - age, 3), fade = MathF.Min(1, (1 - age) * 1.6f);
        Put(Glow, at, size / 42, color.WithAlpha(0.34f * fade * fade), isLight: true);
        for (int ring = 0; ring < Rings; ring++)
        {
            for (int i = 0; i < Sparks; i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * (i + ring * 0.5f) / Sparks);
                // The second ring is 64% as wide as the first.
                float far = size * reach * (1 - ring * 0.36f);
                var fall = new Vector2(0, -70 * age * age);
                Line(at + new Vector2(cos, sin) * far * (0.72f + 0.2f * age) + fall, at + new Vector2(cos, sin) * far + fall, 4.5f - 2 * age, (ring == 0 ? color : Color.White).WithAlpha(fade));
            }
        }
    }
}
