namespace Velmo;

/// <summary>Joins the live that the master of the room has started.</summary>
public sealed class PostUserMultiLiveAPI(UserMultiLiveRequest request, string liveId)
    : APICaller<UserMultiLiveRequest, UserMultiLiveResponse>(Endpoints.PostUserMultiLiveAPI, request, liveId);
