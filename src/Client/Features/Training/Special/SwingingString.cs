namespace Velmo;

/// <summary>A string across the screen sounds ever louder, until it stands still. One that swings is seen at several places at once.</summary>
public sealed class SwingingString : PicturePainter
{
    private const int Points = 71, Ghosts = 5;

    /// <summary>The second at which nothing sounds any more.</summary>
    public float Silence { get; set; } = 2.2f;

    protected override void Draw(DrawList list, Camera camera)
    {
        bool isStill = Age > Silence;
        float runs = Course.Out(Age, 0, 0.35f), louder = Course.Smooth(Age, 0, Silence), wide = WideFor(camera) * 1.2f;
        float swing = isStill ? 0 : (0.05f + 0.22f * louder) * Course.Smooth(Age, 0.2f, 0.5f);
        Color light = Color.Lerp(new Color(1, 0.93f, 0.8f), Color, 0.2f);
        Span<(Vector3, float)> points = stackalloc (Vector3, float)[Points];
        for (int ghost = 0; ghost < (isStill ? 1 : Ghosts); ghost++)
        {
            float at = swing * MathF.Cos(ghost / (Ghosts - 1f) * MathF.PI + 0.4f * MathF.Sin(Age * 31)), share = (ghost == 0 ? 1 : 0.4f) * (0.8f + 0.9f * louder) * (isStill ? 0.6f : 1);
            for (int i = 0; i < Points; i++)
            {
                float u = (float)i / (Points - 1);
                points[i] = (new Vector3((u - 0.5f) * wide, at * (0.6f * MathF.Sin(u * MathF.Tau) + 0.4f * MathF.Sin(u * MathF.PI * 3)), Distance - 0.05f), u <= runs ? share : 0);
            }

            AddThread(list, camera, points, 0.028f, light);
        }
    }
}
