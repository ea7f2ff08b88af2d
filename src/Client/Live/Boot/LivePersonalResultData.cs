namespace Velmo;

/// <summary>What one player has reached in a live.</summary>
public sealed record LivePersonalResultData(
    int TotalScore, int PerfectCount, int GreatCount, int GoodCount, int BadCount, int MissCount, int MaxCombo, int Life);
