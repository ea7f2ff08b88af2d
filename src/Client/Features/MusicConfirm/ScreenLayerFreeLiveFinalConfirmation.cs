namespace Velmo;

/// <summary>The last check before a free live: the song, the deck that plays it, and all that can still be changed.</summary>
public sealed partial class ScreenLayerFreeLiveFinalConfirmation : ScreenLayer
{
    private const int BoostFontSize = 38;

    [Part] private readonly BandStrings contents = null!;
    [Part] private readonly DeckListView deckListView = null!;
    [Part] private readonly FinalConfirmationMusicInfo musicInfo = null!;
    [Part] private readonly OriginalMemberButton originalMemberButton = null!;
    [Part] private readonly CustomText consumedLiveBoostText = null!;
    [Part] private readonly LiveModeButton liveModeButton = null!;
    private DeckListView.DeckListData deckListData = null!;
    private MusicSelectDataShip dataShip = null!;
    private MasterMusicDanceMembers? originalDanceMember;

    /// <summary>Who was to sing where the player has chosen nobody, when that was looked up last.</summary>
    private DefaultMusicType defaultMusicType;

    private static ScreenManager Manager => ScreenManager.Instance;

    private MusicViewDataBase Song => dataShip.SelectMusicCellData;

    private DeckView.DeckData CurrentDeck => deckListData.DeckDatas[deckListView.CurrentDeckIndex];

    public void OnClickLiveSettingsButton() =>
        Manager.Show1ButtonDialog<OptionDialog>(() => liveModeButton.Setup(Song.MasterMusicAll))?.Setup(OptionDialog.Page.Live);

    protected override void OnBoot()
    {
        // Nobody hands anything over on the way back from the cards.
        dataShip = Manager.GetBootData<MusicSelectDataShip>() ?? dataShip;
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Stage);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        UserDataManager.Instance.OnUpdateUserInformation += UpdateConsumedLiveBoost;
        OutGameController.OnApplyMenu += OnApplyOption;
        if (ScreenInsertDirection == InsertDirection.Forward)
        {
            SetupView();
            return;
        }

        deckListData.UpdateData();
        deckListView.UpdateView();
    }

    protected override void OnScreenStart() => Manager.RemoveScreen(MenuScreenType.MusicSelectBackground);

    protected override void OnExitStart()
    {
        UserDataManager.Instance.OnUpdateUserInformation -= UpdateConsumedLiveBoost;
        OutGameController.OnApplyMenu -= OnApplyOption;
    }

    protected override void OnExited()
    {
        if (Manager.GetNextUIScreenType() == MenuScreenType.FreeLiveMusicSelect) ReleasePictures();
    }

    private void SetupView()
    {
        checkedTransitionLive = false;
        deckListData = new DeckListView.DeckListData();
        shownCards.Clear();
        foreach (DeckView.DeckData deck in deckListData.DeckDatas) shownCards.UnionWith(deck.MemberDatas);
        SetupFormation();
        liveModeButton.Setup(Song.MasterMusicAll);
        UpdateConsumedLiveBoost(UserDataManager.Instance.information);
        deckListView.OnEventSetDeck = UpdateFormation;
        deckListView.OnClickCard = OnClickCard;
        deckListView.Initialize(deckListData);
        musicInfo.OnChangeVocal = OnChangeVocal;
        SetupVocalView();
    }

    private void SetupVocalView()
    {
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        defaultMusicType = settings.DefaultMusicType;
        musicInfo.Setup(Song.MasterMusicAll, Song.MasterMusicVocal?.id ?? 0, dataShip.DifficultyType);
        originalDanceMember = DeckUtility.GetOriginalDanceMember(Song.MasterMusicAll, defaultMusicType);
        originalMemberButton.SetIcon(originalDanceMember);
        originalMemberButton.SetCheckBox(settings.IsOriginalMember);
    }

    private void OnChangeVocal()
    {
        MusicSettingDataList.Change(Song.MusicId, setting => setting.VocalId = musicInfo.VocalId);
        Song.SetMasterMusicVocal(musicInfo.VocalId);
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

    /// <summary>The result compares with what is left; the server is told of no boosts yet.</summary>
    private void UpdateConsumedLiveBoost(UserInformation? information)
    {
        UserDataManager user = UserDataManager.Instance;
        int count = Math.Min(ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount, user.CurrentBoost);
        user.LiveBeforeBoost = user.CurrentBoost - count;
        consumedLiveBoostText.SetWordingText("MSG_CONSUME_SIZE_NUM_FORMAT", BoostFontSize, count);
    }
}
