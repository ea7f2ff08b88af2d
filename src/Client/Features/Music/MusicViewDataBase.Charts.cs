using Kt;

namespace Velmo;

/// <summary>The charts, and what the player has reached on each.</summary>
public sealed partial class MusicViewDataBase
{
    /// <summary>One for each difficulty from easy to master, also for those that the song lacks.</summary>
    private readonly Chart[] charts = [new(), new(), new(), new(), new()];

    /// <summary>What opens the master chart; none when there is no such chart.</summary>
    public MasterReleaseCondition? MasterReleaseConditionDifficultyMaster { get; private set; }

    /// <summary>Whether the player may play the master chart. The others are open with the song.</summary>
    public bool IsReleasedDifficultyMaster { get; private set; }

    /// <summary>For "none" the answer of easy, which every song has.</summary>
    public bool ExistsDifficulty(MusicDifficulty difficultyType) =>
        Find(difficultyType == MusicDifficulty.none ? MusicDifficulty.easy : difficultyType)?.Exists ?? false;

    public int GetPlayLv(MusicDifficulty difficultyType) => Find(difficultyType)?.PlayLv ?? -1;

    /// <summary>The best of all lives, alone and with others, on the scale of <see cref="MusicUtility"/>.</summary>
    public int GetClearStatus(MusicDifficulty difficultyType) => Find(difficultyType)?.ClearStatus ?? -1;

    public bool IsClear(MusicDifficulty difficultyType) =>
        GetClearStatus(difficultyType) is not (MusicUtility.CLEAR_STATUS_UNKNOWN_INT or MusicUtility.CLEAR_STATUS_NOT_CLEAR_INT);

    public bool NotScoreS(MusicDifficulty difficultyType) => Find(difficultyType) is { HighScoreRank: not MusicUtility.SCORE_RANK_S_INT };

    public int GetHighScore(MusicDifficulty difficultyType) => Find(difficultyType)?.HighScore ?? -1;

    public int GetHighScoreRank(MusicDifficulty difficultyType) => Find(difficultyType)?.HighScoreRank ?? MusicUtility.SCORE_RANK_UNKNOWN_INT;

    /// <summary>Whether the player may play the song at this difficulty.</summary>
    public bool IsReleased(MusicDifficulty difficultyType) =>
        IsReleasedMusic && (difficultyType != MusicDifficulty.master || IsReleasedDifficultyMaster);

    private void ReadCharts()
    {
        if (MasterMusicAll.musicDifficulties is not { } difficulties)
        {
            LogUtility.LogError("Not Found Master Music Difficulties. musicId.{0}", MusicId);
            return;
        }

        foreach (MasterMusicDifficulty difficulty in difficulties)
        {
            if (Find(difficulty.MusicDifficulty) is not { } chart) continue;
            (chart.Exists, chart.PlayLv) = (true, difficulty.playLevel);
            if (difficulty.MusicDifficulty == MusicDifficulty.master)
                MasterReleaseConditionDifficultyMaster = FindReleaseCondition(difficulty.releaseConditionId);
        }
    }

    private void ReadResults()
    {
        foreach (UserMusicDifficulyStatus status in UserMusic?.userMusicDifficultyStatuses ?? [])
        {
            if (Find(status.MusicDifficulty) is not { } chart) continue;
            foreach (UserMusicResult result in status.userMusicResults ?? [])
            {
                chart.ClearStatus = MusicUtility.GetBetterClearStatusInt(chart.ClearStatus, MusicUtility.GetClearStatusInt(result));
                if (result.playType == playType) chart.HighScore = result.highScore;
            }

            chart.HighScoreRank = MusicUtility.GetScoreRankInt(chart.HighScore, chart.PlayLv, liveType);
            if (status.MusicDifficulty == MusicDifficulty.master)
                IsReleasedDifficultyMaster = status.MusicDifficultyStatus == MusicDifficultyStatus.available;
        }
    }

    private Chart? Find(MusicDifficulty difficultyType)
    {
        if (difficultyType is >= MusicDifficulty.easy and <= MusicDifficulty.master) return charts[difficultyType - MusicDifficulty.easy];
        LogUtility.LogError("定義外の楽曲難易度. musicId.{0} difficultyType.{1}", MusicId, difficultyType);
        return null;
    }

    private sealed class Chart
    {
        public bool Exists { get; set; }

        public int PlayLv { get; set; }

        public int ClearStatus { get; set; } = MusicUtility.CLEAR_STATUS_NOT_CLEAR_INT;

        public int HighScore { get; set; }

        public int HighScoreRank { get; set; } = MusicUtility.SCORE_RANK_D_INT;
    }
}
