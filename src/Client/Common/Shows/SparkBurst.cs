namespace Velmo;

/// <summary>Sparks that fly out of the middle, flicker and go out.</summary>
public sealed class SparkBurst : PicturePainter
{
    public int Count { get; set; } = 150;

    public Color OtherColor { get; set; } = Color.White;

    /// <summary>In which the last has gone out.</summary>
    public float Seconds { get; set; } = 1.5f;

    protected override void Draw(DrawList list, Camera camera)
    {
        for (int i = 0; i < Count; i++)
        {
            float life = Seconds * (0.45f + 0.55f * Course.Chance(i, 40)), left = 1 - Age / life;
            if (left <= 0) continue;
            float turn = Course.Chance(i, 41) * MathF.Tau, reach = 0.8f + (2.5f + 6.5f * Course.Chance(i, 42)) * (1 - MathF.Exp(-Age * 2.8f));
            var place = new Vector3(MathF.Cos(turn) * reach, MathF.Sin(turn) * reach * 0.62f - 0.4f * Age * Age, Distance - 1 - 2 * Course.Chance(i, 43));
            // One in four is a star.
            Color tone = (i % 3 == 0 ? Color : OtherColor) with { A = i % 4 == 0 ? 2 : 1 };
            AddSpark(list, camera, place, (0.15f + 0.4f * Course.Chance(i, 44) * Course.Chance(i, 45)) * (0.4f + 0.6f * left), tone, 1.5f * left * (0.75f + 0.25f * MathF.Sin(Age * 20 + i)));
        }
    }
}
