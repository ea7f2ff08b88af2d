namespace Velmo;

/// <summary>The new session, and the versions that the server serves.</summary>
[MessagePackObject(true)]
public sealed class UserAuthResponse
{
    public string? sessionToken;
    public string? appVersion;
    public string? dataVersion;
    public string? assetVersion;
    public string? multiPlayVersion;
    public string? assetHash;
    public string? appVersionStatus;
    public UserDataAll? updatedResources;
}
