namespace Velmo;

/// <summary>How good a score is.</summary>
public enum ScoreRankType
{
    rank_d = 0,
    rank_c = 1,
    rank_b = 2,
    rank_a = 3,
    rank_s = 4,
}
