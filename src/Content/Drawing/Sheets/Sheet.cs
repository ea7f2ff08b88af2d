/*
 * Lays drawing actions out in a grid, row by row, and returns it as one picture. Of gives each
 * action a canvas whose zero is the cell's corner; Fit makes such an action from a finished
 * picture.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Pictures side by side, to judge them by eye.</summary>
internal static class Sheet
{
    private const int Gap = 10;

    public static SKImage Of(int columns, int width, int height, IReadOnlyList<Action<SKCanvas>> cells, SKColor? ground = null)
    {
        // Rounds up, so a last row may be partly filled: 26 cells in 7 columns give 32 / 7 = 4
        // rows.
        int rows = (cells.Count + columns - 1) / columns;
        return Picture.Draw(columns * (width + Gap) + Gap, rows * (height + Gap) + Gap, canvas =>
        {
            canvas.Clear(ground ?? SKColors.White);
            for (int i = 0; i < cells.Count; i++)
            {
                canvas.Save();
                // Cell 8 of 7 columns, 300 by 480, starts at 10 + 1 x 310 = 320 and 10 + 1 x 490 =
                // 500.
                canvas.Translate(Gap + i % columns * (width + Gap), Gap + i / columns * (height + Gap));
                // Also confines Clear, which would otherwise wipe the cells drawn before.
                canvas.ClipRect(new SKRect(0, 0, width, height));
                cells[i](canvas);
                canvas.Restore();
            }
        });
    }

    /// <summary>A cell that shows a picture as large as it fits.</summary>
    public static Action<SKCanvas> Fit(Func<SKImage> draw, int width, int height, SKColor? ground = null) => canvas =>
    {
        using SKImage image = draw();
        // The tighter side decides: 960 by 540 in 400 by 400 becomes 400 by 225, at the top left.
        // Smaller pictures are enlarged.
        float scale = MathF.Min((float)width / image.Width, (float)height / image.Height);
        if (ground is { } colour) canvas.Clear(colour);
        canvas.DrawImage(
            image, SKRect.Create(0, 0, image.Width * scale, image.Height * scale),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    };
}
