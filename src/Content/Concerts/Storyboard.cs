/*
 * Draws one sheet for each song and writes its timelines next to it. All only lists the exhibits;
 * the work starts when one is given a path, with a new SongDirector. Draw sets the shots out in a
 * grid, and each tile shows the middle moment of its shot: floor, people from far to near, lanes,
 * and a caption below. One paint is handed through all these steps, so each sets the style and
 * colour it needs.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>
/// A song's show on one sheet, drawn in a moment: what each shot frames, who sings, where the lanes of the notes lie, and in which colours it is lit.
/// </summary>
internal static class Storyboard
{
    /// <summary>
    /// In pixels. A tile is 16:9 with a strip for its caption below, and seven of them with their
    /// gaps make a sheet 1840 wide.
    /// </summary>
    private const int Columns = 7, Width = 256, Height = 144, Label = 18, Gap = 6;

    private static readonly SKColor Ink = new(0xFF, 0xFF, 0xFF), Paper = new(0x14, 0x12, 0x24);

    /// <summary>
    /// The director is made inside the action, so a page that ShowReader refuses fails only when
    /// its own sheet is written.
    /// </summary>
    public static IEnumerable<Exhibit> All() => SongReader.ReadAll().Select(static song => new Exhibit($"shows/{song.Name}", path => Write(new SongDirector(song), path)));

    /// <summary>The timelines lie beside the picture, as the game gets them.</summary>
    private static void Write(SongDirector director, string path)
    {
        using SKImage image = Draw(director);
        Shared.SafeFile.Write($"{path}.png", Picture.Png(image));
        // Each file is written before the next timeline is made, so a failure leaves the picture
        // and the earlier timelines behind.
        foreach ((string name, byte[] text) in director.Timelines()) Shared.SafeFile.Write($"{path}.{name}.timeline", text);
    }

    private static SKImage Draw(SongDirector director)
    {
        TakenShot[] shots = [.. director.Shots];
        // Rounds up: 14 shots take 2 rows, 15 take 3.
        int rows = (shots.Length + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * (Width + Gap) + Gap, rows * (Height + Label + Gap) + Gap));
        SKCanvas canvas = surface.Canvas;
        canvas.Clear(Paper);
        for (int i = 0; i < shots.Length; i++)
        {
            canvas.Save();
            // Shot 9 goes to column 2 of row 1, at 530, 174. Save and Restore around it keep these
            // shifts from adding up.
            canvas.Translate(Gap + i % Columns * (Width + Gap), Gap + i / Columns * (Height + Label + Gap));
            Draw(canvas, shots[i], director);
            canvas.Restore();
        }

        return surface.Snapshot();
    }

    private static void Draw(SKCanvas canvas, TakenShot shot, SongDirector director)
    {
        // A shot that reaches across two passages is shown in the light, and with the singers, of
        // the one at its middle.
        double middle = (shot.From + shot.To) / 2;
        Passage passage = director.PassageAt(middle);
        Mood mood = director.MoodOf(passage);
        using var paint = new SKPaint { IsAntialias = true, Color = ColorOf(Color.Lerp(Color.Black, mood.Color, 0.2f + 0.4f * mood.Around)) };
        using var font = new SKFont(Lettering.Face, 12);
        canvas.Save();
        // Keeps people and lines that reach out of the frame from spilling into the neighbouring
        // tiles.
        canvas.ClipRect(new SKRect(0, 0, Width, Height));
        canvas.DrawRect(0, 0, Width, Height, paint);
        Sight sight = shot.At(middle);
        DrawFloor(canvas, paint, sight);
        // The farthest are drawn first, so that nearer people cover them.
        foreach (int person in Enumerable.Range(0, director.People).OrderByDescending(person => Vector3.Distance(sight.Eye, director.FaceAt(person, middle))))
            DrawPerson(canvas, paint, sight, director.FaceAt(person, middle), ColorOf(Color.Parse(TraitsReader.All[director.Dancers[person]].ColourCode)), director.Leads(person, passage));
        DrawLanes(canvas, paint);
        // Lifts the clip, because the caption lies below the tile's height.
        canvas.Restore();
        paint.Color = Ink;
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawText(FormattableString.Invariant($"{shot.From:0.0}  {passage.Kind}  {shot.Shot.Name}"), 2, Height + 13, SKTextAlign.Left, font, paint);
    }

    /// <summary>The edge of the stage and the line on which the middle of the group stands.</summary>
    private static void DrawFloor(SKCanvas canvas, SKPaint paint, Sight sight)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1.5f;
        paint.Color = Ink.WithAlpha(90);
        foreach (float z in (ReadOnlySpan<float>)[-2.7f, 2.6f])
        {
            // Leaves out a line that the eye is not clearly in front of. With the eye at z 3 the
            // line at 2.6 is skipped and the one at -2.7 drawn.
            if (sight.Eye.Z - z > 0.5f) canvas.DrawLine(At(sight, new(4.2f, 0, z)), At(sight, new(-4.2f, 0, z)), paint);
        }
    }

    private static void DrawPerson(SKCanvas canvas, SKPaint paint, Sight sight, Vector3 face, SKColor color, bool sings)
    {
        SKPoint head = At(sight, face), feet = At(sight, face with { Y = 0 }), hem = At(sight, face with { Y = 0.8f }), neck = At(sight, face with { Y = 1.3f });
        // Pixels per metre where this person stands: a face 1.47 high, drawn 147 pixels above its
        // feet, gives 100, and so a head with a radius of 13.
        float size = (feet.Y - head.Y) / face.Y;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.Color = color.WithAlpha(170);
        paint.StrokeWidth = size * 0.26f;
        canvas.DrawLine(neck, hem, paint);
        paint.StrokeWidth = size * 0.14f;
        canvas.DrawLine(hem, feet, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color;
        canvas.DrawCircle(head, size * 0.13f, paint);
        // Only those who lead in the passage get a mouth, even if they are silent at this very
        // moment.
        if (!sings) return;
        paint.Color = Paper;
        canvas.DrawCircle(head + new SKPoint(0, size * 0.05f), size * 0.035f, paint);
    }

    /// <summary>
    /// Lanes belong to the screen, so they skip the camera and are the same in each tile: 4 percent
    /// of the width apart at the top, in the corners at the bottom.
    /// </summary>
    private static void DrawLanes(SKCanvas canvas, SKPaint paint)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1;
        paint.Color = Ink.WithAlpha(140);
        canvas.DrawLine(Width * 0.48f, 0, 0, Height, paint);
        canvas.DrawLine(Width * 0.52f, 0, Width, Height, paint);
    }

    /// <summary>
    /// PlaceOf gives shares of the picture, so 0.5, 0.5 becomes 128, 72 within the tile.
    /// </summary>
    private static SKPoint At(Sight sight, Vector3 point)
    {
        Vector2 place = sight.PlaceOf(point);
        return new SKPoint(place.X * Width, place.Y * Height);
    }

    /// <summary>
    /// Expects channels from 0 to 1 and cuts fractions off, so 0.5 becomes 127. Alpha is dropped:
    /// the result is opaque.
    /// </summary>
    private static SKColor ColorOf(Color color) => new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255));
}
