using System.Runtime.Intrinsics;

namespace Velmo.Content.Music;

/// <summary>
/// Resonators in a row, up to 20 kHz. Each hears what its neighbour gave one sample ago, as a wave wanders up a real throat; so all of them
/// can work at once, one in each lane of three vectors. The highest comes first: the low ones, at the end, swallow what was rounded off on
/// the way, which would be a hiss at 14 kHz else.
/// </summary>
internal sealed class Throat
{
    private const int Lanes = 8;

    /// <summary>The last vector has the resonances that the mouth moves.</summary>
    private const int Moving = 2 * Lanes;

    private static readonly double[] Fixed =
        [3950, 5050, 6200, 7600, 8800, 10_000, 11_200, 12_400, 13_600, 14_800, 16_000, 17_200, 18_400, 19_600, 20_800, 22_000];

    private static readonly double[] Widths = [230, 300, 420, 600, 800, 900];

    private readonly float[] input = new float[3 * Lanes];
    private readonly float[] last = new float[3 * Lanes];
    private readonly float[] before = new float[3 * Lanes];
    private readonly float[] lastStep = new float[Lanes];
    private readonly float[] beforeStep = new float[Lanes];
    private Vector256<float> y0, y1, y2, z0, z1, z2;

    /// <param name="ring">How far the fixed resonances come down towards the third: together they carry over a band.</param>
    public Throat(double resonance, double ring)
    {
        Array.Fill(input, 1);
        for (int i = 0; i < Fixed.Length; i++)
        {
            double frequency = (Fixed[i] - ring * (i < 2 ? 600 : 0)) * resonance;
            if (frequency > 21_000) continue;
            (double b, double c) = Resonator(frequency, Widths[Math.Min(i, Widths.Length - 1)]);
            Set(Fixed.Length - 1 - i, b, c);
        }
    }

    /// <summary>Samples by which the wave comes late.</summary>
    public static int Delay => 3 * Lanes - 1;

    /// <summary>Sends a stretch of sound through, while the mouth moves to new resonances.</summary>
    public void Run(Span<float> samples, double f1, double f2, double f3, double pitch)
    {
        (double b, double c) first = Resonator(f1, 60 + 0.07 * pitch);
        (double b, double c) second = Resonator(f2, 45 + 0.052 * f2 + 0.075 * pitch);
        (double b, double c) third = Resonator(f3, 0.075 * f3);
        Aim(0, third, samples.Length);
        Aim(1, second, samples.Length);
        Aim(2, first, samples.Length);

        Vector256<float> b0 = Vector256.Create(last), b1 = Vector256.Create(last, Lanes), b2 = Vector256.Create(last, 2 * Lanes);
        Vector256<float> c0 = Vector256.Create(before), c1 = Vector256.Create(before, Lanes), c2 = Vector256.Create(before, 2 * Lanes);
        Vector256<float> a0 = Vector256.Create(input), a1 = Vector256.Create(input, Lanes), a2 = Vector256.Create(input, 2 * Lanes);
        Vector256<float> stepB = Vector256.Create(lastStep), stepC = Vector256.Create(beforeStep);
        Vector256<int> shift = Vector256.Create(0, 0, 1, 2, 3, 4, 5, 6);
        foreach (ref float sample in samples)
        {
            Vector256<float> x0 = Vector256.Shuffle(y0, shift).WithElement(0, sample);
            Vector256<float> x1 = Vector256.Shuffle(y1, shift).WithElement(0, y0[7]);
            Vector256<float> x2 = Vector256.Shuffle(y2, shift).WithElement(0, y1[7]);
            b2 += stepB;
            c2 += stepC;
            a2 -= stepB + stepC;
            (z0, y0) = (y0, a0 * x0 + (b0 * y0 + c0 * z0));
            (z1, y1) = (y1, a1 * x1 + (b1 * y1 + c1 * z1));
            (z2, y2) = (y2, a2 * x2 + (b2 * y2 + c2 * z2));
            sample = y2[7];
        }

        Set(Moving, third.b, third.c);
        Set(Moving + 1, second.b, second.c);
        Set(Moving + 2, first.b, first.c);
    }

    private static (double B, double C) Resonator(double frequency, double width)
    {
        double radius = Tone.Exp(-Math.PI * width / StereoSound.Rate);
        return (2 * radius * Tone.Cosine(frequency / StereoSound.Rate), -radius * radius);
    }

    private void Set(int lane, double b, double c)
    {
        last[lane] = (float)b;
        before[lane] = (float)c;
        input[lane] = (float)(1 - b - c);
    }

    private void Aim(int resonance, (double B, double C) to, int samples)
    {
        int lane = Moving + resonance;
        // The first stretch begins where it should be.
        if (last[lane] == 0 && before[lane] == 0) Set(lane, to.B, to.C);
        lastStep[resonance] = ((float)to.B - last[lane]) / samples;
        beforeStep[resonance] = ((float)to.C - before[lane]) / samples;
    }
}
