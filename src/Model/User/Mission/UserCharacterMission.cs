/*
 * Keeps the count for one characterMissionType of one character. The explicit IMissionCounter
 * members pass straight through to progress and achievedMissionIds, so both routes share the same
 * values.
 */
namespace Velmo;

/// <summary>A character's progress in one kind of mission.</summary>
[MessagePackObject(true)]
public sealed class UserCharacterMission : IMissionCounter
{
    public long userId;
    public string? characterMissionType;
    public int characterId;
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
