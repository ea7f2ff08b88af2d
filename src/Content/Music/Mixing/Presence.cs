namespace Velmo.Content.Music;

/// <summary>How far the voice stands out of the band, where words are understood.</summary>
internal static class Presence
{
    private const int Hop = StereoSound.Rate / 10;

    /// <summary>So far under its usual place a voice may sink before a hand at the fader lifts it, and so far it is lifted.</summary>
    private const double Slack = 2;
    private const double MostLift = 6.5;

    /// <summary>Decibels between 300 and 3,400 Hz while someone sings: the middle value, and the lowest tenth.</summary>
    public static (double Middle, double Lowest) Measure(StereoSound singer, StereoSound others)
    {
        double[] sung = [.. Differences(singer, others).Where(double.IsFinite).Order()];
        return (sung[sung.Length / 2], sung[sung.Length / 10]);
    }

    /// <summary>Lifts the singer where the others cover him.</summary>
    public static void Ride(StereoSound singer, StereoSound others)
    {
        double[] differences = Differences(singer, others);
        double[] sung = [.. differences.Where(double.IsFinite).Order()];
        double[] lifts = [.. differences.Select(over =>
            double.IsFinite(over) ? Math.Clamp(sung[sung.Length / 2] - Slack - over, 0, MostLift) : 0)];
        float last = 1;
        for (int i = 0; i < lifts.Length; i++)
        {
            // Each tenth of a second glides to the mean of itself and its neighbours.
            double lift = (lifts[Math.Max(0, i - 1)] + 2 * lifts[i] + lifts[Math.Min(lifts.Length - 1, i + 1)]) / 4;
            float next = (float)Tone.Gain(lift);
            for (int j = 0; j < Hop; j++)
            {
                float gain = last + (next - last) * Math.Min(1, 2f * j / Hop);
                singer.Left[i * Hop + j] *= gain;
                singer.Right[i * Hop + j] *= gain;
            }

            last = next;
        }
    }

    /// <summary>Decibels of the singer over the others for each tenth of a second; infinite where nobody sings.</summary>
    private static double[] Differences(StereoSound singer, StereoSound others)
    {
        double[] voice = Powers(singer), band = Powers(others);
        double loud = voice.Max() / 300;
        return [.. voice.Select((power, i) =>
            power > loud ? Tone.Decibels(Math.Sqrt(power / (band[i] + 1e-12))) : double.PositiveInfinity)];
    }

    private static double[] Powers(StereoSound sound)
    {
        var middle = new float[sound.Length];
        for (int i = 0; i < middle.Length; i++) middle[i] = (sound.Left[i] + sound.Right[i]) / 2;
        Filter.HighPass(300).Run(middle);
        Filter.LowPass(3400).Run(middle);
        var powers = new double[middle.Length / Hop];
        for (int i = 0; i < powers.Length * Hop; i++) powers[i / Hop] += middle[i] * middle[i] / Hop;
        return powers;
    }
}
