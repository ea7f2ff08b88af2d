namespace Velmo.Content.Music;

/// <summary>Listens to a voice alone: is it in tune, and does it come in time?</summary>
internal static class SungPitch
{
    /// <summary>Two waves of vibrato, over which its ups and downs cancel.</summary>
    private const double Window = 0.36;

    /// <summary>The mean and the worst error of long notes in cents, and the mean error of vowels in milliseconds.</summary>
    public static (double Mean, double Worst, double Onset) Measure(IReadOnlyList<SungNote> lead, ReadOnlySpan<float> voice)
    {
        var errors = new List<double>();
        var onsets = new List<double>();
        for (int i = 0; i < lead.Count; i++)
        {
            Note note = lead[i].Note;
            if (note.Length > 0.25 + Window) errors.Add(Math.Abs(ErrorOf(voice, note)));
            bool clear = lead[i].Syllable is [('k' or 't' or 'p' or 's'), ('a' or 'e' or 'o')];
            if (clear && note.Length > 0.12) onsets.Add(OnsetOf(voice, note));
        }

        return (errors.Average(), errors.Max(), Math.Abs(onsets.Average()));
    }

    private static double ErrorOf(ReadOnlySpan<float> voice, in Note note)
    {
        double from = note.Time + 0.16, sum = 0;
        int count = 0;
        for (double time = from; time < Math.Min(from + Window, note.EndTime - 0.08); time += 0.01, count++)
            sum += 1200 * Tone.Log2(FrequencyAt(voice, StereoSound.FrameAt(time), Tone.Frequency(note.Pitch)) / Tone.Frequency(note.Pitch));
        return sum / Math.Max(1, count);
    }

    /// <summary>The shift by which the sound is most like itself, near an expected one.</summary>
    public static double FrequencyAt(ReadOnlySpan<float> voice, int frame, double expected)
    {
        double period = StereoSound.Rate / expected;
        int low = (int)(period * 0.94), high = (int)(period * 1.06) + 1;
        Span<double> likeness = stackalloc double[high - low + 1];
        int best = 1;
        for (int shift = low; shift <= high; shift++)
        {
            double sum = 0, energy = 0;
            for (int i = frame - 512; i < frame + 512; i++)
            {
                double later = voice[i + shift];
                sum += voice[i] * later;
                energy += later * later;
            }

            likeness[shift - low] = sum / Math.Sqrt(energy + 1e-12);
            if (shift > low && shift < high && likeness[shift - low] > likeness[best]) best = shift - low;
        }

        // The top of the parabola through three neighbours lies between two samples.
        double a = likeness[best - 1], b = likeness[best], c = likeness[best + 1];
        double part = a - 2 * b + c == 0 ? 0 : 0.5 * (a - c) / (a - 2 * b + c);
        return StereoSound.Rate / (low + best + part);
    }

    /// <summary>Milliseconds from the note to the moment when its vowel has half of its height.</summary>
    private static double OnsetOf(ReadOnlySpan<float> voice, in Note note)
    {
        int start = StereoSound.FrameAt(note.Time);
        var low = new OnePole(1200);
        Span<double> levels = stackalloc double[120];
        for (int i = 0; i < levels.Length * 48; i++)
        {
            double x = low.Next(voice[start - 40 * 48 + i]);
            levels[i / 48] += x * x;
        }

        double height = 0;
        foreach (double level in levels[70..110]) height += level / 40;
        for (int i = 110; i > 4; i--)
        {
            // Five milliseconds hold a whole wave of a high voice.
            if (levels[i] + levels[i - 1] + levels[i - 2] + levels[i - 3] + levels[i - 4] < 5 * height / 4) return i - 2 - 40;
        }

        return -40;
    }
}
