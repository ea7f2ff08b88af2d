namespace Velmo.Content.Music;

/// <summary>
/// Writes a calm line of its own around the voice, for an instrument that has not been heard there before: it sets the second verse apart from the
/// first one, and lifts the last chorus.
/// </summary>
internal sealed class CounterWriter(Score score)
{
    /// <summary>Semitones over the tonic around which the line moves.</summary>
    private const int Verse = 10, Chorus = 19;

    private readonly List<Note> counter = [];

    public List<Note> Write()
    {
        if (!score.Page.IsSung) return counter;
        foreach (Section section in score.Sections.Where(section => section.Kind == SectionKind.Verse).Skip(1))
            if (!score.IsHushed(section.Step)) Play(section.Step, section.EndStep, Verse);
        foreach (Section section in score.Sections.Where(section => section.Kind == SectionKind.Last))
            Play(section.Step + score.Page.Hush * Score.StepsPerBar, section.EndStep, Chorus);
        return counter;
    }

    /// <summary>A long note for each chord, and a step that leads on to the next one. Every four bars it climbs anew.</summary>
    private void Play(int from, int end, int height)
    {
        ChordSpan[] chords = [.. score.Chords.Where(chord => chord.Step >= from && chord.Step < end)];
        int[] pitches = new int[chords.Length];
        for (int i = 0; i < chords.Length; i++)
        {
            double climbed = (double)(chords[i].Step - from) / (SungTune.Bars * Score.StepsPerBar) % 1;
            pitches[i] = Nearest(chords[i], score.Page.Key.Tonic + height - 4 + (9 * climbed), i > 0 ? pitches[i - 1] : 0);
        }

        for (int i = 0; i < chords.Length; i++)
        {
            ChordSpan chord = chords[i];
            int way = i + 1 < chords.Length ? pitches[i + 1] - pitches[i] : 0;
            bool leads = chord.Steps > Score.StepsPerBar / 2 && Math.Abs(way) > 1;
            counter.Add(score.NoteAt(chord.Step, chord.Steps - (leads ? Score.StepsPerBeat : 0), pitches[i], 0.9f));
            if (leads && !score.IsSilent(chord.EndStep - Score.StepsPerBeat))
                counter.Add(score.NoteAt(chord.EndStep - Score.StepsPerBeat, Score.StepsPerBeat, score.Page.Key.Move(pitches[i], Math.Sign(way)), 0.75f));
        }
    }

    /// <summary>What the band plays, in any octave: it never rubs against the voice.</summary>
    private static int Nearest(ChordSpan chord, double height, int before) => chord.Voicing
        .SelectMany(note => (int[])[note, note + 12, note + 24])
        .MinBy(note => Math.Abs(note - height) + (note == before ? 6 : 0));
}
