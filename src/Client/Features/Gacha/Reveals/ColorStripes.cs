namespace Velmo;

/// <summary>Leaning stripes in the colour of a person, which shoot up behind them one after the other.</summary>
public sealed class ColorStripes : PicturePainter
{
    private const int Count = 5;
    private const float Lean = 0.32f;

    /// <summary>As a part of the window's width from the middle.</summary>
    public float X { get; set; } = 0.14f;

    protected override void Draw(DrawList list, Camera camera)
    {
        for (int i = 0; i < Count; i++)
        {
            float rises = Course.Out(Age, 0.05f * i, 0.05f * i + 0.35f), wide = 0.95f - 0.12f * MathF.Abs(i - 2), high = High * 1.15f * rises;
            var foot = new Vector3(X * WideFor(camera) + (i - 2) * 1.12f - Lean * High / 2, -High * 0.56f, Distance);
            Vector3 along = new Vector3(Lean, 1, 0) * high / 2;
            Color tone = Color.Lerp(Color, Color.White, i % 2 == 0 ? 0 : 0.35f) with { A = Color.A * (0.9f - 0.1f * MathF.Abs(i - 2)) };
            Place(list.AddQuads(Texture.White, 1), foot + along, new Vector3(wide / 2, 0, 0), along, tone);
        }
    }
}
