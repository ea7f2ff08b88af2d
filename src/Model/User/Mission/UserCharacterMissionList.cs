namespace Velmo;

/// <summary>The missions of the player's characters.</summary>
[MessagePackObject(true)]
public sealed class UserCharacterMissionList
{
    public UserCharacterMission[]? userCharacterMissions;
}
