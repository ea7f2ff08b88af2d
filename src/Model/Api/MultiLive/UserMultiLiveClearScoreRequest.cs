namespace Velmo;

/// <summary>One player's result of a multi live. The players show it to each other in this form, too.</summary>
[MessagePackObject(true)]
public sealed class UserMultiLiveClearScoreRequest
{
    public long userId;
    public int musicDifficultyId;
    public int score;
    public int perfectCount;
    public int greatCount;
    public int goodCount;
    public int badCount;
    public int missCount;
    public int maxCombo;
    public int life;
}
