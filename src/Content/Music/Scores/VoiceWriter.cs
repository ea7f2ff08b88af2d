using Velmo.Shared;

namespace Velmo.Content.Music;

/// <summary>Writes what is sung: the page's hook in choruses, tunes found by rule elsewhere.</summary>
internal sealed class VoiceWriter(SongPage page, TempoMap tempo, IReadOnlyList<Section> sections)
{
    /// <summary>Semitones from the lowest to the highest note of a song.</summary>
    private const int Range = 17;

    private readonly List<SungNote> voice = [];
    private readonly Dictionary<SectionKind, int> nextWord = [];
    private int hookHigh;
    private double hookMean;
    private int hookStart;

    public List<SungNote> Write()
    {
        List<TuneNote> chorus = [.. page.Hook.Notes, .. page.Answer.Notes, .. page.Close.Notes, .. page.Lift?.Notes ?? []];
        chorus.RemoveAll(note => note.IsRest);
        hookStart = chorus[0].Pitch;
        hookHigh = chorus.Max(note => note.Pitch);
        hookMean = chorus.Sum(note => (double)note.Pitch * note.Steps) / chorus.Sum(note => note.Steps);

        foreach (Section section in sections)
        {
            if (section.IsChorus) WriteChorus(section);
            else if (page.Tunes.TryGetValue(section.Kind, out IReadOnlyList<TuneNote>? tune)) Write(section, tune);
            else if (page.Rhythms.TryGetValue(section.Kind, out string? rhythm)) WriteTune(section, rhythm);
        }

        return voice;
    }

    private void WriteChorus(Section section)
    {
        int step = section.Step;
        for (int bar = 0; bar < section.Bars; bar += SungTune.Bars)
        {
            SungTune tune = page.TuneAt(section, bar);
            int word = 0;
            foreach (TuneNote note in tune.Notes)
            {
                if (!note.IsRest) Add(step, note.Steps, note.Pitch, tune.Words[word++]);
                step += note.Steps;
            }
        }
    }

    private void Write(Section section, IReadOnlyList<TuneNote> tune)
    {
        int step = section.Step;
        for (int i = 0; step < section.EndStep; i++)
        {
            TuneNote note = tune[i % tune.Count];
            if (!note.IsRest) Add(step, note.Steps, note.Pitch, NextWord(section.Kind));
            step += note.Steps;
        }
    }

    private void WriteTune(Section section, string rhythm)
    {
        // A second verse tells what comes next, everything else is sung again.
        if (section.Kind != SectionKind.Verse) nextWord.Remove(section.Kind);
        List<(int Step, int Steps)> places = Places(section, rhythm);
        List<Chord> chords = [.. places.Select(place => ChordAt(section, place.Step))];
        int low = hookHigh - Range + sections.Max(part => part.Raise);
        var writer = new TuneWriter(page.Key, places, chords, low, Math.Min(hookHigh, low + 14), step => Arch(section, step))
        {
            Telling = section.Kind switch
            {
                SectionKind.Verse => page.Style.Telling,
                SectionKind.Contrast => Telling.Calm,
                _ => Telling.Plain,
            },
        };
        // The second build-up is the first one again, and whoever has heard it once sings along.
        SeededRandom random = Composer.RandomFor(page, "voice");
        int[] pitches = writer.WriteBest(ref random);
        for (int i = 0; i < places.Count; i++) Add(places[i].Step, places[i].Steps, pitches[i], NextWord(section.Kind));
    }

    private static List<(int Step, int Steps)> Places(Section section, string rhythm)
    {
        var places = new List<(int Step, int Steps)>();
        int steps = section.Bars * Score.StepsPerBar;
        for (int i = 0; i < steps; i++)
        {
            if (rhythm[i % rhythm.Length] != 'x') continue;
            int end = i + 1;
            while (end < steps && rhythm[end % rhythm.Length] == '-') end++;
            places.Add((section.Step + i, end - i));
        }

        return places;
    }

    private Chord ChordAt(Section section, int step) =>
        ChordWriter.ChordsOf(page, section).Last(span => span.Step <= step).Chord;

    /// <summary>Where the tune wants to be: verses in waves of four bars below the chorus, build-ups on their way to it.</summary>
    private double Arch(Section section, int step)
    {
        double place = (double)(step - section.Step) / (section.EndStep - section.Step);
        double wave = Tone.Sine((step - section.Step) / (4.0 * Score.StepsPerBar) / 2 % 0.5);
        return section.Kind switch
        {
            // Up in two floors with a leap between them, to the silence from which two notes lead into the hook.
            SectionKind.Build => step >= section.EndStep - Score.StepsPerBeat ? hookStart - 2 : hookMean - (place < 0.5 ? 6 : 1) + 3 * place,
            SectionKind.Contrast => hookMean - 5.5 + 7 * place + wave,
            _ => hookMean - 6.5 + 3 * wave,
        };
    }

    private string NextWord(SectionKind kind)
    {
        if (!page.Words.TryGetValue(kind, out IReadOnlyList<string>? words)) return "la";
        int next = nextWord.GetValueOrDefault(kind);
        nextWord[kind] = next + 1;
        return words[next % words.Count];
    }

    private void Add(int step, int steps, int pitch, string word) =>
        voice.Add(new SungNote(new Note(step, steps, tempo.TimeOf(step), tempo.TimeOf(step + steps), pitch, Strength(step)), word));

    /// <summary>A song is told softly and sung out loud: build-ups grow, and a hushed chorus is nearly whispered.</summary>
    private float Strength(int step)
    {
        Section section = sections.Last(section => section.Step <= step);
        bool isAfterAll = sections.Any(other => other.Kind == SectionKind.Last && other.EndStep <= step);
        float place = (float)(step - section.Step) / (section.EndStep - section.Step);
        return section.Kind switch
        {
            SectionKind.Last when step < section.Step + page.Hush * Score.StepsPerBar => 0.62f,
            SectionKind.Chorus or SectionKind.Last => 1,
            _ when isAfterAll => 0.62f,
            SectionKind.Build => 0.78f + 0.22f * place,
            SectionKind.Contrast => 0.66f + 0.2f * place,
            _ => 0.8f,
        };
    }
}
