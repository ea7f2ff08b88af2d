namespace Velmo.Content.Music;

/// <summary>
/// Makes music without end. It is played twice, and the second time is kept: there the rooms still ring from the end, just as they will
/// whenever the loop begins again.
/// </summary>
internal static class LoopMaker
{
    /// <summary>Softer than songs: menus talk over it.</summary>
    private const double Level = -3;

    /// <summary>The very last moment glides into what led to the kept beginning.</summary>
    private const int Seam = StereoSound.Rate / 25;

    public static StereoSound Make(SongPage page)
    {
        Score score = Composer.Compose(page);
        StereoSound loop = KeepSecond(SongMixer.Mix(Twice(score), []).Sound, score.Length);
        loop.Scale((float)Tone.Gain(Level));
        return loop;
    }

    /// <summary>Makes a loop of what was played twice.</summary>
    /// <param name="length">Seconds of one round.</param>
    public static StereoSound KeepSecond(StereoSound twice, double length)
    {
        var loop = new StereoSound(StereoSound.FrameAt(length));
        Cut(twice.Left, loop.Left);
        Cut(twice.Right, loop.Right);
        return loop;
    }

    private static void Cut(ReadOnlySpan<float> twice, Span<float> loop)
    {
        int length = loop.Length;
        twice.Slice(length, length).CopyTo(loop);
        for (int i = 1; i <= Seam; i++)
        {
            float share = 1 - (i - 1f) / Seam;
            loop[^i] += share * (twice[length - i] - loop[^i]);
        }
    }

    private static Score Twice(Score score)
    {
        int steps = score.Bars * Score.StepsPerBar;
        double time = score.Length;
        return new Score
        {
            Page = score.Page,
            Tempo = score.Tempo,
            Sections =
            [
                .. score.Sections,
                .. from part in score.Sections
                   select part with { FirstBar = part.FirstBar + score.Bars, Time = part.Time + time, EndTime = part.EndTime + time },
            ],
            Chords =
            [
                .. score.Chords,
                .. from chord in score.Chords
                   select chord with { Step = chord.Step + steps, Time = chord.Time + time, EndTime = chord.EndTime + time },
            ],
            Voice = [],
            Lead = Repeat(score.Lead),
            Bass = Repeat(score.Bass),
            Drums = [.. score.Drums, .. score.Drums.Select(hit => hit with { Time = hit.Time + time })],
            Band = [.. score.Band.Select(part => part with { Notes = Repeat(part.Notes) })],
            // Room for the last notes, and for the fade that every song ends with.
            Length = 2 * time + 2.5,
        };

        // The steps stay as they are: they seed what instruments do by chance.
        IReadOnlyList<Note> Repeat(IReadOnlyList<Note> notes) =>
            [.. notes, .. notes.Select(note => note with { Time = note.Time + time, EndTime = note.EndTime + time })];
    }
}
