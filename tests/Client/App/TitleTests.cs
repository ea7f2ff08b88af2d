using Kt;
using Velmo.Engine;
using Velmo.Server;

namespace Velmo.Client.Tests.App;

public class TitleTests : ServedTest
{
    /// <summary>What fails once, and what the player answers.</summary>
    public static TheoryData<string, int, string> Failures => new()
    {
        { "POST user", 500, "OK" },
        { "PUT user/*/auth", 500, "OK, OK" },
        { "PUT user/*/auth", 403, "OK" },
        { "PUT user/*/auth", 503, "OK" },
        { "GET suite/master", 500, "Cancel" },
        { "GET system", 500, "Cancel, OK" },
        { "GET suite/user/*", 500, "Cancel, OK" },
    };

    [Theory]
    [MemberData(nameof(Failures))]
    public void Whatever_fails_leads_back_to_a_title_that_works(string call, int status, string answers)
    {
        StartServer();
        using PlayedGame game = Play("Title");
        Faults.Set(call, new Fault { Status = status, Times = 1 });
        TitleController first = game.FindAll<TitleController>().Single();
        Login(game);
        Answer(game, answers);
        game.Until(() => !first.IsAlive());
        TitleController second = game.FindAll<TitleController>().Single();
        game.TakeErrors();

        Login(game);
        Assert.Same(second, game.FindAll<TitleController>().Single());
        game.Until(() => game.Scene == "OutGame", frame: 0.002);
    }

    [Theory]
    [InlineData("GET suite/master")]
    [InlineData("GET system")]
    [InlineData("GET suite/user/*")]
    public void A_call_that_is_tried_again_goes_on_to_the_menus(string call)
    {
        StartServer();
        using PlayedGame game = Play("Title");
        Faults.Set(call, new Fault { Status = 500, Times = 1 });
        Login(game);
        Answer(game, "Try again");
        game.Until(() => game.Scene == "OutGame", frame: 0.002);
        game.TakeErrors();
    }

    [Fact]
    public void Maintenance_shows_its_page()
    {
        StartServer();
        using PlayedGame game = Play("Title");
        Faults.Set("POST user", new Fault { Status = 503 });
        Login(game);
        game.UntilSeen("We will be right back", frame: 0.01);
        game.TakeErrors();
    }

    [Fact]
    public void Without_a_server_the_title_waits_for_one()
    {
        using PlayedGame game = Play("Title");
        TitleController first = game.FindAll<TitleController>().Single();
        Login(game);
        Answer(game, "OK");
        game.Until(() => !first.IsAlive());
        game.TakeErrors();

        StartServer();
        Login(game);
        game.Until(() => game.Scene == "OutGame", frame: 0.002);
    }

    [Fact]
    public void A_slow_login_tells_what_it_does_after_two_and_a_half_seconds()
    {
        StartServer();
        Faults.Set("PUT user/*/auth", new Fault { IsSilent = true });
        using PlayedGame game = Play("Title");
        Login(game);
        double tap = game.Time - 0.25;
        game.Until(() => TakeLog().Contains("POST user"), frame: 0.002);
        Assert.InRange(game.Time - tap, 0.95, 2.3);
        game.Wait(2.4 - (game.Time - tap));
        Assert.DoesNotContain("Signing in", game.Texts);
        game.Wait(0.4);
        Assert.Contains("Signing in", game.Texts);
    }

    /// <summary>Skips the intro and taps; a new player agrees to the rules.</summary>
    private static void Login(PlayedGame game)
    {
        game.Wait(0.3);
        game.Tap();
        game.Tap();
        if (UserAccountManager.Instance.Exists) return;
        game.Wait(0.3);
        game.Tap("I agree");
    }

    private static void Answer(PlayedGame game, string buttons)
    {
        foreach (string button in buttons.Split(", "))
        {
            game.UntilSeen(button);
            game.Wait(0.3);
            game.Tap(button);
        }
    }
}
