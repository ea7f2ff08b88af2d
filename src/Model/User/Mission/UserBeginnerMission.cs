namespace Velmo;

/// <summary>The player's progress in one kind of beginner mission.</summary>
[MessagePackObject(true)]
public sealed class UserBeginnerMission
{
    public long userId;
    public string? beginnerMissionType;
    public int progress;
    public int[]? achievedMissionIds;
}
