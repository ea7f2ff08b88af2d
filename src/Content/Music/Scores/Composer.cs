/*
 * Builds a Score in two passes. Compose lays out the sections, which also fills the tempo map,
 * then writes voice and chords and puts them into a draft score. Lead, counter line, bass, drums
 * and layers are written from that draft, in the page's key throughout. Only the second score
 * carries each section's raise, added to the finished notes and chords, while drums go in as they
 * are.
 */
using Velmo.Shared;

namespace Velmo.Content.Music;

/// <summary>Makes a song from its page: form and chords first, then the voice, then everyone who listens to it.</summary>
public static class Composer
{
    /// <summary>Seconds in which the last chord rings out.</summary>
    private const double Ending = 4.8;

    public static Score Compose(SongPage page)
    {
        var tempo = new TempoMap(page.LeadIn, page.Style.Swing);
        // Has to run before the writers below, as it enters the tempo changes by which they turn
        // steps into seconds.
        List<Section> sections = LayOut(page, tempo);
        List<SungNote> voice = new VoiceWriter(page, tempo, sections).Write();
        List<ChordSpan> chords = ChordWriter.Write(page, tempo, sections, voice);
        // The draft keeps the voice even of a song that is not sung, so that the writers can
        // follow it; the final score then leaves it empty.
        var score = new Score
        {
            Page = page,
            Tempo = tempo,
            Sections = sections,
            Chords = chords,
            Voice = voice,
            Lead = [],
            Bass = [],
            Drums = [],
            Band = [],
            Length = page.IsSung ? tempo.TimeOf(sections[^1].Step) + Ending : sections[^1].EndTime,
        };
        IReadOnlyList<Note> lead = new LeadWriter(score).Write();
        return new Score
        {
            Page = page,
            Tempo = tempo,
            Sections = sections,
            Chords = [.. chords.Select(span => RaiseChord(score, span))],
            Voice = page.IsSung ? [.. voice.Select(sung => sung with { Note = Raise(score, sung.Note) })] : [],
            Lead = Raise(score, lead),
            Counter = Raise(score, new CounterWriter(score).Write()),
            Bass = Raise(score, Pushes.Apply(score, new BassPlayer(score).Play())),
            Drums = new Drummer(score).Play(),
            Band = [.. page.Style.Layers.Select(layer => new BandPart(layer, Raise(score, PlayLayer(score, layer))))],
            Length = score.Length,
        };
    }

    private static IReadOnlyList<Note> PlayLayer(Score score, Layer layer)
    {
        List<Note> notes = new ChordPlayer(score, layer).Play();
        // Broken chords keep the steps they were written on; other layers go through Pushes like
        // the bass.
        return layer.Playing == Playing.Broken ? notes : Pushes.Apply(score, notes);
    }

    private static List<Note> Raise(Score score, IReadOnlyList<Note> notes) => [.. notes.Select(note => Raise(score, note))];

    /// <summary>
    /// The section is looked up by the step the note has now, after Pushes where that was applied.
    /// </summary>
    private static Note Raise(Score score, Note note) => note with { Pitch = note.Pitch + score.SectionAt(note.Step).Raise };

    private static ChordSpan RaiseChord(Score score, ChordSpan span)
    {
        int semitones = score.SectionAt(span.Step).Raise;
        // The chord's root and bass wrap within twelve, while the voicing moves as it is: raised
        // by 2, root 11 becomes 1 and pitch 59 becomes 61.
        return span with { Chord = span.Chord.Raise(semitones), Voicing = [.. span.Voicing.Select(pitch => pitch + semitones)] };
    }

    /// <summary>A random source for one part of one song, so that a change in one part leaves the others as they are.</summary>
    internal static SeededRandom RandomFor(SongPage page, string part)
    {
        long seed = page.Seed;
        // Mixes each letter in by its position and lets overflow wrap. Another part name gives
        // another seed, so renaming a timbre changes how its layer strays.
        foreach (char letter in part) seed = unchecked(seed * 1_000_003 + letter);
        return new SeededRandom(seed);
    }

    private static List<Section> LayOut(SongPage page, TempoMap tempo)
    {
        var sections = new List<Section>();
        int bar = 0;
        double current = 0;
        foreach (PlannedSection planned in page.Form)
        {
            // The change must be entered before TimeOf is asked about this section, or its end
            // would be reckoned at the old tempo. Equal neighbours add no change.
            if (planned.Tempo != current) tempo.Change(bar * Score.StepsPerBar, current = planned.Tempo);
            int end = bar + planned.Bars;
            double from = tempo.TimeOf(bar * Score.StepsPerBar), to = tempo.TimeOf(end * Score.StepsPerBar);
            sections.Add(new Section(planned.Kind, bar, planned.Bars, planned.Tempo, planned.Raise, from, to));
            bar = end;
        }

        return sections;
    }
}
