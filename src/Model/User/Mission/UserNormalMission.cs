/*
 * Keeps the count for one normalMissionType and the ids achieved. The explicit IMissionCounter
 * members read and write the public fields directly, with no copy to keep in step.
 */
namespace Velmo;

/// <summary>The player's progress in one kind of normal mission.</summary>
[MessagePackObject(true)]
public sealed class UserNormalMission : IMissionCounter
{
    public long userId;
    public string? normalMissionType;
    public int progress;
    public int[]? achievedMissionIds;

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
