/*
 * Paints one thing in its own units into an image, and its light into a second one, which is null
 * when the painter leaves the LightBook empty.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>Something painted around the middle of its foot, and the light that it gives.</summary>
internal sealed record AreaThing(SKRect Bounds, SKImage Picture, SKImage? Light)
{
    private const float Scale = 1.25f;

    public static AreaThing Paint(string name, SKRect bounds, Action<Scenery, LightBook> paint)
    {
        var lights = new LightBook(name);
        SKImage picture = Drawing.Picture.Draw((int)(bounds.Width * Scale), (int)(bounds.Height * Scale), canvas =>
        {
            // Scaling comes before the shift, so the shift counts in units: with Left at -40, x =
            // -40 falls on pixel 0 and x = 0 on pixel 50.
            canvas.Scale(Scale);
            canvas.Translate(-bounds.Left, -bounds.Top);
            paint(new Scenery(canvas, AreaBook.Plain, name), lights);
        });
        return new AreaThing(bounds, picture, lights.IsEmpty ? null : lights.PaintLight(bounds, Scale));
    }
}
