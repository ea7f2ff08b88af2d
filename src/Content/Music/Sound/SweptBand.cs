namespace Velmo.Content.Music;

/// <summary>A band-pass whose frequency may move at any time. Its own frequency passes as it is.</summary>
internal struct SweptBand
{
    private double a1, a2, a3, width, first, second;

    public void Set(double frequency, double q)
    {
        double turn = Math.Clamp(frequency, 20, 0.45 * StereoSound.Rate) / StereoSound.Rate / 2;
        double g = Tone.Sine(turn) / Tone.Cosine(turn);
        width = 1 / q;
        a1 = 1 / (1 + g * (g + width));
        a2 = g * a1;
        a3 = g * a2;
    }

    public double Next(double x)
    {
        double v3 = x - second;
        double v1 = a1 * first + a2 * v3;
        double v2 = second + a2 * first + a3 * v3;
        first = 2 * v1 - first + 1e-25;
        second = 2 * v2 - second;
        return width * v1;
    }
}
