namespace Velmo;

/// <summary>Moves an account by the platform's sign-in.</summary>
public sealed class PostPlatformInheritAPI(bool isExecute)
    : InheritAPI(Endpoints.PostPlatformInheritAPI, NetContext.PlatformCredentialId(), isExecute)
{
    protected override string CreateVerifyToken() => NetContext.PlatformVerifyToken();
}
