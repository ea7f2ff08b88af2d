namespace Velmo.Content.Music;

/// <summary>A guitar amplifier: it bends the sum of all strings twice, and its speaker holds back what is shrill.</summary>
internal static class Amplifier
{
    public static void Run(StereoSound stem, double drive)
    {
        Filter.HighPass(110).Run(stem);
        Filter.Peak(750, 4).Run(stem);
        Bend(stem.Left, (float)drive);
        Bend(stem.Right, (float)drive);
        Filter.HighPass(90).Run(stem);
        Filter.Peak(400, -3).Run(stem);
        Filter.Peak(2600, 4).Run(stem);
        Filter.LowPass(5200).Run(stem);
        Filter.LowPass(5200).Run(stem);
    }

    private static void Bend(Span<float> samples, float drive)
    {
        foreach (ref float sample in samples)
        {
            // A little off the middle, as a warm valve: it adds the even partials.
            float first = Tone.Bend(drive * sample + 0.12f) - 0.12f;
            sample = Tone.Bend(1.8f * first);
        }
    }
}
