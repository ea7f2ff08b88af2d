/*
 * Measures the level of 128 bands in 1024 successive samples. The constructor prepares the taper
 * and the turning factors once; Measure weights the samples, stores them in bit-reversed order,
 * lets Transform turn them into frequency bins in place, and sums the power in each band. The bins
 * are scratch space of the instance, so two calls on it must not overlap.
 */
namespace Velmo.Engine;

/// <summary>Splits a short stretch of sound into bands of equal width.</summary>
internal sealed class Spectrum
{
    public const int Frames = 1024;
    public const int Bands = 128;

    /// <summary>
    /// Real samples give a mirrored upper half, so only the first 512 bins are used: 512 / 128 = 4
    /// per band.
    /// </summary>
    private const int BinsPerBand = Frames / 2 / Bands;

    private readonly double[] taper = new double[Frames];
    private readonly Complex[] turns = new Complex[Frames / 2];
    private readonly Complex[] bins = new Complex[Frames];

    public Spectrum()
    {
        for (int i = 0; i < Frames; i++) taper[i] = 0.5 - 0.5 * Math.Cos(Math.Tau * i / Frames);
        for (int i = 0; i < turns.Length; i++) turns[i] = Complex.FromPolarCoordinates(1, -Math.Tau * i / Frames);
    }

    public void Measure(ReadOnlySpan<float> samples, Span<float> levels)
    {
        for (int i = 0; i < Frames; i++) bins[Reversed(i)] = samples[i] * taper[i];
        Transform();

        // The taper spreads a pure tone over three bins, whose powers add up to 3/32 of (amplitude × frames)².
        const double scale = 32 / (3.0 * Frames * Frames);
        for (int band = 0; band < Math.Min(levels.Length, Bands); band++)
        {
            double power = 0;
            for (int i = 0; i < BinsPerBand; i++)
            {
                Complex bin = bins[band * BinsPerBand + i];
                power += bin.Real * bin.Real + bin.Imaginary * bin.Imaginary;
            }

            // A tone of amplitude 1 on bin 5 spreads over bins 4 to 6, all in band 1, which reads
            // 1. On bin 4 it also reaches band 0, and both read less.
            levels[band] = (float)Math.Min(Math.Sqrt(power * scale), 1);
        }
    }

    /// <summary>The fast Fourier transform, in place, from samples in bit-reversed order.</summary>
    private void Transform()
    {
        for (int half = 1; half < Frames; half *= 2)
        {
            // With half = 1 only turns[0] is used; with half = 512 the stride is 1 and all 512
            // are.
            int stride = Frames / 2 / half;
            for (int start = 0; start < Frames; start += 2 * half)
            {
                for (int i = 0; i < half; i++)
                {
                    Complex even = bins[start + i];
                    Complex odd = bins[start + i + half] * turns[i * stride];
                    bins[start + i] = even + odd;
                    bins[start + i + half] = even - odd;
                }
            }
        }
    }

    private static int Reversed(int index)
    {
        int reversed = 0;
        // Ten bits swap ends: 1 becomes 512, 3 becomes 768.
        for (int bit = 1; bit < Frames; bit *= 2, index >>= 1) reversed = reversed << 1 | index & 1;
        return reversed;
    }
}
