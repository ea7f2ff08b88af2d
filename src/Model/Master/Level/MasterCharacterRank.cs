namespace Velmo;

/// <summary>What a character gains at a rank.</summary>
[MessagePackObject(true)]
public sealed class MasterCharacterRank
{
    public int id;
    public int characterId;
    public int characterRank;

    /// <summary>Percent, as are the other two.</summary>
    public float power1BonusRate;

    public float power2BonusRate;
    public float power3BonusRate;
    public int[]? rewardResourceBoxIds;
    public CharacterRankAchieveResource[]? characterRankAchieveResources;
}
