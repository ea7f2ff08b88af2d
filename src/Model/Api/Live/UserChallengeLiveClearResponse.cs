/*
 * Answers PutUserChallengeLiveAPI with the changed user data, the rank, the experience gained and
 * the rewards. The rank arrives as text and ScoreRank turns it into an enum on each read.
 */
using Kt;

namespace Velmo;

/// <summary>A challenge live as the server has counted it, with all that it earned.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveClearResponse
{
    public UserDataAll? updatedResources;
    public string? scoreRank;
    public bool highScoreFlg;
    public bool fullComboFlg;
    public bool fullPerfectFlg;
    public UpdateExpResult? userExpResult;
    public DeckCardUpdateExpResult[]? deckCardExpResults;
    public UnitUpdateExpResult[]? unitExpResults;
    public UserResource[]? scoreRankRewards;
    public UserResource[]? playerRankRewards;
    public UserChallengeLiveStageResult? userChallengeLiveStageResult;
    public UserChallengeLiveHighScoreResult? userChallengeLiveHighScoreResult;
    public UserResource[]? musicAchievementRewards;
    public bool isActiveLumaricPass;

    /// <summary>
    /// Left out of the MessagePack data, which would otherwise include this public property beside
    /// scoreRank.
    /// </summary>
    [IgnoreMember]
    public ScoreRankType ScoreRank => TextUtility.StringToEnum<ScoreRankType>(scoreRank);
}
