using Velmo.Client.Tests.Features.Music;

namespace Velmo.Client.Tests.Features.MusicSelect;

/// <summary>
/// Six songs on expert. 1: cleared, an A. 2: full combo, an S. 3: failed, and the one with a video. 4: never played. 5: all perfect, an S.
/// 6: locked. Song 4 comes before song 2.
/// </summary>
public sealed class MusicSelectSongsTests : ClientTest
{
    private const MusicDifficulty Expert = MusicDifficulty.expert;

    public MusicSelectSongsTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        SongTables.Load(Enumerable.Range(1, 6));
        foreach ((int id, int level) in new[] { (1, 26), (2, 24), (3, 25), (4, 24), (5, 23), (6, 20) })
            MusicUtility.GetMasterMusicDifficulty(id, Expert)!.playLevel = level;
        MasterMusicAll fourth = MasterDataManager.Instance.GetMasterMusicAll(4)!;
        (fourth.music!.seq, fourth.music.publishedAt) = (0, 100);
        MasterDataManager.Instance.GetMasterMusicAll(3)!.haveMV = true;
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            userMusics =
            [
                SongTables.Owned(1, "expert solo clear 900"), SongTables.Owned(2, "expert solo full_combo 1000"),
                SongTables.Owned(3, "expert solo not_clear 300"), SongTables.Owned(4), SongTables.Owned(5, "expert solo full_perfect 1200"),
            ],
        });
    }

    [Theory]
    [InlineData(MusicSelectFilterType.None, MusicSelectSortType.Default, "1 2 3 4 5 6")]
    [InlineData(MusicSelectFilterType.None, MusicSelectSortType.MusicLevel, "5 4 2 3 1 6")] // Equal ones in their order, locked ones last.
    [InlineData(MusicSelectFilterType.None, MusicSelectSortType.HighScore, "4 3 1 2 5 6")]
    [InlineData(MusicSelectFilterType.None, MusicSelectSortType.ReleaseDate, "1 2 3 5 4 6")]
    [InlineData(MusicSelectFilterType.NotClear, MusicSelectSortType.Default, "3 4 6")]
    [InlineData(MusicSelectFilterType.NotFullCombo, MusicSelectSortType.Default, "1 3 4 6")]
    [InlineData(MusicSelectFilterType.NotScoreS, MusicSelectSortType.Default, "1 3 4 6")]
    [InlineData(MusicSelectFilterType.MV, MusicSelectSortType.Default, "3")]
    [InlineData(MusicSelectFilterType.None, MusicSelectSortType.HighScore, "4 3 1 2 5 6", MusicDifficulty.none)] // A party chooses that later.
    public void Shows_the_songs_that_were_asked_for(MusicSelectFilterType filter, MusicSelectSortType sort, string expected, MusicDifficulty difficulty = Expert) =>
        Assert.Equal(expected, string.Join(' ', Songs().List(difficulty, filter, sort).Select(static song => song.MusicId)));

    /// <summary>A song that is shown no more hands over to the next one in the order, not to the first.</summary>
    [Theory]
    [InlineData(1, MusicSelectSortType.Default, 3)]
    [InlineData(5, MusicSelectSortType.Default, 6)]
    [InlineData(5, MusicSelectSortType.MusicLevel, 4)]
    [InlineData(4, MusicSelectSortType.Default, 4)]
    public void Finds_the_song_to_go_on_with(int chosen, MusicSelectSortType sort, int expected)
    {
        MusicSelectSongs songs = Songs();
        MusicViewDataBase before = songs.List(Expert, MusicSelectFilterType.None, sort).Single(song => song.MusicId == chosen);
        MusicViewDataBase[] shown = songs.List(Expert, MusicSelectFilterType.NotClear, sort);
        Assert.Equal(expected, songs.FindNext(before, shown, Expert, sort)?.MusicId);
        Assert.Null(songs.FindNext(before, [], Expert, sort));
    }

    private static MusicSelectSongs Songs() => new("solo", "solo", DefaultMusicType.velmo);
}
