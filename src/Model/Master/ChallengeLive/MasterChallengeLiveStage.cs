/*
 * Carries the figures of a single-rank stage and hands them out through the interface, so that
 * callers can treat it and the ranged MasterChallengeLiveStageEx alike.
 */
namespace Velmo;

/// <summary>A stage that a character climbs with challenge points.</summary>
[MessagePackObject(true)]
public sealed class MasterChallengeLiveStage : IMasterChallengeLiveStage
{
    public int id;
    public int characterId;
    public int rank;
    public string? name;
    public int nextStageChallengePoint;
    public int completeStageResourceBoxId;
    public int completeStageCharacterExp;

    public int GetId() => id;
    /// <summary>
    /// The stored rank is the answer here, whereas the ranged stage has to pick one end.
    /// </summary>
    public int GetRank() => rank;
    public int GetNextStageChallengePoint() => nextStageChallengePoint;
    public int GetCompleteStageResourceBoxId() => completeStageResourceBoxId;
    public int GetCompleteStageCharacterExp() => completeStageCharacterExp;
}
