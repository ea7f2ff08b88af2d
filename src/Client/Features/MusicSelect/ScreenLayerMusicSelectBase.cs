namespace Velmo;

/// <summary>
/// Lets the player choose a song: a list in which the one in the middle is chosen, its preview, and its jacket's light behind everything.
/// Each kind of live adds what it tells about the song, and what comes next.
/// </summary>
public abstract partial class ScreenLayerMusicSelectBase : ScreenLayer
{
    [Part] private readonly MusicSelectSingleListView musicSelectSingleListView = null!;
    [Part] private readonly SceneObject notFilterResultObject = null!;
    [Part] private readonly SceneObject releaseConditionObject = null!;
    [Part] private readonly CustomText releaseConditionText = null!;
    [Part] private readonly CustomButton decideButton = null!;
    private MusicSelectSongs? songs;
    private MusicViewDataBase[] musicDisplayCellDataList = [];
    private DefaultMusicType defaultMusicType;

    public MusicDifficulty DifficultyType { get; private set; } = MusicDifficulty.easy;

    /// <summary>The chosen song. None while the filter leaves none.</summary>
    public MusicViewDataBase? SelectMusicCellData { get; private set; }

    /// <summary>Whose high scores are shown: one of those in <see cref="UserMusicResult"/>.</summary>
    protected abstract string PlayType { get; }

    /// <summary>What they are ranked by: one of those in <see cref="MasterPlayLevelScore"/>.</summary>
    protected abstract string LiveType { get; }

    /// <summary>The screen that goes on with the chosen song, its preview and its light.</summary>
    protected abstract MenuScreenType NextUIForward { get; }

    /// <summary>While it leaves: the next screen goes on with the song.</summary>
    protected bool IsGoingForward => ScreenManager.Instance.GetNextUIScreenType() == NextUIForward;

    private static MusicSelectBGMController Preview => MusicSelectBGMController.Instance;

    private static ScreenLayerMusicSelectBackground? Background =>
        ScreenManager.Instance.GetLayerComponent<ScreenLayerMusicSelectBackground>(MenuScreenType.MusicSelectBackground);

    private static DefaultMusicType PreferredMusic => ApplicationLocalSettings.LoadFromStorage().DefaultMusicType;

    /// <summary>Lets the player have what stands in the middle now, even while the list still moves.</summary>
    public void OnClickDecide()
    {
        musicSelectSingleListView.StartSnap(skip: true);
        if (SelectMusicCellData is { } song && song.IsReleased(DifficultyType)) Decide(song);
    }

    /// <summary>The songs and their order stay: only what is told of them changes.</summary>
    public void UpdateDifficulty(MusicDifficulty type)
    {
        if (type == DifficultyType) return;
        DifficultyType = type;
        Background?.ChangeDifficulty(type);
        RedrawList();
        UpdateSelectedDataDisplay();
    }

    protected abstract void Decide(MusicViewDataBase song);

    /// <summary>Tells about the chosen song. Call the base when you override it.</summary>
    protected virtual void UpdateSelectedDataDisplay()
    {
        bool isReleased = SelectMusicCellData?.IsReleased(DifficultyType) ?? false;
        decideButton.Enabled = isReleased;
        releaseConditionObject.SetActive(SelectMusicCellData != null && !isReleased);
        if (SelectMusicCellData is not { } song) return;
        if (!isReleased)
        {
            releaseConditionText.Content = ConditionOf(song)?.sentence ?? "";
            ShowShop(ConditionOf(song));
        }

        if (song.MasterMusicVocal is { } vocal) Preview.PlayPreview(vocal);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        musicSelectSingleListView.OnInstantiate = static cell => ((MusicSelectSingleListCell)cell).OnClickFavoriteEvent += SaveFavorite;
        musicSelectSingleListView.OnCreateCell = (cell, index) => ((MusicSelectSingleListCell)cell).Setup(musicDisplayCellDataList[index], DifficultyType);
        musicSelectSingleListView.OnChangeCenterCell = OnChangeCenterCell;
        musicSelectSingleListView.OnExecuteSnapEnd = OnExecuteSnapEnd;
        shopButton.OnClick.Add(OnClickShop);
    }

    protected override void OnInitComponent()
    {
        OutGameController.OnApplyMenu += OnApplyOption;
        ScreenManager.Instance.AddScreen(MenuScreenType.MusicSelectBackground);
        Background?.ChangeDifficulty(DifficultyType);
        if (ScreenInsertDirection == InsertDirection.Forward || PreferredMusic != defaultMusicType || isOutdated) SetupView();
        else RefreshCurrentMusicView();
    }

    protected override void OnExitStart()
    {
        OutGameController.OnApplyMenu -= OnApplyOption;
        if (!IsGoingForward) ScreenManager.Instance.RemoveScreen(MenuScreenType.MusicSelectBackground);
    }

    protected override void OnExited()
    {
        Preview.UnloadAll(IsGoingForward ? AssetBundleNames.GetMusicShortName(SelectMusicCellData?.MasterMusicVocal?.assetbundleName) : "");
        if (!IsGoingForward) AssetManager.Instance.Dispose(AssetBundleNames.GetMusicJacketThumbnailName(), true);
    }

    private static void SaveFavorite(MusicViewDataBase song) => MusicSettingDataList.Change(song.MusicId, it => it.Favorite = song.Favorite);

    private MasterReleaseCondition? ConditionOf(MusicViewDataBase song) =>
        song.IsReleasedMusic ? song.MasterReleaseConditionDifficultyMaster : song.MasterReleaseConditionMusic;

    private void OnApplyOption()
    {
        if (PreferredMusic != defaultMusicType) SetupView();
    }
}
