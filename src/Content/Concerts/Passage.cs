using Velmo.Content.Music;

namespace Velmo.Content.Concerts;

/// <summary>A stretch of a song with one show. Times are seconds from the song's first sample.</summary>
/// <param name="Turn">How many of its kind came before.</param>
/// <param name="Beat">Seconds of what dancers count: in fast songs every second beat, or nobody could follow.</param>
internal sealed record Passage(PassageKind Kind, Section Section, int FirstBar, int Bars, double Start, double End, int Turn, double Beat)
{
    /// <summary>Beats a minute up to which people dance to each of them.</summary>
    private const double Fast = 150;

    public double Length => End - Start;

    public int Beats => Bars * (IsFast(Section) ? 2 : 4);

    public bool IsChorus => Kind is PassageKind.Chorus or PassageKind.Last;

    /// <summary>All of a song, without a gap: the first passage begins with the sound, the last one ends with it.</summary>
    public static IReadOnlyList<Passage> Of(Score score)
    {
        var passages = new List<Passage>();
        foreach (Section section in score.Sections)
        {
            int hush = section.Kind == SectionKind.Last ? score.Page.Hush : 0;
            if (hush > 0) Add(section, PassageKind.Hush, 0, hush);
            Add(section, Enum.Parse<PassageKind>(section.Kind.ToString()), hush, section.Bars - hush);
        }

        passages[0] = passages[0] with { Start = 0 };
        passages[^1] = passages[^1] with { End = score.Length };
        return passages;

        void Add(Section section, PassageKind kind, int from, int bars)
        {
            int first = section.FirstBar + from;
            passages.Add(new Passage(
                kind, section, first, bars, score.TimeOfBar(first), score.TimeOfBar(first + bars), passages.Count(it => it.Kind == kind),
                60 / section.Tempo * (IsFast(section) ? 2 : 1)));
        }
    }

    private static bool IsFast(Section section) => section.Tempo > Fast;
}
