namespace Velmo;

/// <summary>What a live that ended well leaves for the result screens.</summary>
public class LiveResultDataBase(in LiveScore score)
{
    public LivePersonalResultData myResult { get; } = new(
        score.totalScore, score.perfectCount, score.greatCount, score.goodCount, score.badCount, score.missCount,
        score.maxCombo, score.life);

    /// <summary>How often the player pressed, over all tries.</summary>
    public int TapCount { get; init; }
}
