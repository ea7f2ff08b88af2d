namespace Velmo;

/// <summary>The reply to dressing the avatar.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarResponse
{
    public UserDataAll? updatedResources;
}
