/*
 * Ties a character to a high score reward and its status, which is serialised as text and parsed
 * into an enum once, after reading. Setting the text later does not change the enum.
 */
using Kt;

namespace Velmo;

/// <summary>A high score that rewards a character.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveHighScoreReward : IAfterRead
{
    public int characterId;
    public int challengeLiveHighScoreRewardId;
    public string? challengeLiveHighScoreStatus;

    [SerializationConstructor]
    public UserChallengeLiveHighScoreReward()
    {
    }

    /// <summary>Stands in for a character without a record.</summary>
    public UserChallengeLiveHighScoreReward(int characterId)
    {
        this.characterId = characterId;
        // The enum property needs no setting here: its default, 0, is in_progress too.
        challengeLiveHighScoreStatus = nameof(ChallengeLiveStageStatus.in_progress);
    }

    [IgnoreMember]
    public ChallengeLiveStageStatus ChallengeLiveHighStageStatus { get; set; }

    public void OnAfterDeserialize()
        => ChallengeLiveHighStageStatus = TextUtility.StringToEnum<ChallengeLiveStageStatus>(challengeLiveHighScoreStatus);
}
