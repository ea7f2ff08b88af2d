/*
 * Checks the sums behind the profile on hand-made data, without starting the game: the song
 * statistics, the stage of a character and the text of a bonus.
 */
namespace Velmo.Client.Tests;

public sealed class ProfileNumbersTests
{
    [Fact]
    public void A_full_combo_counts_without_a_clear_and_only_lives_with_others_make_stars()
    {
        // Of the two easy songs one is cleared and the other has a full combo without a clear, so
        // both counts are 1. The master song gets both from its solo result. The 5 MVPs of the
        // solo live are left out, which leaves 2 and 3 from the multi live. A song without any
        // difficulties must do no harm.
        SongStatistics counted = SongStatistics.Of(
        [
            Song("easy", new UserMusicResult { playType = "solo", playResult = "not_clear", fullComboFlg = true, mvpCount = 5 }),
            Song("easy", new UserMusicResult { playType = "solo", playResult = "clear" }),
            Song("master", new() { playType = "multi", playResult = "not_clear", mvpCount = 2, superStarCount = 3 }, new() { playType = "solo", playResult = "full_combo", fullComboFlg = true }),
            new UserMusic(),
        ]);
        Assert.Equal([1, 0, 0, 0, 1], counted.ClearCounts);
        Assert.Equal([1, 0, 0, 0, 1], counted.FullComboCounts);
        Assert.Equal((2, 3), (counted.MvpCount, counted.SuperStarCount));

        static UserMusic Song(string difficulty, params UserMusicResult[] results) =>
            new() { userMusicDifficultyStatuses = [new() { musicDifficulty = difficulty, userMusicResults = results }] };
    }

    /// <summary>
    /// Ranks 3 and 4 give character 1 stage 4. Character 3 has no entry and stands at 1.
    /// </summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(2, 8)] // An extra stage counts as the last ordinary one.
    [InlineData(3, 1)]
    public void Everybody_stands_at_a_stage(int character, int stage) => Assert.Equal(stage, ProfileRankAndStage.StageOf(character,
    [
        new(1) { rank = 3 }, new(1) { rank = 4 }, new(2) { rank = 9, ChallengeLiveStageType = ChallengeLiveStageType.ex }, new(2) { rank = 8 },
    ]));

    /// <summary>
    /// The mean of 1, 2 and 2.5 is 1.833, which is shown as "+1.8%".
    /// </summary>
    [Fact]
    public void A_bonus_is_cut_off_after_its_first_decimal() =>
        Assert.Equal("+1.8%", EffectText.Of(CardUtility.GetAreaItemRate(new() { power1BonusRate = 1, power2BonusRate = 2, power3BonusRate = 2.5f })));
}
