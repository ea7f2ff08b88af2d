using SkiaSharp;
using Velmo.Shared;

namespace Velmo.Content.Drawing;

/// <summary>
/// A place under construction: a canvas 1600 units wide and 986 high, its light, and brushes for what many places share.
/// </summary>
/// <param name="hasSun">Whether the disc of sun or moon shows; otherwise only its light is there.</param>
internal sealed class Scenery(SKCanvas canvas, Hour hour, string seed, bool hasSun = true)
{
    public const float Width = 1600;
    public const float Height = 986;

    private SeededRandom random = new(Seeds.Of(seed));

    public SKCanvas Canvas => canvas;

    public Hour Hour => hour;

    public bool HasSun => hasSun;

    /// <summary>Flat things need no swelling lines, but furniture has two tones like clothes.</summary>
    public Pencil Pencil { get; } = new(canvas, 1);

    public float Next(float from, float to) => from + (to - from) * random.NextFloat();

    public bool Chance(float share) => random.NextFloat() < share;

    public void Fill(SKPath shape, SKColor colour) => Pencil.Fill(shape, colour);

    public void Box(float x, float y, float width, float height, SKColor colour, float corner = 0) => Fill(
        Shape.Box(x, y, width, height, corner), colour);

    public void Line(SKColor colour, float width, params ReadOnlySpan<Vector2> points) => Pencil.Stroke(Shape.Curve(points), colour, width);

    /// <summary>Fills a shape with colours from top to bottom.</summary>
    public void Gradient(SKPath shape, float top, float bottom, params Tint[] colours) => Pencil.Fill(shape, SKShader.CreateLinearGradient(
        new SKPoint(0, top), new SKPoint(0, bottom), [.. colours.Select(colour => (SKColor)colour)], SKShaderTileMode.Clamp));

    /// <summary>Light that is added to what lies behind it.</summary>
    public void Glow(Vector2 at, float radius, Tint colour, float strength = 0.8f)
    {
        using var paint = new SKPaint
        {
            BlendMode = SKBlendMode.Screen,
            Shader = SKShader.CreateRadialGradient(
                at, radius, [colour.Fade(strength), colour.Fade(strength * 0.42f), colour.Fade(strength * 0.12f), colour.Fade(0)],
                [0, 0.25f, 0.6f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawCircle(at, radius, paint);
    }

    /// <summary>Lets a place grow dark away from its light.</summary>
    public void Dim(Vector2 light, float reach, Tint dark)
    {
        using var paint = new SKPaint
        {
            BlendMode = SKBlendMode.Multiply,
            Shader = SKShader.CreateRadialGradient(
                light, reach, [SKColors.White, Tint.White.Mix(dark, 0.45f), dark], [0.12f, 0.55f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Width, Height, paint);
    }

    /// <summary>A cone of light from a lamp, with soft borders.</summary>
    public void Beam(Vector2 from, Vector2 to, float width, Tint colour, float strength = 0.4f)
    {
        Vector2 way = Vector2.Normalize(to - from), side = new(-way.Y, way.X);
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width * 0.13f);
        using var paint = new SKPaint
        {
            BlendMode = SKBlendMode.Screen, IsAntialias = true, MaskFilter = soft,
            Shader = SKShader.CreateLinearGradient(from, to, [colour.Fade(strength), colour.Fade(0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(Shape.Polygon(from + side * 4, to + side * width, to - side * width, from - side * 4), paint);
    }
}
