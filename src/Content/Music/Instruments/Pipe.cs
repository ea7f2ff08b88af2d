/*
 * Plays each note straight into the stem, sample by sample, as a sum of partials plus noise
 * filtered around the second one. Phase, filter and noise start anew with each note.
 */
namespace Velmo.Content.Music;

/// <summary>A wind instrument: a few partials, breath around the second, and a vibrato that comes late.</summary>
internal sealed class Pipe(double[] partials, double breath, double attack, double vibrato) : Instrument
{
    private const double Release = 0.045;

    public override void Play(in Note note, StereoSound stem)
    {
        double frequency = Tone.Frequency(note.Pitch);
        int start = StereoSound.FrameAt(note.Time);
        // Leaves 0.27 seconds for the release, cut at the stem's end; a note that starts beyond it
        // gets no frames.
        int frames = Math.Min(StereoSound.FrameAt(note.Length + 6 * Release), stem.Length - start);
        var noise = new Noise(note.Step + 1);
        var air = new SweptLowPass();
        air.Set(2 * frequency, 6);
        double turn = 0, low = 0;
        for (int i = 0; i < frames; i++)
        {
            double time = (double)i / StereoSound.Rate;
            // The vibrato sets in after 0.2 seconds and is full at 0.45.
            double grown = Math.Clamp((time - 0.2) / 0.25, 0, 1) * Tone.Sine(5.1 * time);
            // Players reach a note from a little below.
            turn += frequency * (1 + 0.00058 * (vibrato * grown - 30 * Tone.Decay(time, 0.02))) / StereoSound.Rate;
            double wave = 0;
            for (int k = 0; k < partials.Length; k++)
            {
                if (partials[k] != 0) wave += partials[k] * Tone.Sine((k + 1) * turn);
            }

            double white = noise.Next();
            // Taking away its own slow average rids the breath of its lowest tones.
            double hiss = air.Next(white) - low;
            low += 0.05 * (hiss - low);
            double held = time < note.Length ? 1 : Tone.Decay(time - note.Length, Release);
            double level = Math.Min(1, time / attack) * (1 + 0.12 * grown) * held;
            float sample = (float)(0.35 * note.Strength * level * (wave + breath * hiss));
            // Skips only after the state has moved on, so a note that began before the stem enters
            // in mid-course.
            if (start + i < 0) continue;
            stem.Left[start + i] += sample;
            stem.Right[start + i] += sample;
        }
    }
}
