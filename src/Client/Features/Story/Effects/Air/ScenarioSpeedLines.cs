/*
 * Draws a ring of wedges whose shape depends on a picture number taken from Age, so they hold
 * still for a twelfth of a second and then jump. Presence, in contrast, is read on each draw and
 * moves the tips smoothly.
 */
namespace Velmo;

/// <summary>Thin white wedges from the edges towards the middle, twelve times a second others: something is very quick.</summary>
public sealed class ScenarioSpeedLines : ScenarioAir
{
    private const int Count = 84;
    private const float PicturesASecond = 12;

    protected override void Draw(DrawList list)
    {
        Rect area = RectTransform.Rect;
        Matrix4x4 toWorld = Transform.LocalToWorld;
        int picture = (int)(Age * PicturesASecond);
        float presence = Presence;
        Span<Vertex> corners = list.AddQuads(Texture.White, Count, Material);
        for (int i = 0; i < Count; i++)
        {
            // Each wedge keeps to its own slice of the circle, a Count-th of the turn, so the ring
            // has no large gaps.
            float turn = (i + Course.Chance(i, picture)) / Count * MathF.Tau, wide = 0.006f + 0.02f * Course.Chance(i, picture + 1);
            // At presence 0 the tips lie at 1.5, outside the bases at 1.45; they move inwards as
            // it grows.
            float start = float.Lerp(1.5f, 0.58f + 0.5f * Course.Chance(i, picture + 2), presence);
            Color light = DrawnColor * new Color(1, 1, 1, presence * (0.7f + 0.3f * Course.Chance(i, picture + 3)));
            Vector3 tip = At(Rim(area, turn) * start, toWorld);
            Span<Vertex> quad = corners.Slice(4 * i, 4);
            // Two corners share the tip, which makes the quad a triangle that fades out towards
            // the middle.
            quad[0] = quad[1] = new Vertex(tip, light with { A = 0 }, default);
            // The ellipse reaches the corners of the area at √2, about 1.414, so at 1.45 the bases
            // stay out of sight.
            quad[2] = new Vertex(At(Rim(area, turn + wide) * 1.45f, toWorld), light, Vector2.One);
            quad[3] = new Vertex(At(Rim(area, turn - wide) * 1.45f, toWorld), light, Vector2.One);
        }
    }

    /// <summary>On an ellipse that touches all four edges.</summary>
    private static Vector2 Rim(Rect area, float turn) => area.Center + new Vector2(MathF.Cos(turn) * area.Width, MathF.Sin(turn) * area.Height) / 2;
}
