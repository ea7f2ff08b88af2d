namespace Velmo;

/// <summary>Pays for going on with a free live that was lost.</summary>
public sealed class PostUserLiveContinueAPI(string liveId)
    : APICaller<EmptyRequest, SuiteUserCommonResponse>(Endpoints.PostUserLiveContinueAPI, null, liveId);
