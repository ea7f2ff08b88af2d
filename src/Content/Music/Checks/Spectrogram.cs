/*
 * Turns samples into a bitmap with time from left to right. For each column Draw measures the
 * power of one window, then looks up each row's frequency between two neighbouring bins and lets
 * Heat colour its decibels. The caller owns the bitmap and disposes it.
 */
using SkiaSharp;

namespace Velmo.Content.Music;

/// <summary>Draws how the strength of each pitch changes with time.</summary>
internal static class Spectrogram
{
    private const double Floor = -84;

    /// <summary>
    /// Fills the picture from the lowest frequency at the bottom to the highest at the top, in equal steps or equal intervals.
    /// </summary>
    public static SKBitmap Draw(ReadOnlySpan<float> samples, int width, int height, double low, double high, bool intervals)
    {
        var fourier = new Fourier(intervals ? 4096 : 1024);
        var power = new double[fourier.Size / 2];
        var picture = new SKBitmap(width, height);
        for (int x = 0; x < width; x++)
        {
            // As int the product would overflow: 10 million samples times column 2000 is 20
            // billion.
            int centre = (int)((long)samples.Length * x / width);
            // Near both ends the window stops moving, so that it stays within the samples.
            int from = Math.Clamp(centre - fourier.Size / 2, 0, Math.Max(0, samples.Length - fourier.Size));
            fourier.Measure(samples[from..], power);
            for (int y = 0; y < height; y++)
            {
                double place = (height - 1.0 - y) / height;
                // Halfway up, equal intervals from 35 to 16,000 give about 748 Hz, equal steps
                // about 8018. Intervals need a low above zero.
                double frequency = intervals ? low * Math.Pow(high / low, place) : low + (high - low) * place;
                double bin = frequency * fourier.Size / StereoSound.Rate;
                // Leaves room for the neighbour at first + 1.
                int first = Math.Min((int)bin, power.Length - 2);
                double level = power[first] + (bin - first) * (power[first + 1] - power[first]);
                picture.SetPixel(x, y, Heat((10 * Math.Log10(level + 1e-12) - Floor) / -Floor));
            }
        }

        return picture;
    }

    private static SKColor Heat(double value)
    {
        ReadOnlySpan<SKColor> colours =
            [new(0, 0, 4), new(50, 10, 94), new(130, 37, 129), new(210, 66, 105), new(251, 135, 97), new(252, 253, 191)];
        // The cap of 0.999 gives at most 4.995, so i + 1 stays within the six colours. A value of
        // 0.5 gives 2.5, halfway between the third and the fourth.
        double place = Math.Clamp(value, 0, 0.999) * (colours.Length - 1);
        int i = (int)place;
        double part = place - i;
        SKColor low = colours[i], high = colours[i + 1];
        return new SKColor(Mix(low.Red, high.Red), Mix(low.Green, high.Green), Mix(low.Blue, high.Blue));

        byte Mix(byte a, byte b) => (byte)(a + (b - a) * part);
    }
}
