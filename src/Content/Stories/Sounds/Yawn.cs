using Velmo.Content.Music;

namespace Velmo.Content.Stories;

/// <summary>The last of the wind, after it went into Hollis and came out again: the tune's long notes, hardly more than breath.</summary>
internal static class Yawn
{
    private const int Hollis = 24;

    /// <summary>In sixteenths.</summary>
    private const int Long = 8;

    public static StereoSound Sing(Score score)
    {
        Singer singer = Singer.Of(Hollis) with { Breath = 0.95, Firm = 0.05, Grit = 0 };
        List<SungNote> notes = [];
        foreach (ChordSpan span in score.Chords.Where(span => score.Sections[0].Holds(span.Step) && span.Steps >= Long))
        {
            double start = score.Sections[0].Time + (span.Time - ChorusTime(score));
            int pitch = span.Voicing[^1];
            while (pitch > singer.Middle + 5) pitch -= 12;
            notes.Add(new SungNote(new Note(span.Step, span.Steps, start + 0.15, start + 0.9 * (span.EndTime - span.Time), pitch, 0.7f), "ha"));
        }

        var sound = new StereoSound(StereoSound.FrameAt(score.Length));
        sound.Add(Take.Sing(notes, singer, seed: 5, sound.Length), 0, 0.9f, 0.7f);
        sound.Scale((float)Tone.Gain(-22 - Loudness.Measure(sound)));
        return sound;
    }

    /// <summary>When the chorus begins in the song, by which chords are still timed.</summary>
    private static double ChorusTime(Score score) => score.TimeOfBar(score.Sections[0].FirstBar);
}
