namespace Velmo;

/// <summary>A reward for a high score with a character.</summary>
[MessagePackObject(true)]
public sealed class MasterChallengeLiveHighScoreReward
{
    public int id;
    public int characterId;
    public int highScore;
    public int resourceBoxId;
}
