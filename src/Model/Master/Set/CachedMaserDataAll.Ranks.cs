namespace Velmo;

/// <summary>Which scores a rank takes.</summary>
public sealed partial class CachedMaserDataAll
{
    /// <summary>Lives with friends and with strangers share their scores where a level has only one of them.</summary>
    /// <param name="liveType">One of those in <see cref="MasterPlayLevelScore"/>.</param>
    public MasterPlayLevelScore? FindPlayLevelScore(int playLevel, string? liveType)
    {
        if (liveType is null || playLevelScores?.GetValueOrDefault(playLevel) is not { } scores) return null;
        return scores.GetValueOrDefault(liveType) ?? liveType switch
        {
            MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN => scores.GetValueOrDefault(MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE),
            MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE => scores.GetValueOrDefault(MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN),
            _ => null,
        };
    }

    /// <summary>What a live with this song is measured by: its expert chart, whichever is played, or the hardest of a song without one.</summary>
    public MasterPlayLevelScore? FindSongScore(MasterMusicAll? song, string liveType)
    {
        MasterMusicDifficulty[] charts = song?.musicDifficulties ?? [];
        return (charts.FirstOrDefault(static chart => chart.MusicDifficulty == MusicDifficulty.expert) ?? charts.MaxBy(static chart => chart.playLevel)) is { } chart
            ? FindPlayLevelScore(chart.playLevel, liveType) : null;
    }
}
