namespace Velmo;

/// <summary>The player's points in a period of live missions.</summary>
[MessagePackObject(true)]
public sealed class UserLiveMission : IMissionCounter
{
    public const string LIVE_MISSION_STATUS_FREE = "free";
    public const string LIVE_MISSION_STATUS_PREMIUM = "premium";

    public long userId;
    public int liveMissionPeriodId;
    public string? liveMissionStatus;
    public int progress;

    /// <summary>Further points that the pass has earned; both count together.</summary>
    public int paidProgress;

    public int[]? achievedMissionIds;

    int IMissionCounter.Progress
    {
        get => progress + paidProgress;
        set => progress = value - paidProgress;
    }

    int[]? IMissionCounter.Achieved
    {
        get => achievedMissionIds;
        set => achievedMissionIds = value;
    }
}
