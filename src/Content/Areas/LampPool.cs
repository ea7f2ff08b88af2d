using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>What a lamp lights: an ellipse on the ground or in the air.</summary>
/// <param name="Turn">When it comes on: 0.1 among the first lights, 0.95 last.</param>
internal readonly record struct LampPool(Vector2 At, float Wide, float High, Tint Colour, float Turn)
{
    private static readonly Tint Warm = Tint.Of("#ffb765"), Faint = Warm.Mix(Tint.Of("#000000"), 0.25f);

    /// <summary>Of a street lamp: around its head, and on the ground.</summary>
    public static LampPool[] Of(float x, float y, float turn, float size = 1) =>
        [new(new(x, y - 310 * size), 250 * size, 250 * size, Faint, turn), new(new(x, y + 20 * size), 330 * size, 120 * size, Warm, turn)];

    public void PaintLight(SKCanvas canvas)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.Plus, Shader = Fading(Colour, 0.62f) };
        Paint(canvas, paint);
    }

    /// <summary>In grey. Where two lamps meet, the turn of one melts into that of the other: an edge would show while only one of them is on.</summary>
    /// <param name="isSoft">First all lamps with an edge, then all without.</param>
    public void PaintTurn(SKCanvas canvas, bool isSoft)
    {
        byte grey = (byte)(Turn * 255);
        Tint tone = Tint.Of(new SKColor(grey, grey, grey));
        using var paint = new SKPaint { Color = tone };
        if (isSoft) paint.Shader = Fading(tone, 0.9f);
        Paint(canvas, paint);
    }

    private static SKShader Fading(Tint colour, float half) => SKShader.CreateRadialGradient(
        SKPoint.Empty, 1, [colour.Fade(1), colour.Fade(half), colour.Fade(half / 3), colour.Fade(0)], [0, 0.3f, 0.66f, 1], SKShaderTileMode.Clamp);

    private void Paint(SKCanvas canvas, SKPaint paint)
    {
        canvas.Save();
        canvas.Translate(At.X, At.Y);
        canvas.Scale(Wide, High);
        canvas.DrawCircle(0, 0, 1, paint);
        canvas.Restore();
    }
}
