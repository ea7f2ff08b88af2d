/*
 * Lays sounds out in a grid of eight columns, each cell a spectrogram under a line with the name
 * and the peak in decibels. Draw makes each sound in turn, and every cell has the same scales of
 * time and frequency, so cells can be compared.
 */
using SkiaSharp;

namespace Velmo.Content.Music;

/// <summary>Many short sounds on one picture: how long each is, how loud, and where it has its strength.</summary>
internal static class SoundSheet
{
    private const int Columns = 8, Width = 230, Height = 150, Heading = 18;

    /// <summary>Each cell shows so many seconds.</summary>
    private const double Span = 1;

    public static SKImage Draw(IReadOnlyList<KeyValuePair<string, Func<GameSound>>> sounds)
    {
        // Rounds up, so that 9 sounds get (9 + 7) / 8 = 2 rows.
        int rows = (sounds.Count + Columns - 1) / Columns;
        using SKSurface surface = SKSurface.Create(new SKImageInfo(Columns * Width, rows * (Height + Heading)));
        using var font = new SKFont(Lettering.Face, 12);
        using var paint = new SKPaint { Color = SKColors.Black };
        surface.Canvas.Clear(SKColors.White);
        for (int i = 0; i < sounds.Count; i++)
        {
            GameSound sound = sounds[i].Value();
            float x = i % Columns * Width, y = i / Columns * (Height + Heading);
            // A shorter sound leaves zeros at the end and a longer one is cut, which keeps the
            // time scale equal.
            var samples = new float[StereoSound.FrameAt(Span)];
            int frames = Math.Min(samples.Length, sound.Samples.Length / sound.Channels);
            // Only the first channel is drawn, while the peak below covers all channels and the
            // whole length.
            for (int j = 0; j < frames; j++) samples[j] = sound.Samples[j * sound.Channels];
            using SKBitmap picture = Spectrogram.Draw(samples, Width - 6, Height, 0, 9000, intervals: false);
            surface.Canvas.DrawBitmap(picture, new SKPoint(x, y + Heading), SKSamplingOptions.Default);
            float peak = sound.Samples.Max(Math.Abs);
            string label = $"{sounds[i].Key.Replace("SE_", "")} {Tone.Decibels(peak):0}";
            surface.Canvas.DrawText(label, x, y + 13, SKTextAlign.Left, font, paint);
        }

        return surface.Snapshot();
    }
}
