/*
 * Keeps the mission type as text and parses it once after reading, so Type holds the enum's
 * default until OnAfterDeserialize has run.
 */
namespace Velmo;

/// <summary>A task that earns an honor.</summary>
[MessagePackObject(true)]
public sealed class MasterHonorMission : IAfterRead
{
    public int id;
    public string? honorMissionType;
    public int requirement;
    public string? sentence;
    public MasterMissionReward[]? rewards;

    [IgnoreMember]
    public HonorMissionType Type { get; set; }

    public void OnAfterDeserialize() => Type = honorMissionType.TryGetEnum<HonorMissionType>();
}
