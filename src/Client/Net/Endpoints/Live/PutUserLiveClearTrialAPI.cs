namespace Velmo;

/// <summary>Reports how a free live went, and brings what the player has won.</summary>
public sealed class PutUserLiveClearTrialAPI(string userLiveId, UserLiveClearTrialRequest? request)
    : APICaller<UserLiveClearTrialRequest, UserLiveClearResponse>(
        Endpoints.PutUserLiveClearTrialAPI, request ?? new UserLiveClearTrialRequest(), userLiveId);
