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

    /// <summary>It begins with the song that was chosen last, in this visit or an earlier one.</summary>
    protected override void CreateList()
    {
        int musicId = SelectMusicCellData?.MusicId ?? 0;
        if (songs is null)
        {
            MusicSelectLastSettingData last = new MusicSelectLastFreeLiveConfig().SettingDataConfig;
            (DifficultyType, musicId) = (ChoosesDifficulty ? last.DifficultyType : MusicDifficulty.none, last.MusicId);
            Background?.ChangeDifficulty(DifficultyType);
        }

        isShopOpened = false;
        songs = new MusicSelectSongs(PlayType, LiveType, PreferredMusic);
        MusicViewDataBase[] shown = songs.List(DifficultyType, filterType, sortType);
        ShowList(shown, Array.Find(shown, song => song.MusicId == musicId));
    }

    private void OpenFilter(MusicSelectFilterDialog.PageIndex page) =>
        ScreenManager.Instance.Show2ButtonDialog<MusicSelectFilterDialog>()?.Setup(filterType, sortType, page, OnFilterOK);

    private void OnFilterOK(MusicSelectFilterType filter, MusicSelectSortType sort)
    {
        (filterType, sortType) = (filter, sort);
        (filterButton.TextKey, sortButton.TextKey) = (FilterNames[(int)filterType], SortNames[(int)sortType]);
        if (filterType == MusicSelectFilterType.Master && ChoosesDifficulty) DifficultyType = MusicDifficulty.master;
        MusicViewDataBase[] shown = songs!.List(DifficultyType, filterType, sortType);
        ShowList(shown, SelectMusicCellData is { } chosen ? songs.FindNext(chosen, shown, DifficultyType, sortType) : null);
    }
}
