/*
 * Measures the spectrum of both sides added together, in thirds of an octave, and pulls it towards
 * a target curve with a row of peak filters. Measure only reads the sound and compares it with the
 * curve that Wanted draws. Correct measures once, then settles the filter gains by calculation
 * alone, and changes the sound in place only when they are final.
 */
namespace Velmo.Content.Music;

/// <summary>Brings the spectrum of a whole song towards what ears expect of a finished record.</summary>
internal static class Balance
{
    /// <summary>Middles of thirds of an octave, and where they should lie in decibels.</summary>
    private static readonly (double Frequency, double Level)[] Target =
        [(40, -5), (63, 0), (100, 0), (250, -3), (1000, -7), (4000, -12.5), (8000, -17), (16000, -27)];

    /// <summary>Two thirds of an octave apart.</summary>
    private static readonly double[] Bands = [45, 71, 113, 180, 286, 453, 720, 1143, 1814, 2880, 4572, 7257, 11520, 16000];

    /// <summary>
    /// At 48,000 frames a second a bin is 5.9 Hz wide, so even the third around 40 Hz, from 35.6 to
    /// 44.9 Hz, holds one. Half the window would leave that third empty.
    /// </summary>
    private const int Window = 8192;
    private const double Correction = 0.6;
    private const double Most = 7;

    /// <summary>Decibels of each third from 40 Hz to 16 kHz against the target, so that their mean error is 0.</summary>
    public static List<(double Frequency, double Level, double Error)> Measure(StereoSound sound)
    {
        var fourier = new Fourier(Window);
        var power = new double[Window / 2];
        var sum = new double[Window / 2];
        var middle = new float[Window];
        // A quarter of the song tells enough.
        for (int from = 0; from + Window <= sound.Length; from += 4 * Window)
        {
            for (int i = 0; i < Window; i++) middle[i] = sound.Left[from + i] + sound.Right[from + i];
            fourier.Measure(middle, power);
            for (int i = 0; i < sum.Length; i++) sum[i] += power[i];
        }

        var thirds = new List<(double Frequency, double Level, double Error)>();
        for (int k = 0; k <= 26; k++)
        {
            double frequency = 40 * Tone.PowerOf2(k / 3.0), edge = Tone.PowerOf2(1 / 6.0);
            double level = 0;
            int first = (int)Math.Ceiling(frequency / edge * Window / StereoSound.Rate);
            int last = (int)(frequency * edge * Window / StereoSound.Rate);
            for (int i = first; i <= last; i++) level += sum[i];
            // The tiny addend keeps the logarithm finite when a third is silent.
            thirds.Add((frequency, Tone.Decibels(Math.Sqrt(level + 1e-18)), 0));
        }

        // Overall loudness drops out here. The outermost thirds get an error too, but have no say
        // in the shift.
        double shift = thirds.Where(third => third.Frequency is > 60 and < 10_000).Average(third => third.Level - Wanted(third.Frequency));
        return [.. thirds.Select(third => (third.Frequency, third.Level - shift, third.Level - shift - Wanted(third.Frequency)))];
    }

    public static void Correct(StereoSound sound)
    {
        List<(double Frequency, double Level, double Error)> thirds = Measure(sound);
        var gains = new double[Bands.Length];
        // Neighbouring peaks overlap, so each round predicts what all filters of the last round do
        // together and moves the gains only part of the way.
        for (int round = 0; round < 12; round++)
        {
            Filter[] filters = Filters(gains);
            for (int i = 0; i < gains.Length; i++)
            {
                double error = 0, weight = 0;
                foreach ((double frequency, _, double before) in thirds)
                {
                    // A third counts fully at the band's middle, half at a third of an octave
                    // away, and not at all from two thirds on.
                    double near = Math.Max(0, 1 - 1.5 * Math.Abs(Tone.Log2(frequency / Bands[i])));
                    error += near * (before + filters.Sum(filter => filter.GainAt(frequency)));
                    weight += near;
                }

                // From a gain of 0, a mean error of +5 dB gives -3 dB; +20 dB would give -12 and
                // stops at -7.
                if (weight > 0) gains[i] = Math.Clamp(gains[i] - Correction * error / weight, -Most, Most);
            }
        }

        foreach (Filter filter in Filters(gains)) filter.Run(sound);
    }

    /// <summary>
    /// Draws straight lines over the logarithm of the frequency: 2000 Hz lies halfway between 1000
    /// and 4000, so it gets -9.75 dB. Beyond either end the outermost line simply goes on.
    /// </summary>
    public static double Wanted(double frequency)
    {
        int i = 1;
        while (i < Target.Length - 1 && Target[i].Frequency < frequency) i++;
        double part = Tone.Log2(frequency / Target[i - 1].Frequency) / Tone.Log2(Target[i].Frequency / Target[i - 1].Frequency);
        return Target[i - 1].Level + part * (Target[i].Level - Target[i - 1].Level);
    }

    private static Filter[] Filters(double[] gains) => [.. gains.Select((gain, i) => Filter.Peak(Bands[i], gain, 1.9))];
}
