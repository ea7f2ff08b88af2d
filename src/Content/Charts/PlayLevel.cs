using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>The number that tells players how hard a chart is.</summary>
internal static class PlayLevel
{
    /// <summary>Notes a second, of a calm and of a restless chart.</summary>
    private static (double Calm, double Restless) PaceOf(MusicDifficulty difficulty) => difficulty switch
    {
        MusicDifficulty.easy => (0.9, 1.5),
        MusicDifficulty.normal => (1.4, 1.9),
        MusicDifficulty.hard => (1.8, 3),
        MusicDifficulty.expert => (2.4, 4.8),
        _ => (3.4, 6.2),
    };

    public static int Of(Chart chart, IReadOnlyList<ChartNote> notes, ChartLimits limits)
    {
        double pace = notes.Count / Math.Max(1, chart.TimeOf(notes[^1].Start) - chart.TimeOf(notes[0].Start));
        (double calm, double restless) = PaceOf(limits.Difficulty);
        double place = Math.Clamp((pace - calm) / (restless - calm), 0, 1);
        return limits.Levels.Lowest + (int)Math.Round(place * (limits.Levels.Highest - limits.Levels.Lowest));
    }
}
