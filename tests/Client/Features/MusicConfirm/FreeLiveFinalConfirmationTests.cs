using Velmo.Server;

namespace Velmo.Client.Tests;

public class FreeLiveFinalConfirmationTests : ServedTest
{
    [Fact]
    public void A_deck_as_it_is_leads_to_one_live()
    {
        using PlayedGame game = OpenCheck();
        Start(game);
        game.Until(static () => ScreenManager.Instance.IsActiveScreen(MenuScreenType.LiveLoading));
        Assert.Equal(["POST user/{me}/live"], TakeChanges());
    }

    private PlayedGame OpenCheck()
    {
        PlayedGame game = Open("FreeLiveFinalConfirmation");
        game.UntilSeen("Ready?");
        game.Wait(1);
        TakeLog();
        return game;
    }

    private static void Start(PlayedGame game)
    {
        game.Tap("Start");
        game.UntilSeen("Live settings");
        game.Wait(0.3);
        game.Tap("OK");
    }

    private string[] TakeChanges() => [.. TakeLog().Where(static call => !call.StartsWith("GET"))];
}
