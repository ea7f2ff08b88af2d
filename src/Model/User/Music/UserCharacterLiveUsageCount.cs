/*
 * Counts lives for one pair of character and role. The role is serialised as text and parsed into
 * the enum property once, after reading.
 */
using Kt;

namespace Velmo;

/// <summary>How many lives the player has played with a character in one role.</summary>
[MessagePackObject(true)]
public sealed class UserCharacterLiveUsageCount : IAfterRead
{
    public int characterId;
    public string? characterLiveUsageType;
    public int usageCount;

    [SerializationConstructor]
    public UserCharacterLiveUsageCount()
    {
    }

    /// <summary>
    /// Takes the role as an enum, so nothing is parsed; usageCount starts at 0.
    /// </summary>
    public UserCharacterLiveUsageCount(int characterId, CharacterLiveUsageType characterLiveUsageType)
    {
        this.characterId = characterId;
        CharacterLiveUsageType = characterLiveUsageType;
    }

    [IgnoreMember]
    public CharacterLiveUsageType CharacterLiveUsageType { get; set; }

    public void OnAfterDeserialize()
        => CharacterLiveUsageType = TextUtility.StringToEnum<CharacterLiveUsageType>(characterLiveUsageType);
}
