using System.Globalization;

namespace Velmo;

/// <summary>The way on into the live, and the way back: both save the decks first.</summary>
public sealed partial class ScreenLayerFreeLiveFinalConfirmation
{
    /// <summary>A live is about to start: the button does nothing more.</summary>
    private bool checkedTransitionLive;

    /// <summary>Saved after the player had already been told that this failed.</summary>
    private bool isSavedForExit;

    private LiveSettingData.LiveModeType liveMode;

    private static int MainDeckId => UserDataManager.Instance.information?.userGamedata?.deck ?? 0;

    public void OnClickDecide()
    {
        if (checkedTransitionLive) return;
        if (!ApplicationLocalSettings.LoadFromStorage().SkipNoteSpeedDialog) CheckLive();
        else Manager.Show2ButtonDialog<LiveNoteSpeedDialog>("WORD_LIVE_SETTING", "", "WORD_OK", "WORD_CANCEL", CheckLive, dialogSize: DialogSize.Manual)?.Setup();
    }

    private void CancelLive() => checkedTransitionLive = false;

    protected override void OnWillExit()
    {
        bool isSaved = isSavedForExit;
        isSavedForExit = false;
        // The last answer may have been to stay.
        ScreenWillExitDone(WillExitBehaviourStatus.None);
        if (isSaved || Manager.GetNextUIScreenType() != MenuScreenType.FreeLiveMusicSelect) base.OnWillExit();
        else if (!deckListData.ExistsDesabledSaveDeck()) StartBackUIScreen();
        else DeckUtility.ShowNotSavedDeckDialog(StartBackUIScreen, () => ScreenWillExitDone(WillExitBehaviourStatus.Cancel));
    }

    private void StartBackUIScreen() => _ = new DeckSaving(deckListData, mainDeckId: 0, isSaved =>
    {
        if (WillExitBehaviour == WillExitBehaviourStatus.None)
        {
            ScreenWillExitDone(isSaved ? WillExitBehaviourStatus.OK : WillExitBehaviourStatus.Cancel);
        }
        else if (isSaved)
        {
            isSavedForExit = true;
            Manager.BackUIScreen();
        }
    });

    private void CheckLive()
    {
        if (checkedTransitionLive) return;
        if (!CurrentDeck.IsEnoughMemberDeck())
        {
            Manager.Show1ButtonDialog<Common1ButtonDialog>("MSG_MEMBER_NOT_ENOUGH", "MSG_MEMBER_NOT_ENOUGH_CAUTION", "WORD_OK");
            return;
        }

        checkedTransitionLive = true;
        if (deckListData.ExistsDesabledSaveDeck()) DeckUtility.ShowNotSavedDeckDialog(StartLive, CancelLive);
        else StartLive();
    }

    private void StartLive()
    {
        liveMode = liveModeButton.SaveChanges();
        _ = new DeckSaving(deckListData, CurrentDeck.GetConvertedDeckId(), isSaved =>
        {
            checkedTransitionLive = isSaved;
            if (isSaved) TransitionLive();
        });
    }

    private void TransitionLive()
    {
        int chart = MusicUtility.GetMasterMusicDifficulty(Song.MusicId, dataShip.DifficultyType)?.id ?? 0;
        APIExecutor.Instance.Execute(new PostUserLiveAPI(Song.MusicId, chart, MainDeckId, musicInfo.VocalId), call =>
        {
            checkedTransitionLive = call.CurrentState == APIState.SuccessComplete;
            if (checkedTransitionLive) EnterLive(call.Response!);
        });
    }

    private void EnterLive(UserLive live)
    {
        FreeLiveBootData bootData = CreateBootData(formations[MainDeckId]);
        bootData.LiveEventData = new LiveEventData(live.skills ?? [], live.comboCutins ?? []);
        bootData.UserLiveId = live.userLiveId ?? "";
        bootData.SetLiveMode(liveMode);
        UserDataManager.Instance.FreeLiveBootData = bootData;
        RememberChoice();
        EntryPoint.PlayMode = PlayMode.SoloLive;
        Manager.AddScreen(MenuScreenType.LiveLoading);
        Manager.GetLayerComponent<ScreenLayerLiveLoading>(MenuScreenType.LiveLoading)!.OnFinishedDownloadError = CancelLive;
    }

    private FreeLiveBootData CreateBootData(int[] formation) => originalDanceMember is { } cast && originalMemberButton.IsCheckOn
        ? new FreeLiveBootData(Song.MusicId, $"{dataShip.DifficultyType}", musicInfo.VocalId, MainDeckId, formation, cast)
        : new FreeLiveBootData(Song.MusicId, $"{dataShip.DifficultyType}", musicInfo.VocalId, MainDeckId, formation);

    private void RememberChoice()
    {
        if (originalDanceMember is not null) ApplicationLocalSettings.Change(settings => settings.IsOriginalMember = originalMemberButton.IsCheckOn);
        new MusicSelectLastFreeLiveConfig
        {
            SettingDataConfig = new() { MusicId = Song.MusicId, DifficultyType = dataShip.DifficultyType, CategoryTabType = dataShip.CategoryTabType },
        }.Save();
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_FREE_LIVE_START, new Dictionary<string, string>
        {
            [AdjustManager.KEY_MUSIC_ID] = Song.MusicId.ToString(CultureInfo.InvariantCulture),
            [AdjustManager.KEY_MUSIC_DIFFICULTY] = $"{dataShip.DifficultyType}",
            [AdjustManager.KEY_MUSIC_VOCAL_ID] = musicInfo.VocalId.ToString(CultureInfo.InvariantCulture),
        });
    }
}
