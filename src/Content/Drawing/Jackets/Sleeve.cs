using SkiaSharp;
using Velmo.Shared;

namespace Velmo.Content.Drawing;

/// <summary>A square of 100 units to draw a jacket on.</summary>
internal sealed class Sleeve(SKCanvas canvas, string seed)
{
    private SeededRandom random = new(Seeds.Of(seed));

    public Pencil Pencil { get; } = new(canvas, 1);

    public float Next(float from, float to) => from + (to - from) * random.NextFloat();

    public void Fill(SKPath shape, SKColor colour) => Pencil.Fill(shape, colour);

    public void Box(float x, float y, float width, float height, SKColor colour, float corner = 0) => Fill(
        Shape.Box(x, y, width, height, corner), colour);

    public void Disc(float x, float y, float radius, SKColor colour) => Fill(Shape.Oval(x, y, radius, radius), colour);

    public void Line(SKColor colour, float width, params ReadOnlySpan<Vector2> points) => Pencil.Stroke(Shape.Curve(points), colour, width);
}
