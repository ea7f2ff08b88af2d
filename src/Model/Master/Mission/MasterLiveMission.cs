namespace Velmo;

/// <summary>A step of a live mission period, on its free or its premium track.</summary>
[MessagePackObject(true)]
public sealed class MasterLiveMission
{
    public const string LIVE_MISSION_TYPE_FREE = "free";
    public const string LIVE_MISSION_TYPE_PREMIUM = "premium";

    public int id;
    public int liveMissionPeriodId;
    public string? liveMissionType;

    /// <summary>Live points. The free and the premium mission with the same number form one step.</summary>
    public int requirement;

    public MasterMissionReward[]? rewards;
    public string? sentence;
}
