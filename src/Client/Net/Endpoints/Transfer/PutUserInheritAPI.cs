namespace Velmo;

/// <summary>Sets the password for moving this account to another device.</summary>
public sealed class PutUserInheritAPI(string password) : APICaller<UserIPassInheritRequest, UserIPassInheritResponse>(
    Endpoints.PutUserInheritAPI, new UserIPassInheritRequest { password = password })
{
    protected override bool IsSecret => true;
}
