namespace Velmo;

/// <summary>A stage of the challenge live, ordinary or extra.</summary>
public interface IMasterChallengeLiveStage
{
    int GetId();

    int GetRank();

    int GetNextStageChallengePoint();

    int GetCompleteStageResourceBoxId();

    int GetCompleteStageCharacterExp();
}
