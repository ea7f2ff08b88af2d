/*
 * Turns one "says" line of a picture page into a speech balloon and paints it. Read takes four
 * numbers and the text behind the bar; Draw sizes the balloon to its widest line and joins box and
 * tail into one shape, so that no seam shows between them. Draw works in the scenery's units, so
 * its caller must have scaled the canvas to them.
 */
using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Drawing;

/// <summary>What someone says in a comic.</summary>
/// <param name="At">The middle of the balloon, in the scenery's units.</param>
/// <param name="To">Where its tail points.</param>
internal sealed record Balloon(Vector2 At, Vector2 To, string[] Lines)
{
    private const float Size = 44;

    /// <summary>From "says 560 130 530 330 | First line / second line".</summary>
    public static Balloon Read(PageLine line)
    {
        float[] numbers = line.Numbers(4);
        return new Balloon(
            new Vector2(numbers[0], numbers[1]), new Vector2(numbers[2], numbers[3]),
            line.Text[(line.Text.IndexOf('|') + 1)..].Split('/', StringSplitOptions.TrimEntries));
    }

    public void Draw(SKCanvas canvas)
    {
        var pencil = new Pencil(canvas, 1);
        var brush = new Brush(canvas);
        float width = Lines.Max(line => Brush.WidthOf(line, Size)) + 84, height = Lines.Length * Size * 1.25f + 56;
        Vector2 way = Vector2.Normalize(To - At), side = new(-way.Y, way.X);
        SKPath shape = Shape.Union(
            Shape.Box(At.X - width / 2, At.Y - height / 2, width, height, MathF.Min(height / 2, 58)),
            Shape.Polygon(At + side * 30, To, At - side * 30));
        pencil.Fill(shape.Moved(0, 8), Tint.Ink.Fade(0.25f));
        pencil.Fill(shape, Tint.White);
        // Rows lie 55 units apart (44 * 1.25) around the middle: two lines sit 27.5 above and
        // below it.
        for (int i = 0; i < Lines.Length; i++) brush.Text(
            Lines[i], At.X, At.Y + (i - (Lines.Length - 1) / 2f) * Size * 1.25f, Size, Tint.Ink);
    }
}
