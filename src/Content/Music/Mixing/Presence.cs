namespace Velmo.Content.Music;

/// <summary>How far the voice stands out of the band, where words are understood.</summary>
internal static class Presence
{
    private const int Hop = StereoSound.Rate / 10;

    /// <summary>Decibels between 300 and 3,400 Hz while someone sings: the middle value, and the lowest tenth.</summary>
    public static (double Middle, double Lowest) Measure(StereoSound singer, StereoSound others)
    {
        double[] voice = Powers(singer), band = Powers(others);
        double loud = voice.Max() / 300;
        List<double> differences = [];
        for (int i = 0; i < voice.Length; i++)
        {
            if (voice[i] > loud) differences.Add(Tone.Decibels(Math.Sqrt(voice[i] / (band[i] + 1e-12))));
        }

        differences.Sort();
        return (differences[differences.Count / 2], differences[differences.Count / 10]);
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
