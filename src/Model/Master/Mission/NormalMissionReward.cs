namespace Velmo;

/// <summary>A reward of a normal mission.</summary>
[MessagePackObject(true)]
public sealed class NormalMissionReward
{
    public int id;
    public string? normalMissionType;
    public int missionId;
    public int seq;
    public int resourceBoxId;
}
