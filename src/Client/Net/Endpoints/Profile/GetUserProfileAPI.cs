namespace Velmo;

/// <summary>Reads the profile of any player.</summary>
public sealed class GetUserProfileAPI(long userId) : APICaller<EmptyRequest, GetUserProfileResponse>(Endpoints.GetUserProfileAPI, null, userId);
