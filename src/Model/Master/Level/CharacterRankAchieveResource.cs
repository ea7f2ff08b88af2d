namespace Velmo;

/// <summary>Resources granted when a character reaches a rank.</summary>
[MessagePackObject(true)]
public sealed class CharacterRankAchieveResource
{
    public int releaseConditionId;
    public int characterId;
    public int characterRank;
    public UserResource[]? resources;
}
