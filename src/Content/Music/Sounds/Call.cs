namespace Velmo.Content.Music;

/// <summary>Short spoken calls: the voice of a singer an octave lower, quick syllables that fall, no vibrato.</summary>
internal static class Call
{
    private const double Peak = -4;
    private const int Rest = 59;

    /// <param name="tune">Semitones over the end for each syllable.</param>
    public static float[] Speak(string words, int character, ReadOnlySpan<int> tune, int seed)
    {
        Singer singer = Singer.Of(character);
        // People who are built smaller speak higher.
        int pitch = Rest + (int)(18 * (singer.Resonance - 0.94));
        double time = 0.12, pace = 0.13 + 0.006 * (character % 5);
        string[] syllables = words.Split(' ');
        var notes = new List<SungNote>();
        for (int i = 0; i < syllables.Length; i++)
        {
            bool last = i == syllables.Length - 1;
            double length = last ? 2.1 * pace : pace;
            int height = pitch + tune[Math.Min(i, tune.Length - 1)];
            notes.Add(new SungNote(new Note(i, 2, time, time + length, height, last ? 0.8f : 1), syllables[i]));
            time += length;
        }

        int frames = StereoSound.FrameAt(time + 0.3);
        float[] sound = Take.Sing(notes, singer with { Vibrato = 0, Scoop = 0.4 }, 100 * character + seed, frames, breathes: false);
        Filter.HighPass(110).Run(sound);
        return Chime.Scale(sound, Peak);
    }
}
