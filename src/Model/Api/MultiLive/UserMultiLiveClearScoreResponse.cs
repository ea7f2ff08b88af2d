/*
 * Fills user1 to user5 of UserMultiLiveClearResponse. Its fields up to maxCombo match
 * UserMultiLiveClearScoreRequest; flags then take the place of life.
 */
namespace Velmo;

/// <summary>One player's result as the server has counted it.</summary>
[MessagePackObject(true)]
public sealed class UserMultiLiveClearScoreResponse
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
    public bool highScoreFlg;
    public bool fullComboFlg;
    public bool fullPerfectFlg;
    public bool mvpFlg;
    public bool superStarFlg;
}
