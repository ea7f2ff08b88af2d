using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws hands in a frame of their own: the wrist at 0, fingers downwards, the thumb on the right.</summary>
internal sealed class HandPainter(Pencil pencil, Tint skin)
{
    private static readonly SKPath Palm = Shape.Blob(
        [new(-4.2f, -4), new(-5.6f, 3), new(-7.2f, 9.5f), new(-6.6f, 13.8f), new(-1.8f, 16.4f), new(4, 16),
        new(7.3f, 13), new(7.2f, 8), new(5.4f, 2.6f), new(4.2f, -4)]).Shared();

    private static readonly Vector2[] Knuckles = [new(5.1f, 13.6f), new(1.7f, 14.8f), new(-1.8f, 14.4f), new(-5, 12.8f)];
    private static readonly float[] Lengths = [16.4f, 18.8f, 17.4f, 13.6f];
    private static readonly float[] Widths = [2.2f, 2.25f, 2.15f, 1.8f];

    /// <summary>The frame of a hand at the end of an arm.</summary>
    public static SKMatrix Frame(Joints arm, ArmPose pose, int side)
    {
        Vector2 way = arm.EndWay;
        float degrees = MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI + pose.HandTurn;
        // The thumb points to the body: in front of a hanging hand, beside the head on a lifted one.
        bool isLifted = way.Y < -0.25f;
        int mirror = (side > 0) ^ isLifted ^ pose.IsMirrored ? -1 : 1;
        return SKMatrix.CreateTranslation(arm.End.X, arm.End.Y).PreConcat(SKMatrix.CreateRotationDegrees(degrees)).PreConcat(SKMatrix.CreateScale(mirror * 1.06f, 1.06f));
    }

