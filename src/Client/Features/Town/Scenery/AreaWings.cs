/*
 * Paints pairs of wings on looping paths made of a slow wide wave and a quick small one. One
 * value, dark, turns day into evening: it blends the colours into Moth, shrinks path and size, and
 * at most doubles the pace.
 */
namespace Velmo;

/// <summary>Butterflies over flowers by day. In the evening they are moths, and stay near the light.</summary>
public sealed class AreaWings : AreaPainter
{
    private static readonly Color[] Colors = [Color.Parse("#FF8FB0"), Color.Parse("#FFD166"), Color.Parse("#9FB0FF"), Color.Parse("#FFFFFF")];
    private static readonly Color Moth = Color.Parse("#FFE9C0");

    public int Count { get; set; } = 4;

    public float Reach { get; set; } = 110;

    protected override void Paint()
    {
        // 0 up to Lit 0.15 and 1 from 0.4 on.
        float dark = Math.Clamp(Hour.Lit * 4 - 0.6f, 0, 1), haste = 1 + dark;
        for (int i = 0; i < Count; i++)
        {
            float time = Now * haste + Transform.LocalPosition.X, reach = Reach * (1 - 0.45f * dark);
            var at = new Vector2(
                reach * MathF.Sin(time * 0.37f + i * 2.1f) + 24 * MathF.Sin(time * 1.9f + i), reach * 0.4f * MathF.Cos(time * 0.5f + i * 1.4f) + 10 * MathF.Sin(time * 3 + i));
            float flap = 0.25f + 0.75f * MathF.Abs(MathF.Sin(time * 9 + i)), size = 1 - 0.4f * dark;
            Color color = Color.Lerp(Colors[i % Colors.Length], Moth, dark);
            // The side mirrors offset and tilt, and flap narrows both wings, but never below a
            // quarter.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Speck(at + new Vector2(side * 6 * flap * size, 0), new Vector2(13 * flap, 16) * size, side * -0.5f, color);
        }
    }
}
