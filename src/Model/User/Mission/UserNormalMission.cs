namespace Velmo;

/// <summary>The player's progress in one kind of normal mission.</summary>
[MessagePackObject(true)]
public sealed class UserNormalMission
{
    public long userId;
    public string? normalMissionType;
    public int progress;
    public int[]? achievedMissionIds;
}
