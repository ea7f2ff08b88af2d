using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Arms that are exchanged for others while their trunk stays.</summary>
internal sealed partial class ArmPainter
{
    private static readonly SKPath Nothing = new SKPath().Shared();

    /// <summary>The arm by itself: its line ends where the trunk begins, and its shadow on the trunk is a colour of its own.</summary>
    /// <param name="shaded">Where its shadow may fall: well inside the trunk, which bends in its own way.</param>
    public void DrawAlone(SKPath trunk, SKPath shaded, Tint trunkTint)
    {
        SKCanvas canvas = pencil.Canvas;
        canvas.SaveLayer();
        DrawOutline();
        Clear(trunk);
        canvas.Restore();
        SKPath whole = cloth is null ? bare : Shape.Union(bare, cloth);
        SKPath near = shape.IsLifted ? whole.Op(shape.Half(isForearm: true), SKPathOp.Intersect) : whole;
        pencil.Within(shaded, () =>
        {
            SKColor dark = trunkTint.Line.Fade(0.34f);
            using SKShader fade = SKShader.CreateRadialGradient(
                arm.Root, 30, [dark.WithAlpha(0), dark.WithAlpha(0), dark], [0, 0.6f, 1], SKShaderTileMode.Clamp);
            pencil.Fill(near.Moved(-3 * pencil.Light, 5), fade);
        });
        Draw(Nothing, trunkTint);
    }

    /// <summary>What lies over bow, collar or face: the arm from its elbow on.</summary>
    public void DrawForearmAlone()
    {
        if (arm.Angle <= 112 || until <= 1)
        {
            DrawForearm();
            return;
        }

        // A plain tube for an arm that is folded up: the corner of a whole sleeve would reach over the forearm.
        pencil.Canvas.SaveLayer();
        if (IsWristBare) pencil.Part(Forearm, skin, 4);
        SKPath lower = Shape.Tube(arm.Bend, arm.Below(until - 1), Elbow, float.Lerp(Elbow, Wrist, until - 1), isCut: true);
        pencil.Outline(Cloth.Line, lower);
        DrawSleeve(lower, lower);
        Vector2 past = arm.EndWay * 9;
        Clear(shape.Half(isForearm: false).Moved(past.X, past.Y));
        pencil.Canvas.Restore();
    }

    /// <summary>Under a cape no shoulder looks out, however the arm moves.</summary>
    public void HideUnderCape(Body body, int side)
    {
        if (shape.IsLifted) return;
        float neck = body.Build.Neck + 3, wide = body.Build.Shoulders + 9;
        Clear(Shape.Pieces(
            [body.At(side * neck, 9), body.At(side * wide * 0.62f, 14), body.At(side * (wide - 5), 29)],
            [body.At(side * (wide - 3), -90), body.At(-side * 60, -90), body.At(-side * 60, 9), body.At(side * neck, 9)]));
    }

    /// <summary>
    /// The line of the neck runs on into the arm. Drawn with their trunk, both are one silhouette; alone, the round end of an arm would stand on
    /// the shoulder like a ball.
    /// </summary>
    public void SlopeShoulder(Body body, int side)
    {
        if (shape.IsLifted || sleeve?.Has("puff") == true) return;
        const float Top = 0.95f;
        Vector2 upper = Vector2.Normalize(arm.Bend - arm.Root);
        // The arm's own outline takes over where it leaves its round end.
        float leaves = MathF.Min(Top, MathF.Atan2(upper.X * side, upper.Y));
        Vector2[] slope = [Edge(7), Edge(10.5f), Round(Top), Round(float.Lerp(Top, leaves, 0.33f)), Round(float.Lerp(Top, leaves, 0.67f)), Round(leaves - 0.05f)];
        Clear(Shape.Pieces(slope, [slope[^1], new Vector2(side * 150, slope[^1].Y), new Vector2(side * 150, -90), new Vector2(0, -90), slope[0]]));
        pencil.Brush(cloth is null ? skin.Line : Cloth.Line, 1.3f, Taper.Start, slope);

        Vector2 Round(float above) => arm.Root + new Vector2(side * MathF.Cos(above), -MathF.Sin(above)) * (0.4f + (cloth is null ? 9.9f : Shoulder));

        Vector2 Edge(float v) => body.At(side * (body.Width(v) + loose * Math.Clamp((v - 4) / 16, 0.25f, 1)), v);
    }

    private void Clear(SKPath area)
    {
        using var clear = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        pencil.Canvas.DrawPath(area, clear);
    }
}
