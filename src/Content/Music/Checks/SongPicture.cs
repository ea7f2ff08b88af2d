/*
 * Draws one song on a canvas of 2400 by 1400 pixels, with panels for notes, drums, spectrum,
 * loudness and thirds of an octave from top to bottom. The static Draw makes an instance that
 * holds the surface and one shared paint, lets the panel methods draw in turn, and takes a
 * snapshot before the instance is disposed. X turns seconds into pixels for the panels with a time
 * axis, so what sounds together stands in one column; the thirds have a scale of their own.
 */
using SkiaSharp;

namespace Velmo.Content.Music;

/// <summary>
/// A song at a glance: sections, chords, all notes, spectrum and loudness, so that a flat, muddy or empty passage stands out.
/// </summary>
internal sealed class SongPicture : IDisposable
{
    private const int Width = 2400;
    private const int Left = 60;
    private const int Right = 20;
    /// <summary>
    /// No panel may run into the next: the roll fills 90 to 550, the drums 560 to 650, the spectrum
    /// 665 to 1045, the loudness 1060 to 1170 and the thirds 1195 to 1385.
    /// </summary>
    private const int RollTop = 90, RollHeight = 460;
    private const int DrumTop = 560, DrumHeight = 90;
    private const int SpectrumTop = 665, SpectrumHeight = 380;
    private const int LoudnessTop = 1060, LoudnessHeight = 110;
    private const int ThirdsTop = 1195, ThirdsHeight = 190;
    private const int Height = 1400;

    private static readonly SKColor Ink = new(0x44, 0x44, 0x66);
    private static readonly SKColor Mist = new(0xDF, 0xE3, 0xEE);
    private static readonly SKColor Rose = new(0xFF, 0x55, 0x99);
    private static readonly SKColor Sun = new(0xFF, 0xBB, 0x00);
    private static readonly SKColor Mint = new(0x00, 0xCC, 0xBB);
    private static readonly SKColor Blue = new(0x54, 0x68, 0xFF);

