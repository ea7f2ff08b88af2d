namespace Velmo;

/// <summary>The player's beginner missions.</summary>
[MessagePackObject(true)]
public sealed class UserBeginnerMissionList
{
    public UserBeginnerMission[]? userBeginnerMissions;
}
