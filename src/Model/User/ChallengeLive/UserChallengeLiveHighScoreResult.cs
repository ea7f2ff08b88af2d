namespace Velmo;

/// <summary>What a challenge live did for the character's high score.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveHighScoreResult
{
    public int beforeHighScore;
    public int afterHighScore;
    public UserGrantedChallengeLiveHighScoreReward[]? rewards;
}
