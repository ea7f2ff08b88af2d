namespace Velmo;

/// <summary>Sets the game's clock by the server's.</summary>
public sealed class GetSystemAPI() : APICaller<EmptyRequest, SystemResponse>(Endpoints.GetSystemAPI)
{
    protected override bool IsUsable(SystemResponse? response) => response is { serverDate: > 0 };

    protected override void OnSuccess(SystemResponse response) => MasterDataManager.Instance.SaveSystemData(response);
}
