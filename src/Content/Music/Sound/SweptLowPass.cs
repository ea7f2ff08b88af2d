/*
 * Set renews only the coefficients and Next carries the memory on, so the frequency can change
 * between samples; Set has to come first, since coefficients of zero let nothing through.
 */
namespace Velmo.Content.Music;

/// <summary>A low-pass whose frequency may move at any time without a click.</summary>
internal struct SweptLowPass
{
    private double a1, a2, a3, first, second;

    public void Set(double frequency, double q)
    {
        // The clamp and the half angle keep the tangent below finite and positive.
        double turn = Math.Clamp(frequency, 20, 0.45 * StereoSound.Rate) / StereoSound.Rate / 2;
        double g = Tone.Sine(turn) / Tone.Cosine(turn);
        a1 = 1 / (1 + g * (g + 1 / q));
        a2 = g * a1;
        a3 = g * a2;
    }

    public double Next(double x)
    {
        double v3 = x - second;
        double v1 = a1 * first + a2 * v3;
        double v2 = second + a2 * first + a3 * v3;
        first = 2 * v1 - first;
        second = 2 * v2 - second + 1e-25;
        return v2;
    }
}
