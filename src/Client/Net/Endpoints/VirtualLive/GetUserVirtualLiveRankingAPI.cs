namespace Velmo;

/// <summary>Reads who has cheered most.</summary>
public sealed class GetUserVirtualLiveRankingAPI(int offset, int limit)
    : APICaller<EmptyRequest, UserVirtualLiveRankingResponse>(Endpoints.GetUserVirtualLiveRankingAPI, null, offset, limit);
