namespace Velmo.Content.Music;

/// <summary>Lets a song grow from its first verse to its last chorus, which is the widest and the loudest.</summary>
internal static class Growth
{
    /// <summary>Hertz under which everything stays in the middle.</summary>
    private const double Lowest = 170;

    /// <summary>Decibels by which the sides may be turned down and up: what hardly has any would only get more of its room.</summary>
    private const double MostDown = -5, MostUp = 7;

    /// <summary>A twentieth of a second from one part's gain to the next.</summary>
    private const int Glide = StereoSound.Rate / 20;

    /// <summary>Brings the sides to their level under the middle.</summary>
    public static void Widen(StereoSound mix, Score score)
    {
        var sides = new float[mix.Length];
        for (int i = 0; i < sides.Length; i++) sides[i] = (mix.Left[i] - mix.Right[i]) / 2;
        Filter.HighPass(Lowest).Run(sides);
        float gain = 0;
        foreach ((int from, int to, Section section, bool isHushed) in Parts(score, mix.Length))
        {
            double side = 0, middle = 0;
            for (int i = from; i < to; i++)
            {
                double sum = (mix.Left[i] + mix.Right[i]) / 2;
                side += sides[i] * sides[i];
                middle += sum * sum;
            }

            double wanted = isHushed ? -8 : section.Kind switch { SectionKind.Last => -6.2, SectionKind.Chorus or SectionKind.Break => -6.4, _ => -7.2 };
            float before = from == 0 ? 0 : gain;
            gain = (float)Tone.Gain(Math.Clamp(wanted - Tone.Decibels(Math.Sqrt((side + 1e-12) / (middle + 1e-12))), MostDown, MostUp));
            if (from == 0) before = gain;
            for (int i = from; i < to; i++)
            {
                float sum = (mix.Left[i] + mix.Right[i]) / 2, own = sides[i] * At(i - from, before, gain);
                mix.Left[i] = sum + own;
                mix.Right[i] = sum - own;
            }
        }
    }

    /// <summary>A compressor makes all choruses alike. This gives the last one its height back.</summary>
    public static void Lift(StereoSound mix, Score score)
    {
        float gain = 1;
        foreach ((int from, int to, Section section, bool isHushed) in Parts(score, mix.Length))
        {
            float before = gain;
            gain = (float)Tone.Gain(isHushed ? 0 : section.Kind switch { SectionKind.Last => 1.3, SectionKind.Chorus => -0.9, _ => 0 });
            for (int i = from; i < to; i++)
            {
                float at = At(i - from, before, gain);
                mix.Left[i] *= at;
                mix.Right[i] *= at;
            }
        }
    }

    private static float At(int place, float before, float gain) => before + (gain - before) * Math.Min(1, (float)place / Glide);

    /// <summary>All of the mix, without a gap.</summary>
    private static IEnumerable<(int From, int To, Section Section, bool IsHushed)> Parts(Score score, int length)
    {
        int from = 0;
        foreach (Section section in score.Sections)
        {
            if (section.Kind == SectionKind.Last && score.Page.Hush > 0)
            {
                int loud = StereoSound.FrameAt(score.TimeOfBar(section.FirstBar + score.Page.Hush));
                yield return (from, loud, section, true);
                from = loud;
            }

            int to = section == score.Sections[^1] ? length : Math.Min(length, StereoSound.FrameAt(section.EndTime));
            yield return (from, to, section, score.IsHushed(section.EndStep - 1));
            from = to;
        }
    }
}
