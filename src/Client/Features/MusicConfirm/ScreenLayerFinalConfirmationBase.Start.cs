using System.Globalization;

namespace Velmo;

/// <summary>The way on into the live, and the way back: both save the decks first.</summary>
public abstract partial class ScreenLayerFinalConfirmationBase
{
    /// <summary>Saved after the player had already been told that this failed.</summary>
    private bool isSavedForExit;

    private LiveSettingData.LiveModeType liveMode;

    /// <summary>Where the song was chosen.</summary>
    protected abstract MenuScreenType MusicSelect { get; }

    protected abstract PlayMode PlayMode { get; }

    /// <summary>Whether the speed of the notes can still be changed on the way into the live.</summary>
    protected virtual bool AsksForNoteSpeed => ApplicationLocalSettings.LoadFromStorage().SkipNoteSpeedDialog;

    /// <summary>A live is about to start: the button does nothing more.</summary>
    private bool IsStarting { get; set; }

    public void OnClickDecide()
    {
        if (IsStarting) return;
        if (!AsksForNoteSpeed) CheckLive();
        else Manager.Show2ButtonDialog<LiveNoteSpeedDialog>("WORD_LIVE_SETTING", "", "WORD_OK", "WORD_CANCEL", CheckLive, dialogSize: DialogSize.Manual)?.Setup();
    }

    protected override void OnWillExit()
    {
        bool isSaved = isSavedForExit;
        isSavedForExit = false;
        // The last answer may have been to stay.
        ScreenWillExitDone(WillExitBehaviourStatus.None);
        if (isSaved || Manager.GetNextUIScreenType() != MusicSelect) base.OnWillExit();
        else ConfirmSaving(StartBackUIScreen, () => ScreenWillExitDone(WillExitBehaviourStatus.Cancel));
    }

    /// <summary>Whether the live can start with this deck. Otherwise it tells the player why not.</summary>
    protected abstract bool CheckDeck();

    /// <summary>Asks before something is lost.</summary>
    protected virtual void ConfirmSaving(Action onConfirm, Action onCancel) => onConfirm();

    /// <summary>Sends what the player has changed.</summary>
    /// <param name="isForLive">Whether the live starts with it.</param>
    /// <param name="onAnswer">Told true once, when all is stored, and false for every call that fails: the player may try that one again.</param>
    protected abstract void Save(bool isForLive, Action<bool> onAnswer);

    /// <summary>Tells the server of the live, and <see cref="OnStartAnswer"/> what it has said.</summary>
    /// <param name="chartId">Of the chosen difficulty.</param>
    protected abstract void StartLive(int chartId);

    /// <param name="enter">Called when the live may begin.</param>
    protected void OnStartAnswer(APIState answer, Action enter)
    {
        IsStarting = answer == APIState.SuccessComplete;
        if (IsStarting) enter();
    }

    /// <summary>Whoever plays alone spends no boosts: the result compares with what is there now.</summary>
    protected void EnterLive(LiveBootDataBase bootData, string? liveId, IngameLotterySkill[]? skills, IngameComboCutin[]? cutins)
    {
        bootData.LiveEventData = new LiveEventData(skills ?? [], cutins ?? []);
        bootData.UserLiveId = liveId ?? "";
        UserDataManager.Instance.LiveBeforeBoost = UserDataManager.Instance.CurrentBoost;
        new MusicSelectLastFreeLiveConfig
        {
            SettingDataConfig = new() { MusicId = Song.MusicId, DifficultyType = DataShip.DifficultyType, CategoryTabType = DataShip.CategoryTabType },
        }.Save();
        EnterLive(bootData);
    }

    protected void EnterLive(LiveBootDataBase bootData)
    {
        bootData.SetLiveMode(liveMode);
        EntryPoint.PlayMode = PlayMode;
        Manager.AddScreen(MenuScreenType.LiveLoading);
        Manager.GetLayerComponent<ScreenLayerLiveLoading>(MenuScreenType.LiveLoading)!.OnFinishedDownloadError = () =>
        {
            CancelLive();
            PlayPreview();
        };
    }

    /// <summary>What the makers want to know of each live.</summary>
    protected Dictionary<string, string> DescribeChoice() => new()
    {
        [AdjustManager.KEY_MUSIC_ID] = Song.MusicId.ToString(CultureInfo.InvariantCulture),
        [AdjustManager.KEY_MUSIC_DIFFICULTY] = $"{DataShip.DifficultyType}",
        [AdjustManager.KEY_MUSIC_VOCAL_ID] = VocalId.ToString(CultureInfo.InvariantCulture),
    };

    private void StartBackUIScreen() => Save(isForLive: false, isSaved =>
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
        if (IsStarting || !CheckDeck()) return;
        IsStarting = true;
        ConfirmSaving(SaveForLive, CancelLive);
    }

    private void CancelLive() => IsStarting = false;

    private void SaveForLive()
    {
        liveMode = liveModeButton.SaveChanges();
        Save(isForLive: true, isSaved =>
        {
            IsStarting = isSaved;
            if (isSaved) StartLive(MusicUtility.GetMasterMusicDifficulty(Song.MusicId, DataShip.DifficultyType)?.id ?? 0);
        });
    }
}
