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
                Arc(-5.6f, 0, 5.6f, 2.6f);
                break;
            case Mouth.Smirk:
                Slanted(() => Arc(-4.4f, 0, 6, 1.9f));
                break;
            case Mouth.Straight:
                Arc(-4.2f, 0.7f, 4.2f, 0.4f);
                break;
            case Mouth.Pout:
                Arc(-3.6f, 2.2f, 3.6f, -1.5f);
                break;
            case Mouth.Small:
                Cavity([P(-2.3f, 1), P(0, -0.8f), P(2.3f, 1), P(1.8f, 3), P(0, 3.9f), P(-1.8f, 3)], teeth: 0);
                break;
            case Mouth.Grin:
                Slanted(() => Cavity([P(-6.6f, -1.2f), P(0, 0.6f), P(6.8f, -1.6f), P(4.2f, 2.9f), P(0.2f, 4.5f), P(-4, 2.7f)], teeth: 2.5f));
                break;
            case Mouth.Open:
                Cavity([P(-7, -1.6f), P(0, 0), P(7, -1.6f), P(4.8f, 4.4f), P(0, 7.4f), P(-4.8f, 4.4f)], teeth: 1.8f);
                break;
            case Mouth.Wide:
                Cavity([P(-9, -2.8f), P(0, -0.8f), P(9, -2.8f), P(6.6f, 5.2f), P(0, 9.6f), P(-6.6f, 5.2f)], teeth: 2.1f);
                break;
            case Mouth.Sing:
                Cavity([P(-4.6f, 0.4f), P(0, -2.2f), P(4.6f, 0.4f), P(4, 5.4f), P(0, 8), P(-4, 5.4f)], teeth: 0.6f);
                break;
        }

        Vector2 P(float x, float y) => at + new Vector2(x * width, y);

        void Slanted(Action draw)
        {
            pencil.Canvas.Save();
            pencil.Canvas.RotateDegrees(-6 * side, at.X, at.Y);
            draw();
            pencil.Canvas.Restore();
        }

        void Arc(float left, float end, float right, float depth)
        {
            pencil.Brush(
                line, 1.5f, Taper.Both, P(left, end - 0.4f), P(left * 0.5f, end + depth * 0.7f), P(0, end + depth),
                P(right * 0.5f, end + depth * 0.7f), P(right, end - 0.4f));
            LowerLip(P(0, end + depth + 2.6f));
        }

        void Cavity(Vector2[] points, float teeth)
        {
            // Only a mouth that smiles has corners.
            bool smiles = points[0].Y < points[1].Y;
            SKPath shape = smiles ? Shape.Pieces(points[..3], [points[2], points[3], points[4], points[5], points[0]]) : Shape.Blob(points);
            Vector2 top = points[1], low = points[4];
            float half = (points[2].X - points[0].X) / 2;
            pencil.Fill(shape, Inside);
            pencil.Within(shape, () =>
            {
                pencil.Fill(Shape.Oval(low.X, low.Y + 1.1f, half * 0.72f, 3.6f), Tongue);
                pencil.Haze(new Vector2(low.X, low.Y - 1), half * 0.45f, 1.1f, Tongue.Light.Fade(0.8f));
                // The row of teeth is a curve and ends before the corners.
                if (teeth > 0) pencil.Fill(Shape.Oval(top.X, top.Y - 3, half * 0.84f, teeth + 3), Tint.White);
            });
            pencil.Stroke(shape, line, 0.75f);
            if (smiles) pencil.Brush(
                line, 1.6f, Taper.Both, points[0] + new Vector2(-1, -0.5f), points[0], top, points[2], points[2] + new Vector2(1, -0.5f));
            LowerLip(low + new Vector2(0, 2.1f));
        }

        void LowerLip(Vector2 lip)
        {
            pencil.Brush(
                face.Skin.Shade.Mix(face.Skin.Line, 0.3f).Fade(0.6f), 1.1f, Taper.Both, lip + new Vector2(-2.2f, 0), lip + new Vector2(0, 0.6f),
                lip + new Vector2(2.2f, 0));
        }
    }
}
