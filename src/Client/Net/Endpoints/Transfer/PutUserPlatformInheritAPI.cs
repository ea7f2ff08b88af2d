namespace Velmo;

/// <summary>Links this account to the platform's sign-in.</summary>
public sealed class PutUserPlatformInheritAPI() : APICaller<UserInheritRequest, UserInheritResponse>(
    Endpoints.PutUserPlatformInheritAPI, new UserInheritRequest { platformCredentialJwt = NetContext.PlatformVerifyToken() })
{
    protected override bool IsSecret => true;
}
