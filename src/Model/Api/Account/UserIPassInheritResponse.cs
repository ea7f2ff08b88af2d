namespace Velmo;

/// <summary>The id that moves the account together with the password.</summary>
[MessagePackObject(true)]
public sealed class UserIPassInheritResponse
{
    public UserInherit? userInherit;
    public UserDataAll? updatedResources;
}
