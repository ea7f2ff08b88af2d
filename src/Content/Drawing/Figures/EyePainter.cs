using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Draws one eye in a frame of its own: x runs from the inner corner at −0.5 to the outer one at 0.5, y downwards in the same unit.
/// </summary>
internal sealed class EyePainter(Pencil pencil, FaceTraits face, Tint glow)
{
    private static readonly Vector2[] Closed = [
        new(-0.5f, 0.16f), new(-0.26f, -0.03f), new(0.02f, -0.11f), new(0.3f, -0.02f), new(0.56f, 0.2f)];
    private static readonly SKPath Iris = Superellipse(0, 0, 0.4f, 0.495f).Shared();
    private static readonly Tint LidShadow = Tint.Of("#b9aedd");

    private readonly Tint ring = face.Eyes with { L = face.Eyes.L * 0.34f };
    private readonly Tint dark = face.Eyes with { L = face.Eyes.L * 0.54f };
    private readonly Tint middle = face.Eyes with { L = face.Eyes.L * 0.92f };
    private readonly Tint low = Sunward(face.Eyes with { L = face.Eyes.L / 2 + 0.42f }, 14);
    private readonly Tint spark = Sunward(face.Eyes with { L = face.Eyes.L / 4 + 0.7f }, 30);
    private readonly Tint lash = face.Eyes.Mix(Tint.Of("#3a2038"), 0.72f) with { L = 0.25f };

    /// <summary>Where light passes the thin ends of the lashes, they look warm.</summary>
    private readonly Tint lashEnd = face.Skin.Line.Mix(Tint.Of("#7a2b40"), 0.5f);

    /// <param name="side">−1 for the eye on the viewer's left.</param>
    /// <param name="gaze">Where the iris looks, in the viewer's directions.</param>
    public void Draw(Vector2 at, int side, float width, Mood mood, bool isClosed, Vector2 gaze)
    {
        float unit = 25 * face.EyeSize;
        SKCanvas canvas = pencil.Canvas;
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.Scale(side * unit * width * face.EyeLength, unit / MathF.Sqrt(face.EyeLength));
        canvas.RotateDegrees(-face.EyeTilt);
        if (isClosed) DrawClosed();
        else DrawOpen(0.4f * face.EyeOpenness * mood.Eyes, mood.LowerLid, side, new Vector2(gaze.X * side, gaze.Y));
        canvas.Restore();
    }

    private void DrawClosed()
    {
        DrawLidColour([new(-0.46f, -0.02f), new(-0.24f, -0.22f), new(0.04f, -0.3f), new(0.32f, -0.2f), new(0.54f, 0.04f)], Closed);
        var lid = new Ribbon(Closed, (t, s) => (s < 0 ? 0.075f : 0.03f) * MathF.Pow(4 * (t * 0.94f + 0.03f) * (1 - t * 0.94f - 0.03f), 0.5f));
        pencil.Fill(lid.Outline(), Lashes());
        for (int i = 0; i < face.Lashes + 1; i++)
            pencil.Brush(
                lash, 0.075f, Taper.End,
                [
                    new(0.36f + i * 0.09f, 0.02f + i * 0.07f), new(0.5f + i * 0.1f, 0.1f + i * 0.06f),
                    new(0.64f + i * 0.08f, 0.09f + i * 0.07f)]);
    }

    private void DrawOpen(float open, float lift, int side, Vector2 gaze)
    {
        Vector2[] upper = [
            new(-0.46f, 0.18f), new(-0.44f, -0.05f - open / 5), new(-0.31f, -0.82f * open), new(-0.05f, -1.04f * open),
            new(0.22f, -0.97f * open), new(0.43f, -0.57f * open), new(0.51f, 0.06f)];
        Vector2[] lower = [
            new(0.51f, 0.06f), new(0.46f, 0.25f - lift * 0.5f), new(0.3f, 0.39f - lift), new(0.02f, 0.44f - lift),
            new(-0.25f, 0.4f - lift), new(-0.41f, 0.3f - lift * 0.5f), new(-0.46f, 0.18f)];
        Vector2[] fold = [
            new(-0.35f, -0.8f * open - 0.15f), new(-0.05f, -1.02f * open - 0.2f), new(0.27f, -0.95f * open - 0.17f),
            new(0.52f, -0.5f * open - 0.13f)];
        SKPath white = Shape.Pieces(upper, lower);

        DrawLidColour(fold, upper);
        // An eye is a ball: it darkens towards its corners.
        using SKShader ball = SKShader.CreateRadialGradient(
            new SKPoint(0, 0.1f), 0.56f, [Tint.White, Tint.White, LidShadow.Mix(Tint.White, 0.35f)], [0, 0.62f, 1], SKShaderTileMode.Clamp);
        pencil.Fill(white, ball);
        pencil.Within(white, () =>
        {
            Vector2 look = gaze * new Vector2(0.12f, 0.09f);
            pencil.Canvas.Save();
            pencil.Canvas.Translate(look.X, look.Y);
            DrawIris();
            pencil.Canvas.Restore();

            // The lid throws its shadow on the white and on the iris.
            SKPath below = Shape.Pieces([.. upper.Select(point => point + new Vector2(0, 0.13f))], [
                new(0.7f, 0.1f), new(0.7f, -1), new(-0.7f, -1), new(-0.7f, 0.2f)]);
            pencil.Multiply(below, LidShadow);
            DrawReflections(side, look, open);
        });

        pencil.Brush(face.Skin.Line.Fade(0.8f), 0.036f, Taper.Both, fold);
        var lid = new Ribbon([.. upper[..^1], new Vector2(0.56f, -0.03f), new Vector2(0.74f, -0.15f)], (t, s) =>
            (s > 0 ? 0.03f : 0.08f + 0.05f * t) * MathF.Pow(Math.Min(1, t * 1.7f), 0.9f) * MathF.Pow(Math.Min(1, (1 - t) * 3.8f), 0.9f));
        pencil.Fill(lid.Outline(), Lashes());
        for (int i = 0; i < face.Lashes; i++)
        {
            var root = new Vector2(0.44f - i * 0.1f, (-0.32f - i * 0.28f) * open);
            pencil.Brush(lash, 0.13f, Taper.End, root, root + new Vector2(0.13f, -0.05f), root + new Vector2(0.25f - i * 0.04f, -0.17f));
        }
        pencil.Brush(face.Skin.Line.Fade(0.7f), 0.03f, Taper.Both, lower[2], lower[3] + new Vector2(0, 0.01f), lower[4], lower[5]);
        pencil.Brush(
            lash, 0.05f, Taper.Both,
            [new(0.53f, 0.1f), new(0.46f, 0.27f - lift * 0.5f), new(0.3f, 0.4f - lift), new(0.08f, 0.445f - lift)]);
    }

