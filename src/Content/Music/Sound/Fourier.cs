/*
 * Measures how the power of a stretch of sound spreads over frequencies. The constructor prepares
 * the tables for one size, which must be a power of two, and Measure uses them for each stretch.
 * Measure works in place in buffers of the instance, so two threads can't share one.
 */
namespace Velmo.Content.Music;

/// <summary>The fast Fourier transform, for pictures and measurements.</summary>
internal sealed class Fourier
{
    private readonly double[] cos, sin, taper, real, imaginary;
    private readonly int[] order;

    public Fourier(int size)
    {
        Size = size;
        cos = new double[size / 2];
        sin = new double[size / 2];
        taper = new double[size];
        real = new double[size];
        imaginary = new double[size];
        order = new int[size];
        for (int i = 0; i < size / 2; i++) (cos[i], sin[i]) = (Tone.Cosine((double)i / size), -Tone.Sine((double)i / size));
        for (int i = 0; i < size; i++)
        {
            taper[i] = 0.5 - 0.5 * Tone.Cosine((double)i / size);
            // Reverses the bits of each index, building on the entry for i / 2, which is already
            // there. Size 8 gives 0, 4, 2, 6, 1, 5, 3, 7.
            order[i] = order[i / 2] / 2 + (i % 2 == 0 ? 0 : size / 2);
        }
    }

    public int Size { get; }

    /// <summary>The power of each band of Rate / Size hertz. A sine of height 1 gives 1 in the sum of its bands.</summary>
    public void Measure(ReadOnlySpan<float> samples, Span<double> power)
    {
        for (int i = 0; i < Size; i++)
        {
            real[order[i]] = i < samples.Length ? samples[i] * taper[i] : 0;
            imaginary[i] = 0;
        }

        for (int half = 1; half < Size; half *= 2)
        {
            int stride = Size / 2 / half;
            for (int start = 0; start < Size; start += 2 * half)
            {
                for (int i = start, turn = 0; i < start + half; i++, turn += stride)
                {
                    double re = real[i + half] * cos[turn] - imaginary[i + half] * sin[turn];
                    double im = real[i + half] * sin[turn] + imaginary[i + half] * cos[turn];
                    (real[i + half], imaginary[i + half]) = (real[i] - re, imaginary[i] - im);
                    (real[i], imaginary[i]) = (real[i] + re, imaginary[i] + im);
                }
            }
        }

        // A sine's mean square is 1/2 and the taper's is 3/8, and half the power lies in the
        // mirrored upper bands: 3/32 of Size squared, undone here.
        double scale = 32 / (3.0 * Size * Size);
        for (int i = 0; i < power.Length; i++) power[i] = (real[i] * real[i] + imaginary[i] * imaginary[i]) * scale;
    }
}
