namespace Velmo;

/// <summary>The player's normal missions.</summary>
[MessagePackObject(true)]
public sealed class UserNormalMissionList
{
    public UserNormalMission[]? userNormalMissions;
}
