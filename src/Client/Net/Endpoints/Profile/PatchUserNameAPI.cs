namespace Velmo;

/// <summary>Gives the player another name.</summary>
public sealed class PatchUserNameAPI(UserNameAPIRequest request)
    : APICaller<UserNameAPIRequest, UserNameAPIResponse>(Endpoints.PatchUserNameAPI, request);
