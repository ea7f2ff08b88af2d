/*
 * Lets the party settle difficulty, voice and live mode for the drawn song while a count runs
 * down. OnBoot wires the shared MultiLiveMatchingController, OnInitComponent fills the screen from
 * the room, and OnFinishStartAnimation starts the count. Clicks go out through the controller, and
 * its callbacks bring the party's answers back to ShowParty and ShowPrepared. OnReadyFinalAll ends
 * it, whether called back or found as a flag in the room; from then on isLeaving keeps the choices
 * locked.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The last seconds before a shared live: everybody says how hard they play, and that they are ready.</summary>
public sealed partial class ScreenLayerMultiLiveFinalConfirmation : ScreenLayerMultiLiveBase
{
    private const float FirstIn = 0.1f, BetweenSeats = 0.05f;

    /// <summary>Between the difficulties and the way on.</summary>
    private const float StampButtonX = 1000;

    [Part] private readonly CanvasGroup screenCanvasGroup = null!;
    [Part] private readonly MultiLiveFinalConfirmationPlayerCell[] playerCells = null!;
    [Part] private readonly RectTransform[] stampRects = null!;
    [Part] private readonly FinalConfirmationMusicInfo musicInfo = null!;
    [Part] private readonly Box ownerMark = null!;
    [Part] private readonly CustomText ownerText = null!;
    [Part] private readonly MultiLiveFinalConfirmationSelectDifficulty selectDifficulty = null!;
    [Part] private readonly LiveModeButton liveModeButton = null!;
    [Part] private readonly CustomButton prepareButton = null!, cancelButton = null!;
    [Part] private readonly CustomText consumedLiveBoostText = null!;
    /// <summary>
    /// The last difficulty reported by callback, by user id. ShowParty prefers it to the one in the
    /// party info.
    /// </summary>
    private readonly Dictionary<string, string> difficulties = [];
    private MultiLiveMatchingController matchingController = null!;
    /// <summary>
    /// Null until the opening animation is over; OnClickPrepare takes that as a count still
    /// running.
    /// </summary>
    private ScreenLayerMultiLiveCountDown? countDown;
    private ScreenLayerStamp stampScreen = null!;
    private MasterMusicAll masterMusicAll = null!;

    private static string Me => $"{UserDataManager.Instance.RegistrationId}";

    private string Difficulty => MusicUtility.GetDifficultyString(selectDifficulty.Difficulty);

    /// <summary>
    /// Toggles by the state the controller holds, not by a flag of its own: a ready player takes it
    /// back, another declares it. Once the count has finished a click does nothing, because
    /// OnCountEnd has the last word.
    /// </summary>
    public void OnClickPrepare()
    {
        if (countDown is { FinishedCountDown: true }) return;
        if (matchingController.GetPlayerReadyFinalStatus(Me)) matchingController.CancelReadyFinal();
        else matchingController.ReadyFinal(Difficulty);
    }

    public void OnClickLiveSettingsButton()
    {
        // Keeps the mode chosen so far, since the callback below sets the button up anew.
        liveModeButton.SaveChanges();
        Manager.Show1ButtonDialog<OptionDialog>(() => liveModeButton.Setup(masterMusicAll))?.Setup(OptionDialog.Page.Live);
    }

    protected override void OnBoot()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Stage);
        stampScreen = ScreenLayerStamp.Add(ScreenLayerStamp.StampSetMode.OnThePlayerCell, MultiLiveStamp.StampSize.SizeL, StampButtonX);
        matchingController = MultiLiveMatchingController.Instance;
        // The controller is a shared instance and may still hold the handlers of the screen
        // before. Clearing has to come before the assignments, or it would remove these too.
        matchingController.ClearCallbacks();
        matchingController.OnErrorDisconnected = MultiLiveWay.TellDisconnected;
        matchingController.OnDissolutionParty = MultiLiveWay.TellDissolution;
        matchingController.OnPlayerSelectDifficulty = (userId, difficulty) => difficulties[userId] = difficulty;
        matchingController.OnPlayerReadyFinal = OnPlayerReadyFinal;
        matchingController.OnReadyFinalAll = OnReadyFinalAll;
        matchingController.OnFinishShuffle = _ => ShowLateSong();
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        isLeaving = false;
        difficulties.Clear();
        screenCanvasGroup.Interactable = true;
        ShowSong();
        ShowParty();
        ShowPrepared();
        ShowBoosts();
        // If the flag was set before OnBoot put its callback in, this is what starts the leaving;
        // should the callback come as well, isLeaving stops it.
        if (matchingController.HasFlag(MultiLiveRoomProperty.FLAG_FIXED_DIFFICULTY_ALL)) OnReadyFinalAll();
    }

    protected override void OnScreenStart()
    {
        Manager.RemoveScreen(MenuScreenType.MusicSelectBackground);
        // Seat 0 comes in at 0.1 s, seat 2 at 0.1 + 2 * 0.05 = 0.2 s.
        for (int i = 0; i < playerCells.Length; i++) playerCells[i].PlayScreenInTween(FirstIn + i * BetweenSeats);
    }

    protected override void OnFinishStartAnimation()
    {
        // OnInitComponent may already have begun to leave, and then there is nothing left to count
        // down to.
        if (isLeaving || !MultiLiveWay.IsInRoom()) return;
        const int seconds = MultiLiveMultiplayConst.FINAL_CONFIRAMATION_COUNT_DOWN_SEC;
        countDown = ScreenLayerMultiLiveCountDown.Add(seconds, OnCountEnd);
        // Connected before the timer starts, so that its first update has a receiver.
        matchingController.OnUpdateCountDownTimer = countDown.OnUpdateCountDownTimer;
        matchingController.StartCountDownTimer(seconds);
        countDown.StartCountdown();
    }

    protected override void OnExitStart()
    {
        MultiLiveUtility.HideCountDown();
        MultiLiveUtility.RemoveStampScreen();
        Header?.EnableMenu = true;
    }

    protected override void OnExited()
    {
        MusicSelectBGMController.Instance.UnloadAll();
        OutGameController.PlayBgm(OutGameBgmType.Area);
    }

    /// <summary>
    /// Runs at the start and again for a late draw, so whatever depends on the song is set here. It
    /// ends by telling the party the difficulty, which FindPlayable may have had to change from the
    /// last one used.
    /// </summary>
    private void ShowSong()
    {
        MultiLiveRoomInfo room = matchingController.GetRoomInfo();
        // A room whose song has no master data, such as MusicId 0 before the draw, shows the first
        // song there is, so that masterMusicAll is set for the handlers. ShowLateSong replaces it
        // once the draw is in.
        masterMusicAll = MasterDataManager.Instance.GetMasterMusicAll(room.MusicId) ?? MasterDataManager.Instance.GetMasterMusicAllMap()!.Values.First();
        MusicViewDataBase song = MultiLiveSong.CreateView(masterMusicAll);
        MusicDifficulty difficulty = MultiLiveFinalConfirmationSelectDifficulty.FindPlayable(song, new MusicSelectLastFreeLiveConfig().SettingDataConfig.DifficultyType);
        selectDifficulty.OnSelect = OnSelectDifficulty;
        selectDifficulty.Setup(difficulty, song);
        musicInfo.OnChangeVocal = OnChangeVocal;
        musicInfo.Setup(masterMusicAll, song.MasterMusicVocal?.id ?? 0, difficulty);
        liveModeButton.Setup(masterMusicAll);
        matchingController.SelectDifficulty(Difficulty);

        // With no match Array.Find gives a default member, whose null name hides the mark. The
        // length test keeps an empty seat from matching an empty chosen id.
        MultiLivePartyMember owner = Array.Find(matchingController.GetPartyInfo().Members!, member => member.UserId == room.ShuffleChosenUserId && member.UserId?.Length > 0);
        ownerMark.SceneObject.SetActive(owner.UserName is not null);
        ownerMark.Fill = (Color)ColorUtility.GetMultiLivePlayerColor(owner.Index);
        ownerText.SetWordingText("MSG_SONG_OF", owner.UserName);
    }

    /// <summary>The room's master has drawn after the reel had landed by itself.</summary>
    private void ShowLateSong()
    {
        // Before InitComponent there is nothing to renew: OnInitComponent will read the room
        // itself.
        if (ScreenLayerState >= State.InitComponent) ShowSong();
    }

    private void ShowParty()
    {
        MultiLivePartyMember[] members = matchingController.GetPartyInfo().Members!;
        for (int i = 0; i < playerCells.Length; i++)
        {
            // Taken from the callbacks first, then from the party info. While it is empty the seat
            // counts as not ready, whatever the controller says.
            string difficulty = difficulties.GetValueOrDefault(members[i].UserId ?? "", members[i].Difficulty ?? "");
            playerCells[i].Setup(members[i], difficulty.Length > 0 && matchingController.GetPlayerReadyFinalStatus(members[i].UserId), difficulty);
            // Stamps find their place by seat number, so empty seats leave a gap instead of moving
            // the others up.
            if (!string.IsNullOrEmpty(members[i].UserId)) stampScreen.RegisterRect(i, stampRects[i]);
        }
    }

    /// <summary>Each who is ready is one note higher than the one before.</summary>
    private void OnPlayerReadyFinal(string userId, bool isReady, string difficulty)
    {
        // Stored first, because ShowParty reads it from here.
        difficulties[userId] = difficulty;
        ShowParty();
        ShowPrepared();
        // ShowParty has just renewed the cells, so the count includes this player: the third to be
        // ready plays SE_SCALE_2. The maximum keeps the number at 0 or above should no cell count
        // as prepared.
        if (isReady) SoundManager.Instance.PlaySEOneShot($"SE_SCALE_{Math.Max(playerCells.Count(static cell => cell.IsPrepared), 1) - 1}");
    }

    private void ShowPrepared()
    {
        bool isReady = matchingController.GetPlayerReadyFinalStatus(Me);
        prepareButton.SceneObject.SetActive(!isReady);
        cancelButton.SceneObject.SetActive(isReady);
        // Whoever is ready has to cancel before changing the difficulty. isLeaving is asked too,
        // as a late ready message would otherwise unlock what OnReadyFinalAll has locked.
        selectDifficulty.EnabledButton = !isReady && !isLeaving;
    }

    /// <summary>The result compares with what is left.</summary>
    private void ShowBoosts()
    {
        UserDataManager user = UserDataManager.Instance;
        int count = MultiLiveStart.BoostCount;
        // With 10 boosts and 3 to be used this notes 7; CurrentBoost itself is not changed here.
        user.LiveBeforeBoost = user.CurrentBoost - count;
        consumedLiveBoostText.SetWordingText("MSG_CONSUME_SIZE_NUM_FORMAT", 38, count);
    }

    private void OnSelectDifficulty()
    {
        // Passes the current voice on, so that a new difficulty does not reset it.
        musicInfo.Setup(masterMusicAll, musicInfo.VocalId, selectDifficulty.Difficulty);
        matchingController.SelectDifficulty(Difficulty);
    }

    private void OnChangeVocal()
    {
        // The voice is remembered for this song by its id; the preview changes if the song's list
        // has that voice.
        MusicSettingDataList.Change(masterMusicAll.id, setting => setting.VocalId = musicInfo.VocalId);
        if (masterMusicAll.musicVocals?.FirstOrDefault(vocal => vocal.id == musicInfo.VocalId) is { } vocal) MusicSelectBGMController.Instance.PlayPreview(vocal);
    }

    /// <summary>
    /// Time is up: whoever has not confirmed becomes ready with the difficulty now selected. The
    /// check keeps a ready player from declaring it twice.
    /// </summary>
    private void OnCountEnd()
    {
        if (!matchingController.GetPlayerReadyFinalStatus(Me)) matchingController.ReadyFinal(Difficulty);
    }
}
