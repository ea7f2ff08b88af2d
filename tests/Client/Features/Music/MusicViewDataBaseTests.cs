/*
 * Checks what MusicViewDataBase tells about song 7: the best result of each chart, the version
 * that is sung and the condition that opens it. Each test first changes the shared master or user
 * tables or the settings, then builds its view with View and compares the answers. Errors that are
 * expected are counted through TakeErrors, since missing rows must be reported without stopping
 * the view.
 */
using Kt;

namespace Velmo.Client.Tests.Features.Music;

public sealed class MusicViewDataBaseTests : ClientTest
{
    private readonly MusicSettingDataList settings = new();

    public MusicViewDataBaseTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        SongTables.Load(7);
    }

    /// <summary>
    /// Reads the row from the shared table at each call, so a change made through it is there for
    /// the next View.
    /// </summary>
    private static MasterMusicAll Song => MasterDataManager.Instance.GetMasterMusicAll(7)!;

    /// <summary>
    /// Expected are clear status, high score, rank and NotScoreS. The status runs from 1 for not
    /// cleared over 2 for clear and 3 for full combo to 4 for all perfect; the rank runs from 1 for
    /// a D to 5 for an S. So a 700 with all perfect gives "4 700 3 True".
    /// </summary>
    [Theory]
    [InlineData("expert solo clear 900", "2 900 4 True")]
    [InlineData("expert solo clear 1000", "2 1000 5 False")] // The bound itself is an S.
    [InlineData("expert solo clear 500, expert multi full_combo 999", "3 500 2 True")] // A clear counts from any live, a score only from its own kind.
    [InlineData("expert solo full_perfect 700, expert multi not_clear 0", "4 700 3 True")]
    [InlineData("expert solo not_clear 10", "1 10 1 True")]
    [InlineData("easy solo clear 900", "1 0 1 True")]
    public void Tells_the_best_of_each_chart(string results, string expected)
    {
        UserDataManager.Instance.UpdateAll(new UserDataAll { userMusics = [SongTables.Owned(7, results)] });
        MusicViewDataBase song = View();
        const MusicDifficulty Expert = MusicDifficulty.expert;
        Assert.Equal(expected, $"{song.GetClearStatus(Expert)} {song.GetHighScore(Expert)} {song.GetHighScoreRank(Expert)} {song.NotScoreS(Expert)}");
        // Expert counts as released even in the last case, where the player has a row for easy
        // alone. Master has no row in these cases and stays closed.
        Assert.Equal((25, true, false), (song.GetPlayLv(Expert), song.IsReleased(Expert), song.IsReleased(MusicDifficulty.master)));
    }

    /// <summary>Whose version is sung, whether it is the player's, and what opens it otherwise.</summary>
    [Theory]
    [InlineData(true, 0, DefaultMusicType.velmo, 71, true, null)]
    [InlineData(true, 0, DefaultMusicType.original_music, 72, false, "Condition 2")]
    [InlineData(true, 73, DefaultMusicType.velmo, 73, false, "Condition 2")]
    [InlineData(false, 73, DefaultMusicType.velmo, 71, false, "Condition 1")] // What was chosen does not count for a song that is locked.
    [InlineData(true, 99, DefaultMusicType.velmo, 73, false, "Condition 2", 1)]
    public void Sings_what_was_chosen_or_is_preferred(
        bool isOwned, int chosen, DefaultMusicType preferred, int vocal, bool isReleased, string? condition, int errors = 0)
    {
        if (isOwned) SongTables.Own(7);
        // Zero stands for no choice, so the preferred type decides. An id without a row, 99, leads
        // to 73, the first in the song's list, and costs one error line.
        settings.GetSettingData(7).VocalId = chosen;
        MusicViewDataBase song = View(preferred);
        Assert.Equal((vocal, isReleased, condition), (song.MasterMusicVocal!.id, song.IsReleasedMusic, song.MasterReleaseConditionMusic?.sentence));
        Assert.Equal(errors, TakeErrors().Length);
        // The table lists singer 1 first but gives singer 2 the lower seq, so the names must
        // follow seq.
        Assert.Equal("Singer 2, Singer 1", MusicUtility.GetVocalInfoStr(song.MasterMusicVocal, addVo: false));
    }

    [Fact]
    public void Missing_rows_cost_a_line_and_nothing_else()
    {
        UserDataManager.Instance.UpdateAll(new UserDataAll { userMusics = [SongTables.Owned(7, "expert solo clear 900")] });
        // Without conditions the score must still be found, and a single line reports the gap.
        MasterDataManager.Instance.Data.releaseConditions = [];
        Assert.Equal(900, View().GetHighScore(MusicDifficulty.expert));
        Assert.Single(TakeErrors());

        (Song.musicVocals, Song.musicDifficulties) = ([], null);
        // The player owns version 71, but with no versions in the table the song counts as not
        // released and its vocal name is empty, not null.
        MusicViewDataBase song = View();
        Assert.Equal((null, false, "", false), (song.MasterMusicVocal, song.IsReleasedMusic, song.VocalName, song.ExistsDifficulty(MusicDifficulty.easy)));
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void What_is_no_difficulty_has_neutral_answers()
    {
        MusicViewDataBase song = View();
        const MusicDifficulty None = MusicDifficulty.none;
        // A chart that is none exists, yet it has no level or score, which gives -1, and a rank of
        // 0, below the 1 of a D. These five questions leave four error lines.
        Assert.Equal((true, -1, -1, 0, false), (song.ExistsDifficulty(None), song.GetPlayLv(None), song.GetHighScore(None), song.GetHighScoreRank(None), song.NotScoreS(None)));
        Assert.Equal(4, TakeErrors().Length);
    }

    private MusicViewDataBase View(DefaultMusicType preferred = DefaultMusicType.velmo) => new(Song, "solo", "solo", settings, preferred);
}
