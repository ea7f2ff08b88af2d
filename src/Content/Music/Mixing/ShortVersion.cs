namespace Velmo.Content.Music;

/// <summary>The part of a song that lists play: its chorus, in whole bars.</summary>
internal static class ShortVersion
{
    private const double Shortest = 20;
    private const double Longest = 30;

    /// <summary>Where it begins and ends in the song, in seconds. A chorus that is over too soon brings its build-up along.</summary>
    public static (double From, double To) Find(Score score)
    {
        int chorus = score.Sections.ToList().FindIndex(section => section.Kind == SectionKind.Chorus);
        Section part = score.Sections[chorus];
        int first = part.FirstBar, end = part.FirstBar + part.Bars;
        if (Length(first, end) < Shortest) first = score.Sections[chorus - 1].FirstBar;
        while (Length(first, end) > Longest) end -= SungTune.Bars;
        return (score.TimeOfBar(first), score.TimeOfBar(end));

        double Length(int from, int to) => score.TimeOfBar(to) - score.TimeOfBar(from);
    }

    public static StereoSound Cut(Score score, StereoSound song)
    {
        (double from, double to) = Find(score);
        StereoSound part = song.Cut(from, to);
        for (int i = 0; i < Math.Min(1440, part.Length); i++)
        {
            // 5 ms at the beginning, 30 ms at the end.
            float rise = Math.Min(1, i / 240f), fall = i / 1440f;
            part.Left[i] *= rise;
            part.Right[i] *= rise;
            part.Left[^(i + 1)] *= fall;
            part.Right[^(i + 1)] *= fall;
        }

        // A chorus is louder than its song. In a list it should not be.
        part.Scale((float)Tone.Gain(SongMixer.LoudnessTarget - Loudness.Measure(part)));
        return part;
    }
}
