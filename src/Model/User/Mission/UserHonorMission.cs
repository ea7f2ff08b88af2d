/*
 * Keeps the count for one honorMissionType, which IMissionCounter exposes by passing through to
 * the public fields.
 */
namespace Velmo;

/// <summary>The player's progress in one kind of honor mission.</summary>
[MessagePackObject(true)]
public sealed class UserHonorMission : IMissionCounter, IAfterRead
{
    public long userId;
    public string? honorMissionType;
    public int progress;
    public int[]? achievedMissionIds;

    [IgnoreMember]
    public HonorMissionType Type { get; set; }

    /// <summary>
    /// Parsed once after reading; until then Type holds its enum's default, and a later change to
    /// honorMissionType does not reach it.
    /// </summary>
    public void OnAfterDeserialize() => Type = honorMissionType.TryGetEnum<HonorMissionType>();

    int IMissionCounter.Progress
    {
        get => progress;
        set => progress = value;
    }

    int[]? IMissionCounter.Achieved
    {
        get => achievedMissionIds;
        set => achievedMissionIds = value;
    }
}
