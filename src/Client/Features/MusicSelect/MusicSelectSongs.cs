namespace Velmo;

/// <summary>All songs that are out, as a music select offers them: filtered, and in an order.</summary>
public sealed class MusicSelectSongs
{
    private readonly MusicViewDataBase[] all;

    /// <inheritdoc cref="MusicViewDataBase"/>
    public MusicSelectSongs(string playType, string liveType, DefaultMusicType defaultMusicType)
    {
        MasterDataManager master = MasterDataManager.Instance;
        MusicSettingDataList settings = MusicSettingDataList.LoadFromStorage();
        all =
        [
            .. (master.GetMasterMusicTags(MusicTag.all) ?? [])
                .Select(tag => master.GetMasterMusicAll(tag.musicId))
                .OfType<MasterMusicAll>()
                .Select(song => new MusicViewDataBase(song, playType, liveType, settings, defaultMusicType))
                .Where(static song => song.IsPublished),
        ];
    }

    /// <summary>What the player may play.</summary>
    public int[] ReleasedIds => [.. all.Where(static song => song.IsReleasedMusic).Select(static song => song.MusicId)];

    /// <param name="keptId">The song that is shown in any case.</param>
    public MusicViewDataBase[] List(MusicDifficulty difficulty, MusicSelectFilterType filter, MusicSelectSortType sort, int keptId = 0) =>
        [.. Sort(all.Where(song => song.MusicId == keptId || (song.ExistsDifficulty(difficulty) && PassesAny(song, difficulty, filter))), difficulty, sort)];

    /// <summary>Of those shown, the one that comes first after a song that is shown no more.</summary>
    public MusicViewDataBase? FindNext(MusicViewDataBase song, MusicViewDataBase[] shown, MusicDifficulty difficulty, MusicSelectSortType sort) =>
        Sort(all, difficulty, sort).SkipWhile(it => it != song).Intersect(shown).FirstOrDefault();

    private static bool PassesAny(MusicViewDataBase song, MusicDifficulty difficulty, MusicSelectFilterType filter) => ChartsOf(song, difficulty).Any(it => Passes(song, it, filter));

    /// <summary>Without a difficulty all of them count: one is enough for a filter, and the highest for an order.</summary>
    private static IEnumerable<MusicDifficulty> ChartsOf(MusicViewDataBase song, MusicDifficulty difficulty) => difficulty != MusicDifficulty.none
        ? [difficulty]
        : Enumerable.Range((int)MusicDifficulty.easy, 5).Select(static it => (MusicDifficulty)it).Where(song.ExistsDifficulty);

    private static bool Passes(MusicViewDataBase song, MusicDifficulty difficulty, MusicSelectFilterType filter) => filter switch
    {
        MusicSelectFilterType.NotClear => song.GetClearStatus(difficulty) == MusicUtility.CLEAR_STATUS_NOT_CLEAR_INT,
        MusicSelectFilterType.NotFullCombo => song.GetClearStatus(difficulty) <= MusicUtility.CLEAR_STATUS_CLEAR_INT,
        MusicSelectFilterType.NotScoreS => song.NotScoreS(difficulty),
        MusicSelectFilterType.Master => song.ExistsDifficulty(MusicDifficulty.master),
        MusicSelectFilterType.MV => song.MasterMusicAll.haveMV,
        _ => true,
    };

    private static IEnumerable<MusicViewDataBase> Sort(IEnumerable<MusicViewDataBase> songs, MusicDifficulty difficulty, MusicSelectSortType sort) => songs
        .OrderByDescending(song => song.IsReleased(difficulty))
        .ThenBy(song => sort switch
        {
            MusicSelectSortType.ReleaseDate => song.PublishedAt,
            MusicSelectSortType.MusicLevel => ChartsOf(song, difficulty).Max(song.GetPlayLv),
            MusicSelectSortType.HighScore => ChartsOf(song, difficulty).Max(song.GetHighScore),
            _ => song.MusicId,
        })
        .ThenBy(static song => song.MasterMusic.seq);
}
