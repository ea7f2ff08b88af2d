/*
 * Paints a page in layers: first the scene with its people, cropped by ViewOf to the proportions
 * of the page, then the title, then the balloons. Title and line are placed in pixels of the page
 * but balloons in scenery units, so the canvas is scaled only between those two steps.
 */
using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Drawing;

/// <summary>Draws a <see cref="PicturePage"/>.</summary>
internal static class ScenePicture
{
    public static SKImage Draw(PicturePage page)
    {
        SKImage scene = ScenePainter.Draw(page.Setting, page.People, page.Width, page.Height, ViewOf(page));
        return Picture.Draw(page.Width, page.Height, canvas =>
        {
            canvas.DrawImage(scene, 0, 0, SKSamplingOptions.Default);
            scene.Dispose();
            if (page.Title is not null) DrawWords(canvas, page);
            canvas.Scale(page.Width / Scenery.Width);
            foreach (Balloon balloon in page.Balloons) balloon.Draw(canvas);
        });
    }

    /// <summary>Wide forms show the heads: a banner is a strip around them. A narrow one shows whoever stands in front.</summary>
    private static SKRect ViewOf(PicturePage page)
    {
        float tall = Scenery.Width * page.Height / page.Width;
        if (tall <= Scenery.Height)
        {
            // Without a title, 70% of the spare height is cut off above; with one, the scenery's
            // height 395 lands 52% down the page. Max keeps the view from starting above the
            // scenery.
            float top = MathF.Max(0, page.Title is null ? (Scenery.Height - tall) * 0.7f : 395 - tall * 0.52f);
            return SKRect.Create(0, top, Scenery.Width, tall);
        }

        // The last person in the list is centred, and the clamp below stops the view at the
        // scenery's edges.
        float wide = Scenery.Height * page.Width / page.Height, middle = page.People.Count > 0 ? page.People[^1].Face.X : Scenery.Width / 2;
        return SKRect.Create(Math.Clamp(middle - wide / 2, 0, Scenery.Width - wide), 0, wide, Scenery.Height);
    }

    private static void DrawWords(SKCanvas canvas, PicturePage page)
    {
        var pencil = new Pencil(canvas, 1);
        var brush = new Brush(canvas);
        SKColor ink = Tint.Of("#2b1f55");
        pencil.Fill(
            Shape.Box(0, 0, page.Width, page.Height),
            SKShader.CreateLinearGradient(
                new SKPoint(0, 0), new SKPoint(page.Width * 0.74f, 0), [ink.WithAlpha(190), ink.WithAlpha(150), ink.WithAlpha(0)], [0, 0.6f, 1],
                SKShaderTileMode.Clamp));
        float left = page.Width * 0.055f, room = page.Width * 0.56f;
        // Text widens in step with its size, so a title that measures twice the room is drawn at
        // half size; Min holds short titles at 26% of the height.
        float size = MathF.Min(
            page.Height * 0.26f, page.Height * 0.26f * room / Brush.WidthOf(page.Title!, page.Height * 0.26f)), small = page.Height * 0.125f;
        brush.Text(page.Title!, left + Brush.WidthOf(page.Title!, size) / 2, page.Height * 0.42f, size, SKColors.White);
        if (page.Line is { } line) brush.Text(
            line, left + Brush.WidthOf(line, small) / 2, page.Height * 0.69f, small, SKColors.White.WithAlpha(235));
    }
}
