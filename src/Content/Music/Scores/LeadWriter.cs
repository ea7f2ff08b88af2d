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
                    lead.Add(score.NoteAt(section.Step, section.Bars * Score.StepsPerBar, score.Page.Key.Tonic + Shift(section), 1));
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
            foreach (TuneNote note in score.Page.TuneAt(bar, section.Bars, isChorus: false).Notes)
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
            if (until - sung.EndStep >= Room) Answer(section, sung, until);
        }

        if (section.Kind == SectionKind.Last) PlayAbove(section);
    }

    /// <summary>In the second half of the last chorus a calm line of chord notes lies over the voice.</summary>
    private void PlayAbove(Section section)
    {
        int pitch = score.Page.Key.Tonic + 16;
        foreach (ChordSpan chord in score.Chords)
        {
            if (chord.Step < section.Step + section.Bars / 2 * Score.StepsPerBar || chord.Step >= section.EndStep) continue;
            lead.RemoveAll(note => note.Step >= chord.Step && note.Step < chord.EndStep);
            pitch = chord.Chord.Nearest(pitch > score.Page.Key.Tonic + 19 ? pitch - 4 : pitch);
            lead.Add(score.NoteAt(chord.Step, chord.Steps, pitch, 0.8f));
            pitch++;
        }
    }

    /// <summary>Eighths that follow the hook's own first moves and land on a chord note.</summary>
    private void Answer(Section section, Note sung, int until)
    {
        // A short rest is filled at once, a long one is left open for a breath.
        int step = until - sung.EndStep > Room ? (sung.EndStep + 3) / 2 * 2 : (sung.EndStep + 1) / 2 * 2;
        int count = Math.Min(4, (until - step) / 2);
        List<int> moves = HookMoves();
        // An answer that climbs begins lower, so that all end in the same region.
        int pitch = score.ChordAt(step).Chord.Nearest(sung.Pitch + 4 + Shift(section) - 2 * moves.Take(count).Sum());
        for (int i = 0; i < count; i++, step += 2)
        {
            bool last = i == count - 1;
            if (last) pitch = score.ChordAt(step).Chord.Nearest(pitch);
            int steps = last ? Math.Min(4, until - step) : 2;
            if (!score.IsSilent(step)) lead.Add(score.NoteAt(step, steps, pitch, i == 0 || last ? 0.9f : 0.7f));
            pitch = score.Page.Key.Move(pitch, moves[i % moves.Count]);
        }
    }

    /// <summary>Up, down or on the spot, from each note of the hook to the next.</summary>
    private List<int> HookMoves()
    {
        List<int> pitches = [.. score.Page.Hook.Notes.Where(note => !note.IsRest).Select(note => note.Pitch)];
        return [.. pitches.Zip(pitches.Skip(1), (a, b) => Math.Sign(b - a)).Take(4)];
    }

    /// <summary>High instruments play an octave above the voice.</summary>
    private int Shift(Section section)
    {
        Timbre timbre = section.Kind == SectionKind.Break ? score.Page.Style.BreakLead : score.Page.Style.Lead;
        return timbre is Timbre.Brass or Timbre.Clarinet ? 0 : 12;
    }
}
