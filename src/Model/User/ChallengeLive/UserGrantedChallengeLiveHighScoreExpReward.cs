namespace Velmo;

/// <summary>Names the experience that a high score brings.</summary>
[MessagePackObject(true)]
public sealed class UserGrantedChallengeLiveHighScoreExpReward
{
    public int challengeLiveHighScoreExpRewardId;
}
