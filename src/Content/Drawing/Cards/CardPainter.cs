/*
 * Composes a card's picture in two passes. The figure is first drawn alone on its own image; then
 * the scenery, the air behind and the ground shadow are laid down, the lit figure goes over them,
 * and foreground and front air close the stack. FigureMatrix ties both passes together, as it
 * places figure and shadow alike.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws a card's whole picture.</summary>
internal static class CardPainter
{
    public const int Width = 2338;
    public const int Height = 1440;

    public static SKImage Draw(Card card, bool isTrained, float size = 1)
    {
        CardScene scene = card.Scene(isTrained);
        // Both sides are cut to whole pixels: a size of 0.5 gives 1169 by 720.
        int width = (int)(Width * size), height = (int)(Height * size);
        float pixels = width / Scenery.Width;
        SKMatrix matrix = FigureMatrix(card.Person, scene).PostConcat(SKMatrix.CreateScale(pixels, pixels));

        using SKImage figure = Picture.Draw(width, height, canvas =>
        {
            canvas.SetMatrix(in matrix);
            Painter(canvas, card.Person, scene).Draw();
        });
        return Picture.Draw(width, height, canvas =>
        {
            canvas.Scale(pixels);
            var place = new Scenery(canvas, scene.Hour, scene.Seed);
            scene.Place.Behind(place);
            if (scene.Air is { } air) Air.Draw(place, air, isFront: false);
            DrawGroundShadow(place, Painter(canvas, card.Person, scene).Marks().In(FigureMatrix(card.Person, scene)));

            // The figure's image is already in pixels, so the scale is dropped here and the light,
            // face and scale are multiplied by it instead. What follows is in scenery units again
            // and needs the scale back.
            canvas.ResetMatrix();
            Lighting.Lay(canvas, figure, scene.Hour, scene.Place.Light * pixels, scene.Face * pixels, scene.Scale * pixels);
            canvas.Scale(pixels);
            scene.Place.Before?.Invoke(place);
            if (scene.Air is { } front) Air.Draw(place, front, isFront: true);
        });
    }

    public static FigurePainter Painter(SKCanvas canvas, Traits person, CardScene scene) =>
        new(new Pencil(canvas, scene.LightSide), person, scene.Outfit, scene.Pose, scene.Mood, scene.Hour.Glow);

    /// <summary>From the figure's own units to the scenery's.</summary>
    private static SKMatrix FigureMatrix(Traits person, CardScene scene)
    {
        // Marks come only from a painter, which needs a canvas; this recording is thrown away.
        using var nothing = new SKPictureRecorder();
        Vector2 eyes = Painter(nothing.BeginRecording(SKRect.Empty), person, scene).Marks().Eyes;
        // Applied from right to left: the eyes move to the origin, are scaled there, then land on
        // the scene's face. At scale 2, a point 10 below the eyes ends 20 below the face.
        return SKMatrix.CreateTranslation(scene.Face.X, scene.Face.Y).PreConcat(SKMatrix.CreateScale(scene.Scale, scene.Scale)).PreConcat(SKMatrix.CreateTranslation(-eyes.X, -eyes.Y));
    }

    private static void DrawGroundShadow(Scenery place, FigureMarks marks)
    {
        // Feet below the picture's lower edge cast no shadow in it.
        if (marks.Feet.Y > Scenery.Height) return;
        place.Pencil.Multiply(Shape.Oval(marks.Feet.X, marks.Feet.Y + marks.Scale * 0.03f, marks.Scale * 0.75f, marks.Scale * 0.1f), place.Hour.Near.Light);
    }
}
