using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws with lines that swell away from the light and with two tones of each colour.</summary>
/// <param name="light">The side that the light comes from: −1 left, 1 right.</param>
/// <param name="weight">Of the outlines: above 1 for what will be looked at small.</param>
internal sealed class Pencil(SKCanvas canvas, int light, float weight = 1)
{
    public const float Weight = 1.05f;

    public SKCanvas Canvas => canvas;

    public int Light => light;

    public void Fill(SKPath shape, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawPath(shape, paint);
    }

    public void Fill(SKPath shape, SKShader shader, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var paint = new SKPaint { Shader = shader, IsAntialias = true, BlendMode = mode };
        canvas.DrawPath(shape, paint);
    }

    public void Multiply(SKPath shape, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true, BlendMode = SKBlendMode.Multiply };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>One silhouette for parts that belong together: thin towards the light, thick away from it.</summary>
    public void Outline(SKColor line, params IEnumerable<SKPath> shapes) => Outline(line, SKStrokeJoin.Round, shapes);

    /// <summary>The same, but the line runs on where a shape ends in a point, as hair does.</summary>
    public void PointedOutline(SKColor line, params IEnumerable<SKPath> shapes) => Outline(line, SKStrokeJoin.Miter, shapes);

    private void Outline(SKColor line, SKStrokeJoin corners, IEnumerable<SKPath> shapes)
    {
        using var paint = new SKPaint
        {
            Color = line, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2 * Weight * 0.8f * weight, StrokeJoin = corners, StrokeMiter = 12,
        };
        canvas.Save();
        canvas.Translate(-0.3f * light, 0.45f);
        foreach (SKPath shape in shapes)
        {
            canvas.DrawPath(shape, paint);
            Fill(shape, line);
        }
        canvas.Restore();
    }

    /// <summary>The colour with its shade on the side away from the light.</summary>
    public void Tone(SKPath shape, Tint tint, float depth = 5.5f) => Within(shape, () =>
    {
        Fill(shape, tint.Shade);
        canvas.Translate(depth * light * 0.9f, -depth * 0.5f);
        Fill(shape, tint);
    });

    /// <summary>Outline and both tones.</summary>
    public void Part(SKPath shape, Tint tint, float depth = 5.5f)
    {
        Outline(tint.Line, shape);
        Tone(shape, tint, depth);
    }

    public void Within(SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    /// <summary>The shadow that a thing throws on what lies under it.</summary>
    public void Cast(SKPath upper, SKPath lower, Tint lowerTint, float x = 2, float y = 4) =>
        Within(lower, () => Multiply(upper.Moved(-x * light, y), lowerTint.ShadeFactor()));

    /// <summary>The shadow of something worn, on whatever is drawn below it and on nothing beside the body.</summary>
    public void Drop(SKPath upper, float depth)
    {
        using SKShader shadow = SKShader.CreateColor(Tint.Of("#3a2a58").Fade(0.2f));
        Fill(upper.Moved(-0.5f * depth * light, depth), shadow, SKBlendMode.SrcATop);
    }

    /// <summary>The same shadow, fading out towards a joint at which both things are one.</summary>
    public void CastBeyond(Vector2 joint, float radius, SKPath upper, SKPath lower, Tint lowerTint, float x, float y) => Within(lower, () =>
    {
        SKColor factor = lowerTint.ShadeFactor();
        using SKShader fade = SKShader.CreateRadialGradient(
            joint, radius, [SKColors.White, SKColors.White, factor], [0, 0.6f, 1], SKShaderTileMode.Clamp);
        Fill(upper.Moved(-x * light, y), fade, SKBlendMode.Multiply);
    });

    /// <summary>A line like one of a brush: full in its middle or at one end, and running out into a point.</summary>
    public void Brush(SKColor color, float width, Taper taper, params ReadOnlySpan<Vector2> line)
    {
        var ribbon = new Ribbon(line, (t, _) => 0.5f * width * taper switch
        {
            Taper.Start => MathF.Pow(t, 0.7f),
            Taper.End => MathF.Pow(1 - t, 0.7f),
            Taper.Both => MathF.Pow(4 * t * (1 - t), 0.6f),
            _ => 1,
        });
        Fill(ribbon.Outline(), color);
    }

    /// <summary>A fold: it shades cloth and pattern alike.</summary>
    public void Crease(Tint cloth, float width, Taper taper, params ReadOnlySpan<Vector2> line)
    {
        var ribbon = new Ribbon(line, (t, _) => 0.5f * width * MathF.Pow(taper == Taper.End ? 1 - t : 4 * t * (1 - t), 0.9f));
        Multiply(ribbon.Outline(), Tint.Of(cloth.ShadeFactor()).Mix(Tint.White, 0.25f));
    }

    /// <summary>A colour that fades out towards its edge.</summary>
    public void Haze(Vector2 at, float radiusX, float radiusY, SKColor color)
    {
        using SKShader fade = SKShader.CreateRadialGradient(
            SKPoint.Empty, radiusX, [color, color.WithAlpha((byte)(color.Alpha * 0.55f)), color.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp,
            SKMatrix.CreateTranslation(at.X, at.Y).PreConcat(SKMatrix.CreateScale(1, radiusY / radiusX)));
        Fill(Shape.Oval(at.X, at.Y, radiusX, radiusY), fade);
    }

    public void Stroke(SKPath path, SKColor color, float width, params float[] dashes)
    {
        using SKPathEffect? effect = dashes.Length > 0 ? SKPathEffect.CreateDash(dashes, 0) : null;
        using var paint = new SKPaint
        {
            Color = color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, PathEffect = effect,
        };
        canvas.DrawPath(path, paint);
    }

    public void Dot(Vector2 at, float radius, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawCircle(at, radius, paint);
    }
}
