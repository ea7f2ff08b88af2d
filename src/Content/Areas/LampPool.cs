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

    /// <param name="isLight">Its light, else in grey its turn.</param>
    public void Paint(SKCanvas canvas, bool isLight)
    {
        byte grey = (byte)(Turn * 255);
        using var paint = new SKPaint { Color = new SKColor(grey, grey, grey) };
        if (isLight)
        {
            paint.BlendMode = SKBlendMode.Plus;
            paint.Shader = SKShader.CreateRadialGradient(
                SKPoint.Empty, 1, [Colour.Fade(1), Colour.Fade(0.62f), Colour.Fade(0.2f), Colour.Fade(0)], [0, 0.3f, 0.66f, 1], SKShaderTileMode.Clamp);
        }

        canvas.Save();
        canvas.Translate(At.X, At.Y);
        canvas.Scale(Wide, High);
        canvas.DrawCircle(0, 0, 1, paint);
        canvas.Restore();
    }
}
