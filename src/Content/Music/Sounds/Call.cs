namespace Velmo.Content.Music;

/// <summary>Short spoken calls: the voice of a singer an octave lower, quick syllables that fall, no vibrato.</summary>
internal static class Call
{
    private const double Peak = -4;

    /// <param name="words">Syllables as in songs; one that only repeats its vowel makes it long.</param>
    /// <param name="tune">Semitones over the end for each syllable.</param>
    public static float[] Speak(string words, int character, ReadOnlySpan<int> tune, int seed)
    {
        Singer singer = Singer.Of(character);
        IReadOnlyList<SungNote> notes = Write(words, character, tune);
        Singer speaker = singer with { Vibrato = 0, Manner = new Manner { Scoop = 0.4, Consonants = 0.45 } };
        float[] sound = Take.Sing(notes, speaker, 100 * character + seed, StereoSound.FrameAt(notes[^1].Note.EndTime + 0.16), breathes: false);
        Filter.HighPass(85).Run(sound);
        return Chime.Scale(sound, Peak);
    }

    /// <summary>When and how high each syllable is spoken.</summary>
    public static IReadOnlyList<SungNote> Write(string words, int character, ReadOnlySpan<int> tune)
    {
        // One speaks lower than one sings, high voices by an octave.
        int pitch = (int)(59 + 0.72 * (Singer.Of(character).Middle - 70));
        double time = 0.12, pace = 0.145 + 0.006 * (character % 5);
        string[] syllables = words.Split(' ');
        var notes = new List<SungNote>();
        for (int i = 0; i < syllables.Length; i++)
        {
            bool last = i == syllables.Length - 1;
            double length = last ? 2.1 * pace : pace;
            int height = pitch + tune[Math.Min(i, tune.Length - 1)];
            bool goesOn = i > 0 && syllables[i] is [not 'n' and var vowel] && syllables[i - 1][^1] == vowel;
            notes.Add(new SungNote(new Note(i, 2, time, time + length, height, last ? 0.8f : 1), goesOn ? SungNote.Held : syllables[i]));
            time += length;
        }

        return notes;
    }
}
