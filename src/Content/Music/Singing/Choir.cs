namespace Velmo.Content.Music;

/// <summary>Shares a song out among its singers, and finds the notes for those who sing along.</summary>
internal static class Choir
{
    /// <summary>A third: nearer voices blur.</summary>
    private const int Nearest = 3;

    /// <summary>Singers take turns every four bars; the first has the choruses. Each sings in an octave of their own.</summary>
    public static float[] SingLead(Score score, IReadOnlyList<int> singers)
    {
        var sound = new float[StereoSound.FrameAt(score.Length)];
        for (int i = 0; i < singers.Count; i++)
        {
            int turn = i;
            List<SungNote> notes = [.. LeadOf(score, singers).Where(part => part.Turn == turn).Select(part => part.Sung)];
            if (notes.Count == 0) continue;
            StereoSound.Add(Take.Sing(notes, Singer.Of(singers[i]), score.Page.Seed + 1000 * i, sound.Length), sound, 0, 1);
        }

        return sound;
    }

    /// <summary>The notes of the lead as they are sung, and whose turn each is.</summary>
    public static IEnumerable<(SungNote Sung, int Turn)> LeadOf(Score score, IReadOnlyList<int> singers)
    {
        int[] octaves = [.. singers.Select(singer => OctaveOf(score, Singer.Of(singer)))];
        return score.Voice.Select(sung =>
        {
            int turn = Turn(score, sung.Note, singers.Count);
            return (Raise(sung, octaves[turn]), turn);
        });
    }

    /// <summary>Choruses a second time, by the next singer if there is one.</summary>
    public static void SingAgain(Score score, IReadOnlyList<int> singers, StereoSound stem)
    {
        List<SungNote> notes = Chorus(score);
        if (notes.Count == 0) return;
        Singer singer = Beside(singers[^1], singers[0]);
        Singer again = singer with { Resonance = singer.Resonance * 1.015 };
        float[] take = Take.Sing(AtHome(score, notes, singer), again, score.Page.Seed + 71, stem.Length);
        stem.Add(take, StereoSound.FrameAt(0.009), 1, 0.6f);
    }

    /// <summary>A voice below joins the second half of each chorus. In the last one it comes from both sides, and another one sings above.</summary>
    public static void SingHarmonies(Score score, IReadOnlyList<int> singers, StereoSound stem)
    {
        List<SungNote> chorus = Chorus(score), last = chorus.FindAll(sung => score.SectionAt(sung.Note.Step).Kind == SectionKind.Last);
        if (chorus.Count == 0) return;
        Singer lower = Beside(singers[^1], singers[0]), first = Singer.Of(singers[0]);
        Add(lower with { Resonance = 1.03 * lower.Resonance }, chorus.FindAll(sung => last.Contains(sung) || IsLate(sung)), -1, 73, 0.017, 0.15f, 1);
        Add(first with { Resonance = 0.97 * first.Resonance }, last, -1, 72, 0.011, 1, 0.15f);
        Add(lower, last.FindAll(sung => sung.Note.Steps >= Score.StepsPerBeat / 2), 1, 74, 0.014, 0.7f, 0.35f);

        bool IsLate(SungNote sung)
        {
            Section section = score.SectionAt(sung.Note.Step);
            return sung.Note.Step >= (section.Step + section.EndStep) / 2;
        }

        void Add(Singer singer, List<SungNote> notes, int direction, int seed, double late, float left, float right)
        {
            if (notes.Count == 0) return;
            List<SungNote> moved = AtHome(score, notes.Select(sung => Move(score, sung, direction)), singer);
            stem.Add(Take.Sing(moved, singer, score.Page.Seed + seed, stem.Length), StereoSound.FrameAt(late), left, right);
        }
    }

    /// <summary>Whoever sings along comes, breathes and ends with the first singer.</summary>
    private static Singer Beside(int singer, int first)
    {
        Manner own = Singer.Of(singer).Manner, lead = Singer.Of(first).Manner;
        return Singer.Of(singer) with { Manner = own.Plain with { Short = lead.Short, Late = lead.Late, Falls = lead.Falls } };
    }

    private static int OctaveOf(Score score, Singer singer) => singer.OctaveFor(score.Voice.Average(sung => sung.Note.Pitch));

    private static List<SungNote> AtHome(Score score, IEnumerable<SungNote> notes, Singer singer)
    {
        int octave = OctaveOf(score, singer);
        return [.. notes.Select(sung => Raise(sung, octave))];
    }

    private static SungNote Raise(SungNote sung, int semitones) => sung with { Note = sung.Note with { Pitch = sung.Note.Pitch + semitones } };

    private static int Turn(Score score, in Note note, int singers)
    {
        Section section = score.SectionAt(note.Step);
        return section.IsChorus ? 0 : (note.Step - section.Step) / (4 * Score.StepsPerBar) % singers;
    }

    private static List<SungNote> Chorus(Score score) =>
        [.. score.Voice.Where(sung => score.SectionAt(sung.Note.Step).IsChorus && !score.IsHushed(sung.Note.Step))];

    private static SungNote Move(Score score, SungNote sung, int direction)
    {
        Chord chord = score.ChordAt(sung.Note.Step).Chord;
        int pitch = sung.Note.Pitch + direction * Nearest;
        while (!chord.Contains(pitch)) pitch += direction;
        return Raise(sung, pitch - sung.Note.Pitch);
    }
}
