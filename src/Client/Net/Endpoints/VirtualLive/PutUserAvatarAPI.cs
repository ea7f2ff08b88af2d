namespace Velmo;

/// <summary>Dresses the avatar.</summary>
public sealed class PutUserAvatarAPI(UserAvatarRequest request)
    : APICaller<UserAvatarRequest, UserAvatarResponse>(Endpoints.PutUserAvatarAPI, request);
