using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Draws one eye in a frame of its own: x runs from the inner corner at −0.5 to the outer one at 0.5, y downwards in the same unit.
/// </summary>
internal sealed partial class EyePainter(Pencil pencil, FaceTraits face, Tint glow)
{
    private static readonly Vector2[] Closed = [
        new(-0.5f, 0.16f), new(-0.26f, -0.03f), new(0.02f, -0.11f), new(0.3f, -0.02f), new(0.56f, 0.2f)];
    private static readonly SKPath Iris = Superellipse(0, 0, 0.325f, 0.425f).Shared();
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
    /// <param name="bow">Degrees by which the outer corner sinks, as on a lifted face.</param>
    public void Draw(Vector2 at, int side, float width, Mood mood, bool isClosed, Vector2 gaze, float bow = 0)
    {
        SKCanvas canvas = pencil.Canvas;
        SKMatrix place = Place(at, side, width, bow);
        canvas.Save();
        canvas.Concat(in place);
        if (isClosed) DrawClosed();
        else DrawOpen(0.4f * face.EyeOpenness * mood.Eyes, mood.LowerLid, side, width, new Vector2(gaze.X * side, gaze.Y));
        canvas.Restore();
    }

    /// <summary>From the eye's own frame to the head's.</summary>
    private SKMatrix Place(Vector2 at, int side, float width, float bow)
    {
        float unit = 26.5f * face.EyeSize * (1 - 0.14f * face.Grown);
        return SKMatrix.CreateTranslation(at.X, at.Y)
            .PreConcat(SKMatrix.CreateScale(side * unit * width * MathF.Pow(face.EyeLength, 0.7f), unit * MathF.Pow(face.EyeLength, -0.4f)))
            .PreConcat(SKMatrix.CreateRotationDegrees(bow - face.EyeTilt));
    }

    private void DrawClosed()
    {
        DrawLidColour([new(-0.46f, -0.02f), new(-0.24f, -0.22f), new(0.04f, -0.3f), new(0.32f, -0.2f), new(0.54f, 0.04f)], Closed);
        var lid = new Ribbon(Closed, (t, s) => (s < 0 ? 0.06f + 0.035f * t : 0.035f) * MathF.Pow(4 * (t * 0.94f + 0.03f) * (1 - t * 0.94f - 0.03f), 0.5f));
        pencil.Fill(lid.Outline(), Lashes());
        for (int i = 0; i < face.Lashes + 1; i++)
            pencil.Brush(
                lash, 0.085f, Taper.End,
                [
                    new(0.33f + i * 0.1f, 0f + i * 0.07f), new(0.47f + i * 0.11f, 0.08f + i * 0.06f),
                    new(0.63f + i * 0.09f, 0.07f + i * 0.07f)]);
        pencil.Brush(
            face.Skin.Line.Fade(0.6f), 0.03f, Taper.Both, [new(-0.3f, -0.26f), new(0.02f, -0.35f), new(0.32f, -0.26f), new(0.5f, -0.1f)]);
    }

    /// <summary>The edges of an open eye: the upper lid from the inner to the outer corner, and the lower one back.</summary>
    private (Vector2[] Upper, Vector2[] Lower) LidsOf(float open, float lift)
    {
        float peak = face.EyePeak, tall = MathF.Min(1.12f, open / 0.385f);
        var outer = new Vector2(0.52f, 0.06f - 0.5f * peak);
        return (
            [
                new(-0.49f, 0.17f), Up(-0.435f, -0.035f), Up(-0.29f + peak * 0.6f, -0.275f + peak * 0.6f), Up(-0.04f + peak, -0.38f),
                Up(0.22f + peak * 0.6f, -0.365f - peak * 0.3f), Up(0.42f, -0.2f - peak * 0.5f), outer],
            [
                outer, new(0.455f, 0.235f - lift * 0.5f), new(0.28f, 0.325f - lift), new(0.03f, 0.35f - lift), new(-0.23f, 0.325f - lift),
                new(-0.42f, 0.25f - lift * 0.5f), new(-0.49f, 0.17f)]);

        Vector2 Up(float x, float y) => new(x, 0.17f + (y - 0.17f) * tall);
    }

    private void DrawOpen(float open, float lift, int side, float width, Vector2 gaze)
    {
        (Vector2[] upper, Vector2[] lower) = LidsOf(open, lift);
        Vector2[] fold = [
            new(-0.34f, upper[2].Y - 0.14f), new(-0.05f, upper[3].Y - 0.19f), new(0.27f, upper[4].Y - 0.17f), new(0.54f, upper[5].Y - 0.13f)];
        SKPath white = Shape.Pieces(upper, lower);

        DrawLidColour(fold, upper);
        // An eye is a ball: it darkens towards its corners.
        using SKShader ball = SKShader.CreateRadialGradient(
            new SKPoint(0, 0.1f), 0.56f, [Tint.White, Tint.White, LidShadow.Mix(Tint.White, 0.35f)], [0, 0.62f, 1], SKShaderTileMode.Clamp);
        pencil.Fill(white, ball);
        pencil.Within(white, () =>
        {
            // An eye that has turned away keeps its iris round: it lies nearer to the nose, where the eye looks from.
            Vector2 look = gaze * new Vector2(0.13f, 0.08f) + new Vector2(-0.02f - 0.1f * (1 - width), -0.015f);
            pencil.Canvas.Save();
            pencil.Canvas.Translate(look.X, look.Y);
            pencil.Canvas.Scale(1 + 0.22f * (1 - width), MathF.Max(1, 0.45f + 1.43f * open));
            DrawIris();
            pencil.Canvas.Restore();

            // The lid throws its shadow on the white and on the iris.
            SKPath below = Shape.Pieces([.. upper.Select(point => point + new Vector2(0, 0.13f))], [
                new(0.7f, 0.1f), new(0.7f, -1), new(-0.7f, -1), new(-0.7f, 0.2f)]);
            pencil.Multiply(below, LidShadow);
            DrawReflections(side, look, open);
        });

        pencil.Brush(face.Skin.Line.Fade(0.8f), 0.034f, Taper.Both, fold);
        DrawLashes(upper);
        DrawLowerLid(lower);
    }

