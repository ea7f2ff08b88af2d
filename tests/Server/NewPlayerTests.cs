/*
 * Asks NewPlayer.FaultsIn about the complete test tables, which must give no fault, then takes
 * pieces out of them and expects one line per gap, in a fixed order.
 */
namespace Velmo.Server.Tests;

public sealed class NewPlayerTests
{
    [Fact]
    public void Tables_that_leave_a_new_player_without_something_are_faulty()
    {
        MaserDataAll tables = TestTables.Create();
        Assert.Empty(NewPlayer.FaultsIn(tables));

        // Cuts the first episode, which leaves card 1 with one of its two.
        tables.cardEpisodes = tables.cardEpisodes![1..];
        tables.costume3dModels = [];
        tables.penlights = null;
        Assert.Equal(
            [
                "card 1, which new players get, has 1 episodes, not 2",
                "there is no penlight for new players",
                "character 1 has no default costume for vokari",
            ],
            NewPlayer.FaultsIn(tables));
    }
}
