namespace Velmo;

/// <summary>Starts a challenge live.</summary>
public sealed class PostUserChallengeLiveAPI(UserChallengeLiveStartRequest request)
    : APICaller<UserChallengeLiveStartRequest, UserChallengeLiveStartResponse>(Endpoints.PostUserChallengeLiveAPI, request);
