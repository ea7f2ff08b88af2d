namespace Velmo;

/// <summary>Collects the rewards of missions.</summary>
[MessagePackObject(true)]
public sealed class UserMissionReceiveRequest
{
    public int[]? missionIds;
}
