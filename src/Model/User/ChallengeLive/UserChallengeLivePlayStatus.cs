/*
 * Records a character's latest challenge live and play count. Only the text liveStatus is
 * serialised; the LiveStatus property parses it at each read, so it follows later changes to the
 * field.
 */
using Kt;

namespace Velmo;

/// <summary>The player's challenge lives with one character.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLivePlayStatus
{
    public string? userChallengeLiveId;
    public int musicId;
    public int musicDifficultyId;
    public int musicVoiceId;
    public int characterId;
    public string? liveStatus;
    public int playCount;
    public long playStartAt;
    public long playEndAt;

    [SerializationConstructor]
    public UserChallengeLivePlayStatus()
    {
    }

    /// <summary>Stands in for a character without a record.</summary>
    public UserChallengeLivePlayStatus(int characterId)
    {
        // The remaining fields keep their defaults, so playCount is 0 and liveStatus is null.
        this.characterId = characterId;
        userChallengeLiveId = "";
    }

    [IgnoreMember]
    public LiveStatus LiveStatus => TextUtility.StringToEnum<LiveStatus>(liveStatus);
}
