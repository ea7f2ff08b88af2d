namespace Velmo;

/// <summary>Reports a free live without its taps and times.</summary>
public sealed class PutUserLiveClearAPI(string userLiveId, UserLiveClearRequest? request)
    : APICaller<UserLiveClearRequest, UserLiveClearResponse>(Endpoints.PutUserLiveClearAPI, OrEmpty(request), userLiveId);
