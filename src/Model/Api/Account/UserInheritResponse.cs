namespace Velmo;

/// <summary>The account's link to a platform's sign-in.</summary>
[MessagePackObject(true)]
public sealed class UserInheritResponse
{
    public UserPlatformInherit? userPlatformInherit;
    public UserDataAll? updatedResources;
}
