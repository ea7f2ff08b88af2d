/*
 * Reads stories in the running client and compares the calls that reach the server with the exact
 * list expected. Read plays one episode from the tap on its title until no dialog is left, and
 * returns the story calls made meanwhile. It empties the log first, so the lists of successive
 * readings do not mix. Because the lists are exact, a second tap that sent its call again would
 * fail the test.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>What the server hears of stories, however they are read. All buttons are tapped twice.</summary>
public sealed class ReadingTests : ServedTest
{
    /// <summary>
    /// Written as the log shows them: "{me}" is literal text in place of the player's id.
    /// </summary>
    private const string Boat = "user/{me}/story/unit_story/episode/50000", Pots = "user/{me}/story/card_story/episode/15";

    private static ScreenManager Screens => ScreenManager.Instance;

    [Fact]
    public void An_episode_whose_beginning_the_server_missed_is_played_all_the_same_and_stays_unread()
    {
        using PlayedGame game = Open("StoryTop", player: "new");
        game.UntilSeen("The Nine O'Clock Boat");
        game.Wait(1);
        game.Tap("The Nine O'Clock Boat");
        // Fails the call that reports the beginning, once. The episode still plays and its end is
        // still reported, but the status stays as it was.
        Faults.Set("POST user/*/story/*", new Fault { Status = 500, Times = 1 });
        Assert.Equal([$"POST {Boat}", $"PATCH {Boat}"], Read(game, "Cast Off"));
        Assert.NotEmpty(game.TakeErrors());
        Assert.Equal("unreleased", StatusOf(50000));

        // Now both calls succeed and the episode counts as read. The third reading therefore sends
        // nothing.
        Assert.Equal([$"POST {Boat}", $"PATCH {Boat}"], Read(game, "Cast Off"));
        Assert.Equal([], Read(game, "Cast Off"));
        Assert.Equal(("already_read", "unreleased"), (StatusOf(50000), StatusOf(50001)));

        static string? StatusOf(int episode) => UserDataManager.Instance.GetUnitEpisodeStatus(episode)!.status;
    }

    [Fact]
    public void A_cards_story_costs_its_price_once_and_makes_the_card_stronger()
    {
        using PlayedGame game = Open("CardList", player: "new");
        game.UntilSeen("Waiting room");
        game.Until(static () => !Screens.IsUILayerWorking);
        ScreenLayerCardDetail.Open(new CardViewDataBase(UserDataManager.Instance.GetCard(8)) { AllowGrowthOnDetail = true });
        string name = MasterDataManager.Instance.GetMasterCardEpisode(15)!.title!;
        game.UntilSeen(name);
        (int coins, int power) = (Coins(), Power());
        TakeLog();
        game.Tap(name, times: 2);
        game.UntilSeen("Unlock \"");
        game.Tap("Unlock", times: 2);
        game.UntilSeen("The story is unlocked.");
        // Title and button were both tapped twice, yet one payment was sent. The balance below
        // confirms it with a single 1500.
        Assert.Equal([$"POST {Pots}/cost"], StoryCalls());
        Assert.Equal(coins - 1500, Coins());

        game.Tap("Cancel");
        game.Until(static () => !Screens.HasDialog());
        Assert.Equal([$"POST {Pots}", $"PATCH {Pots}"], Read(game, name));
        // The card gains its 450 after the reading; the power it is measured against was taken
        // before the unlocking.
        Assert.Equal(power + 450, Power());

        static int Coins() => UserDataManager.Instance.information!.userGamedata!.coin;
        static int Power() => CardUtility.GetTotalPower(MasterDataManager.Instance.GetMasterCard(8)!, UserDataManager.Instance.GetCard(8)!);
    }

    /// <summary>From a tap on the episode until nothing is left to be told.</summary>
    /// <returns>What the server heard of it.</returns>
    private string[] Read(PlayedGame game, string episode)
    {
        game.UntilSeen(episode);
        game.Until(static () => !Screens.IsUILayerWorking);
        game.Wait(1);
        TakeLog();
        game.Tap(episode, times: 2);
        game.UntilSeen("Without voices");
        game.Tap("Without voices", times: 2);
        game.UntilSeen("One.");
        // Taps the story forward until scenario and dialogs are both gone. OK goes first, because
        // a dialog may lie over the scenario and has to be answered before the story can go on.
        game.Until(() =>
        {
            if (game.Texts.Contains("OK")) game.Tap("OK");
            else if (Screens.IsActiveScreen(MenuScreenType.Scenario)) game.Tap();
            return !Screens.IsActiveScreen(MenuScreenType.Scenario) && !Screens.HasDialog();
        });
        // A dialog may still open after the scenario has closed, so this waits a little and then
        // clears those as well.
        game.Wait(2);
        game.Until(() =>
        {
            if (game.Texts.Contains("OK")) game.Tap("OK");
            return !Screens.HasDialog();
        });
        return StoryCalls();
    }

    /// <summary>
    /// Leaves out GET calls, so what remains are the calls that change something, in the order they
    /// were made. Taking the log empties it.
    /// </summary>
    private string[] StoryCalls() => [.. TakeLog().Where(static call => call.Contains("/story/", StringComparison.Ordinal) && !call.StartsWith("GET", StringComparison.Ordinal))];
}
