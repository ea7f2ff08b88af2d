namespace Velmo;

/// <summary>Five strings that ring behind the picture, and then lie before it as the ground for its name.</summary>
public sealed class RingingStrings : PicturePainter
{
    private const int Strings = 5, Points = 61;

    /// <summary>The second at which they come to the front, and their order there.</summary>
    public float Turns { get; set; } = 1.3f;

    public int FrontOrder { get; set; } = 10;

    protected override void Draw(DrawList list, Camera camera)
    {
        bool isBehind = Age < Turns;
        if (!isBehind) list.Order = new DrawOrder(SortingLayer, FrontOrder, Distance);
        float shake = 0.6f * MathF.Exp(-Age * 2.6f), wide = WideFor(camera) * 1.2f;
        float light = isBehind ? 1.6f : 0.55f * Course.Smooth(Age, Turns, Turns + 0.3f) + 0.5f * Course.Strike(Age, Turns + 0.05f, 0.4f);
        Span<(Vector3, float)> points = stackalloc (Vector3, float)[Points];
        for (int i = 0; i < Strings; i++)
        {
            float y = isBehind ? (i - 2) * 1.75f : -2.95f + i * 0.27f;
            for (int k = 0; k < Points; k++)
            {
                float u = (float)k / (Points - 1);
                float wave = 0.2f * MathF.Sin(u * 3 + 0.4f) + shake * MathF.Sin(Age * 62 + i) * MathF.Sin(u * MathF.PI * (1 + i % 3));
                points[k] = (new Vector3((u - 0.5f) * wide, y + wave, Distance - 0.1f), light * (isBehind ? 1 : 0.2f + 0.8f * (1 - u)));
            }

            AddThread(list, camera, points, isBehind ? 0.035f : 0.018f, Color);
        }
    }
}
