using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>The number that tells players how hard a chart is.</summary>
internal static class PlayLevel
{
    /// <summary>The <see cref="Strain"/> of the gentlest and of the hardest chart of a difficulty.</summary>
    private static (double Gentle, double Hard) RangeOf(MusicDifficulty difficulty) => difficulty switch
    {
        MusicDifficulty.easy => (1.5, 2.4),
        MusicDifficulty.normal => (2.3, 3.8),
        MusicDifficulty.hard => (3.2, 6.5),
        MusicDifficulty.expert => (4.5, 9.5),
        _ => (9.8, 16),
    };

    public static int Of(Chart chart, IReadOnlyList<ChartNote> notes, ChartLimits limits)
    {
        (double gentle, double hard) = RangeOf(limits.Difficulty);
        // Twice the strain is the same step everywhere.
        double place = Math.Clamp(Math.Log(Strain.Of(chart, notes, limits) / gentle) / Math.Log(hard / gentle), 0, 1);
        return limits.Levels.Lowest + (int)Math.Round(place * (limits.Levels.Highest - limits.Levels.Lowest));
    }
}
