/*
 * Draws a chart into one image of ten strips, each a tenth of the song, read upwards and then from
 * left to right. The static Draw parses the text, paints everything on the surface and returns a
 * snapshot. At turns a time of the song and a lane into pixels for all the drawing methods, while
 * the chart and HoldPath count without the lead-in, so it must be added before At is called. One
 * paint is shared, and whoever draws sets its colour first.
 */
using SkiaSharp;
using Velmo.Content.Music;
using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>A chart as the player meets it, from the bottom up in strips, with the melody and its words beside it.</summary>
internal sealed class ChartPicture : IDisposable
{
    private const int Strips = 10, StripHeight = 1500, Top = 60;
    private const float LaneWidth = 13, TuneWidth = 70, Gap = 22;
    /// <summary>
    /// Twelve lanes, the column for the tune and a gap: 156 + 70 + 22 = 248 pixels.
    /// </summary>
    private const float StripWidth = (12 * LaneWidth) + TuneWidth + Gap;

    private static readonly SKColor Night = new(0x22, 0x24, 0x3A), Line = new(0x3A, 0x3E, 0x5C), Ink = new(0xE8, 0xEA, 0xFF);
    private static readonly SKColor Tap = new(0x5C, 0xC8, 0xFF), Flick = new(0xFF, 0x6F, 0xA8);
    private static readonly SKColor Hold = new(0x4F, 0xE0, 0xA8), Critical = new(0xFF, 0xC9, 0x3C);

