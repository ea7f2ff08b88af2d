using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>
/// Eight people from behind, for the crowd. How opaque they are is their form; their red is the light of the stage that they catch. Each has
/// something on the head: nobody remembers a row of balls.
/// </summary>
internal static class CrowdPeople
{
    private const int Wide = 112, Tall = 130, Count = 8;

    public static SKImage Draw() => Picture.Draw(Wide * Count, Tall, static canvas =>
    {
        for (int i = 0; i < Count; i++)
        {
            canvas.Save();
            canvas.ClipRect(SKRect.Create(i * Wide, 0, Wide, Tall));
            canvas.Translate(i * Wide + Wide / 2f, 0);
            DrawOne(canvas, i);
            canvas.Restore();
        }
    });

    private static void DrawOne(SKCanvas canvas, int kind)
    {
        SKPath head = Shape.Oval(0, 48, 19, 22), body = Shape.Pieces([new(-7, 64), new(7, 64)], [new(7, 64), new(9, 76), new(30, 84), new(36, 104), new(38, 140)], [new(38, 140), new(-38, 140)], [new(-38, 140), new(-36, 104), new(-30, 84), new(-9, 76), new(-7, 64)]);
        SKPath whole = Shape.Union([head, body, .. Worn(kind)]);
        // Only what looks at the stage has a line of its light.
        using SKShader light = SKShader.CreateLinearGradient(new SKPoint(0, 10), new SKPoint(0, 96), [SKColors.Red, new SKColor(60, 0, 0)], SKShaderTileMode.Clamp);
        using var fill = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        using var line = new SKPaint { IsAntialias = true, Shader = light, Style = SKPaintStyle.Stroke, StrokeWidth = 5 };
        canvas.DrawPath(whole, fill);
        canvas.Save();
        canvas.ClipPath(whole, antialias: true);
        canvas.DrawPath(whole, line);
        canvas.Restore();
    }

    private static IEnumerable<SKPath> Worn(int kind) => kind switch
    {
        0 => [Shape.Oval(2, 22, 9, 9)],
        1 => [Shape.Oval(-17, 31, 9, 9), Shape.Oval(17, 31, 9, 9)],
        2 => [Shape.Oval(0, 40, 22, 17), Shape.Box(-23, 42, 46, 6, 3)],
        3 => [Shape.Pieces([new(-20, 44), new(-24, 62), new(-18, 86)], [new(-18, 86), new(18, 86)], [new(18, 86), new(24, 62), new(20, 44)], [new(20, 44), new(0, 22), new(-20, 44)])],
        4 => [Shape.Box(-14, 12, 28, 24, 3), Shape.Box(-23, 32, 46, 6, 3)],
        5 => [Shape.Pieces([new(-18, 36), new(-20, 16)], [new(-20, 16), new(-4, 28)], [new(-4, 28), new(4, 28)], [new(4, 28), new(20, 16)], [new(20, 16), new(18, 36)], [new(18, 36), new(-18, 36)])],
        6 => [Shape.Pieces([new(8, 34), new(24, 40), new(26, 62), new(16, 88)], [new(16, 88), new(12, 60), new(8, 34)])],
        _ => [Shape.Oval(-14, 38, 11, 11), Shape.Oval(0, 30, 13, 12), Shape.Oval(14, 38, 11, 11), Shape.Oval(-18, 52, 9, 11), Shape.Oval(18, 52, 9, 11)],
    };
}
