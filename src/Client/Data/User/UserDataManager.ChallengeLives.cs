namespace Velmo;

/// <summary>How far the player is with each character. Before the first live there is a new record, which is not kept.</summary>
public sealed partial class UserDataManager
{
    public UserChallengeLivePlayStatus GetChallengeLivePlayStatus(int characterId) =>
        Find(userChallengeLivePlayStatusMap, characterId) ?? new UserChallengeLivePlayStatus(characterId);

    public UserChallengeLiveSoloDeck GetChallengeLiveSoloDeck(int characterId) =>
        Find(userChallengeLiveSoloDeckMap, characterId) ?? new UserChallengeLiveSoloDeck(characterId);

    public UserChallengeLiveSoloResult GetChallengeLiveSoloResult(int characterId) =>
        Find(userChallengeLiveSoloResultMap, characterId) ?? new UserChallengeLiveSoloResult(characterId);

    public List<UserChallengeLiveSoloStage>? GetChallengeLiveSoloStages(int characterId) => Find(userChallengeLiveSoloStageMap, characterId);

    public List<UserChallengeLiveHighScoreReward>? GetChallengeLiveSoloHighScoreRewards(int characterId) =>
        Find(userChallengeLiveSoloHighScoreRewardsMap, characterId);

    /// <summary>The stage that the character is climbing; none when all are done.</summary>
    public UserChallengeLiveSoloStage? GetCurrentChallengeLiveSoloStages(int characterId) =>
        FindStage(characterId, static it => it.ChallengeLiveStageStatus == ChallengeLiveStageStatus.in_progress);

    public UserChallengeLiveSoloStage? GetChallengeLiveSoloStage(int characterId, int stage) => FindStage(characterId, it => it.rank == stage);

    /// <summary>The next reward for a high score; none when all are won.</summary>
    public UserChallengeLiveHighScoreReward? GetCurrentChallengeLiveSoloHighScoreReward(int characterId) =>
        GetChallengeLiveSoloHighScoreRewards(characterId) is { } rewards
            ? rewards.Find(static it => it.ChallengeLiveHighStageStatus == ChallengeLiveStageStatus.in_progress)
            : new UserChallengeLiveHighScoreReward(characterId);

    /// <summary>Whether a stage is one of the extra ones.</summary>
    public bool CheckChallengeLivExStage(int characterId, int stage) =>
        GetChallengeLiveSoloStages(characterId)?.Find(it => it.rank == stage)?.ChallengeLiveStageType == ChallengeLiveStageType.ex;

    /// <summary>How often a character has been in lives, as the leader or as a member.</summary>
    public UserCharacterLiveUsageCount GetUserCharacterLiveUsageCount(int characterId, CharacterLiveUsageType characterLiveUsageType) =>
        Find(userCharacterLiveUsageCountsMap, characterId)?.Find(it => it.CharacterLiveUsageType == characterLiveUsageType)
        ?? new UserCharacterLiveUsageCount(characterId, characterLiveUsageType);

    private UserChallengeLiveSoloStage? FindStage(int characterId, Predicate<UserChallengeLiveSoloStage> condition) =>
        GetChallengeLiveSoloStages(characterId) is { } stages ? stages.Find(condition) : new UserChallengeLiveSoloStage(characterId);
}
