/*
 * Paints a mouth around one point, in the colours of a single face. Draw chooses for each Mouth
 * between Lips, a closed seam with tinted lips under it when the face has them, and Cavity, an
 * open shape holding tongue and teeth. Both take their places from P and finish with LowerLip.
 * Later strokes cover earlier ones, so the order of calls shapes the result.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws mouths: a line that is dark at its corners and in its middle, or dark red with teeth above and the tongue below.</summary>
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
                Lips(5.6f, -1.2f, 1.6f);
                break;
            case Mouth.Smirk:
                Slanted(() => Lips(5.6f, -1, 1.1f));
                break;
            case Mouth.Straight:
                Lips(4.4f, 0.2f, 0.3f);
                break;
            case Mouth.Pout:
                Lips(3.8f, 1.7f, -0.9f);
                break;
            case Mouth.Small:
                Cavity([P(-2.3f, 1), P(0, -0.8f), P(2.3f, 1), P(1.8f, 3), P(0, 3.9f), P(-1.8f, 3)], teeth: 0);
                break;
            case Mouth.Grin:
                Slanted(() => Cavity([P(-6.6f, -1.6f), P(0, 0.7f), P(6.8f, -2.2f), P(4.6f, 2.7f), P(0.4f, 4.6f), P(-3.8f, 2.7f)], teeth: 2.6f));
                break;
            case Mouth.Open:
                Cavity([P(-6.6f, -1.9f), P(0, 0), P(6.6f, -1.9f), P(5, 3.6f), P(0, 6.6f), P(-5, 3.6f)], teeth: 1.8f);
                break;
            case Mouth.Wide:
                Cavity([P(-8.6f, -3.2f), P(0, -1), P(8.6f, -3.2f), P(6.8f, 4.2f), P(0, 8.4f), P(-6.8f, 4.2f)], teeth: 2.2f);
                break;
            case Mouth.Sing:
                Cavity([P(-4.4f, 0.4f), P(0, -1.9f), P(4.4f, 0.4f), P(3.9f, 4.8f), P(0, 7), P(-3.9f, 4.8f)], teeth: 0.8f);
                break;
        }

        // Only x is scaled: with a width of 0.5, P(-6.6, -1.9) lies 3.3 left of the middle but
        // still 1.9 above it, so a narrow mouth opens as far as a broad one.
        Vector2 P(float x, float y) => at + new Vector2(x * width, y);

        // Turns the canvas, not the points, so everything drawn inside tilts together. With side 1
        // the right corner rises; Restore keeps the tilt from later drawing.
        void Slanted(Action draw)
        {
            pencil.Canvas.Save();
            pencil.Canvas.RotateDegrees(-7 * side, at.X, at.Y);
            draw();
            pencil.Canvas.Restore();
        }

        // The seam of closed lips is nearly straight in its middle, and bends and thickens towards its corners.
        void Lips(float half, float corner, float depth)
        {
            if (face.Lips > 0)
            {
                // Lips of 0.5 give 1.45, which puts the lower edge 2.2 * 1.45 = 3.19 below the
                // seam's depth.
                float full = 1 + 0.9f * face.Lips;
                SKPath lips = Shape.Pieces(
                    [P(-half, corner), P(-half * 0.3f, depth - 1.5f * full), P(0, depth - 0.9f * full), P(half * 0.3f, depth - 1.5f * full), P(half, corner)],
                    [P(half, corner), P(half * 0.45f, depth + 1.8f * full), P(0, depth + 2.2f * full), P(-half * 0.45f, depth + 1.8f * full), P(-half, corner)]);
                pencil.Fill(lips, Rose.Fade(0.3f + 0.5f * face.Lips));
                pencil.Fill(Shape.Oval(at.X, at.Y + depth + 1.1f * full, half * 0.3f, 0.5f), face.Skin.Light.Fade(0.6f * face.Lips));
            }
            // The first factor grows from 0.5 in the middle to 0.7 at the ends; the second cuts
            // that to a fine point where t is within 0.07 of an end.
            var seam = new Ribbon(
                [
                    P(-half, corner), P(-half * 0.74f, corner * 0.36f + depth * 0.64f), P(-half * 0.32f, depth * 0.94f), P(0, depth * 0.96f), P(half * 0.32f, depth * 0.94f),
                    P(half * 0.74f, corner * 0.36f + depth * 0.64f), P(half, corner)],
                (t, _) => (0.5f + 0.2f * MathF.Abs(2 * t - 1)) * MathF.Pow(MathF.Min(1, 14 * MathF.Min(t, 1 - t) + 0.02f), 0.7f));
            pencil.Fill(seam.Outline(), line);
            LowerLip(P(0, depth + 3));
        }

        // Expects six points in order: left corner, upper middle, right corner, lower right,
        // bottom, lower left. Indices 1 and 4 place teeth and tongue.
        void Cavity(Vector2[] points, float teeth)
        {
            // Only a mouth that smiles has corners.
            bool smiles = points[0].Y < points[1].Y;
            // As y grows downwards, corners above the upper middle mean a smile: Open has -1.9
            // against 0, while Sing has 0.4 against -1.9 and becomes a round blob.
            SKPath shape = smiles ? Shape.Pieces(points[..3], [points[2], points[3], points[4], points[5], points[0]]) : Shape.Blob(points);
            Vector2 top = points[1], low = points[4];
            float half = (points[2].X - points[0].X) / 2;
            // Stroked before the fill, which covers its inner half and leaves a rosy rim outside.
            pencil.Stroke(shape, Rose.Fade(0.35f), 2.2f);
            pencil.Fill(shape, Inside);
            // The ovals of tongue and teeth reach past the mouth, so they must be held within its
            // shape.
            pencil.Within(shape, () =>
            {
                pencil.Fill(Shape.Oval(low.X, low.Y + 1.1f, half * 0.72f, 3.6f), Tongue);
                pencil.Haze(new Vector2(low.X, low.Y - 1), half * 0.45f, 1.1f, Tongue.Light.Fade(0.8f));
                // The row of teeth is a curve and ends before the corners.
                if (teeth > 0) pencil.Fill(Shape.Oval(top.X, top.Y - 3, half * 0.84f, teeth + 3), Tint.White);
            });
            pencil.Stroke(shape, line, 0.7f);
            if (smiles) pencil.Brush(
                line, 1.7f, Taper.Both, points[0] + new Vector2(-1.1f, -0.8f), points[0], top, points[2], points[2] + new Vector2(1.1f, -0.8f));
            LowerLip(low + new Vector2(0, 2.1f));
        }

        // Its offsets bypass P, so this short shadow is 4.4 long whatever the mouth's width.
        void LowerLip(Vector2 lip)
        {
            pencil.Brush(
                face.Skin.Shade.Mix(face.Skin.Line, 0.3f).Fade(0.65f), 1.1f, Taper.Both, lip + new Vector2(-2.2f, 0), lip + new Vector2(0, 0.6f),
                lip + new Vector2(2.2f, 0));
        }
    }

    /// <summary>Lips are a little redder than the skin around them.</summary>
    public Tint Rose => face.Skin.Mix(Tint.Of("#e0405c"), 0.42f);
}
