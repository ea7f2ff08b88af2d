using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;
using Velmo.Content.Music;

namespace Velmo.Content.Movies;

/// <summary>Writes what is sung into the air of a place: five strings, on them a note for each syllable, and the words below.</summary>
internal sealed class WrittenTune
{
    private const int Strings = 5, Border = 90;

    /// <summary>Shares of the height: what counts the combo stands above.</summary>
    private const float Highest = 0.42f, Lowest = 0.53f, Words = 0.6f;

    private const float Size = 26;

    private readonly (SungNote Sung, float X, float Y)[] notes;
    private readonly SKColor color;
    private int written;
    private float free;

    /// <param name="wide">Pixels over which it is written from the first second to the last.</param>
    public WrittenTune(Score score, double start, double end, int wide, SKColor color)
    {
        int low = score.Voice.Min(static it => it.Note.Pitch), high = score.Voice.Max(static it => it.Note.Pitch);
        this.color = color;
        notes =
        [
            .. from it in score.Voice
            where it.Note.Time >= start - 0.05 && it.Note.Time < end - 0.05
            select (
                it, float.Lerp(Border, wide - Border, (float)((it.Note.Time - start) / (end - start))),
                SongFilm.Height * float.Lerp(Lowest, Highest, (float)(it.Note.Pitch - low) / Math.Max(1, high - low))),
        ];
    }

    public static void DrawStrings(SKCanvas canvas, int wide)
    {
        using var line = new SKPaint { Color = SKColors.White.WithAlpha(110), IsStroke = true, StrokeWidth = 2, IsAntialias = true };
        for (int i = 0; i < Strings; i++)
        {
            float y = MathF.Round(SongFilm.Height * float.Lerp(Highest, Lowest, i / (Strings - 1f)));
            canvas.DrawLine(0, y, wide, y, line);
        }
    }

    /// <summary>Adds whatever has begun since the last time.</summary>
    public void Write(SKCanvas canvas, double now)
    {
        var brush = new Brush(canvas);
        for (; written < notes.Length && notes[written].Sung.Note.Time <= now + 0.02; written++)
        {
            (SungNote sung, float x, float y) = notes[written];
            brush.Note(x, y, 30, SKColors.White, color);
            if (sung.Syllable == SungNote.Held) continue;
            // Quick words push each other on.
            float half = Brush.WidthOf(sung.Syllable, Size) / 2, middle = Math.Max(x, free + half);
            free = middle + half + (Size / 4);
            brush.Text(sung.Syllable, middle, SongFilm.Height * Words, Size, new SKColor(24, 16, 60, 170), outline: 7);
            brush.Text(sung.Syllable, middle, SongFilm.Height * Words, Size, SKColors.White);
        }
    }
}
