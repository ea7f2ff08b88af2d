namespace Velmo;

/// <summary>Pays for going on with a challenge live that was lost.</summary>
public sealed class PostUserChallengeLiveContinueAPI(string liveId)
    : APICaller<EmptyRequest, SuiteUserCommonResponse>(Endpoints.PostUserChallengeLiveContinueAPI, null, liveId);
