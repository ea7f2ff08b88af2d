/*
 * Turns a layer's rhythm string into notes, one sign per step, repeated through each section. Play
 * picks the rhythm and the range of steps, PlayStep decides whether a step sounds and for how
 * long, and one of three methods spreads the chord over notes: together or strummed, broken, or as
 * a power chord. Pitches come before any section's raise, which Composer adds. The notes, the
 * random source and the place in the broken pattern last from step to step, so steps must be
 * played in order and Play called once.
 */
using Velmo.Shared;

namespace Velmo.Content.Music;

/// <summary>Plays the chords on one instrument, in the rhythm of its layer.</summary>
internal sealed class ChordPlayer
{
    /// <summary>Seconds from string to string.</summary>
    private const double StrumTime = 0.011;

    private const int LowestPower = 40;

    /// <summary>The order in which broken chords visit their notes.</summary>
    private static readonly int[] Order = [0, 2, 1, 3, 2, 1, 3, 2];

    private readonly Score score;
    private readonly Layer layer;
    private readonly List<Note> notes = [];

    /// <summary>Begins verses, and alone stays with a voice that is almost alone.</summary>
    private readonly bool isSoloist;
    private SeededRandom random;
    private int next;

    public ChordPlayer(Score score, Layer layer)
    {
        this.score = score;
        this.layer = layer;
        isSoloist = layer == score.Page.Style.Layers.FirstOrDefault(first => first.Verse != "");
        random = Composer.RandomFor(score.Page, $"{layer.Timbre} {layer.Playing}");
    }

    public List<Note> Play()
    {
        foreach (Section section in score.Sections)
        {
            bool ends = section.Kind == SectionKind.End;
            string rhythm = !ends ? layer.RhythmIn(section.Kind) : score.IsHushed(section.Step) ? "x" : score.Page.Style.Ending;
            // An ending is played once, so it stops with its string instead of starting over until
            // the section ends.
            int end = ends ? section.Step + rhythm.Length : section.EndStep;
            // Loud guitars wait for the drums, and the first verse begins with one instrument.
            bool waits = section.Kind == SectionKind.Intro ? layer.Playing == Playing.Power
                : section == score.Sections.FirstOrDefault(part => part.Kind == SectionKind.Verse) && !isSoloist;
            // Whole bars only: of 8 bars a waiting layer skips 4, of 5 it skips 2, and of a single
            // bar none.
            int start = section.Step + (waits ? section.Bars / 2 * Score.StepsPerBar : 0);
            // In a hush everyone but the soloist gets an empty rhythm, and the soloist falls back
            // to its verse rhythm, whatever the section.
            for (int step = start; step < end; step++) PlayStep(section, !score.IsHushed(step) ? rhythm : !isSoloist ? "" : ends ? rhythm : layer.Verse, step);
        }

        return notes;
    }

    private void PlayStep(Section section, string rhythm, int step)
    {
        // Must come before the remainder below, which would divide by zero.
        if (rhythm == "") return;
        int place = (step - section.Step) % rhythm.Length;
        ChordSpan chord = score.ChordAt(step);
        float strength = Groove.Strength(rhythm[place]);
        // A held chord is struck again when the harmony moves under it.
        if (strength == 0 && rhythm[place] == '-' && step == chord.Step) strength = Groove.Strength('x');
        if (strength == 0 || score.IsSilent(step)) return;

        // Counts the '-' signs after this one, at most to the end of the string: a hold does not
        // run on into the repeat.
        int steps = 1;
        while (place + steps < rhythm.Length && rhythm[place + steps] == '-') steps++;
        if (section.Kind == SectionKind.End) steps = RestOfEnding(section, rhythm, place);
        else steps = Math.Min(steps, chord.EndStep - step);

        // Looseness is in milliseconds: 8 moves the chord by up to 0.008 s either way. One draw
        // serves all its notes, so they stray together.
        double delay = (random.NextFloat() - 0.5) * 2 * score.Page.Style.Looseness / 1000;
        if (section.Kind == SectionKind.End && layer.Playing == Playing.Broken)
            PlayChord(step, steps, strength, delay, chord.Voicing, 2 * StrumTime);
        else if (layer.Playing == Playing.Broken) PlayBroken(step, steps, strength, delay, chord);
        else if (layer.Playing == Playing.Power) PlayPower(step, steps, strength, delay, chord.Chord);
        else PlayChord(step, steps, strength, delay, chord.Voicing, layer.Playing == Playing.Strum ? StrumTime : 0);
    }

    /// <summary>
    /// Holds until the next 'X', or to the end of the section after the last one. The hushed "x" is
    /// lower case, so it fills the section.
    /// </summary>
    private static int RestOfEnding(Section section, string rhythm, int place)
    {
        int next = rhythm.IndexOf('X', place + 1);
        return (next < 0 ? section.Bars * Score.StepsPerBar : next) - place;
    }

    private void PlayChord(int step, int steps, float strength, double delay, IReadOnlyList<int> voicing, double gap)
    {
        // On its way up a hand only catches the high strings.
        bool up = step % 4 != 0;
        // With four notes, an upstroke leaves out the lowest and sounds the others from the top,
        // at 0, 0.011 and 0.022 s. Without a gap all four sound at once.
        for (int i = up && gap > 0 ? 1 : 0; i < voicing.Count; i++)
        {
            int order = up ? voicing.Count - 1 - i : i;
            notes.Add(score.NoteAt(step, steps, voicing[i] + layer.Shift, strength, delay + order * gap));
        }
    }

    private void PlayBroken(int step, int steps, float strength, double delay, ChordSpan chord)
    {
        // A note on a chord's first step begins the pattern anew. Order reaches index 3, so a
        // voicing needs four notes.
        if (step == chord.Step) next = 0;
        int pitch = chord.Voicing[Order[next++ % Order.Length]];
        // A string rings on under the next ones.
        int rings = Math.Min(steps + 3, chord.EndStep - step);
        notes.Add(score.NoteAt(step, rings, pitch + layer.Shift, strength * (step % 4 == 0 ? 1 : 0.8f), delay));
    }

    private void PlayPower(int step, int steps, float strength, double delay, Chord chord)
    {
        // Puts the bass note between 40 and 51: class 2 gives 40 + (2 - 4 + 12) % 12 = 50.
        int root = LowestPower + (chord.Bass - LowestPower % 12 + 12) % 12;
        // Over D/F# the fifth above the bass would be C#, which the chord lacks, so the octave
        // takes its place.
        int fifth = chord.Contains(root + 7) ? 7 : 12;
        foreach (int interval in (ReadOnlySpan<int>)[0, fifth, 12]) notes.Add(score.NoteAt(step, steps, root + interval, strength, delay));
    }
}
