using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class HomeTests : ServedTest
{
    private const string Home = "What shall we play?", LiveTop = "Any song, at your own pace", Refresh = "PUT user/{me}/home/refresh";

    private static ScreenManager Manager => ScreenManager.Instance;

    [Fact]
    public void The_gifts_of_a_day_are_asked_for_once_and_a_lost_answer_leaves_a_home_to_use()
    {
        using PlayedGame game = Open("Present", player: "new");
        game.Until(static () => Manager.IsActiveScreen(MenuScreenType.Present));
        game.Wait(1);
        TakeLog();
        Faults.Set("PUT user/*/home/refresh", new Fault { Status = 500, Times = 1 });
        Manager.ChangeUIScreen(MenuScreenType.Home);
        game.UntilSeen("OK");
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(1);
        game.TakeErrors();
        Assert.Equal([Refresh], TakeLog());

        // The next visit tries again, and the one after that has nothing to ask for.
        foreach (string[] calls in (string[][])[[Refresh], []])
        {
            game.WalkTo(LiveTop, [(Home, "Live")]);
            game.Wait(1);
            game.TapButton("backUIScreenButton");
            game.UntilSeen(Home);
            game.Wait(1);
            game.TakeGifts();
            Assert.Equal(calls, TakeLog().Where(static call => !call.StartsWith("GET /")));
        }
    }

    [Fact]
    public void A_tap_on_the_jacket_opens_the_songs_and_the_way_back_leads_over_the_live_top()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen(Home);
        game.Wait(1);
        CustomButton sleeve = game.FindAll<LastSong>().Single().GetComponentsInChildren<CustomButton>().Last();
        game.TapAt(Canvas.PlaceOf(sleeve.RectTransform));
        foreach (string place in (string[])["Choose a song", LiveTop, Home])
        {
            game.UntilSeen(place);
            game.Wait(1);
            game.Press(Key.Escape);
        }

        game.Wait(1);
        Assert.True(Manager.IsActiveScreen(MenuScreenType.Home)); // Nothing lies below.
    }
}
