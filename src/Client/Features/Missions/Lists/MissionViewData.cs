namespace Velmo;

/// <summary>A mission and how far the player is with it, as its row and its dialog show it.</summary>
/// <param name="kind">As the server calls all missions of this sort.</param>
/// <param name="type">What it counts.</param>
/// <param name="progress">None while nothing was counted.</param>
/// <param name="rewards">The numbers of the boxes.</param>
public abstract class MissionViewData(
    string kind, int id, string? type, int requirement, string? sentence, int? progress, IEnumerable<int>? rewards, UserMissionStatus? status)
{
    private MasterResourceBox[]? boxes;

    public string Kind => kind;

    public int Id => id;

    public string Type => type ?? "";

    public int Requirement => requirement;

    public string Sentence => sentence ?? "";

    public int Progress => progress ?? 0;

    public bool IsComplete => progress >= requirement;

    public UserMissionStatus? UserMissionStatusData => status;

    /// <summary>The reward waits.</summary>
    public bool IsAchieved => status?.missionStatus == UserMissionStatus.MISSION_STATUS_ACHIEVED;

    public bool IsReceived => status?.missionStatus == UserMissionStatus.MISSION_STATUS_RECEIVED;

    /// <summary>Without those that do not exist or hold nothing.</summary>
    public IReadOnlyList<MasterResourceBox> Boxes => boxes ??= MissionRewards.Find(rewards, $"{kind} {id}");
}
