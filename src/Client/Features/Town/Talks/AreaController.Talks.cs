using System.Globalization;

namespace Velmo;

/// <content>A tap on somebody: they have something to say, or they keep a shop.</content>
public sealed partial class AreaController
{
    private const float HideTime = 0.2f;

    /// <summary>Whoever taps on through the last line does not want to hear it all again.</summary>
    private const float BeforeSameTalk = 1;

    /// <summary>None when the story's screen has gone.</summary>
    private TalkReading? talk;
    private int heardId;
    private double heardAt;

    private static ScreenLayerHeader? Header => ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);

    /// <summary>People, doors and stalls can be touched also while another screen comes or the interface is closed to taps.</summary>
    private bool TakesTaps =>
        talk is null && !IsChangingArea && ScreenManager.Instance.GetNextUIScreenType() is MenuScreenType.None or MenuScreenType.Home;

    /// <summary>Jewels and experience rise from here, and shops grow out of it.</summary>
    private static Vector3 MouthOf(Transform somebody) => somebody.Position + new Vector3(0, 0.2f, 0);

    private void OnClickCharacter(AreaObjectCharacter somebody)
    {
        if (!TakesTaps || somebody.CurrentActionSetDetailPlayer is not { } acting) return;
        if (acting.Detail.Reaction == ActionSetDetail.ReactionType.Shop)
        {
            _ = int.TryParse(acting.Detail.ReactionTypeBelongId, NumberStyles.None, CultureInfo.InvariantCulture, out int shopId);
            OpenShop(MouthOf(somebody.Transform), shopId);
        }
        else if (MasterDataManager.Instance.GetMasterActionSet(acting.ActionSetId) is { } conversation
            && (conversation.id != heardId || Time.RealtimeSinceStartup - heardAt > BeforeSameTalk))
        {
            StartAreaTalk(somebody, conversation);
        }
    }

    /// <summary>The town waits while its people talk. The first hearing is told to the server.</summary>
    private void StartAreaTalk(AreaObjectCharacter somebody, MasterActionSet conversation)
    {
        var reading = talk = new TalkReading(somebody, conversation);
        somebody.Select();
        ScreenManager.Instance.AddScreen(MenuScreenType.Scenario);
        var story = ScreenManager.Instance.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!;
        story.SetupAreaScenario(actionSetController.GetPlayer(conversation.id)!, conversation.id, conversation.scenarioId ?? "");
        story.OnScenarioLayerExitingStart = OnFinishStartAreaTalk;
        story.OnScenarioLayerExited = OnFinishedAreaTalk;
        ScreenManager.Instance.FadeOutLayer(DisplayLayerType.Layer_UI, 0, HideTime);
        foreach (AreaObjectCharacter other in spawnCharacters.Values) other.ViewFadeOutAll();
        CurrentAreaDataContoller?.HideIconObjects();
        TalkBalloonController.HidePause();
        Header?.HideScreen(isAnim: true);
        PauseWorld();
        SoundManager.Instance.PlaySEOneShot("SE_AREA_TOUCH");
        if (actionSetController.GetReadScenarioStatus(conversation.id) != UserActionSet.ACTION_SET_STATUS_UNREAD) return;
        Header?.AutoUpdateRankEnabled = false;
        APIExecutor.Instance.Execute(
            new PutUserActionSetAPI(conversation.id), call => OnFinishedPutUserActionSetAPI(call, reading), null,
            AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: true);
    }

    /// <summary>A reply may come when the last line has long been said. It counts all the same.</summary>
    private void OnFinishedPutUserActionSetAPI(APICore<EmptyRequest, UserActionSetResponse> call, TalkReading reading)
    {
        reading.Response = call.CurrentState == APIState.SuccessComplete ? call.Response : null;
        if (reading.Response is not null && UserDataManager.Instance.AreaList is { } areas) CreateAreaResponseData(areas);
        if (reading.IsOver) ShowGains(reading);
    }

    private void OnFinishStartAreaTalk()
    {
        ScreenManager.Instance.FadeInLayer(DisplayLayerType.Layer_UI, 0, HideTime);
        talk!.Somebody.OrNone()?.ReleaseSelect();
        talk.IsOver = true;
        Safely.Run(() => ShowGains(talk));
        foreach (AreaObjectCharacter other in spawnCharacters.Values) other.ViewFadeInAll();
        CurrentAreaDataContoller.OrNone()?.ShowIconObjects();
        TalkBalloonController.ShowResume();
        ResumeWorld();
    }

    private void OnFinishedAreaTalk()
    {
        (heardId, heardAt, talk) = (talk!.Conversation.id, Time.RealtimeSinceStartup, null);
        Header?.ShowScreen(isAnim: true);
        if (!ScreenManager.Instance.IsActiveScreen(MenuScreenType.AreaExpAnimation)) ScreenLayerInsertNoti.Tell();
    }

    private void ShowGains(TalkReading reading)
    {
        if (reading.Response is not { } response)
        {
            // No animation will do it.
            Header?.AutoUpdateRankEnabled = true;
            return;
        }

        actionSetController.AlreadyReadScenario(reading.Conversation.id);
        Vector3 from = reading.Somebody.IsAlive() ? ToUI(MouthOf(reading.Somebody.Transform)) : Vector3.Zero;
        ScreenManager.Instance.AddScreen(MenuScreenType.AreaExpAnimation);
        if (ScreenManager.Instance.GetLayerComponent<ScreenLayerAreaExpAnimation>(MenuScreenType.AreaExpAnimation) is not { } gains) return;
        gains.Setup(response, reading.Conversation, from);
        gains.DequeueAndPlay();
    }

    /// <summary>A place of the town as one in the world of the interface.</summary>
    private Vector3 ToUI(Vector3 worldPosition) => UIScreenCamera.ScreenToWorld(areaCamera.ViewCamera.WorldToScreen(worldPosition));

    /// <summary>A conversation that the player listens to.</summary>
    private sealed class TalkReading(AreaObjectCharacter somebody, MasterActionSet conversation)
    {
        public AreaObjectCharacter Somebody { get; } = somebody;

        public MasterActionSet Conversation { get; } = conversation;

        public UserActionSetResponse? Response { get; set; }

        /// <summary>The last line has been read.</summary>
        public bool IsOver { get; set; }
    }
}
