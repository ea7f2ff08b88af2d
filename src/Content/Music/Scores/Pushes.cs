namespace Velmo.Content.Music;

/// <summary>Once in eight bars the whole band plays the next chord an eighth before its bar: the beat leans forward.</summary>
internal static class Pushes
{
    private const int Early = 2;

    public static IReadOnlyList<Note> Apply(Score score, IReadOnlyList<Note> notes) =>
        score.Page.Style.Pushes ? [.. notes.Select(note => Push(score, note)).OfType<Note>()] : notes;

    /// <summary>None for a note whose place is taken.</summary>
    private static Note? Push(Score score, Note note)
    {
        if (IsPushed(score, note.Step))
        {
            double earlier = score.Tempo.TimeOf(note.Step) - score.Tempo.TimeOf(note.Step - Early);
            return note with { Step = note.Step - Early, Steps = note.Steps + Early, Time = note.Time - earlier };
        }

        int next = (note.Step / Score.StepsPerBar + 1) * Score.StepsPerBar;
        if (note.EndStep <= next - Early || !IsPushed(score, next)) return note;
        if (note.Step >= next - Early) return null;
        return note with { Steps = next - Early - note.Step, EndTime = score.Tempo.TimeOf(next - Early) };
    }

    private static bool IsPushed(Score score, int step)
    {
        Section section = score.SectionAt(step);
        return (step - section.Step) % (8 * Score.StepsPerBar) == 4 * Score.StepsPerBar
            && section.Kind is SectionKind.Verse or SectionKind.Chorus or SectionKind.Last && !score.IsHushed(step - Early);
    }
}
