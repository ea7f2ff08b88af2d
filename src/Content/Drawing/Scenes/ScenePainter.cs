using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws people in a place, each in its light.</summary>
internal static class ScenePainter
{
    /// <param name="view">The part of the place that the picture shows.</param>
    /// <param name="people">Those behind come first.</param>
    public static SKImage Draw(Setting setting, IReadOnlyList<Actor> people, int width, int height, SKRect view)
    {
        float pixels = width / view.Width;
        SKMatrix toPixels = SKMatrix.CreateScale(pixels, pixels).PreConcat(SKMatrix.CreateTranslation(-view.Left, -view.Top));
        Vector2 lamp = toPixels.MapPoint(setting.Place.Light);
        return Picture.Draw(width, height, canvas =>
        {
            canvas.SetMatrix(in toPixels);
            var scenery = new Scenery(canvas, setting.Hour, setting.Seed);
            setting.Place.Behind(scenery);
            if (setting.Air is { } air) Air.Draw(scenery, air, isFront: false, []);
            foreach (Actor person in people)
            {
                SKMatrix matrix = person.Matrix();
                DrawGroundShadow(scenery, person.Marks().In(matrix));
                SKMatrix place = toPixels.PreConcat(matrix);
                using SKImage figure = Picture.Draw(width, height, figures =>
                {
                    figures.SetMatrix(in place);
                    person.Painter(figures, setting.Place.Light.X < person.Face.X ? -1 : 1, setting.Hour.Glow).Draw();
                });
                canvas.ResetMatrix();
                Lighting.Lay(canvas, figure, setting.Hour, lamp, toPixels.MapPoint(person.Face), person.Scale * pixels);
                canvas.SetMatrix(in toPixels);
                // Held flames shine, whatever the hour does to the figure.
                foreach (Vector2 flame in person.Flames())
                {
                    scenery.Glow(flame, person.Scale * 88, setting.Hour.Glow, 0.7f);
                    scenery.Glow(flame, person.Scale * 26, Tint.Of("#fff0b8"), 0.95f);
                }
            }
            setting.Place.Before?.Invoke(scenery);
            if (setting.Air is { } front) Air.Draw(scenery, front, isFront: true, [.. people.SelectMany(KeepClear)]);
        });
    }

    /// <summary>Heads and hands.</summary>
    private static IEnumerable<(Vector2 At, float Radius)> KeepClear(Actor person)
    {
        FigureMarks marks = person.Marks().In(person.Matrix());
        yield return (person.Face + new Vector2(0, person.Scale * 18), person.Scale * 92);
        yield return (marks.LeftGrip, person.Scale * 34);
        yield return (marks.RightGrip, person.Scale * 34);
    }

    private static void DrawGroundShadow(Scenery scenery, FigureMarks marks)
    {
        if (marks.Feet.Y > Scenery.Height) return;
        scenery.Pencil.Multiply(
            Shape.Oval(marks.Feet.X, marks.Feet.Y + marks.Scale * 0.03f, marks.Scale * 0.75f, marks.Scale * 0.1f),
            scenery.Hour.Near.Light);
    }
}
