namespace Velmo;

/// <summary>Sets the password for moving the account to another device.</summary>
[MessagePackObject(true)]
public sealed class UserIPassInheritRequest
{
    public string? password;
}
