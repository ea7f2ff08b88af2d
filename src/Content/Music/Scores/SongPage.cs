namespace Velmo.Content.Music;

/// <summary>What a person writes about a song: one short text. <see cref="Composer"/> makes the rest.</summary>
public sealed class SongPage
{
    public required string Name { get; init; }

    /// <summary>The lines about its music. Whoever changes a step of the show need not sing the song again.</summary>
    public required string Text { get; init; }

    /// <summary>The lines that direct its show, by what stands before their colon.</summary>
    public required IReadOnlyDictionary<string, string> Show { get; init; }

    public required int Id { get; init; }

    public required string Title { get; init; }

    /// <summary>When it came out.</summary>
    public required long PublishedAt { get; init; }

    public required UnitType Unit { get; init; }

    /// <summary>Character ids for each vocal: the first sings the song as it is known.</summary>
    public required IReadOnlyList<IReadOnlyList<int>> Vocals { get; init; }

    /// <summary>So many of the vocals come with the song. The others are sold.</summary>
    public required int FreeVocals { get; init; }

    /// <summary>In song cards, at the record shop. 0 for songs that everybody has.</summary>
    public required int Price { get; init; }

    public bool IsSung => Vocals.Count > 0;

    public required Style Style { get; init; }

    public required Key Key { get; init; }

    public required int Seed { get; init; }

    /// <summary>Seconds before bar 0.</summary>
    public required double LeadIn { get; init; }

    public required IReadOnlyList<PlannedSection> Form { get; init; }

    /// <summary>So many bars of the last chorus are sung almost alone, before everyone comes back.</summary>
    public required int Hush { get; init; }

    /// <summary>Chords by bar for the sections that do not play the hook. A bar holds one or two.</summary>
    public required IReadOnlyDictionary<SectionKind, IReadOnlyList<IReadOnlyList<Chord>>> Chords { get; init; }

    /// <summary>The chorus goes hook, answer, hook, close.</summary>
    public required SungTune Hook { get; init; }

    public required SungTune Answer { get; init; }

    public required SungTune Close { get; init; }

    /// <summary>What the last chorus of some songs sings before its close: the hook, on its way to somewhere new.</summary>
    public SungTune? Lift { get; init; }

    /// <summary>Written tunes of sections other than the chorus.</summary>
    public required IReadOnlyDictionary<SectionKind, IReadOnlyList<TuneNote>> Tunes { get; init; }

    /// <summary>Bars of "x" (a note), "-" (it goes on) and "." (rest) for the tunes that are found by rule.</summary>
    public required IReadOnlyDictionary<SectionKind, string> Rhythms { get; init; }

    /// <summary>Syllables for those tunes, in the order in which they are sung.</summary>
    public required IReadOnlyDictionary<SectionKind, IReadOnlyList<string>> Words { get; init; }

    /// <summary>Which of the written tunes a section plays from one of its bars on; every fourth bar begins another.</summary>
    public SungTune TuneAt(Section section, int bar)
    {
        int left = (section.Bars - 1 - bar) / SungTune.Bars;
        if (section.IsChorus && left == 0) return Close;
        if (section.Kind == SectionKind.Last && left == 1 && Lift is not null) return Lift;
        return bar / SungTune.Bars % 2 == 0 ? Hook : Answer;
    }

    /// <summary>The name of a vocal's cue: the first one bears the song's name.</summary>
    public string VocalName(int vocal) => vocal == 0 ? Name : $"{Name}_{vocal + 1}";
}
