namespace Velmo;

/// <summary>Links the account to a platform's sign-in.</summary>
[MessagePackObject(true)]
public sealed class UserInheritRequest
{
    public string? platformCredentialJwt;
}
