namespace Velmo.Content.Music;

/// <summary>How much both sides have in common.</summary>
internal static class Sidedness
{
    /// <summary>
    /// The correlation of the sides, and the difference's level against the sum's in decibels; under a frequency or, with 0, all.
    /// </summary>
    public static (double Alike, double Sides) Measure(StereoSound sound, double under)
    {
        if (under > 0) sound = Below(sound, under);
        double both = 0, lefts = 0, rights = 0, middle = 0, side = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double l = sound.Left[i], r = sound.Right[i];
            both += l * r;
            lefts += l * l;
            rights += r * r;
            middle += (l + r) * (l + r);
            side += (l - r) * (l - r);
        }

        return (both / Math.Sqrt(lefts * rights + 1e-12), Tone.Decibels(Math.Sqrt(side / (middle + 1e-12))));
    }

    private static StereoSound Below(StereoSound sound, double frequency)
    {
        var low = new StereoSound(sound.Length);
        low.Add(sound, 1);
        Filter.LowPass(frequency).Run(low);
        Filter.LowPass(frequency).Run(low);
        return low;
    }
}
