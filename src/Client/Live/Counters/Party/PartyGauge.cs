using Velmo.Multiplay;

namespace Velmo;

/// <summary>A bar of several colours, one for each seat of a party, from the first one on the left.</summary>
public sealed class PartyGauge : Renderer
{
    private const float Rim = 0.05f;

    private static readonly Color Ground = Color.Parse("#181640");

    /// <summary>How much of the bar each seat has filled.</summary>
    public float[] Parts { get; } = new float[MultiLiveMultiplayConst.MAX_PLAYER];

    /// <summary>In units of the field.</summary>
    public Vector2 Size { get; set; } = ScoreViewBase.BaseScoreGaugeSize;

    protected override void Draw(DrawList list, Camera camera)
    {
        Matrix4x4 toWorld = Transform.LocalToWorld;
        float corner = Size.Y / 2, filled = 0;
        Vector2 outer = Size + new Vector2(2 * Rim);
        list.AddShape(Shape.Box(outer, outer.Y / 2) with { Blur = Rim }, toWorld, Ground.WithAlpha(0.6f));
        list.AddShape(Shape.Box(outer, outer.Y / 2), toWorld, Color.White);
        list.AddShape(Shape.Box(Size, corner), toWorld, Ground);

        for (int i = 0; i < Parts.Length; i++)
        {
            float from = filled, to = filled = MathF.Min(filled + Parts[i], 1);
            if (to - from < 0.001f) continue;
            // The ends of the whole bar are round, whoever has them.
            float left = from == 0 ? corner : 0, right = to > 0.99f ? corner : 0, width = (to - from) * Size.X;
            var middle = new Vector3((from + to) / 2 * Size.X - Size.X / 2, 0, 0);
            list.AddShape(
                new Shape(new Vector2(width, Size.Y)) { Corners = new Vector4(left, right, right, left) },
                Matrix4x4.CreateTranslation(middle) * toWorld, (Color)ColorUtility.GetMultiLivePlayerColor(i));
        }
    }
}
