namespace Velmo.Content.Music;

/// <summary>Lays the page's chords under the whole song and chooses which four notes the band plays of each.</summary>
internal static class ChordWriter
{
    public static List<ChordSpan> Write(SongPage page, TempoMap tempo, IReadOnlyList<Section> sections, IReadOnlyList<SungNote> voice)
    {
        var spans = new List<ChordSpan>();
        IReadOnlyList<int>? previous = null;
        foreach (Section section in sections)
        {
            foreach ((int step, int steps, Chord chord) in ChordsOf(page, section))
            {
                previous = Voicing.Find(chord, previous, HeldNotes(voice, step, step + steps));
                spans.Add(new ChordSpan(step, steps, tempo.TimeOf(step), tempo.TimeOf(step + steps), chord, previous));
            }
        }

        return spans;
    }

    public static IEnumerable<(int Step, int Steps, Chord Chord)> ChordsOf(SongPage page, Section section)
    {
        for (int bar = 0; bar < section.Bars; bar++)
        {
            IReadOnlyList<Chord> chords = BarOf(page, section, bar);
            int steps = Score.StepsPerBar / chords.Count;
            for (int i = 0; i < chords.Count; i++) yield return (section.Step + bar * Score.StepsPerBar + i * steps, steps, chords[i]);
        }
    }

    private static IReadOnlyList<Chord> BarOf(SongPage page, Section section, int bar)
    {
        if (page.Chords.TryGetValue(section.Kind, out IReadOnlyList<IReadOnlyList<Chord>>? own))
        {
            // A short build-up is the end of the long one: its last chords tell that the chorus comes.
            int skipped = section.Kind == SectionKind.Build ? Math.Max(0, own.Count - section.Bars) : 0;
            return own[(skipped + bar) % own.Count];
        }

        if (section.Kind == SectionKind.End) return page.Close.Chords[^1];
        return page.TuneAt(section, bar).Chords[bar % SungTune.Bars];
    }

    /// <summary>Notes of a beat or longer: a chord note right beside them would hurt.</summary>
    private static List<int> HeldNotes(IReadOnlyList<SungNote> voice, int from, int to)
    {
        var held = new List<int>();
        foreach (SungNote sung in voice)
        {
            if (sung.Note.EndStep > from && sung.Note.Step < to && sung.Note.Steps >= Score.StepsPerBeat) held.Add(sung.Note.Pitch);
        }

        return held;
    }
}
