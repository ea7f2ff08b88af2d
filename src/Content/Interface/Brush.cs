/*
 * Draws basic shapes on the canvas it is given, in whatever units that canvas is set to. Each
 * method makes its own paint and disposes of it, and those that turn the canvas restore it, so
 * calls don't affect one another except by covering what is there. The two typefaces are loaded
 * once and shared by all brushes. WidthOf needs no canvas, so a caller can measure text before
 * placing it with Text.
 */
using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>Draws the shapes that all of the interface is made of: letters, icons, note heads, discs, framed squares.</summary>
internal sealed class Brush(SKCanvas canvas)
{
    /// <summary>
    /// Degrees; below zero turns against the clock, so the right end of a note head points up.
    /// </summary>
    private const float NoteTilt = -24;

    private static readonly SKTypeface Letters = Load("MPLUSRounded1c_800ExtraBold.ttf");
    private static readonly SKTypeface Icons = Load("lucide.ttf");

    public SKCanvas Canvas { get; } = canvas;

    public static float WidthOf(string text, float size)
    {
        using var font = new SKFont(Letters, size);
        return font.MeasureText(text);
    }

    /// <summary>Stands with the middle of its capitals on the given point.</summary>
    /// <param name="outline">Grows by half of this; 0 fills the letters alone.</param>
    public void Text(string text, float x, float y, float size, SKColor color, float outline = 0)
    {
        using var font = new SKFont(Letters, size) { Subpixel = true, Hinting = SKFontHinting.None };
        using SKPaint paint = Paint(color);
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, outline, SKStrokeJoin.Round);
        // DrawText wants the baseline, which lies half a capital's height below the middle:
        // capitals 20 high at y = 40 stand on 50 and reach up to 30.
        Canvas.DrawText(text, x, y + font.Metrics.CapHeight / 2, SKTextAlign.Center, font, paint);
    }

    /// <param name="isSolid">Its outline is filled.</param>
    public void Icon(string name, float x, float y, float size, SKColor color, bool isSolid = false)
    {
        // The name becomes a single string of the icon font, whose outline is then drawn as a
        // path. Size is the font's size, not the width of what is seen.
        string character = Engine.Icon.Parse(name).ToString();
        using var font = new SKFont(Icons, size) { Subpixel = true, Hinting = SKFontHinting.None };
        using SKPath lines = font.GetTextPath(character, new SKPoint(0, 0));
        using SKPath path = isSolid ? SKPath.ParseSvgPathData(lines.ToSvgPathData().Split('Z')[0] + "Z") : new SKPath(lines);
        // Centres by the bounds of the drawn shape and not by the font's metrics, so an icon with
        // uneven space around it still sits on (x, y).
        path.Transform(SKMatrix.CreateTranslation(x - path.TightBounds.MidX, y - path.TightBounds.MidY));
        using SKPaint paint = Paint(color);
        Canvas.DrawPath(path, paint);
    }

    public void Note(float x, float y, float width, SKColor from, SKColor to)
    {
        Canvas.Save();
        Canvas.RotateDegrees(NoteTilt, x, y);
        // The area is laid out before the turn and the gradient turns with it. A width of 50 gives
        // an oval of 50 × 40.
        var area = SKRect.Create(x - width / 2, y - width * 0.4f, width, width * 0.8f);
        using SKPaint paint = Paint(from, to, area);
        Canvas.DrawOval(area, paint);
        Canvas.Restore();
    }

    public void OpenNote(float x, float y, float width, float rim, SKColor color)
    {
        Canvas.Save();
        Canvas.RotateDegrees(NoteTilt, x, y);
        using SKPaint paint = Paint(color);
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, rim);
        // The stroke lies half outside the oval: a width of 40 with a rim of 6 reaches 46.
        Canvas.DrawOval(SKRect.Create(x - width / 2, y - width * 0.4f, width, width * 0.8f), paint);
        Canvas.Restore();
    }

    public void Disc(float x, float y, float radius, SKColor from, SKColor to)
    {
        using SKPaint paint = Paint(from, to, SKRect.Create(x - radius, y - radius, 2 * radius, 2 * radius));
        Canvas.DrawCircle(x, y, radius, paint);
    }

    public void Ring(float x, float y, float radius, float width, SKColor color)
    {
        using SKPaint paint = Paint(color);
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, width);
        Canvas.DrawCircle(x, y, radius, paint);
    }

    public void Box(SKRect area, float corner, SKColor from, SKColor to)
    {
        using SKPaint paint = Paint(from, to, area);
        Canvas.DrawRoundRect(area, corner, corner, paint);
    }

    /// <summary>Five points with round tips.</summary>
    public void Star(float x, float y, float radius, SKColor from, SKColor to)
    {
        using var outline = new SKPathBuilder();
        for (int i = 0; i < 10; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / 5);
            // Even steps are tips and odd ones notches, 36 degrees apart, starting straight up.
            // The round stroke adds 0.12 of the radius, so tips end at 0.98 and stay within it.
            float reach = radius * (i % 2 == 0 ? 0.86f : 0.46f);
            var point = new SKPoint(x + sin * reach, y - cos * reach);
            if (i == 0) outline.MoveTo(point);
            else outline.LineTo(point);
        }

        outline.Close();
        using SKPath path = outline.Detach();
        using SKPaint paint = Paint(from, to, SKRect.Create(x - radius, y - radius, 2 * radius, 2 * radius));
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, radius * 0.24f, SKStrokeJoin.Round);
        Canvas.DrawPath(path, paint);
    }

    private static SKPaint Paint(SKColor color) => new() { Color = color, IsAntialias = true };

    private static SKPaint Paint(SKColor from, SKColor to, SKRect area)
    {
        SKPaint paint = Paint(from);
        // Runs from the top left corner to the bottom right. The shader replaces the paint's
        // colour but is still multiplied by its alpha, so a see-through first colour fades the
        // whole gradient.
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(area.Left, area.Top), new SKPoint(area.Right, area.Bottom), [from, to], SKShaderTileMode.Clamp);
        return paint;
    }

    private static SKTypeface Load(string name)
    {
        using Stream file = typeof(Engine.Font).Assembly.GetManifestResourceStream(name)!;
        // The name must be that of a resource embedded in the assembly of Engine.Font. A missing
        // one throws while the static fields are set, which makes the whole class unusable.
        return SKTypeface.FromStream(file);
    }
}
