namespace Velmo;

/// <summary>Reports an episode that was watched to its end.</summary>
[MessagePackObject(true)]
public sealed class UserHonorMissionStorySkipRequest
{
    public long userId;
    public string? honorMissionType;
    public int episodeId;
    public bool isNoSkipped;
}
