namespace Velmo;

/// <summary>What a challenge live did for the character's stages.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveStageResult
{
    public int addPoint;
    public int beforeRank;
    public int afterRank;
    public int beforePoint;
    public int afterPoint;
    public UserResource[]? challengeStageRewards;
    public UpdateExpResult? characterExpResult;
    public UserResource[]? characterRankUpRewards;
}
