namespace Velmo;

/// <summary>A reward of a beginner mission.</summary>
[MessagePackObject(true)]
public sealed class BeginnerMissionsReward
{
    public int id;
    public string? beginnerMissionType;
    public int missionId;
    public int seq;
    public int resourceBoxId;
}
