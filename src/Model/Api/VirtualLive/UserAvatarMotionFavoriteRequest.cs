namespace Velmo;

/// <summary>Replaces the favourite motions.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarMotionFavoriteRequest
{
    public UserAvatarMotionFavorite[]? userAvatarMotionFavorites;
}
