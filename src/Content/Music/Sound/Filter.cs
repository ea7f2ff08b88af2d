/*
 * Works out the five coefficients of a second-order filter and runs sound through it. The
 * factories turn frequency, q and gain into raw coefficients with the help of Angle, and Scaled
 * divides them by the leading one, so that the loops in Run need no division. A value holds
 * coefficients alone: the memory lives inside Run and begins at zero with each call, so a sound
 * has to go through in one piece.
 */
using System.Runtime.Intrinsics;

namespace Velmo.Content.Music;

/// <summary>A filter of two poles. Frequencies are in hertz, gains in decibels.</summary>
internal readonly record struct Filter(double B0, double B1, double B2, double A1, double A2)
{
    /// <summary>Keeps the memory of a silent filter away from numbers so small that processors slow down.</summary>
    private const double Whisper = 1e-25;

    public static Filter LowPass(double frequency, double q = 0.7071)
    {
        (double cos, double alpha) = Angle(frequency, q);
        return Scaled((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(double frequency, double q = 0.7071)
    {
        (double cos, double alpha) = Angle(frequency, q);
        return Scaled((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter Peak(double frequency, double gain, double q = 1)
    {
        (double cos, double alpha) = Angle(frequency, q);
        // Half the decibels go above the fraction and half below it. At the centre the gain is a *
        // a: 6 dB makes a 1.413 and the whole about 2.
        double a = Tone.Gain(gain / 2);
        return Scaled(1 + alpha * a, -2 * cos, 1 - alpha * a, 1 + alpha / a, -2 * cos, 1 - alpha / a);
    }

    public static Filter HighShelf(double frequency, double gain)
    {
        (double cos, double alpha) = Angle(frequency, 0.7071);
        double a = Tone.Gain(gain / 2), root = 2 * Math.Sqrt(a) * alpha;
        // At 0 Hz both sums are equal, which gives a gain of 1; at half the sample rate their
        // ratio is a * a, the full gain.
        return Scaled(
            a * (a + 1 + (a - 1) * cos + root), -2 * a * (a - 1 + (a + 1) * cos), a * (a + 1 + (a - 1) * cos - root),
            a + 1 - (a - 1) * cos + root, 2 * (a - 1 - (a + 1) * cos), a + 1 - (a - 1) * cos - root);
    }

    public void Run(Span<float> samples)
    {
        double first = 0, second = 0;
        foreach (ref float sample in samples)
        {
            double x = sample + Whisper;
            double y = B0 * x + first;
            // The order matters: first takes the old value of second, which holds what the sample
            // before left for the next one.
            first = B1 * x - A1 * y + second;
            second = B2 * x - A2 * y;
            sample = (float)y;
        }
    }

    /// <summary>Both sides at once, one in each half of a vector.</summary>
    public void Run(StereoSound sound)
    {
        float[] left = sound.Left, right = sound.Right;
        Vector128<double> first = default, second = default;
        Vector128<double> b0 = Vector128.Create(B0), b1 = Vector128.Create(B1), b2 = Vector128.Create(B2);
        Vector128<double> a1 = Vector128.Create(A1), a2 = Vector128.Create(A2), whisper = Vector128.Create(Whisper);
        for (int i = 0; i < left.Length && i < right.Length; i++)
        {
            Vector128<double> x = Vector128.Create(left[i], (double)right[i]) + whisper;
            Vector128<double> y = b0 * x + first;
            first = b1 * x - a1 * y + second;
            second = b2 * x - a2 * y;
            left[i] = (float)y[0];
            right[i] = (float)y[1];
        }
    }

    /// <summary>How much a frequency gains, in decibels.</summary>
    public double GainAt(double frequency)
    {
        double turn = frequency / StereoSound.Rate;
        double c1 = Tone.Cosine(turn), s1 = Tone.Sine(turn), c2 = Tone.Cosine(2 * turn), s2 = Tone.Sine(2 * turn);
        // Squared lengths of numerator and denominator at this angle of the unit circle. The sine
        // parts may keep either sign, since squaring drops it.
        double above = Square(B0 + B1 * c1 + B2 * c2) + Square(B1 * s1 + B2 * s2);
        double below = Square(1 + A1 * c1 + A2 * c2) + Square(A1 * s1 + A2 * s2);
        return Tone.Decibels(Math.Sqrt(above / below));
    }

    private static double Square(double x) => x * x;

    private static (double Cos, double Alpha) Angle(double frequency, double q)
    {
        // Capped at 23,520 Hz, since beyond half the sample rate the sine, and alpha with it,
        // would turn negative and the output would grow without end.
        double turn = Math.Min(frequency, 0.49 * StereoSound.Rate) / StereoSound.Rate;
        return (Tone.Cosine(turn), Tone.Sine(turn) / (2 * q));
    }

    private static Filter Scaled(double b0, double b1, double b2, double a0, double a1, double a2) =>
        new(b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);
}
