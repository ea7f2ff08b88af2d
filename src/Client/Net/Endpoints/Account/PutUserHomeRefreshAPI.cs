namespace Velmo;

/// <summary>Fetches what has fallen due while the player was away.</summary>
public sealed class PutUserHomeRefreshAPI(UserHomeRefreshRequest request)
    : APICaller<UserHomeRefreshRequest, UserHomeRefreshResponse>(Endpoints.PutUserHomeRefreshAPI, request);
