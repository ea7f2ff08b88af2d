namespace Velmo;

/// <summary>Saves the motions that the player wants at hand.</summary>
public sealed class PatchUserAvatorMotionFavoriteAPI(UserAvatarMotionFavoriteRequest request)
    : APICaller<UserAvatarMotionFavoriteRequest, UserAvatarMotionFavoriteResponse>(Endpoints.PatchUserAvatorMotionFavoriteAPI, request);
