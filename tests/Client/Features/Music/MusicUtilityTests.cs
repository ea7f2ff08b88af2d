/*
 * Checks the lookups that turn scores, results and experience into ranks, icons and levels. The
 * constructor makes the managers before the tables, because SongTables.Load writes into
 * MasterDataManager.
 */
using Kt;

namespace Velmo.Client.Tests.Features.Music;

public sealed class MusicUtilityTests : ClientTest
{
    public MusicUtilityTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        SongTables.Load(7);
    }

    /// <summary>
    /// The bounds are those of SongTables and belong to the better rank: 400 is a C, 399 still a D.
    /// </summary>
    [Theory]
    [InlineData(399, "D")]
    [InlineData(400, "C")]
    [InlineData(600, "B")]
    [InlineData(800, "A")]
    [InlineData(1000, "S")]
    public void A_score_at_a_bound_has_the_better_rank(int score, string rank) => Assert.Equal(rank, MusicUtility.GetScoreRankStr(score, 10, "solo"));

    /// <summary>
    /// The result decides first: a failed live keeps its icon although both flags are set, and an
    /// unknown result gives an empty name. Among cleared lives, all perfect goes before full combo.
    /// </summary>
    [Theory]
    [InlineData("not_clear", true, true, "icon_notClear")]
    [InlineData("clear", true, true, "icon_allPerfect")]
    [InlineData("clear", false, true, "icon_fullCombo")]
    [InlineData("clear", false, false, "icon_clear")]
    [InlineData("lost", true, true, "")]
    public void Each_result_has_its_icon(string result, bool isAllPerfect, bool isFullCombo, string icon) =>
        Assert.Equal(icon, MusicUtility.GetClearStatusSpriteName(result, isAllPerfect, isFullCombo));

    [Fact]
    public void Any_live_of_a_chart_counts()
    {
        // The solo live failed and the multi live was a full combo, so the true answers can only
        // come from the second one.
        UserDataManager.Instance.UpdateAll(new UserDataAll { userMusics = [SongTables.Owned(7, "hard solo not_clear 5, hard multi full_combo 9")] });
        Assert.Equal(
            (true, true, false), (MusicUtility.CheckAnyUserMusicClear(7, "hard"), MusicUtility.CheckAnyUserMusicFullCombo(7, "hard"), MusicUtility.CheckAnyUserMusicAllPerfect(7, "hard")));
        Assert.False(MusicUtility.CheckAnyUserMusicClear(7, "easy") || MusicUtility.CheckAnyUserMusicClear(8, "hard"));
    }

    /// <summary>
    /// The totals are 0, 100 and 300. Less than the first gives level 0, 99 is still level 1, and
    /// 5000 stops at the highest level, 3.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(5000, 3)]
    public void A_level_is_reached_with_its_own_experience(int exp, int level)
    {
        MasterDataManager.Instance.Data.levels = new()
        {
            ["unit"] = new[] { 0, 100, 300 }.Select(static (exp, i) => new MasterLevel { level = i + 1, totalExp = exp }).ToDictionary(static it => it.level),
        };
        Assert.Equal(level, LevelUtility.GetLvFromExp("unit", LevelUtility.GetLvMax("unit"), exp));
    }
}
