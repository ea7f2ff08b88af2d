namespace Velmo;

/// <summary>Reports how a challenge live went, and brings what the player has won.</summary>
public sealed class PutUserChallengeLiveAPI(string liveId, UserChallengeLiveClearRequest request)
    : APICaller<UserChallengeLiveClearRequest, UserChallengeLiveClearResponse>(Endpoints.PutUserChallengeLiveAPI, request, liveId);
