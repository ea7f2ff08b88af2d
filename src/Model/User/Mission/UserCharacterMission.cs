namespace Velmo;

/// <summary>A character's progress in one kind of mission.</summary>
[MessagePackObject(true)]
public sealed class UserCharacterMission
{
    public long userId;
    public string? characterMissionType;
    public int characterId;
    public int progress;
    public int[]? achievedMissionIds;
}
