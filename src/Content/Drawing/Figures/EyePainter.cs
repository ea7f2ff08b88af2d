using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Draws one eye in a frame of its own: x runs from the inner corner at −0.5 to the outer one at 0.5, y downwards in the same unit.
/// </summary>
internal sealed class EyePainter(Pencil pencil, FaceTraits face, Tint glow)
{
    private static readonly Vector2[] Closed = [
        new(-0.5f, 0.16f), new(-0.26f, -0.03f), new(0.02f, -0.11f), new(0.3f, -0.02f), new(0.56f, 0.2f)];
    private static readonly SKPath Iris = Superellipse(0, 0, 0.385f, 0.47f).Shared();
    private static readonly Tint LidShadow = Tint.Of("#c3bbe2");

    private readonly Tint ring = face.Eyes with { L = face.Eyes.L * 0.36f };
    private readonly Tint dark = face.Eyes with { L = face.Eyes.L * 0.55f };
    private readonly Tint middle = face.Eyes with { L = face.Eyes.L * 0.88f };
    private readonly Tint low = face.Eyes with { L = face.Eyes.L / 2 + 0.47f };
    private readonly Tint lash = face.Eyes.Mix(Tint.Of("#3a2038"), 0.72f) with { L = 0.27f };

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
        var lid = new Ribbon(Closed, (t, _) => 0.058f * MathF.Pow(4 * (t * 0.94f + 0.03f) * (1 - t * 0.94f - 0.03f), 0.5f));
        pencil.Fill(lid.Outline(), lash);
        for (int i = 0; i < face.Lashes + 1; i++)
            pencil.Brush(
                lash, 0.065f, Taper.End,
                [
                    new(0.38f + i * 0.09f, 0.03f + i * 0.07f), new(0.5f + i * 0.1f, 0.09f + i * 0.06f),
                    new(0.6f + i * 0.09f, 0.08f + i * 0.07f)]);
    }

    private void DrawOpen(float open, float lift, int side, Vector2 gaze)
    {
        Vector2[] upper = [
            new(-0.48f, 0.2f), new(-0.455f, 0.02f - open / 4), new(-0.33f, -0.8f * open), new(-0.06f, -1.02f * open),
            new(0.22f, -0.95f * open), new(0.43f, -0.55f * open), new(0.52f, 0.06f)];
        Vector2[] lower = [
            new(0.52f, 0.06f), new(0.47f, 0.25f - lift * 0.5f), new(0.3f, 0.385f - lift), new(0.02f, 0.43f - lift),
            new(-0.26f, 0.4f - lift), new(-0.43f, 0.31f - lift * 0.5f), new(-0.48f, 0.2f)];
        SKPath white = Shape.Pieces(upper, lower);

        pencil.Fill(white, Tint.White);
        pencil.Within(white, () =>
        {
            Vector2 look = gaze * new Vector2(0.12f, 0.09f);
            pencil.Canvas.Save();
            pencil.Canvas.Translate(look.X, look.Y);
            DrawIris(side);
            pencil.Canvas.Restore();

            // The lid throws its shadow on the white and on the iris.
            SKPath below = Shape.Pieces([.. upper.Select(point => point + new Vector2(0, 0.12f))], [
                new(0.7f, 0.1f), new(0.7f, -1), new(-0.7f, -1), new(-0.7f, 0.2f)]);
            pencil.Multiply(below, LidShadow);
            DrawReflections(side, look);
        });

        pencil.Brush(
            face.Skin.Line.Fade(0.75f), 0.036f, Taper.Both,
            [
                new(-0.36f, -0.8f * open - 0.13f), new(-0.06f, -1.02f * open - 0.17f), new(0.26f, -0.95f * open - 0.14f),
                new(0.5f, -0.5f * open - 0.1f)]);
        var lid = new Ribbon([.. upper[..^1], new Vector2(0.55f, -0.02f), new Vector2(0.71f, -0.1f)], (t, s) =>
            (s > 0 ? 0.03f : 0.1f) * MathF.Pow(Math.Min(1, t * 1.9f), 0.8f) * MathF.Pow(Math.Min(1, (1 - t) * 4.2f), 0.8f));
        pencil.Fill(lid.Outline(), lash);
        for (int i = 0; i < face.Lashes; i++)
        {
            var root = new Vector2(0.45f - i * 0.09f, (-0.3f - i * 0.28f) * open);
            pencil.Brush(lash, 0.11f, Taper.End, root, root + new Vector2(0.11f, -0.05f), root + new Vector2(0.19f - i * 0.03f, -0.13f));
        }
        pencil.Brush(face.Skin.Line.Fade(0.7f), 0.03f, Taper.Both, lower[2], lower[3] + new Vector2(0, 0.01f), lower[4], lower[5]);
        pencil.Brush(
            lash, 0.045f, Taper.Both,
            [new(0.54f, 0.12f), new(0.46f, 0.27f - lift * 0.5f), new(0.3f, 0.395f - lift), new(0.1f, 0.435f - lift)]);
    }

    private void DrawIris(int side)
    {
        pencil.Fill(Iris, ring);
        using SKShader depth = SKShader.CreateLinearGradient(
            new SKPoint(0, -0.4f), new SKPoint(0, 0.47f), [dark, dark, middle, low, low.Light], [0, 0.2f, 0.5f, 0.82f, 1], SKShaderTileMode.Clamp);
        SKPath inner = Iris.Turned(SKMatrix.CreateScale(0.9f, 0.92f, 0, 0));
        pencil.Fill(inner, depth);
        pencil.Within(inner, () =>
        {
            // Fine rays give the colour its depth.
            for (int i = 0; i < 9; i++)
            {
                (float sin, float cos) = MathF.SinCos((20 + i * 17.5f) * MathF.PI / 180);
                var ray = new Vector2(cos * 0.37f, sin * 0.43f);
                pencil.Brush(low.Fade(0.28f), 0.045f, Taper.Start, ray * 0.48f, ray * 0.75f, ray);
            }
            using SKPath rim = Shape.Oval(0, 0, 0.35f, 0.43f).Op(Shape.Oval(0, -0.11f, 0.37f, 0.44f), SKPathOp.Difference);
            pencil.Fill(rim, low.Light.Fade(0.8f));
        });
        pencil.Fill(Shape.Oval(0, 0, 0.15f, 0.2f), ring);
        pencil.Within(inner, () => pencil.Fill(
            Shape.Blob([new(-0.4f, -0.5f), new(0, -0.52f), new(0.4f, -0.5f), new(0.36f, -0.24f), new(0, -0.16f), new(-0.36f, -0.24f)]),
            ring.Fade(0.6f)));
    }

    private void DrawReflections(int side, Vector2 look)
    {
        float towards = pencil.Light * side;
        SKColor white = Tint.White;
        pencil.Fill(Shape.Oval(look.X + 0.13f * towards, look.Y - 0.16f, 0.115f, 0.135f), white);
        pencil.Fill(Shape.Oval(look.X + 0.25f * towards, look.Y + 0.04f, 0.035f, 0.045f), white);
        pencil.Fill(Shape.Oval(look.X - 0.17f * towards, look.Y + 0.22f, 0.075f, 0.06f), glow.Light.Fade(0.9f));
        // The brightness before the face lies in the eye as a soft arch.
        pencil.Brush(
            Tint.White.Fade(0.34f), 0.07f, Taper.Both, new(look.X - 0.26f, look.Y + 0.16f), new(look.X - 0.1f, look.Y + 0.34f),
            new(look.X + 0.1f, look.Y + 0.34f), new(look.X + 0.26f, look.Y + 0.16f));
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
