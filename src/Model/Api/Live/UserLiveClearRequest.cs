/*
 * Goes with PutUserLiveClearAPI, whose path names the live, so no id is held here.
 */
namespace Velmo;

/// <summary>The result of a free live.</summary>
[MessagePackObject(true)]
public sealed class UserLiveClearRequest
{
    public int score;
    public int perfectCount;
    public int greatCount;
    public int goodCount;
    public int badCount;
    public int missCount;
    public int maxCombo;
    public int life;
}
