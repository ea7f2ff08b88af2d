namespace Velmo;

/// <summary>The least scores for the ranks S to C of a play level.</summary>
[MessagePackObject(true)]
public sealed class MasterPlayLevelScore
{
    public const string LIVE_TYPE_SOLO = "solo";
    public const string LIVE_TYPE_MULTI_OPEN = "multi_open";
    public const string LIVE_TYPE_MULTI_PRIVATE = "multi_private";
    public const string LIVE_TYPE_CHALLENGE_LIVE = "challenge_live";

    public string? liveType;
    public int playLevel;
    public int s;
    public int a;
    public int b;
    public int c;

    public ScoreRankType RankOf(long score) => RankOf(score, s, a, b, c);

    /// <param name="s">The least score for it, as for those that follow.</param>
    public static ScoreRankType RankOf(long score, int s, int a, int b, int c) => score >= s ? ScoreRankType.rank_s
        : score >= a ? ScoreRankType.rank_a
        : score >= b ? ScoreRankType.rank_b
        : score >= c ? ScoreRankType.rank_c
        : ScoreRankType.rank_d;
}
