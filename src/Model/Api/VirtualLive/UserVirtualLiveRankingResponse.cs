namespace Velmo;

/// <summary>The cheer rankings of past shows.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualLiveRankingResponse
{
    public UserDataAll? updatedResources;
    public List<UserVirtualLiveRankingResult>? virtualLiveRankingResults;
}
