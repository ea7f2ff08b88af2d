namespace Velmo;

/// <summary>What a party has to score together for each rank.</summary>
public sealed class MultiLiveScoreData
{
    /// <summary>As many players as a party has seats.</summary>
    public const int SCORE_FACTOR = 5;

    /// <param name="liveType">One of those in <see cref="MasterPlayLevelScore"/>.</param>
    public MultiLiveScoreData(MasterMusicAll? musicAll, string liveType)
    {
        if (MasterDataManager.Instance.Data.FindSongScore(musicAll, liveType) is not { } score)
        {
            LogUtility.LogError("Not found Master Play Level Score. musicId.{0} liveType.{1}", musicAll?.music?.id ?? 0, liveType);
            return;
        }

        (S, A, B, C) = (score.s * SCORE_FACTOR, score.a * SCORE_FACTOR, score.b * SCORE_FACTOR, score.c * SCORE_FACTOR);
    }

    public int S { get; set; }

    public int A { get; set; }

    public int B { get; set; }

    public int C { get; set; }

    public ScoreRank GetRank(long score) => ScoreRanks.Of(MasterPlayLevelScore.RankOf(score, S, A, B, C));
}
