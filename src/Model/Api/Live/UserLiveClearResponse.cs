/*
 * Answers both PutUserLiveClearAPI and PutUserLiveClearTrialAPI, so a change here reaches both
 * ways of clearing a live.
 */
namespace Velmo;

/// <summary>A free live as the server has counted it, with all that it earned.</summary>
[MessagePackObject(true)]
public sealed class UserLiveClearResponse
{
    public UserDataAll? updatedResources;
    /// <summary>
    /// From here to maxCombo the names match those of the request; life is not sent back.
    /// </summary>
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
    public UpdateExpResult? userExpResult;
    public DeckCardUpdateExpResult[]? deckCardExpResults;
    public UnitUpdateExpResult[]? unitExpResults;
    public UserDeck? userDeck;
    public UserResource[]? scoreRankRewards;
    public UserResource[]? playerRankRewards;
    public MasterBoost? boost;
}
