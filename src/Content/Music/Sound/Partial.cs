using System.Runtime.Intrinsics;

namespace Velmo.Content.Music;

/// <summary>One sine of a struck sound: hertz, level, and the seconds in which it falls to 1/e.</summary>
internal readonly record struct Partial(double Frequency, double Level, double Fall)
{
    /// <summary>Adds sines that begin at zero and fade, four in each vector: every sample follows from the two before it.</summary>
    public static void AddAll(ReadOnlySpan<Partial> partials, Span<float> target)
    {
        Span<double> turn = stackalloc double[4], fade = stackalloc double[4], start = stackalloc double[4];
        for (int from = 0; from < partials.Length; from += 4)
        {
            turn.Clear();
            fade.Clear();
            start.Clear();
            for (int i = 0; i < 4 && from + i < partials.Length; i++)
            {
                (double frequency, double level, double fall) = partials[from + i];
                if (frequency > 0.45 * StereoSound.Rate) continue;
                double shrink = Tone.Decay(1.0 / StereoSound.Rate, fall);
                turn[i] = 2 * shrink * Tone.Cosine(frequency / StereoSound.Rate);
                fade[i] = -shrink * shrink;
                start[i] = level * shrink * Tone.Sine(frequency / StereoSound.Rate);
            }

            Vector256<double> turns = Vector256.Create<double>(turn), fades = Vector256.Create<double>(fade);
            Vector256<double> before = default, last = Vector256.Create<double>(start);
            foreach (ref float sample in target)
            {
                sample += (float)(last[0] + last[1] + (last[2] + last[3]));
                (before, last) = (last, turns * last + fades * before);
            }
        }
    }
}
