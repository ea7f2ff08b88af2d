namespace Velmo;

/// <summary>The reply to replacing the favourite motions.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarMotionFavoriteResponse
{
    public UserDataAll? updatedResources;
}
