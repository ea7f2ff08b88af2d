namespace Velmo.Service;

/// <summary>What the server knows of a party before its live.</summary>
public sealed class MultiLiveDataService : ServiceBase
{
    /// <summary>Which scenes the cards of the party play together. Without an answer there are none.</summary>
    /// <param name="userIds">By seats.</param>
    public async Task LoadComboCutin(IEnumerable<string?> userIds)
    {
        UserDataManager.Instance.UpdateComboCutin(new UserMultiIngameCutins());
        var caller = new GetMultiLiveComboCutinAPI();
        caller.Setup(userIds);
        try
        {
            await Call(caller, AfterErrorDetectionType.Through, AfterInterruptionType.Stay);
        }
        catch (ServiceException error)
        {
            LogUtility.LogWarning($"A party without scenes: {error.Message}");
        }
    }
}
