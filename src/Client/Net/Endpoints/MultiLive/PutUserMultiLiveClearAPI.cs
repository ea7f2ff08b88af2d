namespace Velmo;

/// <summary>Reports how a live with others went for the whole party.</summary>
public sealed class PutUserMultiLiveClearAPI(UserMultiLiveClearRequest request, string liveId)
    : APICaller<UserMultiLiveClearRequest, UserMultiLiveClearResponse>(Endpoints.PutUserMultiLiveClearAPI, request, liveId);