    /// <summary>The upper line makes the look: a hair at the nose, thickest over the outer half, and drawn out into a wing of lashes.</summary>
    private void DrawLashes(Vector2[] upper)
    {
        float weight = 1 + 0.1f * face.Lashes - 0.15f * face.Grown;
        Vector2 outer = upper[^1], tip = outer + new Vector2(0.14f, -0.1f);
        // It grows upwards, not away from the lid, so its steep inner side stays thin.
        Vector2[] above =
        [
            tip, Over(5, 0.055f, 0.105f), Over(4, 0.025f, 0.105f), Over(3, 0, 0.09f), Over(2, -0.012f, 0.05f), Over(1, -0.016f, 0.014f), upper[0] + new Vector2(-0.008f, 0.012f),
        ];
        SKPath lid = Shape.Pieces(upper, [outer, outer + new Vector2(0.06f, -0.03f), tip], above);
        pencil.Fill(lid, Lashes());
        for (int i = 0; i < face.Lashes; i++)
        {
            Vector2 root = Vector2.Lerp(above[1], above[2], i * 0.6f - 0.1f), way = new(0.15f - 0.03f * i, -0.1f - 0.02f * i);
            pencil.Fill(
                Shape.Pieces([root + new Vector2(-0.045f, -0.005f), root + way * 0.5f + new Vector2(0.005f, -0.005f), root + way], [root + way, root + way * 0.45f + new Vector2(0.03f, 0.03f), root + new Vector2(0.03f, 0.06f)]),
                lash);
        }

        Vector2 Over(int i, float x, float y) => upper[i] + new Vector2(x, -y) * weight;
    }

    /// <summary>The lower line is there on the outer half only.</summary>
    private void DrawLowerLid(Vector2[] lower)
    {
        pencil.Brush(face.Skin.Line.Fade(0.6f), 0.026f, Taper.Both, lower[2], lower[3] + new Vector2(0, 0.008f), lower[4], lower[5]);
        pencil.Brush(lash, 0.055f, Taper.Both, lower[0] + new Vector2(0.015f, 0.03f), lower[1] + new Vector2(0.005f, 0.012f), lower[2] + new Vector2(0, 0.012f), Vector2.Lerp(lower[2], lower[3], 0.8f) + new Vector2(0, 0.012f));
        for (int i = 0; i < face.Lashes && face.Lashes > 1; i++)
        {
            Vector2 root = Vector2.Lerp(lower[1], lower[2], 0.1f + i * 0.55f) + new Vector2(0, 0.008f);
            pencil.Brush(lash, 0.045f, Taper.End, root, root + new Vector2(0.045f, 0.025f), root + new Vector2(0.1f, 0.035f));
        }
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
            new SKPoint(0, -0.36f), new SKPoint(0, 0.41f), [ring, dark, middle, low, spark], [0, 0.26f, 0.54f, 0.8f, 1], SKShaderTileMode.Clamp);
        SKPath inner = Iris.Turned(SKMatrix.CreateScale(0.9f, 0.92f, 0, 0));
        pencil.Fill(inner, depth);
        pencil.Within(inner, () =>
        {
            // Facets of light and dark run from the pupil to the rim.
            for (int i = 0; i < 11; i++)
            {
                (float sin, float cos) = MathF.SinCos((8 + i * 16.4f) * MathF.PI / 180);
                var ray = new Vector2(cos * 0.31f, sin * 0.395f);
                pencil.Brush((i % 2 == 0 ? spark : middle).Fade(0.42f), 0.05f, Taper.Both, ray * 0.44f, ray * 0.7f, ray * 0.98f);
            }
            using SKPath rim = Shape.Oval(0, 0, 0.285f, 0.378f).Op(Shape.Oval(0, -0.09f, 0.31f, 0.385f), SKPathOp.Difference);
            pencil.Fill(rim, spark.Light.Fade(0.85f));
        });
        using SKShader pupil = SKShader.CreateLinearGradient(
            new SKPoint(0, -0.1f), new SKPoint(0, 0.2f), [ring with { L = ring.L * 0.7f }, ring.Mix(dark, 0.4f)], SKShaderTileMode.Clamp);
        pencil.Fill(Shape.Oval(0, -0.01f, 0.13f, 0.18f), pupil);
    }

    private void DrawReflections(int side, Vector2 look, float open)
    {
        float towards = pencil.Light * side;
        SKColor white = Tint.White;
        // The lid never cuts the large one.
        pencil.Fill(Shape.Oval(look.X + 0.125f * towards, look.Y + MathF.Max(-0.125f, 0.2f - open), 0.1f, 0.125f), white);
        pencil.Fill(Shape.Oval(look.X + 0.21f * towards, look.Y + 0.07f, 0.03f, 0.038f), white);
        pencil.Fill(Shape.Oval(look.X - 0.15f * towards, look.Y + 0.17f, 0.062f, 0.055f), glow.Light.Fade(0.92f));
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
