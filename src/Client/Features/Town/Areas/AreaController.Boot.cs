using System.Collections;

namespace Velmo;

/// <content>From the player's areas to the first one that is shown.</content>
public sealed partial class AreaController
{
    /// <summary>The town never opens right before midnight.</summary>
    private const int LastFirstHour = 20;

    private readonly AreaFocusSelector areaFocusSelector = new();

    /// <summary>The player's areas by their ids.</summary>
    public IReadOnlyDictionary<int, UserArea> UserAreaMap { get; private set; } = new Dictionary<int, UserArea>();

    public void BootInitialize(int bootAreaId)
    {
        (PrevAreaId, CurrentAreaId, CurrentWorldState) = (0, bootAreaId, WorldState.Normal);
        areaClock.Init(RandomNumbers.General.Range(0, LastFirstHour) * 3600, null);
        areaClock.StopClock();
    }

    /// <summary>For a routine: asks the server until it answers.</summary>
    public IEnumerator ExecuteUserAreaAPI()
    {
        var areaAPI = new GetUserAreaAPI();
        APIExecutor.Instance.Execute(areaAPI, call =>
        {
            if (call.CurrentState == APIState.SuccessComplete) BootSetupUserAreaList(call.Response);
            else PauseWorld();
        }, null, AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Restart, showLoadingIndicator: true, enableExecutingTap: false);
        while (!areaAPI.IsSuccess) yield return null;
    }

    public void BootSetupUserAreaList(UserAreaList? areaList)
    {
        ResumeWorld();
        UserAreaMap = (areaList?.userAreas ?? []).ToDictionary(static area => area.areaId);
    }

    public void SetupBootArea() => CurrentAreaId = areaFocusSelector.GetBootArea(UserAreaMap);

    /// <summary>For a routine, behind the loading screen.</summary>
    public IEnumerator LoadAreaAssets(int areaId, Action? onError)
    {
        AreaCacheData cache = CacheOf(areaId);
        if (!cache.LoadBundle() || !cache.LoadResource()) SystemUtility.SafeCallback(onError);
        yield break;
    }
}
