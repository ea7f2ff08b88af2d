using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>The number that tells players how hard a chart is.</summary>
internal static class PlayLevel
{
    /// <summary>The <see cref="Strain"/> of the gentlest and of the hardest chart of a difficulty.</summary>
    private static (double Gentle, double Hard) RangeOf(MusicDifficulty difficulty) => difficulty switch
    {
        MusicDifficulty.easy => (1.5, 2.4),
        MusicDifficulty.normal => (2.4, 3.6),
        MusicDifficulty.hard => (3.5, 6.4),
        MusicDifficulty.expert => (5.1, 9.9),
        _ => (10.3, 15.2),
    };

    public static int Of(Chart chart, IReadOnlyList<ChartNote> notes, ChartLimits limits)
    {
        (double gentle, double hard) = RangeOf(limits.Difficulty);
        // Twice the strain is the same step everywhere.
        double place = Math.Clamp(Math.Log(Strain.Of(chart, notes, limits) / gentle) / Math.Log(hard / gentle), 0, 1);
        return limits.Levels.Lowest + (int)Math.Round(place * (limits.Levels.Highest - limits.Levels.Lowest));
    }
}
