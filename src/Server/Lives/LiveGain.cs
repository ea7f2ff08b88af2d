/*
 * Carries the results of LiveReward.Give to the code that builds the reply, such as
 * ChallengeLives.Reward.
 */
namespace Velmo.Server;

/// <summary>What one live has earned.</summary>
internal sealed class LiveGain
{
    public ScoreRankType Rank { get; init; }

    public bool IsHighScore { get; init; }

    public bool IsFullCombo { get; init; }

    public bool IsFullPerfect { get; init; }

    public required UpdateExpResult User { get; init; }

    public required DeckCardUpdateExpResult[] Cards { get; init; }

    public required UnitUpdateExpResult[] Units { get; init; }

    public required UserResource[] ScoreRewards { get; init; }

    /// <summary>
    /// These are for player ranks gained with this live; the score rank's own rewards are in
    /// ScoreRewards.
    /// </summary>
    public required UserResource[] RankRewards { get; init; }

    public required UserResource[] AchievementRewards { get; init; }

    public required MasterBoost Boost { get; init; }
}
