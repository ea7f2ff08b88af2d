namespace Velmo.Content.Music;

/// <summary>Plays the hook where nobody sings, and answers the voice when it breathes.</summary>
internal sealed class LeadWriter(Score score)
{
    /// <summary>Less than a beat is no room for an answer.</summary>
    private const int Room = 4;

    private readonly List<Note> lead = [];

    public List<Note> Write()
    {
        foreach (Section section in score.Sections)
        {
            switch (section.Kind)
            {
                case SectionKind.Intro or SectionKind.Break:
                    PlayTune(section);
                    break;
                case SectionKind.End:
                    lead.Add(score.NoteAt(section.Step, section.Bars * Score.StepsPerBar, score.Page.Key.Tonic + Shift(section), score.IsHushed(section.Step) ? 0.6f : 1));
                    break;
                default:
                    AnswerVoice(section);
                    break;
            }
        }

        if (!score.Page.IsSung) TakeVoice();
        return lead;
    }

    /// <summary>Without singers the lead plays their tune too.</summary>
    private void TakeVoice()
    {
        foreach (SungNote sung in score.Voice)
            lead.Add(sung.Note with { Pitch = sung.Note.Pitch + Shift(score.SectionAt(sung.Note.Step)) });
        lead.Sort((a, b) => a.Step.CompareTo(b.Step));
    }

    private void PlayTune(Section section)
    {
        int step = section.Step;
        for (int bar = 0; bar < section.Bars; bar += SungTune.Bars)
        {
            foreach (TuneNote note in score.Page.TuneAt(section, bar).Notes)
            {
                if (!note.IsRest && step < section.EndStep)
                    lead.Add(score.NoteAt(step, note.Steps, note.Pitch + Shift(section), step % 8 == 0 ? 1 : 0.85f));
                step += note.Steps;
            }
        }
    }

    private void AnswerVoice(Section section)
    {
        for (int i = 0; i < score.Voice.Count; i++)
        {
            Note sung = score.Voice[i].Note;
            if (sung.Step < section.Step || sung.Step >= section.EndStep) continue;
            int until = i + 1 < score.Voice.Count ? Math.Min(score.Voice[i + 1].Note.Step, section.EndStep) : section.EndStep;
            if (until - sung.EndStep >= Room) Answer(section, i, until);
        }
    }

    /// <summary>Follows the hook's own first moves, in a verse what the voice sang last, and lands on a chord note.</summary>
    private void Answer(Section section, int sungIndex, int until)
    {
        Note sung = score.Voice[sungIndex].Note;
        bool isVerse = section.Kind == SectionKind.Verse;
        string rhythm = (isVerse ? score.Page.Style.Telling : Telling.Plain).Reply;
        List<int> moves = isVerse ? LastMoves(sungIndex) : HookMoves();

        // A short rest is filled at once, a long one is left open for a breath.
        bool breathes = until - sung.EndStep > (isVerse ? 2 * Room - 1 : Room);
        int start = (sung.EndStep + (breathes ? 3 : 1)) / 2 * 2;
        int room = Math.Min(rhythm.Length, until - start);
        List<int> places = [.. Enumerable.Range(0, Math.Max(0, room - 1)).Where(place => rhythm[place] == 'x')];
        // An answer that climbs begins lower, so that all end in the same region.
        int pitch = score.ChordAt(start).Chord.Nearest(sung.Pitch + 4 + Shift(section) - 2 * moves.Take(places.Count).Sum());
        for (int i = 0; i < places.Count; i++)
        {
            int step = start + places[i];
            Chord chord = score.ChordAt(step).Chord;
            bool last = i == places.Count - 1;
            if (last) pitch = chord.Nearest(pitch);
            int steps = last ? Math.Min(4, until - step) : places[i + 1] - places[i];
            if (!score.IsSilent(step))
                lead.Add(score.NoteAt(step, steps, chord.Colour(pitch, score.Page.Key), i == 0 || last ? 0.9f : 0.7f));
            pitch = score.Page.Key.Move(pitch, moves[i % moves.Count]);
        }
    }

    /// <summary>The last moves of the voice, up to one of its notes.</summary>
    private List<int> LastMoves(int sungIndex)
    {
        List<int> pitches = [.. score.Voice.Take(sungIndex + 1).TakeLast(4).Select(sung => sung.Note.Pitch)];
        return pitches.Count < 2 ? HookMoves() : Moves(pitches);
    }

    /// <summary>Up, down or on the spot, from each note of the hook to the next.</summary>
    private List<int> HookMoves()
    {
        List<int> pitches = [.. score.Page.Hook.Notes.Where(note => !note.IsRest).Select(note => note.Pitch)];
        return Moves(pitches.Take(5));
    }

    private static List<int> Moves(IEnumerable<int> pitches) => [.. pitches.Zip(pitches.Skip(1), (a, b) => Math.Sign(b - a))];

    /// <summary>High instruments play an octave above the voice.</summary>
    private int Shift(Section section)
    {
        Timbre timbre = section.Kind == SectionKind.Break ? score.Page.Style.BreakLead : score.Page.Style.Lead;
        return timbre is Timbre.Brass or Timbre.Clarinet ? 0 : 12;
    }
}
