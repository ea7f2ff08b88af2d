/*
 * Brings the player into the square of a room and out again. Initialize loads the square, hooks up
 * the room's callbacks and waits in Arrive until the player's own arrival comes back through
 * OnChangePlace; then it sets up the header and calls Begin. GoToLive leads to the concert, Exit
 * and ErrorExit to the menus by way of ExitCore. These ways share isLeaving, so that only the
 * first one taken runs; it is lowered again only when the way to the concert fails.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>The square in a room: how one comes, what the room tells, and the ways out.</summary>
public sealed partial class VirtualLiveLobbyController
{
    private const float FadeTime = 0.25f;
    private const int Settling = 500;

    private VirtualLiveMatchingController matchingController = null!;
    /// <summary>
    /// isAsking is up only while a question waits for another dialog to close, and keeps a second
    /// one from queueing.
    /// </summary>
    private bool isLeaving, isAsking;

    /// <summary>Whatever goes wrong on the way leads back to the menus.</summary>
    public async Task Initialize()
    {
        try
        {
            matchingController = VirtualLiveMatchingController.GetOrCreateInstance()!;
            matchingController.ClearCallbacks();
            matchingController.SetupMasterData();
            string bundle = AssetBundleNames.GetVirtualLiveSquareName();
            if (AssetBundleNames.ExistsDownloadedBundleFile(bundle)) await AssetBundleUtility.ReadAllAsync<Template>(bundle); // The white goes on meanwhile.
            Template? square = await AssetBundleUtility.LoadOrDownloadAsset<Template>(bundle, "square");
            // The component may have been destroyed during the load, and then nothing may be
            // hooked to it.
            if (!this.IsAlive()) return;
            // The callbacks are set before Arrive, which waits for a status that
            // OnPlayerChangePlace brings.
            matchingController.OnDisconnectExit = ErrorExit;
            matchingController.OnPlayerChangePlace = OnChangePlace;
            matchingController.OnMasteSwitched = OnMasterSwitched;
            Prepare(square!.Create(), matchingController.MasterVirtualLiveSchedule);
            // Comes after Prepare, which creates the player manager if there is none yet.
            matchingController.OnPlayerChangeLobbyStatus = PlayerManager!.OnChangeLobbyStatus;
            matchingController.OnReceiveChat = PlayerManager.OnReceiveChat;
            matchingController.OnEnteredAnew = PlayerManager.CreatePlayer;
            (OnSpoken, CheckGoToLive) = (matchingController.SendChat, () => AskToGoToLive().Forget());
            if (!await Arrive()) return;
            TakeBootData();
            layerHeader?.Setup();
            layerHeader?.OnLeave = Exit;
            PlayerManager.CreatePlayer();
            Begin();
            // With or without a transition the screen gets its finish event; a running one passes
            // it on.
            if (LiveTransitioner.Exists) LiveTransitioner.Instance!.Finish(layerUI.OnFinishTransitionEvent);
            else layerUI.OnFinishTransitionEvent();
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            if (this.IsAlive()) ErrorExit();
        }
    }

    /// <summary>Tells the room that one is there, and again if the line was lost on the way.</summary>
    /// <returns>Whether one has come. If not, there is a way out already.</returns>
    private async Task<bool> Arrive()
    {
        // Each round announces the player from the start. A line lost while waiting leads back to
        // AwaitLine and a new announcement, not to an exit.
        while (true)
        {
            if (matchingController.IsComingBack) await AwaitLine();
            if (!this.IsAlive() || matchingController.CurrentStep == VirtualLiveMultiplayBase.MatchingStep.DisconnectError) return false;
            if (!matchingController.StartVirtualLiveLobby())
            {
                ErrorExit();
                return false;
            }

            if (matchingController.IsComingBack) continue;
            // Ends on arrival, on leaving, on destruction or on a lost line; the checks after the
            // delay tell these apart.
            await Frames.Until(() => sceneStatus == SceneStatus.Play || isLeaving || !this.IsAlive() || matchingController.IsComingBack);
            await Frames.Delay(Settling);
            if (isLeaving || !this.IsAlive()) return false;
            if (!matchingController.IsComingBack) return true;
        }
    }

    /// <summary>One sees the square already, and that the game looks for the line.</summary>
    private async Task AwaitLine()
    {
        MultiplayManager.Instance.IsReceiveMessage = true;
        LiveTransitioner.Instance.OrNone()?.Finish(null);
        Manager.FadeIn(0, FadeTime);
        await Frames.Until(() => !this.IsAlive() || !matchingController.IsComingBack);
    }

    /// <summary>Asks whether one wants to go to the concert. Whoever reads something else in the ring is asked afterwards.</summary>
    private async Task AskToGoToLive()
    {
        if (isLeaving || isAsking) return;
        isAsking = true;
        bool isLater = Manager.HasDialog();
        if (isLater) await Frames.Until(() => isLeaving || !this.IsAlive() || !Manager.HasDialog());
        isAsking = false;
        // After a wait the player may have walked out of the ring, so the place is judged again. A
        // missing area or avatar counts as outside. Without a wait the place is not checked here.
        if (isLeaving || !this.IsAlive() || (isLater && EnterArea?.JudgeEnterArea(PlayerManager?.MyPlayer?.Transform) != true)) return;
        CustomText? question = Manager.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_VIRTUAL_LIVE_DIALOG_TITLE", "WORD_VIRTUAL_LIVE_DIALOG_BODY", "WORD_VIRTUAL_LIVE_DIALOG_OK", "WORD_VIRTUAL_LIVE_DIALOG_CANCEL", GoToLive)?.MessageBodyText;
        // The dialog may not have come up, and the line about the end is added only while the
        // concert is live.
        if (question is not null && fieldController.CurrentStatus == LiveScheduleStatus.live && matchingController?.MasterVirtualLiveSchedule is { } schedule)
            question.Content = $"{WordingManager.Get("WORD_VIRTUAL_LIVE_DIALOG_BODY")}\n{VirtualLiveUtility.TellEnd(schedule)}";
    }

    public void GoToLive()
    {
        if (isLeaving || matchingController is null) return;
        // Raised before the transition, so that a lost line meanwhile does not start ErrorExit as
        // well. OnGotoLiveFinished lowers it on failure.
        isLeaving = true;
        Manager.DisableTapScreen(this);
        UserDataManager.Instance.VirtualLiveBootData?.ReadAhead();
        UIUtility.PlayLiveTransition(TransitionType.VirtualArea, () => matchingController.GoToLive(OnGotoLiveFinished));
    }

    public void Exit()
    {
        Manager.DisableTapScreen(this);
        ErrorExit();
    }

    /// <summary>Also leads out when the room is lost already.</summary>
    public void ErrorExit()
    {
        if (isLeaving) return;
        isLeaving = true;
        LiveTransitioner.Instance.OrNone()?.Finish(null);
        Manager.FadeOut(0, FadeTime, () => ExitCore().Forget());
    }

    /// <summary>One's own arrival comes back from the room, and begins everything.</summary>
    public void OnChangePlace(string userId, Place place)
    {
        // Only one's own arrival releases the wait in Arrive; the player manager is told of
        // everybody's.
        if (place == Place.VirtualLiveLobby && userId == MultiplayManager.Instance.MyPlayer.UserId) sceneStatus = SceneStatus.Play;
        PlayerManager?.OnPlayerChangePlace(userId, place);
    }

    /// <summary>
    /// Setup asks anew who is master, so the publish button can appear for the one who has just
    /// become it.
    /// </summary>
    public void OnMasterSwitched(RoomPlayer master) => layerHeader?.Setup();

    /// <summary>Failed, one stays.</summary>
    private void OnGotoLiveFinished(bool isSuccess)
    {
        if (isSuccess)
        {
            EntryPoint.PlayMode = PlayMode.VirtualLive;
            SceneManager.Instance.RequestScene(SceneManager.Scene.Core);
            return;
        }

        // Undoes what GoToLive did: leaving is possible again, the data read ahead is let go, taps
        // work and the transition ends.
        isLeaving = false;
        UserDataManager.Instance.VirtualLiveBootData?.LetGo().Forget();
        Manager.EnableTapScreen(this);
        LiveTransitioner.Instance.OrNone()?.Finish(null);
    }

    private async Task ExitCore()
    {
        if (matchingController.OrNone() is { } room) await room.ExitRoom();
        // The player manager outlives scenes, so on the way to the menus it must be destroyed by
        // hand. On the way to the concert it is kept.
        PlayerManager?.Destroy();
        OutGameController.BootData.BootScreenType = MenuScreenType.LiveTop;
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
    }

    /// <summary>What the hall needs was prepared where the concert was chosen.</summary>
    private void TakeBootData()
    {
        UserDataManager user = UserDataManager.Instance;
        int id = matchingController.MasterVirtualLive?.id ?? 0;
        if (user.VirtualLiveBootData is null)
        {
            // Boot data that is set already wins. Otherwise the entry under this concert's id is
            // taken from the cached map, and a missing one is only logged.
            if (user.TryGetTemporaryCache(TemporaryCacheKey.VIRTUAL_LIVE_BOOT_DATA_MAP, out Dictionary<int, VirtualLiveBootData>? map) && map?.GetValueOrDefault(id) is { } data) user.VirtualLiveBootData = data;
            else LogUtility.LogError("VirtualLiveBootDataが設定されていません.");
        }

        // The map is dropped in either case, so it serves one arrival only.
        user.RemoveTemporaryCache(TemporaryCacheKey.VIRTUAL_LIVE_BOOT_DATA_MAP);
    }
}
