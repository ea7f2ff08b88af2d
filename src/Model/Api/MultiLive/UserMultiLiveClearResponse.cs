/*
 * Answers PutUserMultiLiveClearAPI with the party's results and what this player earned. Two ranks
 * arrive as text, and the two properties at the end turn them into enums on each read.
 */
using Kt;

namespace Velmo;

/// <summary>A multi live as the server has counted it, with all that it earned.</summary>
[MessagePackObject(true)]
public sealed class UserMultiLiveClearResponse
{
    public UserDataAll? updatedResources;
    public string? scoreRank;
    public string? multiScoreRank;
    public int totalScore;
    /// <summary>
    /// Five separate fields, not an array, as in the request; each may be null.
    /// </summary>
    public UserMultiLiveClearScoreResponse? user1;
    public UserMultiLiveClearScoreResponse? user2;
    public UserMultiLiveClearScoreResponse? user3;
    public UserMultiLiveClearScoreResponse? user4;
    public UserMultiLiveClearScoreResponse? user5;
    public UpdateExpResult? userExpResult;
    public DeckCardUpdateExpResult[]? deckCardExpResults;
    public UnitUpdateExpResult[]? unitExpResults;
    public UserDeck? userDeck;
    public UserResource[]? scoreRankRewards;
    public UserResource[]? superFeverRewards;
    public UserResource[]? playerRankRewards;
    public MasterBoost? boost;
    public int liveTalkId;

    /// <summary>
    /// Derived from scoreRank, so it is kept out of the MessagePack data.
    /// </summary>
    [IgnoreMember]
    public ScoreRankType ScoreRank => TextUtility.StringToEnum<ScoreRankType>(scoreRank);

    [IgnoreMember]
    public ScoreRankType MultiScoreRank => TextUtility.StringToEnum<ScoreRankType>(multiScoreRank);
}
