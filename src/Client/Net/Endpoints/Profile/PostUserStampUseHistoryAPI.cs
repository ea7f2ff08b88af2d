namespace Velmo;

/// <summary>Reports how often stamps were used.</summary>
public sealed class PostUserStampUseHistoryAPI(List<UserStampUseHistory> histories)
    : APICaller<UserStampUseHistoryRequest, SuiteUserCommonResponse>(
        Endpoints.PostUserStampUseHistoryAPI, new UserStampUseHistoryRequest { userStampUseHistories = histories });
