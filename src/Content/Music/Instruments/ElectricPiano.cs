/*
 * Makes each stroke by letting a sine push its own phase, with a short high partial on top. Finish
 * then sways the whole stem between the sides, so the notes must be in it before.
 */
namespace Velmo.Content.Music;

/// <summary>A tine beside a pickup: soft notes are round, hard ones bark.</summary>
internal sealed class ElectricPiano : StruckInstrument
{
    protected override double Release => 0.06;

    protected override float[] Strike(int pitch, double strength)
    {
        double frequency = Tone.Frequency(pitch);
        var sound = new float[StereoSound.FrameAt(3)];
        // Halves with every two octaves: 1.1 seconds at pitch 60, 0.55 at 84.
        double fall = 1.1 * Tone.PowerOf2(-(pitch - 60) / 24.0);
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            double turn = frequency * time;
            // In radians, hence the division by Math.Tau below. At strength 1 it falls from 2.2
            // towards 0.2, so the bark fades into a rounder tone.
            double index = 0.2 + 2 * strength * Tone.Decay(time, 0.35);
            double tine = time < 0.3 ? 0.09 * strength * Tone.Sine(14 * turn) * Tone.Decay(time, 0.05) : 0;
            double level = 0.4 * Tone.Decay(time, fall) * Math.Min(1, time / 0.002);
            sound[i] = (float)(level * (Tone.Sine(turn + index * Tone.Sine(turn) / Math.Tau) + tine));
        }

        return sound;
    }

    /// <summary>The tremolo wanders from side to side.</summary>
    public override void Finish(StereoSound stem)
    {
        for (int i = 0; i < stem.Length; i += 64)
        {
            float swing = (float)(0.28 * Tone.Sine(4.6 * i / StereoSound.Rate));
            for (int j = i; j < Math.Min(stem.Length, i + 64); j++)
            {
                stem.Left[j] *= 1 + swing;
                stem.Right[j] *= 1 - swing;
            }
        }
    }
}
