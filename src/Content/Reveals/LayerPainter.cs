/*
 * Draws one scene as two pictures that fit over each other when both get the same view. The seat
 * is taken out of the place and drawn with the person instead, beneath the figure. The figure is
 * first painted into a picture of its own, which Lighting then lays on the canvas, and flames and
 * the soft border follow.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Reveals;

/// <summary>The picture of a card in two layers: the place, and the person on the same spot in the same light.</summary>
internal static class LayerPainter
{
    /// <summary>Friends belong to the place. What somebody sits on comes along with them.</summary>
    public static SKImage DrawPlace(CardScene scene, int width, int height, SKRect view) =>
        ScenePainter.Draw(scene.Setting with { Seat = null }, scene.Friends, width, height, view);

    public static SKImage DrawPerson(CardScene scene, int width, int height, SKRect view)
    {
        (Setting setting, Actor person, _) = scene;
        // Only the width sets the scale, so the view needs the proportions of the picture. For a
        // view 240 times the person's scale and 2400 pixels wide, unit is 10, whatever that scale
        // is.
        float pixels = width / view.Width, unit = person.Scale * pixels;
        SKMatrix toPixels = SKMatrix.CreateScale(pixels, pixels).PreConcat(SKMatrix.CreateTranslation(-view.Left, -view.Top));
        // PreConcat applies its argument first: the person's own matrix, then the camera. The
        // result is in scene units, without pixels.
        SKMatrix ofFrame = toPixels.PreConcat(setting.Camera.Turn), matrix = setting.Camera.OfPerson(person.Face).PreConcat(person.Matrix());
        Vector2 face = ofFrame.MapPoint(person.Face);
        return Picture.Draw(width, height, canvas =>
        {
            var scenery = new Scenery(canvas, setting.Hour, setting.Seed);
            Vector2 lamp = toPixels.PreConcat(setting.Camera.OfPlace()).MapPoint(setting.Place.Light);
            canvas.SetMatrix(in ofFrame);
            if (setting.Seat is { } seat)
            {
                FigureMarks marks = person.Marks().In(person.Matrix());
                Seats.Draw(scenery, seat, marks);
                // The lantern replaces the light of the place, and must do so before the figure is
                // painted, which is lit from the lamp's side.
                if (setting.Lantern > 0) lamp = ofFrame.MapPoint(Seats.DrawLantern(scenery, setting.Lantern, marks));
            }

            // The figure's picture is already in pixels, so it is laid without a matrix.
            canvas.ResetMatrix();
            using SKImage figure = Picture.Draw(width, height, figures =>
            {
                SKMatrix place = toPixels.PreConcat(matrix);
                figures.SetMatrix(in place);
                person.Painter(figures, lamp.X < face.X ? -1 : 1, setting.Hour.Glow).Draw();
            });
            Lighting.Lay(canvas, figure, setting.Hour, lamp, face, unit);
            if (setting.Shade is { } shade) Lighting.Shade(canvas, figure, setting.Hour, shade, lamp, face, unit);
            canvas.SetMatrix(in toPixels);
            foreach (Vector2 flame in person.Flames(matrix))
            {
                scenery.Glow(flame, person.Scale * 88, setting.Hour.Glow, 0.7f);
                scenery.Glow(flame, person.Scale * 26, Tint.Of("#fff0b8"), 0.95f);
            }

            SoftenBorder(canvas, width, height);
        });
    }

    /// <summary>Where the picture ends, the person ends softly: the bare edge of a picture is a staircase.</summary>
    private static void SoftenBorder(SKCanvas canvas, int width, int height)
    {
        canvas.ResetMatrix();
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2);
        // Half of the stroke falls outside, so about three pixels along each edge lose their
        // opacity, and the blur carries that further in.
        using var border = new SKPaint { BlendMode = SKBlendMode.DstOut, IsStroke = true, StrokeWidth = 6, MaskFilter = soft };
        canvas.DrawRect(0, 0, width, height, border);
    }
}
