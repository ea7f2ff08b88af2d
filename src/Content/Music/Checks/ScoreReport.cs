namespace Velmo.Content.Music;

/// <summary>The rules that a composed song must keep.</summary>
/// <param name="StrongInChord">The share of sung notes on beats 1 and 3 that belong to their chord.</param>
/// <param name="LeapsAnswered">The share of leaps of a fourth or more that turn back by a step.</param>
/// <param name="Range">Semitones from the lowest to the highest sung note.</param>
/// <param name="SectionRange">The same for the widest section.</param>
/// <param name="HookReturns">How often the hook is heard, sung or played.</param>
/// <param name="SameBar">How often one bar of the tune comes within eight bars of a chorus.</param>
/// <param name="HeldClashes">Long sung notes with a chord note a semitone beside them.</param>
/// <param name="ChorusAbove">Semitones by which the chorus lies over the verse.</param>
/// <param name="News">Bars since the chord on which a chorus begins was heard last.</param>
/// <param name="Words">Sections whose syllables and notes do not come out even.</param>
public sealed record ScoreReport(
    double StrongInChord, double LeapsAnswered, int Range, int SectionRange, int HookReturns, int SameBar, int HeldClashes,
    double ChorusAbove, int News, string Words)
{
    public static ScoreReport Of(Score score)
    {
        List<Note> notes = [.. score.Voice.Select(sung => sung.Note)];
        (double strong, double answered) = TuneChecks.Measure(
            [.. notes.Select(note => (note.Step, note.Steps))],
            [.. notes.Select(note => score.ChordAt(note.Step).Chord)],
            [.. notes.Select(note => note.Pitch)]);
        IEnumerable<List<Note>> sections =
            score.Sections.Select(section => In(notes, section.Step, section.EndStep)).Where(part => part.Count > 0);
        return new ScoreReport(
            strong, answered, Width(notes), sections.Max(Width), CountHooks(score), CountSameBar(score, notes), CountClashes(score, notes),
            Mean(score, notes, SectionKind.Chorus) - Mean(score, notes, SectionKind.Verse), CountNews(score), CheckWords(score));
    }

    /// <summary>One line for each broken rule.</summary>
    public IEnumerable<string> Faults()
    {
        if (StrongInChord < 0.8) yield return $"only {StrongInChord:P0} of the notes on strong beats belong to their chord";
        if (LeapsAnswered < 0.8) yield return $"only {LeapsAnswered:P0} of the leaps turn back by a step";
        if (Range > 18 || SectionRange > 14) yield return $"the tune spans {Range} semitones, a section of it {SectionRange}";
        if (HookReturns < 3) yield return $"the hook is heard {HookReturns} times";
        if (SameBar > 2) yield return $"one bar comes {SameBar} times in eight";
        if (HeldClashes > 0) yield return $"{HeldClashes} long notes rub against their chords";
        if (News < 3) yield return $"the chord of the chorus is heard {News} bars before it, so nobody waits for it";
        if (Words != "") yield return Words;
        if (ChorusAbove < 1) yield return $"the chorus lies {ChorusAbove:0.0} semitones over the verse";
    }

    private static int CountNews(Score score) => score.Sections.Where(section => section.IsChorus).Min(section =>
    {
        int root = score.ChordAt(section.Step).Chord.Root;
        int last = score.Chords.Where(span => span.Step < section.Step && span.Chord.Root == root).Select(span => span.EndStep).LastOrDefault();
        return (section.Step - last) / Score.StepsPerBar;
    });

    private static string CheckWords(Score score)
    {
        var faults = new List<string>();
        foreach ((SectionKind kind, IReadOnlyList<string> words) in score.Page.Words)
        {
            int[] notes = [.. score.Sections.Where(section => section.Kind == kind)
                .Select(section => score.Voice.Count(sung => section.Holds(sung.Note.Step)))];
            int sung = kind == SectionKind.Verse ? notes.Sum() : notes.Max();
            if (sung % words.Count != 0) faults.Add($"{kind.ToString().ToLowerInvariant()}: {words.Count} syllables for {sung} notes");
        }

        return string.Join(", ", faults);
    }

    private static List<Note> In(List<Note> notes, int from, int to) => notes.FindAll(note => note.Step >= from && note.Step < to);

    private static int Width(List<Note> notes) => notes.Max(note => note.Pitch) - notes.Min(note => note.Pitch);

    private static int CountHooks(Score score)
    {
        (int Step, int Pitch)[] hook = Shape(score.Page.Hook.Notes);
        int found = 0;
        for (int bar = 0; bar < score.Bars; bar++)
        {
            int start = bar * Score.StepsPerBar;
            if (Plays(start, [.. score.Voice.Select(sung => sung.Note)], hook) || Plays(start, score.Lead, hook)) found++;
        }

        return found;
    }

    private static (int Step, int Pitch)[] Shape(IReadOnlyList<TuneNote> tune)
    {
        var shape = new List<(int, int)>();
        int step = 0;
        foreach (TuneNote note in tune)
        {
            if (!note.IsRest) shape.Add((step, note.Pitch));
            step += note.Steps;
        }

        return [.. shape];
    }

    /// <summary>Whether a part plays the tune from a step on, in any octave.</summary>
    private static bool Plays(int start, IReadOnlyList<Note> part, (int Step, int Pitch)[] tune)
    {
        int first = 0;
        while (first < part.Count && part[first].Step < start) first++;
        for (int i = 0; i < tune.Length; i++)
        {
            if (first + i >= part.Count || part[first + i].Step != start + tune[i].Step) return false;
            if ((part[first + i].Pitch - tune[i].Pitch) % 12 != 0) return false;
        }

        return true;
    }

    private static int CountSameBar(Score score, List<Note> notes)
    {
        Section? chorus = score.Sections.FirstOrDefault(section => section.Kind == SectionKind.Chorus);
        if (chorus is null) return 0;
        var bars = new List<string>();
        for (int bar = 0; bar < 8; bar++)
        {
            int step = chorus.Step + bar * Score.StepsPerBar;
            bars.Add(string.Join(' ', In(notes, step, step + Score.StepsPerBar).Select(note => $"{note.Step - step}:{note.Pitch}")));
        }

        return bars.GroupBy(bar => bar).Max(group => group.Count());
    }

    private static int CountClashes(Score score, List<Note> notes)
    {
        int clashes = 0;
        foreach (Note note in notes)
        {
            if (note.Steps < Score.StepsPerBeat) continue;
            IEnumerable<ChordSpan> under = score.Chords.Where(chord => chord.Step < note.EndStep && chord.EndStep > note.Step);
            if (under.Any(chord => chord.Voicing.Any(pitch => Math.Abs(pitch - note.Pitch) is 1 or 13))) clashes++;
        }

        return clashes;
    }

    private static double Mean(Score score, List<Note> notes, SectionKind kind)
    {
        List<Note> part = notes.FindAll(note => score.SectionAt(note.Step).Kind == kind);
        return part.Count == 0 ? 0 : part.Sum(note => (double)note.Pitch * note.Steps) / part.Sum(note => note.Steps);
    }
}
