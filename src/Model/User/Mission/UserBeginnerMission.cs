/*
 * Keeps the count for one beginnerMissionType and the ids achieved. IMissionCounter is implemented
 * explicitly over the public fields, so code holding the interface reads and writes the same
 * values.
 */
namespace Velmo;

/// <summary>The player's progress in one kind of beginner mission.</summary>
[MessagePackObject(true)]
public sealed class UserBeginnerMission : IMissionCounter
{
    public long userId;
    public string? beginnerMissionType;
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
