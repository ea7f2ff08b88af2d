/*
 * Writes small text tables, has PlayerPage turn them into a player on top of the test tables, and
 * compares the records that come out. Faults reach the tests through a callback that adds "line:
 * fault" to a shared list. xUnit makes a new instance for each case, so that list starts empty.
 */
namespace Velmo.Server.Tests;

public sealed class PlayerPageTests
{
    /// <summary>
    /// Milliseconds, as is Day: 24 * 60 * 60 * 1000 = 86,400,000.
    /// </summary>
    private const long Now = 1_800_000_000_000;
    private const long Day = 86_400_000;

    private readonly List<string> faults = [];

    [Fact]
    public void Lines_change_add_and_take_away()
    {
        UserDataAll player = Create("""
            # A comment
            userGamedata:
            name      | rank
            Old Hand  | 9

            userCards:
            cardId | level | createdAt
            1-3,20 | 2     | -3d
            3      | 1
            -5-19

            userMusicVocals:
            musicId vocalId | updatedAt
            1 3             | +12h
            1 4             |

            userMusicResults:
            musicId musicDifficulty playType | highScore | fullComboFlg
            * easy solo,multi                | 700       | yes

            userAreaStatus:
            areaId | status
            1      | unreleased

            userPresents:
            presentId | resourceType
            1-2       | jewel
            """);

        Assert.Empty(faults);
        // The page says nothing of coins, so the 20,000 are those a player has without it.
        Assert.Equal(("Old Hand", 9, 20_000), (player.user!.userGamedata!.name, player.user.userGamedata.rank, player.user.userGamedata.coin));
        // Rows work from top to bottom: 1-3 and 20 get level 2, then card 3 goes back to 1, then 5
        // to 19 are taken away. No row names card 4, which stays as it was.
        Assert.Equal([(1, 2), (2, 2), (3, 1), (4, 1), (20, 2)], player.userCards!.Select(card => (card.cardId, card.level)));
        Assert.Equal((Now - 3 * Day, 2), (player.userCards![0].createdAt, player.userCards[0].episodes!.Length));
        // A time with a sign counts from Now, so +12h is half a day later. An empty cell gives 0.
        Assert.Equal([(1, 3, Now + Day / 2), (1, 4, 0)], player.userMusics![0].userMusicVocals!.Select(it => (it.musicId, it.vocalId, it.updatedAt)));
        // One row becomes two results, since a list in a key column stands for one record per
        // value. The user id is filled in although no column names it.
        Assert.Equal(
            [(7, 1, "easy", "solo", 700), (7, 1, "easy", "multi", 700)],
            player.userMusics[0].userMusicDifficultyStatuses![0].userMusicResults!
                .Select(it => ((int)it.userId, it.musicId, it.musicDifficulty!, it.playType!, it.highScore)));
        Assert.Equal("unreleased", player.userAreas![0].userAreaStatus!.status);
        Assert.Equal([("1", 1), ("2", 2)], player.userPresents!.Select(it => (it.presentId!, (int)it.seq)));
    }

    [Fact]
    public void A_card_that_is_added_comes_with_its_episodes()
    {
        UserDataAll player = Create("""
            userCards:
            cardId
            -1
            1
            """);
        // The first row removes card 1 and the second adds it anew, which puts it at the end.
        Assert.Equal([2, 3], player.userCards![^1].episodes!.Select(it => it.cardEpisodeId));
    }

    /// <summary>
    /// The number in front is the line of the page, counted from 1. An unknown column is told at
    /// the first row below the heading, hence 3 and not 2 for "lvl".
    /// </summary>
    [Theory]
    [InlineData("cardId | level", "1: a kind such as \"userCards:\" must stand above the first table")]
    [InlineData("userCats:", "1: a player has no \"userCats\"")]
    [InlineData("userCards:\ncardId | lvl\n1 | 3", "3: UserCard has no field \"lvl\"")]
    [InlineData("userCards:\ncardId | level\n1 | many", "3: \"many\" is no number")]
    [InlineData("userCards:\ncardId | level\n1 | 2 | 3", "3: 3 cells for 2 columns")]
    [InlineData("userCards:\ncardId | createdAt\n1 | -3w", "3: \"-3w\" is no time: write -30d, +12h or +5m")]
    [InlineData("userMusicVocals:\nmusicId vocalId\n3", "3: \"3\" is no \"musicId vocalId\"")]
    [InlineData("userMusicVocals:\nvocalId\n4", "3: the player has no vocalId 4, and nothing tells where to add it")]
    public void A_line_that_makes_no_sense_is_named(string page, string fault)
    {
        Create(page);
        Assert.Equal([fault], faults);
    }

    /// <summary>
    /// Now gets in only as the time of registration, so relative times are measured from that.
    /// </summary>
    private UserDataAll Create(string page) => new PlayerPage("test", page).Create(
        TestTables.Create(), new UserRegistration { userId = 7, registeredAt = Now }, (line, fault) => faults.Add($"{line}: {fault}"));
}
