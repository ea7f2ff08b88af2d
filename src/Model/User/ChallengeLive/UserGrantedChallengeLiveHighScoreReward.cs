namespace Velmo;

/// <summary>What reaching a high score has brought.</summary>
[MessagePackObject(true)]
public sealed class UserGrantedChallengeLiveHighScoreReward
{
    public int challengeLiveHighScoreId;
    public UserResource[]? userResources;
}