    private readonly Score score;
    private readonly MixedSong song;
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height));
    private readonly SKPaint paint = new() { IsAntialias = true };

    private SongPicture(Score score, MixedSong song) => (this.score, this.song) = (score, song);

    private SKCanvas Canvas => surface.Canvas;

    public static SKImage Draw(Score score, MixedSong song, SoundReport report)
    {
        using var picture = new SongPicture(score, song);
        picture.Draw(report);
        return picture.surface.Snapshot();
    }

    public void Dispose()
    {
        surface.Dispose();
        paint.Dispose();
    }

    private void Draw(SoundReport report)
    {
        Canvas.Clear(SKColors.White);
        SongPage page = score.Page;
        // A tempo that comes back is named once: 120, 140, 120 gives "120 → 140".
        string tempo = string.Join(" → ", page.Form.Select(part => part.Tempo).Distinct());
        Text($"{page.Title}   {page.Unit}, {page.Style.Name}, {page.Key.Name}, {tempo} a minute, {score.Length:0.0} s", Left, 36, 28);
        DrawSpectrum();
        DrawRoll();
        DrawDrums();
        DrawLoudness();
        DrawThirds();
        IEnumerable<string> faults = ScoreReport.Of(score).Faults().Concat(report.Faults());
        Text(string.Join(" · ", faults.DefaultIfEmpty("all measures within their targets")), Left + 700, ThirdsTop + 40, 20);
        // Comes last so that the section lines lie over the panels; the spectrum's bitmap would
        // cover them otherwise.
        DrawSections();
    }

    /// <summary>
    /// The song fills 2320 pixels: in one of 100 s, second 50 lies at 60 + 1160 = 1220. The
    /// spectrum has the same left edge and width, which keeps it in step.
    /// </summary>
    private float X(double time) => (float)(Left + time / score.Length * (Width - Left - Right));

    private void DrawSections()
    {
        foreach (Section section in score.Sections)
        {
            Box(X(section.Time), RollTop - 34, 1.5f, LoudnessTop + LoudnessHeight - RollTop + 34, Ink);
            Text(section.Kind.ToString().ToLowerInvariant(), X(section.Time) + 5, RollTop - 18, 18);
        }
    }

    private void DrawRoll()
    {
        const int lowest = 28, highest = 96;
        const float row = (float)RollHeight / (highest - lowest);
        for (int pitch = lowest; pitch < highest; pitch++)
        {
            // Marks the lower edge of each C from 36 to 84, before any note is drawn, so that
            // notes lie on top.
            if (pitch % 12 == 0) Box(Left, Y(pitch) + row, Width - Left - Right, 1, Mist);
        }

        // Band notes come first and mostly transparent, so that bass, lead, counter and voice stay
        // readable over them.
        foreach (BandPart part in score.Band)
        {
            foreach (Note note in part.Notes) Bar(note, new SKColor(0xB0, 0xBD, 0xC8, 90));
        }

        foreach (Note note in score.Bass) Bar(note, Blue);
        foreach (Note note in score.Lead) Bar(note, Sun);
        foreach (Note note in score.Counter) Bar(note, Mint);
        foreach (SungNote sung in score.Voice)
        {
            Bar(sung.Note, Rose);
            Text(sung.Syllable, X(sung.Note.Time), Y(sung.Note.Pitch) - 2, 10);
        }

        foreach (ChordSpan chord in score.Chords) Text(chord.Chord.Name, X(chord.Time) + 2, RollTop + RollHeight - 2, 10);

        // Pitch 95 has the top row and 28 the lowest, 67 rows of about 6.8 pixels further down. A
        // pitch outside this range lands outside the panel.
        float Y(int pitch) => RollTop + (highest - 1 - pitch) * row;

        // The pixel taken from the width parts repeated notes, and the minimum of 2 keeps very
        // short ones visible.
        void Bar(in Note note, SKColor colour) =>
            Box(X(note.Time), Y(note.Pitch), Math.Max(2, X(note.EndTime) - X(note.Time) - 1), row - 1, colour);
    }

    private void DrawDrums()
    {
        Drum[] drums = Enum.GetValues<Drum>();
        float row = (float)DrumHeight / drums.Length;
        // The row follows from the enum's number, so the numbers must run from 0 without gaps.
        // Weak hits stay visible: strength 0 has alpha 60, 0.5 has 157, and 1 or more has 255.
        foreach (DrumHit hit in score.Drums)
            Box(X(hit.Time), DrumTop + (drums.Length - 1 - (int)hit.Drum) * row, 2, row - 1,
                Ink.WithAlpha((byte)(60 + 195 * Math.Min(1, hit.Strength))));
    }

    private void DrawSpectrum()
    {
        var middle = new float[song.Sound.Length];
        for (int i = 0; i < middle.Length; i++) middle[i] = (song.Sound.Left[i] + song.Sound.Right[i]) / 2;
        using SKBitmap picture = Spectrogram.Draw(middle, Width - Left - Right, SpectrumHeight, 35, 16_000, intervals: true);
        Canvas.DrawBitmap(picture, new SKPoint(Left, SpectrumTop), SKSamplingOptions.Default);
        foreach (int frequency in (ReadOnlySpan<int>)[100, 1000, 10_000])
        {
            // Repeats the spectrogram's scale, so 35 and 16,000 must change in both places. 1000
            // Hz lies at 3.35 / 6.13 = 0.55 of the height.
            double height = Math.Log(frequency / 35.0) / Math.Log(16_000 / 35.0);
            Text(frequency < 1000 ? "100" : $"{frequency / 1000}k", 16, SpectrumTop + SpectrumHeight * (float)(1 - height), 16);
        }
    }

    /// <summary>From -32 to -8 LUFS over three seconds, with the target as a line.</summary>
    private void DrawLoudness()
    {
        double[] curve = Loudness.Curve(song.Sound);
        // The curve has ten values a second, so 30 of them make three seconds, and the bar stands
        // at their middle. They are averaged before the change to LUFS, not after it.
        for (int i = 0; i + 30 < curve.Length; i++)
        {
            double level = Loudness.ToLufs(curve[i..(i + 30)].Average());
            float height = LoudnessHeight * (float)Math.Clamp((level + 32) / 24, 0, 1);
            Box(X((i + 15) / 10.0), LoudnessTop + LoudnessHeight - height, 2, height, Mint);
        }

        // -14 lies at (-14 + 32) / 24 = 0.75 of the height, a quarter below the top.
        Box(Left, LoudnessTop + LoudnessHeight * 0.25f, Width - Left - Right, 1, Ink);
        Text("-14", 16, LoudnessTop + LoudnessHeight * 0.25f + 6, 16);
    }

    private void DrawThirds()
    {
        List<(double Frequency, double Level, double Error)> thirds = Balance.Measure(song.Sound);
        for (int i = 0; i < thirds.Count; i++)
        {
            float x = Left + 24 * i;
            float wanted = Y(Balance.Wanted(thirds[i].Frequency));
            // The panel spans 40 dB, from 5 at its top to -35, so 8 of them make a box from 4 dB
            // over the target to 4 under it. The mark turns rose at the same limit of 4.
            Box(x, wanted - ThirdsHeight * 4 / 40f, 22, ThirdsHeight * 8 / 40f, Mist);
            Box(x, Y(thirds[i].Level) - 2, 22, 4, Math.Abs(thirds[i].Error) > 4 ? Rose : Mint);
            if (i % 4 == 0) Text($"{thirds[i].Frequency:0}", x, ThirdsTop + ThirdsHeight + 10, 12);
        }

        static float Y(double level) => ThirdsTop + ThirdsHeight * (float)((5 - level) / 40);
    }

    private void Box(float x, float y, float width, float height, SKColor colour)
    {
        paint.Color = colour;
        Canvas.DrawRect(x, y, width, height, paint);
    }

    private void Text(string text, float x, float y, float size)
    {
        paint.Color = Ink;
        using var font = new SKFont(Lettering.Face, size);
        Canvas.DrawText(text, x, y, SKTextAlign.Left, font, paint);
    }
}
