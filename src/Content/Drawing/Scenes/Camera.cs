using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>How a picture looks at its place, from words such as "zoom 1.6 on 1180 330 roll -4 blur 3".</summary>
/// <param name="On">The spot of the place that lies in the middle.</param>
/// <param name="Roll">Degrees by which the camera is held aslant.</param>
/// <param name="Blur">How far the place is out of focus, in the scenery's units.</param>
/// <param name="Below">How steeply it looks up at people: above 0 from below, under 0 from above.</param>
internal sealed record Camera(float Zoom, Vector2 On, float Roll, float Blur, float Below)
{
    public static readonly Camera Plain = Read(new PageLine("place", default));

    private static Vector2 Middle => new(Scenery.Width / 2, Scenery.Height / 2);

    public static Camera Read(PageLine line) => new(
        line.Number("zoom", 1), line.Place("on") ?? Middle, line.Number("roll", 0), line.Number("blur", 0), line.Number("below", 0));

    /// <summary>Turns the whole picture.</summary>
    public SKMatrix Turn => SKMatrix.CreateRotationDegrees(Roll, Middle.X, Middle.Y);

    /// <summary>From the place's units to the picture's. It comes as close as needed to leave no corner empty.</summary>
    public SKMatrix OfPlace()
    {
        (float sin, float cos) = MathF.SinCos(MathF.Abs(Roll) * MathF.PI / 180);
        var reach = new Vector2(Scenery.Width * cos + Scenery.Height * sin, Scenery.Width * sin + Scenery.Height * cos);
        float zoom = MathF.Max(Zoom, MathF.Max(reach.X / Scenery.Width, reach.Y / Scenery.Height));
        reach /= 2 * zoom;
        Vector2 spot = Vector2.Clamp(On, reach, new Vector2(Scenery.Width, Scenery.Height) - reach);
        return Turn.PreConcat(SKMatrix.CreateTranslation(Middle.X, Middle.Y)).PreConcat(SKMatrix.CreateScale(zoom, zoom))
            .PreConcat(SKMatrix.CreateTranslation(-spot.X, -spot.Y));
    }

    /// <summary>Lets whoever stands at a spot grow towards the feet, or towards the head.</summary>
    public SKMatrix OfPerson(Vector2 face)
    {
        SKMatrix lens = SKMatrix.Identity;
        lens.Persp1 = -Below * 0.0001f;
        return Turn.PreConcat(SKMatrix.CreateTranslation(face.X, face.Y)).PreConcat(lens).PreConcat(
            SKMatrix.CreateTranslation(-face.X, -face.Y));
    }
}
