/*
 * Carries the figures of a stage that spans several ranks and answers the same interface as
 * MasterChallengeLiveStage.
 */
namespace Velmo;

/// <summary>A stage that covers a range of ranks, above the ordinary ones.</summary>
[MessagePackObject(true)]
public sealed class MasterChallengeLiveStageEx : IMasterChallengeLiveStage
{
    public int id;
    public int characterId;
    public int fromRank;
    public int toRank;
    public string? name;
    public int nextStageChallengePoint;
    public int completeStageResourceBoxId;
    public int completeStageCharacterExp;

    public int GetId() => id;
    /// <summary>
    /// The upper end stands for the range: with fromRank 11 and toRank 20 this gives 20, and
    /// fromRank is not reachable through the interface.
    /// </summary>
    public int GetRank() => toRank;
    public int GetNextStageChallengePoint() => nextStageChallengePoint;
    public int GetCompleteStageResourceBoxId() => completeStageResourceBoxId;
    public int GetCompleteStageCharacterExp() => completeStageCharacterExp;
}
