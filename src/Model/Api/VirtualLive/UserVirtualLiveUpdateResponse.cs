namespace Velmo;

/// <summary>The cheer ranking as it stands.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualLiveUpdateResponse
{
    public UserDataAll? updatedResources;
    public UserResource[]? virtualLiveRewards;
    public long totalCheerPoint;
    public UserRanking[]? topRankings;
}
