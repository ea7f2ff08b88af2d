namespace Velmo;

/// <summary>The one string that is left before the greatest moment. It trembles, and nothing is heard.</summary>
public sealed class TremblingString : PicturePainter
{
    private const int Points = 61;

    protected override void Draw(DrawList list, Camera camera)
    {
        Span<(Vector3, float)> points = stackalloc (Vector3, float)[Points];
        float light = Course.Smooth(Age, 0, 0.15f), wide = WideFor(camera) * 1.1f;
        for (int i = 0; i < Points; i++)
        {
            float u = (float)i / (Points - 1), belly = MathF.Sin(u * MathF.PI);
            points[i] = (new Vector3((u - 0.5f) * wide, 0.05f + 0.02f * MathF.Sin(Age * 90) * belly, Distance), light * (0.35f + 0.5f * belly));
        }

        AddThread(list, camera, points, 0.025f, Color);
    }
}
