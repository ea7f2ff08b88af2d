namespace Velmo;

/// <summary>Which songs are in the list, and in which order.</summary>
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
    private MusicSelectSongs? songs;
    private MusicSelectSortType sortType;
    private MusicSelectFilterType filterType;

    /// <summary>Off: that comes later, and rows tell the levels of all charts.</summary>
    protected virtual bool ChoosesDifficulty => true;

    protected int[] ReleasedMusicIds => songs?.ReleasedIds ?? [];

    /// <summary>A new visit begins as the last one has ended, whichever kind of live that was for.</summary>
    protected override void CreateList()
    {
        bool isNewVisit = ScreenInsertDirection == InsertDirection.Forward && ScreenLayerState == State.InitComponent;
        int musicId = isNewVisit ? LoadLast() : SelectMusicCellData?.MusicId ?? 0;
        isShopOpened = false;
        songs = new MusicSelectSongs(PlayType, LiveType, PreferredMusic);
        MusicViewDataBase[] shown = songs.List(DifficultyType, filterType, sortType, musicId);
        ShowList(shown, Array.Find(shown, song => song.MusicId == musicId));
    }

    /// <summary>Before the next screen comes, which may have a sign that shows the song.</summary>
    protected override void OnExitStart()
    {
        base.OnExitStart();
        if (SelectMusicCellData is not { } song) return;
        var last = new MusicSelectLastFreeLiveConfig();
        last.SettingDataConfig.MusicId = song.MusicId;
        if (ChoosesDifficulty) last.SettingDataConfig.DifficultyType = DifficultyType;
        last.Save();
    }

    /// <summary>Where all charts of a song count, filter and order mean something else, and begin anew.</summary>
    /// <returns>The song to begin with.</returns>
    private int LoadLast()
    {
        ApplicationLocalSettings local = ApplicationLocalSettings.LoadFromStorage();
        if (ChoosesDifficulty) SetFilter(local.MusicSelectFilterType, local.MusicSelectSortType);
        MusicSelectLastSettingData last = new MusicSelectLastFreeLiveConfig().SettingDataConfig;
        DifficultyType = ChoosesDifficulty ? last.DifficultyType : MusicDifficulty.none;
        Background?.ChangeDifficulty(DifficultyType);
        return last.MusicId;
    }

    private void SetFilter(MusicSelectFilterType filter, MusicSelectSortType sort)
    {
        (filterType, sortType) = (filter, sort);
        (filterButton.TextKey, sortButton.TextKey) = (FilterNames[(int)filter], SortNames[(int)sort]);
    }

    private void OpenFilter(MusicSelectFilterDialog.PageIndex page) =>
        ScreenManager.Instance.Show2ButtonDialog<MusicSelectFilterDialog>()?.Setup(filterType, sortType, page, OnFilterOK);

    private void OnFilterOK(MusicSelectFilterType filter, MusicSelectSortType sort)
    {
        SetFilter(filter, sort);
        if (ChoosesDifficulty) ApplicationLocalSettings.Change(local => (local.MusicSelectFilterType, local.MusicSelectSortType) = (filter, sort));
        if (filterType == MusicSelectFilterType.Master && ChoosesDifficulty) DifficultyType = MusicDifficulty.master;
        MusicViewDataBase[] shown = songs!.List(DifficultyType, filterType, sortType);
        ShowList(shown, SelectMusicCellData is { } chosen ? songs.FindNext(chosen, shown, DifficultyType, sortType) : null);
    }
}
