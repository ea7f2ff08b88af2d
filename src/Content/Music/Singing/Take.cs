namespace Velmo.Content.Music;

/// <summary>One singer going through a song once. No two takes are alike: each has a seed of its own.</summary>
internal static class Take
{
    /// <summary>Seconds of rest that end a phrase, and that leave time for a breath.</summary>
    private const double PhraseRest = 0.12;
    private const double BreathRest = 0.32;

    public static float[] Sing(IReadOnlyList<SungNote> notes, Singer singer, int seed, int length, bool breathes = true)
    {
        var sound = new float[length];
        for (int from = 0; from < notes.Count;)
        {
            int to = from + 1;
            while (to < notes.Count && notes[to].Note.Time - notes[to - 1].Note.EndTime < PhraseRest) to++;
            bool breath = breathes && (from == 0 || notes[from].Note.Time - notes[from - 1].Note.EndTime > BreathRest);
            SingPhrase([.. notes.Skip(from).Take(to - from)], singer, seed + from, breath, sound);
            from = to;
        }

        return sound;
    }

    private static void SingPhrase(IReadOnlyList<SungNote> notes, Singer singer, int seed, bool breathes, float[] sound)
    {
        (VoiceTracks tracks, double start) = Phrase.Write(notes, singer, seed, breathes);
        var phrase = new float[tracks.Length * 48];
        new Voice(singer, seed).Sing(tracks, phrase);
        StereoSound.Add(phrase, sound, StereoSound.FrameAt(start) - Throat.Delay, 1);
    }
}
