using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>What the server hears of stories, however they are read.</summary>
public sealed class ReadingTests : ServedTest
{
    private const string Boat = "user/{me}/story/unit_story/episode/50000", Lamps = "user/{me}/story/card_story/episode/25";

    private static ScreenManager Screens => ScreenManager.Instance;

    [Fact]
    public void An_episode_is_told_of_when_it_begins_and_once_more_when_it_was_read_to_its_end()
    {
        using PlayedGame game = Open("StoryTop", player: "new");
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.StoryTop) && !Screens.IsUILayerWorking);
        Screens.PushUIScreen(MenuScreenType.StorySelect);
        MasterUnitStory story = MasterDataManager.Instance.GetMasterUnitStory(UnitNames.Mastnine)!;
        Screens.GetLayerComponent<ScreenLayerStorySelect>(MenuScreenType.StorySelect)!.SetupUnitStory(story, story.chapters![0]);

        // It stays unread, and can be read all the same.
        Faults.Set("POST user/*/story/*", new Fault { Status = 500, Times = 1 });
        Assert.Equal([$"POST {Boat}", $"PATCH {Boat}"], Read(skips: false));
        Assert.NotEmpty(game.TakeErrors());
        Assert.Equal("unreleased", UserDataManager.Instance.GetUnitEpisodeStatus(50000)!.status);

        Assert.Equal([$"POST {Boat}"], Read(skips: true));
        Assert.Equal([$"PATCH {Boat}"], Read(skips: false));
        Assert.Equal([], Read(skips: false));
        Assert.Equal(("already_read", "unreleased"), (UserDataManager.Instance.GetUnitEpisodeStatus(50000)!.status, UserDataManager.Instance.GetUnitEpisodeStatus(50001)!.status));

        string[] Read(bool skips) => this.Read(game, "Cast Off", skips);
    }

    [Fact]
    public void A_cards_story_costs_its_price_once_and_makes_the_card_stronger()
    {
        using PlayedGame game = Open("CardList", player: "new");
        game.UntilSeen("Waiting room");
        game.Until(static () => !Screens.IsUILayerWorking);
        ScreenLayerCardDetail.Open(new CardViewDataBase(UserDataManager.Instance.GetCard(13)) { AllowGrowthOnDetail = true });
        string name = MasterDataManager.Instance.GetMasterCardEpisode(25)!.title!;
        game.UntilSeen(name);
        (int coins, int power) = (Coins(), Power());
        TakeLog();
        game.Tap(name);
        game.UntilSeen("Unlock \"");
        game.Tap("Unlock");
        game.UntilSeen("The story is unlocked.");
        Assert.Equal([$"POST {Lamps}/cost"], StoryCalls());
        Assert.Equal(coins - 2000, Coins());

        game.Tap("Cancel");
        game.Until(static () => !Screens.HasDialog());
        Assert.Equal([$"POST {Lamps}", $"PATCH {Lamps}"], Read(game, name, skips: false));
        Assert.Equal(power + 600, Power());

        static int Coins() => UserDataManager.Instance.information!.userGamedata!.coin;
        static int Power() => CardUtility.GetTotalPower(MasterDataManager.Instance.GetMasterCard(13)!, UserDataManager.Instance.GetCard(13)!);
    }

    /// <summary>From a tap on the episode until nothing is left to be told.</summary>
    /// <returns>What the server heard of it.</returns>
    private string[] Read(PlayedGame game, string episode, bool skips)
    {
        game.UntilSeen(episode);
        game.Until(static () => !Screens.IsUILayerWorking);
        game.Wait(1);
        TakeLog();
        game.Tap(episode);
        game.UntilSeen("Without voices");
        game.Tap("Without voices");
        game.UntilSeen("One.");
        if (skips)
        {
            game.Wait(1);
            game.Press(Key.Escape);
            game.UntilSeen("Skip the rest");
            game.Tap("Skip");
        }

        game.Until(() =>
        {
            if (game.Texts.Contains("OK")) game.Tap("OK");
            else if (Screens.IsActiveScreen(MenuScreenType.Scenario)) game.Tap();
            return !Screens.IsActiveScreen(MenuScreenType.Scenario) && !Screens.HasDialog();
        });
        game.Wait(2);
        game.Until(() =>
        {
            if (game.Texts.Contains("OK")) game.Tap("OK");
            return !Screens.HasDialog();
        });
        return StoryCalls();
    }

    private string[] StoryCalls() => [.. TakeLog().Where(static call => call.Contains("/story/", StringComparison.Ordinal) && !call.StartsWith("GET", StringComparison.Ordinal))];
}
