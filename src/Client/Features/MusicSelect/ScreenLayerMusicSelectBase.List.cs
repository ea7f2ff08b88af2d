namespace Velmo;

/// <summary>The list: what is in it, and which song it chooses.</summary>
public abstract partial class ScreenLayerMusicSelectBase
{
    private static readonly string[] FilterNames =
    [
        "WORD_MUSIC_FILTER_NONE", "WORD_MUSIC_FILTER_NOT_CLEAR", "WORD_MUSIC_FILTER_NOT_FULL_COMBO", "WORD_MUSIC_FILTER_NOT_SCORE_S",
        "WORD_MUSIC_FILTER_MASTER", "WORD_MUSIC_FILTER_MV",
    ];

    private static readonly string[] SortNames =
        ["WORD_MUSIC_SORT_DEFAULT", "WORD_MUSIC_SORT_RELEASE_DATE", "WORD_MUSIC_SORT_LEVEL", "WORD_MUSIC_SORT_HIGH_SCORE"];

    [Part] private readonly UIPartsSortFilterButton filterButton = null!;
    [Part] private readonly UIPartsSortFilterButton sortButton = null!;
    private MusicSelectSortType sortType;
    private MusicSelectFilterType filterType;

    /// <summary>To be bound to <see cref="filterButton"/>.</summary>
    public void OnClickFilter() => OpenFilter(MusicSelectFilterDialog.PageIndex.Filter);

    /// <summary>To be bound to <see cref="sortButton"/>.</summary>
    public void OnClickSort() => OpenFilter(MusicSelectFilterDialog.PageIndex.Sort);

    /// <summary>Makes all records anew and begins with the song that was chosen last, in this visit or an earlier one.</summary>
    private void SetupView()
    {
        int musicId = SelectMusicCellData?.MusicId ?? 0;
        if (songs is null)
        {
            MusicSelectLastSettingData last = new MusicSelectLastFreeLiveConfig().SettingDataConfig;
            (DifficultyType, musicId) = (last.DifficultyType, last.MusicId);
            Background?.ChangeDifficulty(DifficultyType);
        }

        (defaultMusicType, isOutdated) = (PreferredMusic, false);
        songs = new MusicSelectSongs(PlayType, LiveType, defaultMusicType);
        musicDisplayCellDataList = songs.List(DifficultyType, filterType, sortType);
        ShowList(Array.FindIndex(musicDisplayCellDataList, song => song.MusicId == musicId));
    }

    private void RefreshCurrentMusicView()
    {
        RedrawList();
        if (SelectMusicCellData is { } song) Background?.ChangeJacket(song.MasterMusic);
        UpdateSelectedDataDisplay();
    }

    private void OpenFilter(MusicSelectFilterDialog.PageIndex page) =>
        ScreenManager.Instance.Show2ButtonDialog<MusicSelectFilterDialog>()?.Setup(filterType, sortType, page, OnFilterOK);

    private void OnFilterOK(MusicSelectFilterType filter, MusicSelectSortType sort)
    {
        (filterType, sortType) = (filter, sort);
        (filterButton.TextKey, sortButton.TextKey) = (FilterNames[(int)filterType], SortNames[(int)sortType]);
        if (filterType == MusicSelectFilterType.Master) DifficultyType = MusicDifficulty.master;
        musicDisplayCellDataList = songs!.List(DifficultyType, filterType, sortType);
        MusicViewDataBase? next = SelectMusicCellData is null
            ? null
            : songs.FindNext(SelectMusicCellData, musicDisplayCellDataList, DifficultyType, sortType);
        ShowList(Array.IndexOf(musicDisplayCellDataList, next));
    }

    /// <param name="first">The song to choose; the first one without it.</param>
    private void ShowList(int first)
    {
        bool isEmpty = musicDisplayCellDataList.Length == 0;
        musicSelectSingleListView.SceneObject.SetActive(!isEmpty);
        notFilterResultObject.SetActive(isEmpty);
        if (Background is { } background) background.VisibleJacket = !isEmpty;
        if (isEmpty)
        {
            SelectMusicCellData = null;
            UpdateSelectedDataDisplay();
            return;
        }

        musicSelectSingleListView.CreateViewItem(musicDisplayCellDataList.Length, isSnap: false);
        musicSelectSingleListView.SetContentFirstIndex(Math.Max(first, 0), snapSkip: true);
    }

    private void RedrawList() => musicSelectSingleListView.OnExcuteAllCell(
        (cell, _) => ((MusicSelectSingleListCell)cell).Setup(musicDisplayCellDataList[cell.CurrentIndex], DifficultyType));

    private void OnChangeCenterCell(MusicSelectSingleListCell cell)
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