    /// <summary>Thin skin over the eye looks rosy.</summary>
    private void DrawLidColour(Vector2[] fold, Vector2[] lid) => pencil.Fill(
        Shape.Pieces(fold, [.. lid.Reverse()]), face.Skin.Mix(Tint.Of("#ff5a6a"), 0.3f).Shade.Fade(0.34f));

    /// <summary>Dark in the middle of the lid, warm at both ends.</summary>
    private SKShader Lashes() => SKShader.CreateLinearGradient(
        new SKPoint(-0.48f, 0), new SKPoint(0.72f, 0), [lashEnd, lash, lash, lashEnd], [0, 0.3f, 0.78f, 1], SKShaderTileMode.Clamp);

    private void DrawIris()
    {
        pencil.Fill(Iris, ring);
        using SKShader depth = SKShader.CreateLinearGradient(
            new SKPoint(0, -0.42f), new SKPoint(0, 0.48f), [ring, dark, middle, low, spark], [0, 0.24f, 0.52f, 0.8f, 1], SKShaderTileMode.Clamp);
        SKPath inner = Iris.Turned(SKMatrix.CreateScale(0.9f, 0.92f, 0, 0));
        pencil.Fill(inner, depth);
        pencil.Within(inner, () =>
        {
            // Facets of light and dark run from the pupil to the rim.
            for (int i = 0; i < 11; i++)
            {
                (float sin, float cos) = MathF.SinCos((8 + i * 16.4f) * MathF.PI / 180);
                var ray = new Vector2(cos * 0.38f, sin * 0.46f);
                pencil.Brush((i % 2 == 0 ? spark : middle).Fade(0.42f), 0.06f, Taper.Both, ray * 0.44f, ray * 0.7f, ray * 0.98f);
            }
            using SKPath rim = Shape.Oval(0, 0, 0.35f, 0.44f).Op(Shape.Oval(0, -0.1f, 0.38f, 0.45f), SKPathOp.Difference);
            pencil.Fill(rim, spark.Light.Fade(0.85f));
        });
        using SKShader pupil = SKShader.CreateLinearGradient(
            new SKPoint(0, -0.1f), new SKPoint(0, 0.22f), [ring with { L = ring.L * 0.7f }, ring.Mix(dark, 0.4f)], SKShaderTileMode.Clamp);
        pencil.Fill(Shape.Oval(0, -0.01f, 0.16f, 0.22f), pupil);
    }

    private void DrawReflections(int side, Vector2 look, float open)
    {
        float towards = pencil.Light * side;
        SKColor white = Tint.White;
        // The lid never cuts the large one.
        pencil.Fill(Shape.Oval(look.X + 0.15f * towards, look.Y + MathF.Max(-0.12f, 0.2f - open), 0.125f, 0.145f), white);
        pencil.Fill(Shape.Oval(look.X + 0.27f * towards, look.Y + 0.09f, 0.035f, 0.045f), white);
        pencil.Fill(Shape.Oval(look.X - 0.18f * towards, look.Y + 0.2f, 0.075f, 0.065f), glow.Light.Fade(0.92f));
    }

    /// <summary>The colour turned by so many degrees towards yellow, as where light falls through it.</summary>
    private static Tint Sunward(Tint colour, float degrees)
    {
        (float sin, float cos) = MathF.SinCos((colour.A < 0 ? -degrees : degrees) * MathF.PI / 180);
        return colour with { A = colour.A * cos - colour.B * sin, B = colour.A * sin + colour.B * cos };
    }

    private static SKPath Superellipse(float x, float y, float radiusX, float radiusY)
    {
        var points = new Vector2[40];
        for (int i = 0; i < points.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / points.Length);
            points[i] = new Vector2(
                x + radiusX * MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), 2 / 2.35f),
                y + radiusY * MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), 2 / 2.35f));
        }
        return Shape.Polygon(points);
    }
}
