namespace Velmo;

/// <summary>Saves the stamps that the player wants at hand.</summary>
public sealed class PatchUserStampFavoriteAPI(UserStampFavoriteRequest request)
    : APICaller<UserStampFavoriteRequest, SuiteUserCommonResponse>(Endpoints.PatchUserStampFavoriteAPI, request);
