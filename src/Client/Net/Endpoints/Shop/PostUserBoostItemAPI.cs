namespace Velmo;

/// <summary>Uses items that bring boosts back.</summary>
public sealed class PostUserBoostItemAPI(UserBoostItemRequest request)
    : APICaller<UserBoostItemRequest, SuiteUserCommonResponse>(Endpoints.PostUserBoostItemAPI, request);
