using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws mouths: a brushed arc, or dark red with teeth above and the tongue below.</summary>
internal sealed class MouthPainter(Pencil pencil, FaceTraits face)
{
    private static readonly Tint Inside = Tint.Of("#8c2840");
    private static readonly Tint Tongue = Tint.Of("#f07c86");

    public void Draw(Mouth mouth, Vector2 at, float width, int side)
    {
        SKColor line = face.Skin.Line;
        switch (mouth)
        {
            case Mouth.Smile:
                Arc(-5.4f, 0, 5.4f, 2.8f);
                break;
            case Mouth.Straight:
                Arc(-4.2f, 0.7f, 4.2f, 0.4f);
                break;
            case Mouth.Small:
                Cavity([P(-2.5f, 0.4f), P(0, -0.9f), P(2.5f, 0.4f), P(1.9f, 3), P(0, 3.9f), P(-1.9f, 3)], teeth: 0);
                break;
            case Mouth.Grin:
                pencil.Canvas.Save();
                pencil.Canvas.RotateDegrees(-5 * side, at.X, at.Y);
                Cavity([P(-6.2f, -0.6f), P(0, 0.9f), P(6.4f, -1.4f), P(5, 2.9f), P(0.5f, 4.8f), P(-4.2f, 2.8f)], teeth: 2.6f);
                pencil.Canvas.Restore();
                break;
            case Mouth.Open:
                Cavity([P(-6.2f, -1), P(0, 0), P(6.2f, -1), P(4.7f, 4.3f), P(0, 7), P(-4.7f, 4.3f)], teeth: 1.8f);
                break;
            case Mouth.Wide:
                Cavity([P(-7.8f, -2), P(0, -0.5f), P(7.8f, -2), P(6, 5), P(0, 8.6f), P(-6, 5)], teeth: 2.2f);
                break;
            case Mouth.Sing:
                Cavity([P(-4.6f, 0), P(0, -2.4f), P(4.6f, 0), P(4.4f, 5), P(0, 8), P(-4.4f, 5)], teeth: 1.7f);
                break;
        }

        Vector2 P(float x, float y) => at + new Vector2(x * width, y);

        void Arc(float left, float end, float right, float depth)
        {
            pencil.Brush(
                line, 1.5f, Taper.Both, P(left, end - 0.4f), P(left * 0.5f, end + depth * 0.7f), P(0, end + depth),
                P(right * 0.5f, end + depth * 0.7f), P(right, end - 0.4f));
            pencil.Brush(
                face.Skin.Shade.Mix(face.Skin.Line, 0.3f).Fade(0.6f), 1.1f, Taper.Both, P(-1.9f, end + depth + 3),
                P(0, end + depth + 3.5f), P(1.9f, end + depth + 3));
        }

        void Cavity(Vector2[] points, float teeth)
        {
            SKPath shape = Shape.Pieces(points[..3], [points[2], points[3], points[4], points[5], points[0]]);
            pencil.Fill(shape, Inside);
            pencil.Within(shape, () =>
            {
                if (teeth > 0) pencil.Fill(Shape.Box(at.X - 12, at.Y - 6, 24, 6 + teeth, 1), Tint.White);
                Vector2 low = points[4];
                pencil.Fill(Shape.Oval(low.X, low.Y + 0.9f, 4.6f * width, 3.4f), Tongue);
            });
            pencil.Stroke(shape, line, 0.95f);
            pencil.Brush(
                line, 1.5f, Taper.Both, points[0] + new Vector2(-0.9f, -0.4f), points[0], points[1], points[2],
                points[2] + new Vector2(0.9f, -0.4f));
        }
    }
}
