namespace Velmo.Service;

/// <summary>The player's presents at the server.</summary>
public sealed class PresentDataService : ServiceBase
{
    public Task<UserPresentResponse?> Load() => Call(new GetUserPresentAPI(), AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Restart);

    /// <summary>The player's data hold what was received when this ends.</summary>
    public async Task<UserPresentReceiveResponse?> Receive(List<string> presentIds)
    {
        UserPresentReceiveResponse? response = await Call(new PostUserPresentAPI(presentIds), AfterErrorDetectionType.Ok, AfterInterruptionType.Restart);
        if (response?.updatedResources is { } changed) UserDataManager.Instance.UpdateAll(changed);
        return response;
    }
}
