using Velmo.Content.Drawing;
using Velmo.Content.Music;

namespace Velmo.Content.Stories;

/// <summary>
/// The wordless call that goes with a spoken line: it rises in a question, leaps in a shout, falls in a sigh. Who sings or hums a line really does.
/// </summary>
internal static class Utterance
{
    /// <summary>A soft call must not drown, a shout must not hurt. In decibels.</summary>
    private static readonly Dictionary<string, (double Peak, double Pace, double Effort, string Call, int[] Tune)[]> Moods = new()
    {
        // A letter that repeats the vowel before it glides on from there. "*" is a syllable of the line itself.
        ["say"] = [(-6, 0.9, 1, "* *", [3, 0]), (-6, 0.85, 0.95, "* * *", [2, 4, 0]), (-7, 1, 0.9, "* ~", [4, 1]), (-6, 0.85, 1, "* * *", [4, 2, 1])],
        ["ask"] = [(-6, 0.9, 1, "* * ~", [2, 1, 7]), (-6, 0.95, 1, "* ~", [1, 7]), (-6, 0.85, 1.05, "* * ~", [4, 0, 6])],
        ["shout"] = [(-4, 0.95, 1.3, "* *", [1, 10]), (-4, 0.85, 1.3, "* ~ ~", [2, 11, 8]), (-4, 0.85, 1.3, "* * ~", [3, 11, 7])],
        ["sigh"] = [(-10, 1.3, 0.6, "ha ~", [4, -2]), (-10, 1.2, 0.6, "* ~", [2, -3]), (-11, 1.15, 0.55, "n ha ~", [3, 3, -2])],
        ["laugh"] = [(-6, 0.62, 1.1, "h h h", [7, 9, 5]), (-6, 0.62, 1.1, "h h h h", [5, 8, 7, 3]), (-6, 0.6, 1.15, "* h h", [4, 9, 6])],
    };

    private static readonly string[] Laughs = ["ha", "hi", "he", "ho"];

    /// <param name="number">Counts somebody's calls, so that none comes twice running.</param>
    public static GameSound Make(int person, string text, string mood, int number)
    {
        (double peak, double pace, double effort, string call, int[] tune) = Moods[mood][number % Moods[mood].Length];
        return GameSound.Mono(Speak(person, WordsOf(person, text, call), tune, pace, effort, peak, 100 * person + number)) with { CanWait = true };
    }

    /// <summary>The song of the story's group, in syllables of the line: from its beginning, or, where the line does not end, into its chorus.</summary>
    public static GameSound Sing(int person, string text, SongPage page)
    {
        Score song = Composer.Compose(page);
        bool isHummed = text.StartsWith("Mm", StringComparison.Ordinal), goesOn = char.IsLetter(text[^1]);
        string sung = goesOn ? text : text[..(text.IndexOf('.', StringComparison.Ordinal) + 1)];
        string[] words = isHummed ? [.. sung.Split([' ', '-'], StringSplitOptions.RemoveEmptyEntries).Select(static _ => "n")] : [.. Talk.SyllablesOf(sung)];
        Section chorus = Excerpt.ChorusOf(song);
        SungNote[] tune = goesOn
            ? [.. song.Voice.Where(note => note.Note.Step < chorus.Step).TakeLast(words.Length)]
            : [.. song.Voice.Where(note => note.Note.Step >= chorus.Step).Take(words.Length)];
        Singer singer = Throat(person);
        int octave = singer.OctaveFor(song.Voice.Average(static note => note.Note.Pitch));
        double start = tune[0].Note.Time - 0.3;
        SungNote[] notes = [.. tune.Select((note, i) => new SungNote(
            note.Note with { Time = note.Note.Time - start, EndTime = note.Note.EndTime - start, Pitch = note.Note.Pitch + octave, Strength = 0.8f }, words[i]))];
        return GameSound.Mono(Finish(Take.Sing(notes, singer, person, StereoSound.FrameAt(notes[^1].Note.EndTime + 0.4)), -5)) with { CanWait = true };
    }

    /// <summary>People of the town who act have borrowed the throat of a singer, and speak in a way of their own.</summary>
    public static Singer Throat(int person) => TraitsReader.All.ContainsKey(person)
        ? Singer.Of(person)
        : Singer.Of(25) with { Resonance = 1.06, Middle = Singer.Of(25).Middle + 3, Breath = 0.5, Firm = 0.35 };

    private static string[] WordsOf(int person, string text, string call)
    {
        string[] own = [.. Talk.SyllablesOf(text).DefaultIfEmpty("a")];
        int next = 0;
        var words = new List<string>();
        foreach (string part in call.Split(' ')) words.Add(part switch
        {
            "*" => own[next++ % own.Length],
            "~" => SungNote.Held,
            "h" => Laughs[person % Laughs.Length],
            _ => part,
        });
        return [.. words];
    }

    private static float[] Speak(int person, string[] words, int[] tune, double pace, double effort, double peak, int seed)
    {
        Singer singer = Throat(person), speaker = singer with { Vibrato = 0, Manner = new Manner { Scoop = 0.4, Slide = 0.6, Consonants = 0.45 } };
        // One speaks lower than one sings, high voices by an octave.
        double pitch = 59 + 0.72 * (singer.Middle - 70), time = 0.12, length = pace * (0.145 + 0.006 * (person % 5));
        var notes = new SungNote[words.Length];
        for (int i = 0; i < words.Length; i++)
        {
            double end = time + (i == words.Length - 1 ? 1.7 : 1) * length;
            notes[i] = new SungNote(new Note(i, 2, time, end, (int)pitch + tune[i], (float)effort), words[i]);
            time = end;
        }

        return Finish(Take.Sing(notes, speaker, seed, StereoSound.FrameAt(time + 0.16), breathes: false), peak);
    }

    /// <summary>Lips move with what is heard, so a call begins at once.</summary>
    private static float[] Finish(float[] sound, double peak)
    {
        const float Quiet = 0.012f;
        Filter.HighPass(85).Run(sound);
        Chime.Scale(sound, 0);
        int from = Math.Max(0, Array.FindIndex(sound, static it => Math.Abs(it) > Quiet) - StereoSound.FrameAt(0.008));
        int to = Math.Min(sound.Length, Array.FindLastIndex(sound, static it => Math.Abs(it) > Quiet) + StereoSound.FrameAt(0.02));
        return Chime.Scale(sound[from..to], peak);
    }
}
