namespace Velmo;

public static class ScoreRanks
{
    /// <summary>The live counts ranks from the best down, the rest of the game from the lowest up.</summary>
    public static ScoreRank Of(ScoreRankType rank) => ScoreRank.D - (int)rank;
}