    /// <param name="isBare">The hand grows out of its arm without a line between them; otherwise a cuff hides where it begins.</param>
    public void Draw(SKMatrix frame, HandShape shape, bool isBare)
    {
        if (!isBare)
        {
            DrawWhole(frame, shape);
            return;
        }
        pencil.Canvas.SaveLayer();
        DrawWhole(frame, shape);
        using SKShader wrist = SKShader.CreateLinearGradient(
            frame.MapPoint(new SKPoint(0, -3)), frame.MapPoint(new SKPoint(0, 0.5f)), [SKColors.Black, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var clear = new SKPaint { BlendMode = SKBlendMode.DstOut, Shader = wrist };
        pencil.Canvas.DrawPath(Shape.Box(-20, -20, 40, 21).Turned(frame), clear);
        pencil.Canvas.Restore();
    }

    private void DrawWhole(SKMatrix frame, HandShape shape)
    {
        bool isFolded = shape is HandShape.Fist or HandShape.Point or HandShape.Two;
        SKPath[] fingers = [.. Enumerable.Range(0, 4).Select(i => Finger(shape, i))];
        SKPath thumb = Thumb(shape);
        SKPath[] all = [Palm, .. fingers, thumb];

        // Drawn in the figure's own space, so that light and weight of the lines stay the same on every hand.
        SKPath[] placed = [.. all.Select(part => part.Turned(frame))];
        pencil.Outline(skin.Line, placed);
        SKPath whole = Shape.Union(placed);
        pencil.Tone(whole, skin, 2.6f);

        // Blood shows in the tips of the fingers.
        pencil.Within(whole, () =>
        {
            foreach (SKPath finger in placed[1..5])
            {
                Vector2 tip = Furthest(finger, frame.MapPoint(SKPoint.Empty));
                pencil.Haze(tip, 5, 5, skin.Mix(Tint.Of("#ff4a62"), 0.34f).Fade(0.7f));
            }
        });

        SKColor line = skin.Line.Fade(0.85f);
        for (int i = 0; i < 3; i++)
        {
            // Where two fingers lie side by side a line parts them.
            if (isFolded)
            {
                if (shape == HandShape.Two && i == 0) continue;
                Vector2 root = (Knuckles[i] + Knuckles[i + 1]) / 2;
                Line(line, 1.2f, Taper.Both, root + new Vector2(0, 5.2f), root + new Vector2(0.1f, 1), root + new Vector2(0.2f, -3.4f));
            }
            else
            {
                using SKPath gap = placed[i + 1].Op(placed[i + 2], SKPathOp.Intersect);
                if (!gap.IsEmpty) pencil.Within(placed[i + 2], () => pencil.Stroke(placed[i + 1], skin.Line.Fade(0.55f), 0.7f));
            }
        }
        if (isFolded)
        {
            pencil.Outline(skin.Line, placed[^1]);
            pencil.Tone(placed[^1], skin, 1.4f);
            // The ball of the thumb grows out of the palm without a line.
            pencil.Fill(Shape.Oval(3, 1.4f, 4.1f, 4.3f).Turned(frame), skin);
        }
        else
        {
            Line(skin.Line.Fade(0.6f), 0.9f, Taper.Both, [new(4.4f, 11.6f), new(3.2f, 8), new(3.6f, 4.4f)]);
        }

        void Line(SKColor colour, float width, Taper taper, params Vector2[] points) =>
            pencil.Brush(colour, width, taper, [.. points.Select(point => (Vector2)frame.MapPoint(point))]);
    }

    private static SKPath Finger(HandShape shape, int i)
    {
        // Middle and ring finger stay together; index and little finger leave them.
        (float[] spread, float[] bend) = shape switch
        {
            HandShape.Open => (new float[] { 17, 3, -4, -19 }, new float[] { -5, 5, 6, -7 }),
            HandShape.Relaxed => ([9, 3, -2, -9], [20, 30, 36, 34]),
            HandShape.Press => ([14, 6, -2, -10], [56, 62, 64, 60]),
            HandShape.Two => ([11, -9, 0, 0], [0, 0, 0, 0]),
            HandShape.Point => ([3, 0, 0, 0], [0, 0, 0, 0]),
            _ => ([4, 1, -2, -7], [-3, 0, 2, 5]),
        };
        bool isStraight = shape is HandShape.Open or HandShape.Flat or HandShape.Relaxed or HandShape.Press || (shape == HandShape.Point && i == 0) || (shape == HandShape.Two && i < 2);
        if (!isStraight) return Shape.Tube(Knuckles[i] - new Vector2(0, 3), Knuckles[i] + new Vector2(0, 3.6f), 2.7f, 2.5f);

        float length = Lengths[i] * (shape is HandShape.Relaxed or HandShape.Press ? 0.88f : 1);
        return Slim(Knuckles[i], spread[i], bend[i], length, Widths[i]);
    }

    /// <summary>A finger bends a little in each joint and grows thinner towards its round tip.</summary>
    private static SKPath Slim(Vector2 root, float degrees, float bend, float length, float width)
    {
        Vector2 way = Way(degrees), first = root + way * length * 0.4f, second = first + Way(degrees + bend * 0.55f) * length * 0.32f;
        Vector2 tip = second + Way(degrees + bend) * length * 0.34f;
        return new Ribbon([root - way * 3, root, first, second, tip], (t, _) =>
            (width + 0.35f - 0.85f * t + 0.12f * MathF.Cos((t - 0.5f) * 25)) * MathF.Sqrt(1 - MathF.Pow(Math.Clamp((t - 0.88f) / 0.12f, 0, 1), 2))).Outline();
    }

    private static SKPath Thumb(HandShape shape)
    {
        if (shape is HandShape.Fist or HandShape.Point or HandShape.Two)
            return Shape.Union(
                Shape.Tube(new Vector2(4, 2.5f), new Vector2(5.7f, 6.6f), 3.1f, 3),
                Shape.Tube(new Vector2(5.7f, 6.6f), new Vector2(0.4f, 10.2f), 3, 2.4f));
        (float way, float bend) = shape switch { HandShape.Open => (42f, 18f), HandShape.Flat => (26, 4), HandShape.Press => (30, -10), _ => (22, -12) };
        return Slim(new Vector2(4, 4.4f), way, bend, 15, 2.6f);
    }

    private static Vector2 Furthest(SKPath finger, Vector2 wrist) => finger.Points.MaxBy(point => Vector2.DistanceSquared(point, wrist));

    private static Vector2 Way(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(sin, cos);
    }
}
