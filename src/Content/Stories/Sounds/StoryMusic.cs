using Velmo.Content.Music;

namespace Velmo.Content.Stories;

/// <summary>Music that people talk over: softer drums, no peaks, and no end.</summary>
internal static class StoryMusic
{
    /// <summary>In LUFS. Songs have −14.</summary>
    private const double Loudness = -21;

    /// <summary>What still rings when a round is over, in seconds.</summary>
    private const double Ring = 3;

    private const double Ceiling = -4;

    /// <summary>In decibels. A snare would fall between words.</summary>
    private static readonly (StemKind, double)[] UnderWords = [(StemKind.Melody, 0), (StemKind.Bass, -3), (StemKind.Drums, -11)];

    /// <summary>Three seconds of nothing, for pages that switch the music off.</summary>
    public static StereoSound Silence => new(3 * StereoSound.Rate);

    public static StereoSound Make(SongPage page)
    {
        Score score = Composer.Compose(page);
        IReadOnlyDictionary<StemKind, StereoSound> stems = Play(score, []);
        var sound = new StereoSound(stems[StemKind.Melody].Length);
        foreach ((StemKind stem, double level) in UnderWords) sound.Add(stems[stem], (float)Tone.Gain(level));
        Level(sound, score.Sections);
        return Finish(sound, Loudness);
    }

    /// <summary>All stems of one round, each with its own end ringing over its beginning.</summary>
    public static IReadOnlyDictionary<StemKind, StereoSound> Play(Score score, IReadOnlyList<int> singers) =>
        SongMixer.Mix(Longer(score), singers, keepStems: true).Stems.ToDictionary(static stem => stem.Key, stem => Join(stem.Value, score.Length));

    /// <summary>In a hall, and as loud as wanted.</summary>
    public static StereoSound Finish(StereoSound sound, double loudness)
    {
        // The hall needs to hear the end before it can play the beginning.
        var middle = new float[2 * sound.Length];
        for (int i = 0; i < middle.Length; i++) middle[i] = (sound.Left[i % sound.Length] + sound.Right[i % sound.Length]) / 2;
        var hall = new StereoSound(middle.Length);
        new Reverb(1.9, 1, 0.5, 0.02).Run(middle, hall, 0.3f);
        sound.Add(hall.Left.AsSpan(sound.Length), 0, 1, 0);
        sound.Add(hall.Right.AsSpan(sound.Length), 0, 0, 1);
        sound.Scale((float)Tone.Gain(loudness - Music.Loudness.Measure(sound)));
        Limiter.Run(sound, Ceiling);
        return sound;
    }

    /// <summary>A chorus that comes in over somebody's words would make them stop. Two thirds of what it is louder are taken away.</summary>
    private static void Level(StereoSound sound, IReadOnlyList<Section> sections)
    {
        const double Share = 0.67, Glide = 1.5;
        double middle = Music.Loudness.Measure(sound);
        double[] gains = [.. sections.Select(part => Share * (middle - Music.Loudness.Measure(sound, part.Time, part.EndTime)))];
        for (int i = 0; i < sections.Count; i++)
        {
            // It begins as the part before it ended, the first like the last.
            double before = gains[(i + gains.Length - 1) % gains.Length];
            int from = StereoSound.FrameAt(sections[i].Time), to = Math.Min(sound.Length, StereoSound.FrameAt(sections[i].EndTime));
            for (int frame = from; frame < to; frame++)
            {
                double along = Math.Min(1, (frame - from) / (Glide * StereoSound.Rate));
                float gain = (float)Tone.Gain(before + along * (gains[i] - before));
                sound.Left[frame] *= gain;
                sound.Right[frame] *= gain;
            }
        }
    }

    private static StereoSound Join(StereoSound sound, double length)
    {
        var round = new StereoSound(StereoSound.FrameAt(length));
        sound.Left.AsSpan(0, round.Length).CopyTo(round.Left);
        sound.Right.AsSpan(0, round.Length).CopyTo(round.Right);
        round.Add(sound.Left.AsSpan(round.Length), 0, 1, 0);
        round.Add(sound.Right.AsSpan(round.Length), 0, 0, 1);
        return round;
    }

    private static Score Longer(Score score) => new()
    {
        Page = score.Page, Tempo = score.Tempo, Sections = score.Sections, Chords = score.Chords, Voice = score.Voice, Lead = score.Lead, Bass = score.Bass,
        Drums = score.Drums, Band = score.Band, Length = score.Length + Ring,
    };
}
