namespace Velmo;

/// <summary>Takes a penlight in hand.</summary>
public sealed class PatchUserPenlight(UserPenlightRequest request)
    : APICaller<UserPenlightRequest, UserPenlightResponse>(Endpoints.PatchUserPenlight, request, request.userId, request.penlightId);
