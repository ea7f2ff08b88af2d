namespace Velmo;

/// <summary>
/// A choice among songs: a list in which the one in the middle is chosen, its preview, and its jacket's light behind everything.
/// </summary>
public abstract partial class ScreenLayerMusicListBase : ScreenLayer
{
    private const float MusicFadeTime = 0.25f;

    [Part] private readonly MusicSelectSingleListView musicSelectSingleListView = null!;
    [Part] private readonly SceneObject notFilterResultObject = null!;
    [Part] private readonly CustomButton decideButton = null!;
    private MusicViewDataBase[] musicDisplayCellDataList = [];
    private DefaultMusicType defaultMusicType;

    /// <summary>The chosen song. None while nothing is in the list.</summary>
    public MusicViewDataBase? SelectMusicCellData { get; private set; }

    /// <summary>None where it does not matter.</summary>
    public MusicDifficulty DifficultyType { get; protected set; }

    /// <summary>The screen that goes on with the chosen song, its preview and its light.</summary>
    protected abstract MenuScreenType NextUIForward { get; }

    /// <summary>While it leaves: the next screen goes on with the song.</summary>
    protected bool IsGoingForward => ScreenManager.Instance.GetNextUIScreenType() == NextUIForward;

    /// <summary>Whether the records have to be made anew on the way back.</summary>
    protected virtual bool IsOutdated => PreferredMusic != defaultMusicType;

    /// <summary>Who sings where the player has chosen nobody.</summary>
    protected static DefaultMusicType PreferredMusic => ApplicationLocalSettings.LoadFromStorage().DefaultMusicType;

    protected static ScreenLayerMusicSelectBackground? Background =>
        ScreenManager.Instance.GetLayerComponent<ScreenLayerMusicSelectBackground>(MenuScreenType.MusicSelectBackground);

    /// <summary>Told once of each row.</summary>
    protected Action<ListViewItem> OnInstantiateCell { set => musicSelectSingleListView.OnInstantiate = value; }

    private static MusicSelectBGMController Preview => MusicSelectBGMController.Instance;

    /// <summary>Lets the player have what stands in the middle now, even while the list still moves.</summary>
    public void OnClickDecide()
    {
        musicSelectSingleListView.StartSnap(skip: true);
        if (SelectMusicCellData is { } song && CanChoose(song)) Decide(song);
    }

    protected abstract void Decide(MusicViewDataBase song);

    /// <summary>Makes all records and shows them.</summary>
    protected abstract void CreateList();

    /// <summary>Lets a row tell about a song.</summary>
    protected abstract void SetupCell(MusicSelectCellBase cell, MusicViewDataBase song);

    protected virtual bool CanChoose(MusicViewDataBase song) => true;

    /// <summary>Tells about the chosen song. Call the base when you override it.</summary>
    protected virtual void UpdateSelectedDataDisplay()
    {
        decideButton.Enabled = SelectMusicCellData is { } song && CanChoose(song);
        // The list may come to rest while the screen leaves.
        if (ScreenLayerState < State.Exiting && SelectMusicCellData?.MasterMusicVocal is { } vocal) Preview.PlayPreview(vocal);
    }

    /// <param name="chosen">The song to begin with; the first one without it.</param>
    protected void ShowList(MusicViewDataBase[] songs, MusicViewDataBase? chosen)
    {
        musicDisplayCellDataList = songs;
        bool isEmpty = songs.Length == 0;
        musicSelectSingleListView.SceneObject.SetActive(!isEmpty);
        musicSelectSingleListView.CreateViewItem(songs.Length, isSnap: false);
        notFilterResultObject.SetActive(isEmpty);
        if (Background is { } background) background.VisibleJacket = !isEmpty;
        if (isEmpty)
        {
            SelectMusicCellData = null;
            UpdateSelectedDataDisplay();
            return;
        }

        musicSelectSingleListView.SetContentFirstIndex(Math.Max(Array.IndexOf(songs, chosen), 0), snapSkip: true);
    }

    protected void RedrawList() =>
        musicSelectSingleListView.OnExcuteAllCell((cell, _) => SetupCell((MusicSelectCellBase)cell, musicDisplayCellDataList[cell.CurrentIndex]));

    protected override void OnCreated()
    {
        base.OnCreated();
        decideButton.OnClick.Add(OnClickDecide);
        musicSelectSingleListView.OnCreateCell = (cell, index) => SetupCell((MusicSelectCellBase)cell, musicDisplayCellDataList[index]);
        musicSelectSingleListView.OnChangeCenterCell = OnChangeCenterCell;
        musicSelectSingleListView.OnExecuteSnapEnd = OnExecuteSnapEnd;
    }

    protected override void OnInitComponent()
    {
        OutGameController.OnApplyMenu += OnApplyOption;
        ScreenManager.Instance.AddScreen(MenuScreenType.MusicSelectBackground);
        Background?.ChangeDifficulty(DifficultyType);
        if (ScreenInsertDirection == InsertDirection.Forward || IsOutdated)
        {
            Renew();
            return;
        }

        RedrawList();
        if (SelectMusicCellData is { } song) Background?.ChangeJacket(song.MasterMusic);
        UpdateSelectedDataDisplay();
    }

    protected override void OnExitStart()
    {
        OutGameController.OnApplyMenu -= OnApplyOption;
        if (IsGoingForward) return;
        ScreenManager.Instance.RemoveScreen(MenuScreenType.MusicSelectBackground);
        Preview.DropWaiting();
        OutGameController.PlayTitleMusic(MusicFadeTime);
    }

    protected override void OnExited()
    {
        Preview.UnloadAll(IsGoingForward ? AssetBundleNames.GetMusicShortName(SelectMusicCellData?.MasterMusicVocal?.assetbundleName) : "");
        // Shops that are opened from here show the same pictures, and the list has them still on the way back.
        if (!ScreenManager.Instance.WillComeBack) AssetManager.Instance.Dispose(AssetBundleNames.GetMusicJacketThumbnailName(), true);
    }

    private void Renew()
    {
        defaultMusicType = PreferredMusic;
        CreateList();
    }

    private void OnApplyOption()
    {
        if (PreferredMusic != defaultMusicType) Renew();
    }

    private void OnChangeCenterCell(MusicSelectCellBase cell)
    {
        if (cell.ViewData is { } song) Background?.ChangeJacket(song.MasterMusic);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_MUSIC_SCROLL);
    }

    private void OnExecuteSnapEnd()
    {
        SelectMusicCellData = musicDisplayCellDataList[musicSelectSingleListView.GetHighlightDataIndex()];
        Background?.ChangeJacket(SelectMusicCellData.MasterMusic);
        UpdateSelectedDataDisplay();
    }
}
