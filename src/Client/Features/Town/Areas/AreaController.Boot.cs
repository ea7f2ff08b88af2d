using System.Collections;

namespace Velmo;

/// <content>From the player's areas to the first one that is shown.</content>
public sealed partial class AreaController
{
    /// <summary>The town never opens right before midnight.</summary>
    private const int LastFirstHour = 20;

    /// <summary>Before the first change there is no area from which one came.</summary>
    private const int NoArea = 99999;

    private readonly AreaFocusSelector areaFocusSelector = new();

    public void BootInitialize(int bootAreaId, Component coroutineExecutor)
    {
        AreaServerTime = TimeUtility.GetCurrentTimestamp();
        this.coroutineExecutor = coroutineExecutor;
        areaItemController.Initialized(coroutineExecutor);
        actionSetController.Init(this, areaClock, InstantiateCharacter);
        mobResourceContainer.Initialize(mobBackyard);
        if (!transitioner.IsAlive()) transitioner = Templates.Create<AreaTransitioner>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG));
        (PrevAreaId, NextAreaId, CurrentAreaId, CurrentWorldState) = (NoArea, bootAreaId, bootAreaId, WorldState.Normal);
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
        CreateAreaResponseData(areaList);
    }

    /// <summary>Whenever the server has told of other areas, scenes or things.</summary>
    public void CreateAreaResponseData(UserAreaList? areaList)
    {
        UserAreaMap = (areaList?.userAreas ?? []).ToDictionary(static area => area.areaId);
        areaItemController.CreatePutAreaItemDictionary(UserAreaMap);
    }

    public void SetupBootArea() => NextAreaId = CurrentAreaId = areaFocusSelector.GetBootArea(UserAreaMap);

    /// <summary>Before the first area is shown.</summary>
    public void InitComponent() => TalkBalloonController.Init(spawnCharacters, areaCamera.ViewCamera, areaClock);
}
