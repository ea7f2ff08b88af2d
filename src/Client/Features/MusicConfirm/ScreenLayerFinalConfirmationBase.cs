namespace Velmo;

/// <summary>
/// The last check before a live that one plays alone: the song, how it is sung and seen, and the way on. Each kind of live adds who plays, and
/// what has to be saved on both ways out.
/// </summary>
public abstract partial class ScreenLayerFinalConfirmationBase : ScreenLayer
{
    [Part] private readonly FinalConfirmationMusicInfo musicInfo = null!;
    [Part] private readonly LiveModeButton liveModeButton = null!;

    /// <summary>All whose pictures may have been loaded here.</summary>
    private readonly HashSet<CardDeckCutOutViewDataBase> shownCards = [];

    private MusicSelectDataShip dataShip = null!;

    /// <summary>Who was to sing where the player has chosen nobody, when that was looked up last.</summary>
    private DefaultMusicType defaultMusicType;

    /// <summary>What was chosen before.</summary>
    protected MusicSelectDataShip DataShip => dataShip;

    protected MusicViewDataBase Song => dataShip.SelectMusicCellData;

    protected int VocalId => musicInfo.VocalId;

    /// <summary>Who dances to the song by itself; none for a song without dancers.</summary>
    protected MasterMusicDanceMembers? OriginalDanceMember { get; private set; }

    protected static ScreenManager Manager => ScreenManager.Instance;

    public void OnClickLiveSettingsButton()
    {
        liveModeButton.SaveChanges();
        Manager.Show1ButtonDialog<OptionDialog>(SetupLiveMode)?.Setup(OptionDialog.Page.Live);
    }

    protected override void OnBoot()
    {
        // Nobody hands anything over on the way back from the cards.
        dataShip = Manager.GetBootData<MusicSelectDataShip>() ?? dataShip;
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Stage);
        ScreenBootDone();
    }

    /// <summary>Call the base when you override it.</summary>
    protected override void OnInitComponent()
    {
        OutGameController.OnApplyMenu += OnApplyOption;
        if (ScreenInsertDirection == InsertDirection.Back) return;
        IsStarting = false;
        musicInfo.OnChangeVocal = OnChangeVocal;
        SetupVocalView();
        liveModeButton.OnShow = ShowStageChoices;
        SetupLiveMode();
    }

    protected override void OnScreenStart() => Manager.RemoveScreen(MenuScreenType.MusicSelectBackground);

    /// <summary>Call the base when you override it.</summary>
    protected override void OnExitStart() => OutGameController.OnApplyMenu -= OnApplyOption;

    protected override void OnExited()
    {
        if (Manager.GetNextUIScreenType() != MusicSelect) return;
        foreach (CardDeckCutOutViewDataBase card in shownCards) card.DisposeAssetBundle();
        shownCards.Clear();
    }

    /// <summary>A card is seen: its picture goes with the screen.</summary>
    protected void Remember(CardDeckCutOutViewDataBase card) => shownCards.Add(card);

    /// <summary>Shows who sings. Call the base when you override it.</summary>
    protected virtual void SetupVocalView()
    {
        defaultMusicType = ApplicationLocalSettings.LoadFromStorage().DefaultMusicType;
        musicInfo.Setup(Song.MasterMusicAll, Song.MasterMusicVocal?.id ?? 0, dataShip.DifficultyType);
        OriginalDanceMember = DeckUtility.GetOriginalDanceMember(Song.MasterMusicAll, defaultMusicType);
    }

    /// <summary>For what matters on a stage alone.</summary>
    protected virtual void ShowStageChoices(bool isOnStage)
    {
    }

    private void SetupLiveMode() => liveModeButton.Setup(Song.MasterMusicAll, isMVOnly: PlayMode == PlayMode.MusicVideo);

    private void OnChangeVocal()
    {
        MusicSettingDataList.Change(Song.MusicId, setting => setting.VocalId = VocalId);
        Song.SetMasterMusicVocal(VocalId);
        PlayPreview();
    }

    /// <summary>Another preference counts for songs for which the player has chosen nobody.</summary>
    private void OnApplyOption()
    {
        DefaultMusicType preferred = ApplicationLocalSettings.LoadFromStorage().DefaultMusicType;
        if (preferred == defaultMusicType) return;
        if (MusicSettingDataList.LoadFromStorage().GetSettingData(Song.MusicId).VocalId == MusicSettingData.EMPTY_VOCAL_ID)
        {
            Song.SetMasterMusicVocal(preferred);
            PlayPreview();
        }

        SetupVocalView();
    }

    private void PlayPreview()
    {
        if (Song.MasterMusicVocal is { } vocal) MusicSelectBGMController.Instance.PlayPreview(vocal);
    }
}
