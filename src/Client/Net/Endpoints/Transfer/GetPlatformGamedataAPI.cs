namespace Velmo;

/// <summary>Tells which account belongs to the platform's sign-in.</summary>
public sealed class GetPlatformGamedataAPI()
    : APICaller<EmptyRequest, UserGamedata>(Endpoints.GetPlatformGamedataAPI, null, NetContext.PlatformCredentialId())
{
    protected override bool IsSecret => true;

    protected override string CreateVerifyToken() => NetContext.PlatformVerifyToken();
}
