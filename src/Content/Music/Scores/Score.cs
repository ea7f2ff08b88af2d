namespace Velmo.Content.Music;

/// <summary>A composed song: every note with its exact time. Charts, pictures and the sound itself are made from it.</summary>
public sealed class Score
{
    public const int StepsPerBar = 16;
    public const int StepsPerBeat = 4;

    public required SongPage Page { get; init; }

    public required TempoMap Tempo { get; init; }

    public required IReadOnlyList<Section> Sections { get; init; }

    public required IReadOnlyList<ChordSpan> Chords { get; init; }

    public required IReadOnlyList<SungNote> Voice { get; init; }

    /// <summary>The tune where nobody sings, and the band's answers to the voice.</summary>
    public required IReadOnlyList<Note> Lead { get; init; }

    /// <summary>What the instrument of the break plays beside the voice.</summary>
    public IReadOnlyList<Note> Counter { get; init; } = [];

    public required IReadOnlyList<Note> Bass { get; init; }

    public required IReadOnlyList<DrumHit> Drums { get; init; }

    public required IReadOnlyList<BandPart> Band { get; init; }

    /// <summary>Seconds, from the first sample to the last.</summary>
    public required double Length { get; init; }

    public int Bars => Sections[^1].FirstBar + Sections[^1].Bars;

    public double TimeOfBar(int bar) => Tempo.TimeOf(bar * StepsPerBar);

    public ChordSpan ChordAt(int step)
    {
        int low = 0, high = Chords.Count - 1;
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (Chords[middle].Step <= step) low = middle;
            else high = middle - 1;
        }

        return Chords[low];
    }

    /// <summary>Whether the band holds its breath: before a chorus, and in some styles while the drums lead out of a verse.</summary>
    public bool IsSilent(int step) => step >= SilenceIn(SectionAt(step));

    /// <summary>Whether the voice is almost alone: at the beginning of the last chorus, and when more is told after it, until the song is over.</summary>
    public bool IsHushed(int step)
    {
        Section section = SectionAt(step);
        if (section.Kind == SectionKind.Last) return step < section.Step + Page.Hush * StepsPerBar;
        Section? last = Sections.LastOrDefault(part => part.Kind == SectionKind.Last);
        return last is not null && section.Step >= last.EndStep && SectionAt(last.EndStep).Kind != SectionKind.End;
    }

    /// <summary>A note of the band. It ends where the band holds its breath, and may come a few milliseconds late or early.</summary>
    internal Note NoteAt(int step, int steps, int pitch, float strength, double delay = 0)
    {
        steps = Math.Min(steps, SilenceIn(SectionAt(step)) - step);
        return new Note(step, steps, Tempo.TimeOf(step) + delay, Tempo.TimeOf(step + steps), pitch, strength);
    }

    public Section SectionAt(int step)
    {
        foreach (Section section in Sections)
        {
            if (step < section.EndStep) return section;
        }

        return Sections[^1];
    }

    private int SilenceIn(Section section) => section.Kind switch
    {
        SectionKind.Build => section.EndStep - StepsPerBeat,
        SectionKind.Verse when Page.Style.Stops => section.EndStep - 2 * StepsPerBeat,
        _ => int.MaxValue,
    };
}