    private readonly Score score;
    private readonly Chart chart;
    private readonly double secondsPerStrip;
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo((int)(Strips * StripWidth) + 40, StripHeight + Top + 20));
    private readonly SKPaint paint = new() { IsAntialias = true };

    private ChartPicture(Score score, string text)
    {
        this.score = score;
        chart = ChartReader.Read(text);
        secondsPerStrip = score.Length / Strips;
    }

    public static SKImage Draw(Score score, string text, string title)
    {
        using var picture = new ChartPicture(score, text);
        picture.Draw(title);
        // The snapshot is taken before the using statement disposes of the surface, and the image
        // then belongs to the caller.
        return picture.surface.Snapshot();
    }

    public void Dispose()
    {
        surface.Dispose();
        paint.Dispose();
    }

    /// <summary>Seconds of the song, as everywhere in this class; a chart counts from bar 0.</summary>
    private double TimeOf(NoteInfo point) => chart.TimeOf(point) + score.Page.LeadIn;

    private SKPoint At(double time, float lane)
    {
        // In a song of 100 s a strip lasts 10 s, so 25 s falls in strip 2, halfway up: x is 20 + 2
        // × 248 = 516 for lane 0 and y is 60 + 750 = 810. The clamp keeps the very end of the song
        // at the top of the last strip instead of opening an eleventh.
        int strip = Math.Clamp((int)(time / secondsPerStrip), 0, Strips - 1);
        return new SKPoint(20 + (strip * StripWidth) + (lane * LaneWidth),
            (float)(Top + (StripHeight * (1 - ((time / secondsPerStrip) - strip)))));
    }

    private void Draw(string title)
    {
        surface.Canvas.Clear(Night);
        List<ChartNote> notes = chart.Join(ChartCheck.TicksPerBar);
        Text($"{title}   {notes.Count} notes, {notes.Sum(note => note.JudgedCount)} judged", 20, 36, 24);
        DrawGrid();
        DrawTune();
        // Bands of holds come first, so that the heads of all notes lie on top of them.
        foreach (ChartNote note in notes.Where(note => note.End is not null)) DrawHold(note);
        foreach (ChartNote note in notes) DrawNote(note.Start);
        foreach (EventInfo mark in chart.Events)
        {
            SKPoint place = At(chart.Tempo.GetTimeFromBar(mark.Bar, mark.BarProgress) + score.Page.LeadIn, 0);
            Text(mark.EventType.ToString(), place.X + (4 * LaneWidth), place.Y - 3, 13);
        }
    }

    private void DrawGrid()
    {
        for (int strip = 0; strip < Strips; strip++)
        {
            for (int lane = 0; lane <= 12; lane += 2) Box(20 + (strip * StripWidth) + (lane * LaneWidth), Top, 1, StripHeight, Line);
        }

        for (int step = 0; step < score.Sections[^1].EndStep; step += Score.StepsPerBeat)
        {
            bool isBar = step % Score.StepsPerBar == 0;
            SKPoint place = At(score.Tempo.TimeOf(step), 0);
            Box(place.X, place.Y, 12 * LaneWidth, isBar ? 2 : 0.7f, isBar ? new SKColor(0x70, 0x76, 0xA0) : Line);
        }

        foreach (Section section in score.Sections)
        {
            SKPoint place = At(section.Time, 12);
            Text(section.Kind.ToString().ToLowerInvariant(), place.X + 4, place.Y - 4, 13);
        }
    }

    private void DrawTune()
    {
        // The lead comes first and in the colour of the grid, so that the sung notes, drawn later,
        // cover it where both agree.
        IEnumerable<(Note Note, SKColor Color)> tune =
        [
            .. score.Lead.Select(note => (note, Line)), .. score.Voice.Select(sung => (sung.Note, Critical)),
        ];
        foreach ((Note note, SKColor color) in tune)
        {
            SKPoint from = At(note.Time, 12), to = At(Math.Min(note.EndTime, note.Time + secondsPerStrip), 12);
            // Later means higher up, so y shrinks with time. A note that runs into the next strip
            // has ends with different x, and their distance in y means nothing; it gets a stub of
            // 8 pixels.
            float height = from.X == to.X ? from.Y - to.Y : 8;
            // Pitch becomes a place across the column and wraps every 40: pitch 60 stands 20 × 58
            // / 40 = 29 pixels in, as does pitch 100. One pixel less in height parts repeated
            // notes.
            Box(from.X + 6 + ((note.Pitch % 40) * (TuneWidth - 12) / 40f), from.Y - height, 4, height - 1, color);
        }

        foreach (SungNote sung in score.Voice)
        {
            SKPoint place = At(sung.Note.Time, 12);
            Text(sung.Syllable, place.X + TuneWidth - 6, place.Y + 2, 9);
        }
    }

    private void DrawHold(ChartNote note)
    {
        var path = new HoldPath(chart, note);
        paint.Color = (note.Start.Type == NoteType.Critical ? Critical : Hold).WithAlpha(110);
        // A band is built of thin slices, since its edges may curve. In a song of 200 s a strip
        // lasts 20 s, so 0.01 s is 0.75 pixels and slices of 1.2 overlap. The colour is set once
        // before the loop, so nothing in it may change the paint.
        for (double time = path.Time; time < path.EndTime; time += 0.01)
        {
            (double left, double right) = path.At(time);
            SKPoint place = At(time + score.Page.LeadIn, (float)left);
            surface.Canvas.DrawRect(place.X, place.Y - 1.2f, (float)(right - left) * LaneWidth, 1.2f, paint);
        }

        foreach (NoteInfo point in note.Points.Where(point => point.Category == NoteCategory.Connection))
        {
            // The path wants the chart's own time, while the place on the picture needs the
            // lead-in as well; hence the two different calls.
            double centre = path.CentreAt(chart.TimeOf(point));
            SKPoint place = At(TimeOf(point), (float)centre);
            paint.Color = Ink;
            surface.Canvas.DrawCircle(place.X, place.Y, 3.5f, paint);
        }

        DrawNote(note.End!);
    }

    private void DrawNote(NoteInfo note)
    {
        SKPoint place = At(TimeOf(note), note.Lane);
        bool isHold = note.LongNo != NoteInfo.NoLong;
        // The first match wins: a critical flick is coloured as a flick, and a critical end of a
        // hold as critical.
        SKColor color = note.Category == NoteCategory.Flick ? Flick : note.Type == NoteType.Critical ? Critical : isHold ? Hold : Tap;
        float width = note.Width * LaneWidth;
        paint.Color = color;
        surface.Canvas.DrawRoundRect(place.X + 1, place.Y - 3.5f, width - 2, 7, 3, 3, paint);
        if (note.Category != NoteCategory.Flick) return;

        // Shifts only the arrow's tip, by 9 pixels to the side of the flick; any other direction
        // points straight up.
        int lean = note.Direction switch { NoteDirection.Left => -1, NoteDirection.Right => 1, _ => 0 };
        using var builder = new SKPathBuilder();
        float middle = place.X + (width / 2);
        builder.MoveTo(middle - 6, place.Y - 5);
        builder.LineTo(middle + (9 * lean), place.Y - 15);
        builder.LineTo(middle + 6, place.Y - 5);
        using SKPath arrow = builder.Detach();
        surface.Canvas.DrawPath(arrow, paint);
    }

    private void Box(float x, float y, float width, float height, SKColor color)
    {
        paint.Color = color;
        surface.Canvas.DrawRect(x, y, width, height, paint);
    }

    private void Text(string text, float x, float y, float size)
    {
        using var font = new SKFont(Lettering.Face, size);
        paint.Color = Ink;
        surface.Canvas.DrawText(text, x, y, SKTextAlign.Left, font, paint);
    }
}
