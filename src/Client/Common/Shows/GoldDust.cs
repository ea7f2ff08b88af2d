namespace Velmo;

/// <summary>Dust that turns around a light. When time stops for it, some of it stays in the air and hardly shines.</summary>
public sealed class GoldDust : PicturePainter
{
    private const int Count = 260;

    /// <summary>The second at which it stands still.</summary>
    public float Stops { get; set; } = float.MaxValue;

    /// <summary>What is left of its light at last.</summary>
    public float Light { get; set; } = 1;

    protected override void Draw(DrawList list, Camera camera)
    {
        float after = Age - Stops, time = after < 0 ? Age : Stops + 0.25f * (1 - MathF.Exp(-after * 4)), gone = Course.Smooth(after, 0, 0.5f);
        for (int i = 0; i < Count; i++)
        {
            float age = time - Course.Chance(i, 3) * 0.9f + 0.5f;
            float light = Light * (0.5f + 0.5f * MathF.Sin(time * 9 + i)) * float.Lerp(1, i % 6 == 0 ? 0.16f : 0, gone);
            if (age < 0 || light <= 0.01f) continue;
            float turn = Course.Chance(i, 1) * MathF.Tau + time * (0.5f + Course.Chance(i, 2)), reach = 0.5f + (2.5f + 6 * Course.Chance(i, 4)) * (1 - MathF.Exp(-age * 1.6f));
            var place = new Vector3(MathF.Cos(turn) * reach, MathF.Sin(turn) * reach * 0.62f, Distance - 6 * Course.Chance(i, 5));
            AddSpark(list, camera, place, 0.1f + 0.16f * Course.Chance(i, 6), Color with { A = i % 9 == 0 ? 1.8f : 1 }, light);
        }
    }
}
