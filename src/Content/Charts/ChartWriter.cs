using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Makes the charts of a song from its own notes, so that the hands play the music.</summary>
internal static class ChartWriter
{
    /// <summary>Seconds of the recording in which the player reads the song's title.</summary>
    public const double Quiet = 10;

    /// <summary>The first live begins in the middle of its song, with some words before it.</summary>
    public const double TutorialQuiet = 99;

    /// <param name="quiet">Seconds of the recording before the first note.</param>
    public static string Write(Score score, ChartLimits limits, double quiet = Quiet)
    {
        ChartTaste taste = ChartTaste.Of(limits.Difficulty);
        List<Moment> moments = Moments.Of(score).FindAll(moment => moment.Time >= quiet);
        var picker = new NotePicker(score, limits, taste);
        List<PlannedNote> notes = picker.Pick(moments);

        int[] hands = new TwoHands(limits.Hands, limits.SameHand).Play([.. notes.Select(picker.PressOf)])
            ?? throw new InvalidOperationException($"{score.Page.Name}: no hands can play the {limits.Name} chart");
        for (int i = 0; i < notes.Count; i++) notes[i].Hand = hands[i];
        new LanePlanner(score, limits, taste).Place(notes);
        return new ChartText(score).Write(notes, ChartEvents.Of(score, notes[0].Step));
    }
}
