namespace Velmo;

/// <summary>A reward of an honor mission or a live mission.</summary>
[MessagePackObject(true)]
public sealed class MasterMissionReward
{
    public int id;
    public string? missionType;
    public int missionId;
    public int seq;
    public int resourceBoxId;
}
