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
        var adorned = new Dictionary<string, bool>(StringComparer.Ordinal);
        for (int from = 0; from < notes.Count;)
        {
            int to = from + 1;
            while (to < notes.Count && notes[to].Note.Time - notes[to - 1].Note.EndTime < PhraseRest) to++;
            bool breath = breathes && (from == 0 || notes[from].Note.Time - notes[from - 1].Note.EndTime > BreathRest);
            SungNote[] phrase = [.. notes.Skip(from).Take(to - from)];
            string words = string.Join(' ', phrase.Select(sung => sung.Syllable));
            // An ornament on every phrase would be a tic. What was sung plainly gets one when it comes again, and the other way round.
            adorned[words] = adorned.TryGetValue(words, out bool before) ? !before : adorned.Count % 2 == 0;
            SingPhrase(phrase, adorned[words] ? singer : singer with { Manner = singer.Manner.Plain }, seed + from, breath, sound);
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
