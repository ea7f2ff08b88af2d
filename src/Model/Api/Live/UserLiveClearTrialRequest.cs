namespace Velmo;

/// <summary>The result of a free live, with what it takes to see whether it was played by hand.</summary>
[MessagePackObject(true)]
public sealed class UserLiveClearTrialRequest
{
    public int score;
    public int perfectCount;
    public int greatCount;
    public int goodCount;
    public int badCount;
    public int missCount;
    public int maxCombo;
    public int life;

    /// <summary>Touches that began while the music played.</summary>
    public int tapCount;

    public long startAt;
    public long endAt;
}
