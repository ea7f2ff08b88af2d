/*
 * Holds a character's place in one row of stages, with row and status serialised as text.
 * OnAfterDeserialize parses both into enum properties, which the serialiser ignores and which do
 * not follow later changes to the text.
 */
using Kt;

namespace Velmo;

/// <summary>A stage that a character has reached.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveSoloStage : IAfterRead
{
    public int characterId;
    public string? challengeLiveStageType;

    /// <summary>The stage's number, counted from 1.</summary>
    public int rank;

    public int challengeLiveStageId;
    public string? challengeLiveStageStatus;
    public int point;

    [SerializationConstructor]
    public UserChallengeLiveSoloStage()
    {
    }

    /// <summary>Stands in for a character without a record.</summary>
    public UserChallengeLiveSoloStage(int characterId)
    {
        this.characterId = characterId;
        // Both texts name the enum value 0, so they agree with the enum properties, which keep
        // their defaults because OnAfterDeserialize is not called here. The rank stays 0, below
        // the first real stage, 1.
        challengeLiveStageType = nameof(Velmo.ChallengeLiveStageType.normal);
        challengeLiveStageStatus = nameof(Velmo.ChallengeLiveStageStatus.in_progress);
    }

    [IgnoreMember]
    public ChallengeLiveStageType ChallengeLiveStageType { get; set; }

    [IgnoreMember]
    public ChallengeLiveStageStatus ChallengeLiveStageStatus { get; set; }

    public void OnAfterDeserialize()
    {
        ChallengeLiveStageType = TextUtility.StringToEnum<ChallengeLiveStageType>(challengeLiveStageType);
        ChallengeLiveStageStatus = TextUtility.StringToEnum<ChallengeLiveStageStatus>(challengeLiveStageStatus);
    }
}
