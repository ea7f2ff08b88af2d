/*
 * Turns bars into bass notes by way of figures, strings with one sign per step. Play walks the
 * sections and their bars, PlayBar gets a string from Figure and reads it left to right, and Pitch
 * turns a sign into a pitch using the chord at that step. Pitches ignore a section's raise, which
 * Composer adds later. Notes gather in a field, so a second call of Play would repeat them all.
 */
namespace Velmo.Content.Music;

/// <summary>Plays the style's bass figure over the chords and walks to the next root when the voice rests.</summary>
internal sealed class BassPlayer(Score score)
{
    /// <summary>Seconds between two notes, so that the next one and the kick are felt.</summary>
    private const double LongestGap = 0.045;

    private const string Pedal = "R.R.R.R.R.R.R.R.";
    private const string Long = "R...............";
    private const string Walk = "3.a.";

    private readonly List<Note> notes = [];

    public List<Note> Play()
    {
        foreach (Section section in score.Sections)
        {
            for (int bar = 0; bar < section.Bars; bar++) PlayBar(section, bar);
        }

        return notes;
    }

    private void PlayBar(Section section, int bar)
    {
        string figure = Figure(section, bar);
        int start = section.Step + bar * Score.StepsPerBar;
        // A chorus walks in the last bar of four, if nobody sings on its final four steps; the cut
        // needs a figure of twelve signs or more.
        if (figure != "" && section.IsChorus && bar % 4 == 3 && Rests(start + 12)) figure = figure[..12] + Walk;

        for (int i = 0; i < figure.Length; i++)
        {
            // A '!' starts no note and ends the one before, as only '.' prolongs: "R..!" sounds
            // for three steps.
            if (figure[i] is '.' or '!' || score.IsSilent(start + i)) continue;
            int end = i + 1;
            while (end < figure.Length && figure[end] == '.') end++;
            Note note = score.NoteAt(start + i, end - i, Pitch(figure[i], start + i), i == 0 ? 1 : i % 4 == 0 ? 0.9f : 0.78f);
            // A note of 0.12 s loses a quarter, 0.03 s; from 0.18 s on the cut stays at 0.045 s.
            notes.Add(note with { EndTime = note.EndTime - Math.Min(LongestGap, 0.25 * note.Length) });
        }
    }

    /// <summary>
    /// The hushed case must stand first to overrule the kinds below. An ending fills its whole
    /// section from bar 0, so later bars return nothing.
    /// </summary>
    private string Figure(Section section, int bar) => section.Kind switch
    {
        _ when score.IsHushed(section.Step + bar * Score.StepsPerBar) => section.Kind == SectionKind.Last && bar < score.Page.Hush / 2 || bar > 0 && section.Kind == SectionKind.End ? "" : Long,
        SectionKind.Intro => bar < section.Bars / 2 ? "" : score.Page.Style.Light.Bass,
        SectionKind.Verse => score.Page.Style.Light.Bass,
        SectionKind.Build => Pedal,
        SectionKind.Contrast => bar < section.Bars / 2 ? Long : score.Page.Style.Light.Bass,
        SectionKind.End => bar == 0 ? score.Page.Style.Ending.Replace('X', 'R').PadRight(section.Bars * Score.StepsPerBar, '.') : "",
        _ => score.Page.Style.Full.Bass,
    };

    private bool Rests(int step) => !score.Voice.Any(sung => sung.Note.Step < step + 4 && sung.Note.EndStep > step);

    private int Pitch(char sign, int step)
    {
        Chord chord = score.ChordAt(step).Chord;
        int root = Deep(chord.Bass);
        switch (sign)
        {
            case '3': return Above(root, chord.Root + chord.Intervals[1]);
            case '5': return Above(root, chord.Root + (chord.Intervals.Count > 2 ? chord.Intervals[2] : 7));
            // An add9 chord has its ninth, 2, in fourth place, so values up to 7 give way to 10.
            case '7': return Above(root, chord.Root + (chord.Intervals.Count > 3 && chord.Intervals[3] > 7 ? chord.Intervals[3] : 10));
            case '8': return root + 12;
            case 'a':
                int next = Deep(score.ChordAt((step / Score.StepsPerBar + 1) * Score.StepsPerBar).Chord.Bass);
                return next == root ? Above(root, chord.Root + 7) : score.Page.Key.Move(next, next > root ? -1 : 1);
            default: return root;
        }
    }

    /// <summary>
    /// Lowest pitch of that class from Deepest up: for Deepest 28 and class 0, 28 + (0 - 4 + 12) %
    /// 12 = 36.
    /// </summary>
    private int Deep(int pitchClass) => score.Page.Style.Deepest + (pitchClass - score.Page.Style.Deepest % 12 + 12) % 12;

    private static int Above(int root, int pitch) => root + (pitch - root + 120) % 12;
}
