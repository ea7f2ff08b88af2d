/*
 * Builds one picture in layers: the softened place, air, a seat, the people, and then what lies
 * before them, up to the darkened corners and the foreground. The steps share the canvas, the
 * Scenery with its random numbers, the lamp and the image of the person drawn last, so their order
 * matters. Steps set the matrix they need, since the one before may leave another. Stand paints a
 * person into an image of its own and hands it to Lighting, which works in pixels.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws people in a place, each in its light.</summary>
internal static class ScenePainter
{
    /// <summary>How soft somebody right before the viewer is, in the scenery's units.</summary>
    private const float NearBlur = 5;

    /// <param name="view">The part of the scene that the picture shows.</param>
    /// <param name="people">Those behind come first.</param>
    public static SKImage Draw(Setting setting, IReadOnlyList<Actor> people, int width, int height, SKRect view)
    {
        // Only the width sets the scale, so the view needs the picture's proportions to fill it
        // exactly. A view 1600 wide in a picture of 800 gives 0.5, and a point 100 right of the
        // view's left edge lands at pixel 50.
        float pixels = width / view.Width;
        Camera camera = setting.Camera;
        SKMatrix toPixels = SKMatrix.CreateScale(pixels, pixels).PreConcat(SKMatrix.CreateTranslation(-view.Left, -view.Top));
        SKMatrix ofPlace = toPixels.PreConcat(camera.OfPlace()), ofFrame = toPixels.PreConcat(camera.Turn);
        Vector2 lamp = ofPlace.MapPoint(setting.Place.Light);
        return Picture.Draw(width, height, canvas =>
        {
            // One row of random numbers runs through all layers, so they are drawn in this order only.
            var scenery = new Scenery(canvas, setting.Hour, setting.Seed, setting.HasSun);
            if (!setting.IsBare) Picture.Soften(canvas, camera.Blur * pixels, () =>
            {
                canvas.SetMatrix(in ofPlace);
                setting.Place.Draw(scenery);
            });
            canvas.SetMatrix(in ofFrame);
            if (setting.Air is { } air) Air.Draw(scenery, air, isFront: false, []);
            if (setting.Seat is { } seat)
            {
                // The last person is the foremost, and the seat is fitted to them, so a setting
                // with a seat needs at least one person. A lantern replaces the lamp here, before
                // Stand reads it.
                FigureMarks marks = people[^1].Marks().In(people[^1].Matrix());
                Seats.Draw(scenery, seat, marks);
                if (setting.Lantern > 0) lamp = ofFrame.MapPoint(Seats.DrawLantern(scenery, setting.Lantern, marks));
            }
            SKImage? behind = null;
            foreach (Actor person in people.Where(static it => !it.IsNear)) Stand(person);
            behind?.Dispose();
            // A bare setting ends here, with only air, a seat and the people who are not near.
            if (setting.IsBare) return;
            canvas.SetMatrix(in ofPlace);
            setting.Place.Before?.Invoke(scenery);
            if (people.Count > 0) scenery.Glow(setting.Place.Light, 620, setting.Hour.Glow, 0.2f);
            canvas.SetMatrix(in ofFrame);
            if (setting.Air is { } front) Air.Draw(scenery, front, isFront: true, [.. people.SelectMany(KeepClear)]);
            // The image it held is disposed by now. Without the reset, the first near person would
            // cast a shadow on it and dispose it again.
            behind = null;
            foreach (Actor person in people.Where(static it => it.IsNear)) Picture.Soften(canvas, NearBlur * pixels, () => Stand(person));
            behind?.Dispose();
            if (people.Count > 0) DarkenCorners(canvas, setting.Hour, width, height);
            if (setting.Front is { } near)
                Picture.Soften(canvas, Foreground.BlurOf(near) * pixels, () =>
                {
                    canvas.SetMatrix(in toPixels);
                    Foreground.Draw(scenery, near);
                });

            void Stand(Actor person)
            {
                SKMatrix matrix = camera.OfPerson(person.Face).PreConcat(person.Matrix());
                canvas.SetMatrix(in toPixels);
                if (setting.Seat is null && !person.IsLying && !setting.IsBare) DrawGroundShadow(scenery, person.Marks().In(matrix));
                SKMatrix place = toPixels.PreConcat(matrix);
                Vector2 face = toPixels.MapPoint(camera.Turn.MapPoint(person.Face));
                // The image is as large as the picture and already in its pixels, so Lighting can
                // lay it at 0, 0 and use its empty parts as a mask.
                SKImage figure = Picture.Draw(width, height, figures =>
                {
                    figures.SetMatrix(in place);
                    person.Painter(figures, lamp.X < face.X ? -1 : 1, setting.Hour.Glow).Draw();
                });
                canvas.ResetMatrix();
                // The shadow has to fall on the person drawn before, so it comes ahead of this
                // figure. Only then may the older image go; the new one is kept for the next
                // person, and the last is disposed after the loop.
                if (behind is not null) Lighting.Cast(
                    canvas, figure, behind, setting.Hour, Vector2.Normalize(face - lamp) * 9 * person.Scale * pixels, person.Scale * pixels);
                behind?.Dispose();
                behind = figure;
                // The shadow on the ground must be there before Lay covers it with the figure.
                if (person.IsLying) Lighting.Bed(canvas, figure, setting.Hour, person.Scale * pixels);
                Lighting.Lay(canvas, figure, setting.Hour, lamp, face, person.Scale * pixels);
                if (setting.Shade is { } shade) Lighting.Shade(canvas, figure, setting.Hour, shade, lamp, face, person.Scale * pixels);
                canvas.SetMatrix(in toPixels);
                // Held flames shine, whatever the hour does to the figure.
                foreach (Vector2 flame in person.Flames(matrix))
                {
                    scenery.Glow(flame, person.Scale * 88, setting.Hour.Glow, 0.7f);
                    scenery.Glow(flame, person.Scale * 26, Tint.Of("#fff0b8"), 0.95f);
                }
            }
        });
    }

    /// <summary>Draws the look to the middle.</summary>
    private static void DarkenCorners(SKCanvas canvas, Hour hour, int width, int height)
    {
        // White leaves a picture as it is under Multiply, so nothing changes within 0.42 of the
        // radius. At 1600 by 1000 the radius is 1056: the first 443 pixels stay clear, and a lower
        // corner, 971 away, gets about 0.7 of the last step towards the full colour.
        Tint corner = hour.Near.Light.Mix(Tint.White, 0.3f);
        using var shade = new SKPaint
        {
            BlendMode = SKBlendMode.Multiply,
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(width * 0.5f, height * 0.45f), MathF.Max(width, height) * 0.66f,
                [SKColors.White, SKColors.White, Tint.White.Mix(corner, 0.3f), corner], [0, 0.42f, 0.72f, 1], SKShaderTileMode.Clamp),
        };
        canvas.ResetMatrix();
        canvas.DrawPaint(shade);
    }

    /// <summary>Heads with their hats, bodies and hands.</summary>
    private static IEnumerable<(Vector2 At, float Radius)> KeepClear(Actor person)
    {
        // The grips are moved into the scene by the person's matrix, while the other circles are
        // measured from the face, which lies there already. At scale 1 those three overlap, from
        // 142 above the face to 240 below it.
        FigureMarks marks = person.Marks().In(person.Matrix());
        yield return (person.Face + new Vector2(0, person.Scale * 18), person.Scale * 92);
        yield return (person.Face - new Vector2(0, person.Scale * 62), person.Scale * 80);
        yield return (person.Face + new Vector2(0, person.Scale * 150), person.Scale * 90);
        yield return (marks.LeftGrip, person.Scale * 34);
        yield return (marks.RightGrip, person.Scale * 34);
    }

    private static void DrawGroundShadow(Scenery scenery, FigureMarks marks)
    {
        // Feet below the lower edge of the scene would leave a shadow nobody sees.
        if (marks.Feet.Y > Scenery.Height) return;
        scenery.Pencil.Multiply(
            Shape.Oval(marks.Feet.X, marks.Feet.Y + marks.Scale * 0.03f, marks.Scale * 0.75f, marks.Scale * 0.1f),
            scenery.Hour.Near.Light);
    }
}
