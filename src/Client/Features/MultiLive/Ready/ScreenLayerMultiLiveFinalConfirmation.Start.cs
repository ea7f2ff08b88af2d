/*
 * Takes the party from the confirmation to the loading screen. OnReadyFinalAll locks the controls
 * and, after half a second, starts TransitionLoading. That loads the combo cut-ins, hands a
 * MultiLiveBootData to UserDataManager, saves the choice and sends the seats out one after
 * another. ShowLoading then adds the loading screen and says what a failed download does.
 */
using Velmo.Multiplay;
using Velmo.Service;

namespace Velmo;

/// <summary>All are ready: what the live needs to know is put together, and everybody loads it.</summary>
public sealed partial class ScreenLayerMultiLiveFinalConfirmation
{
    private const float BeforeLoading = 0.5f, AfterLastSeat = 0.25f;

    private bool isLeaving;

    private void OnReadyFinalAll()
    {
        // The signal can come from the controller's callback and from OnInitComponent, which reads
        // the room's flag; whichever is second ends here.
        if (isLeaving) return;
        isLeaving = true;
        MultiLiveUtility.CloseDialogs();
        screenCanvasGroup.Interactable = prepareButton.Enabled = cancelButton.Enabled = false;
        selectDifficulty.EnabledButton = false;
        matchingController.StopCountDownTimer();
        SystemUtility.DelayCall(this, () => TransitionLoading().Forget(), BeforeLoading);
    }

    private async Task TransitionLoading()
    {
        MultiLiveUtility.HideCountDown();
        LiveSettingData.LiveModeType liveMode = liveModeButton.SaveChanges();
        new HonorMissionDataService().StampUseHistory(isClear: false).Forget();
        MultiLivePartyInfo party = matchingController.GetPartyInfo();
        await new MultiLiveDataService().LoadComboCutin(party.Members!.Select(static member => member.UserId));
        // The screen or the room may be gone after the await, and then no boot data may be left
        // behind.
        if (!this.IsAlive() || ScreenLayerState >= State.Exiting || !MultiplayManager.Instance.InRoom) return;

        var bootData = new MultiLiveBootData(
            party, masterMusicAll.id, $"{selectDifficulty.Difficulty}", musicInfo.VocalId, UserDataManager.Instance.information!.userGamedata!.deck,
            MultiLiveUtility.CreateFormationDatas(matchingController), MultiLiveUtility.GetLiveType());
        bootData.SetLiveMode(liveMode);
        UserDataManager.Instance.MultiLiveBootData = bootData;
        SaveChoice();
        // A fifth seat would start at 4 * 0.05 = 0.2 s, just before ShowLoading at 0.25 s.
        for (int i = 0; i < playerCells.Length; i++) playerCells[i].PlayScreenOutTween(i * BetweenSeats);
        SystemUtility.DelayCall(this, ShowLoading, AfterLastSeat);
    }

    private void SaveChoice()
    {
        MusicSelectLastSettingData last = new MusicSelectLastFreeLiveConfig().SettingDataConfig;
        // Without a song of one's own (0 or below) the last saved song stays; the tab is carried
        // over as well.
        int chosen = matchingController.GetPlayerSelectedMusicId(Me);
        new MusicSelectLastFreeLiveConfig
        {
            SettingDataConfig = new() { MusicId = chosen > 0 ? chosen : last.MusicId, DifficultyType = selectDifficulty.Difficulty, CategoryTabType = last.CategoryTabType },
        }.Save();
    }

    private void ShowLoading()
    {
        Manager.AddScreen(MenuScreenType.MultiLiveLoading);
        Manager.GetLayerComponent<ScreenLayerMultiLiveLoading>(MenuScreenType.MultiLiveLoading)!.OnFinishedDownloadError = () =>
        {
            // Callbacks go first, so that whatever Exit raises finds no handler of this screen.
            matchingController.ClearCallbacks();
            matchingController.Exit();
            MultiLiveWay.TellDisconnected();
        };
    }
}
