namespace Velmo;

/// <summary>Opens a session and learns which versions the server serves.</summary>
public sealed class PutUserAuthAPI(string credential, bool receiveUserData)
    : APICaller<UserAuthRequest, UserAuthResponse>(Endpoints.PutUserAuthAPI, new UserAuthRequest { credential = credential }, receiveUserData)
{
    public override APICore<UserAuthRequest, UserAuthResponse> ExecuteFirst(
        APICore<UserAuthRequest, UserAuthResponse>.OnAPIEventHandler? onCallBackResponse = null, Action<APICoreParam>? prepare = null)
    {
        var core = Create(Endpoints.PutUserAuthAPIFirst, [], onCallBackResponse, prepare);
        APIManager.Instance.CallAPIFirst(core);
        return core;
    }

    protected override bool IsUsable(UserAuthResponse? response) =>
        response != null && !string.IsNullOrEmpty(response.sessionToken) && ApplicationLocalVersionData.IsVersion(response.dataVersion);

    protected override void OnSuccess(UserAuthResponse response)
    {
        APIManager.Instance.SessionToken = response.sessionToken;
        ApplicationLocalVersionData versions = EnvironmentConfig.VersionData;
        versions.AssetVersion = response.assetVersion;
        versions.DataVersion = response.dataVersion;
        versions.MultiPlayVersion = response.multiPlayVersion;
        versions.AssetHash = response.assetHash;
        versions.VersionResponse = new AppVersionResponse { AppVersionStatus = response.appVersionStatus };
        ApplicationLocalVersionData.SaveToStorage(versions);
        base.OnSuccess(response);
    }
}
