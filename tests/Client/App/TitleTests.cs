/*
 * Logs in from the title while chosen calls to the server fail, and checks what the player reads
 * and where the answers lead. Faults decides which call fails, how and how often; Login, Answer
 * and Enter do the tapping. A test that gives up expects a new TitleController in place of the old
 * one, so the controllers are compared and not just the name of the scene. Other tests cover
 * trying again, maintenance, a missing server and a slow one.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public class TitleTests : ServedTest
{
    /// <summary>What fails once, how, what the player reads, and what is answered.</summary>
    public static TheoryData<string, string, string, string> Failures => new()
    {
        { "POST user", "500", "The server has lost its rhythm", "OK" },
        { "POST user", "silence", "The server takes its time", "OK" },
        { "PUT user/*/auth", "500", "The server has lost its rhythm", "OK, OK" },
        { "PUT user/*/auth", "403 credential_error", "These data now live on another device", "OK" },
        { "PUT user/*/auth", "426 application", "A new version is out", "Update" },
        { "PUT user/*/auth", "503", "In dock", "OK" },
        { "GET suite/master", "500", "The server has lost its rhythm", "Cancel" },
        { "GET system", "500", "The server has lost its rhythm", "Cancel, OK" },
        { "GET system", "426 data", "There is news on board", "OK" },
        { "GET suite/user/*", "403 banned_user", "Error", "OK" },
        { "GET suite/user/*", "500", "The server has lost its rhythm", "Cancel, OK" },
        { "GET version/*", "500", "Something went wrong", "OK" },
        { "GET */thumbnail/chara", "404", "Loading has stopped", "Cancel" },
        { "PATCH user/*", "503", "The server is in dock", "OK" },
    };

    [Theory]
    [MemberData(nameof(Failures))]
    public void Whatever_fails_leads_back_to_a_title_that_works(string call, string fault, string message, string answers)
    {
        StartServer();
        using PlayedGame game = Play("Title");
        // A fault is a status with an optional error code: "403 credential_error" gives 403 and
        // that code, "500" gives 500 and null. The word silence has no status and is handled
        // apart.
        string[] words = fault.Split(' ');
        Faults.Set(call, fault == "silence"
            ? new Fault { IsSilent = true, Times = 1 }
            : new Fault { Status = int.Parse(words[0]), ErrorCode = words.ElementAtOrDefault(1), Times = call.Contains("chara") ? 100 : 1 });
        // Kept because the scene is called Title before and after the failure; only the end of
        // this controller shows that the title was made anew.
        TitleController first = game.FindAll<TitleController>().Single();
        Login(game);
        if (fault == "silence") WaitInVain(game);
        // The name is sent only after its dialog is confirmed, so this call cannot fail before
        // that.
        if (call.StartsWith("PATCH")) Enter(game, "Welcome aboard");
        game.UntilSeen(message);
        Answer(game, answers);
        game.Until(() => !first.IsAlive() && game.Scene == "Title");
        TitleController second = game.FindAll<TitleController>().Single();
        game.TakeErrors();

        // Matters most for the chara case, which may have many of its 100 failures left.
        Faults.Clear();
        Login(game);
        // The second login must go on from the new title without replacing it once more.
        Assert.Same(second, game.FindAll<TitleController>().Single());
        game.Until(() => game.Scene == "OutGame");
        if (!call.EndsWith("chara")) return;
        game.UntilSeen("Welcome aboard");
    }

    [Theory]
    [InlineData("GET suite/master")]
    [InlineData("GET system")]
    [InlineData("GET suite/user/*")]
    public void A_call_that_is_tried_again_goes_on_to_the_menus(string call)
    {
        StartServer();
        using PlayedGame game = Play("Title");
        // Fails only once, so the answer Try again meets a server that works.
        Faults.Set(call, new Fault { Status = 500, Times = 1 });
        Login(game);
        Answer(game, "Try again");
        game.Until(() => game.Scene == "OutGame");
        game.TakeErrors();
    }

    [Fact]
    public void Maintenance_shows_its_page()
    {
        StartServer();
        using PlayedGame game = Play("Title");
        Faults.Set("POST user", new Fault { Status = 503 });
        Login(game);
        game.UntilSeen("We will be right back");
        game.TakeErrors();
    }

    [Fact]
    public void Without_a_server_the_title_waits_for_one()
    {
        using PlayedGame game = Play("Title");
        TitleController first = game.FindAll<TitleController>().Single();
        Login(game);
        Answer(game, "OK");
        // The old title must be gone before the server starts and the second login begins, or the
        // taps could reach the wrong one.
        game.Until(() => !first.IsAlive());
        game.TakeErrors();

        StartServer();
        Login(game);
        game.Until(() => game.Scene == "OutGame");
    }

    [Fact]
    public void A_slow_login_tells_what_it_does_after_two_and_a_half_seconds()
    {
        StartServer();
        // Signing in gets no answer, which holds the login at the step whose note is looked for.
        Faults.Set("PUT user/*/auth", new Fault { IsSilent = true });
        using PlayedGame game = Play("Title");
        Login(game);
        // Login has already returned, so the start is set a quarter of a second back.
        double tap = game.Time - 0.25;
        game.Until(() => TakeLog().Contains("POST user"));
        // The upper limit also keeps the next wait positive: with a call after 1.5 seconds it
        // lasts 0.9, after 2.3 still 0.1.
        Assert.InRange(game.Time - tap, 0.95, 2.3);
        game.Wait(2.4 - (game.Time - tap));
        Assert.DoesNotContain("Signing in", game.Texts);
        // Moves from 2.4 to 2.8 seconds after the tap, so the note must appear in between.
        game.Wait(0.4);
        Assert.Contains("Signing in", game.Texts);
        Vector3 note = PlaceOfNote();
        game.Wait(0.2);
        // The place has changed within 0.2 seconds, so the notes are moving.
        Assert.NotEqual(note, PlaceOfNote());

        Vector3 PlaceOfNote() => game.FindAll<TitleStrings>().Single().GetComponentsInChildren<Ellipse>().Last(static it => it.Name == "notes").Transform.Position;
    }

    /// <summary>A minute passes without a word from the server.</summary>
    private static void WaitInVain(PlayedGame game)
    {
        game.Wait(1);
        game.Step(55, 1);
        // After 56 seconds the game must still be waiting; the ten that follow carry it past the
        // minute.
        Assert.DoesNotContain("Not this time", game.Texts);
        game.Step(10, 1);
    }

    private static void Enter(PlayedGame game, string dialog)
    {
        game.UntilSeen(dialog);
        game.Wait(0.3);
        game.Tap("OK");
    }

    /// <summary>Skips the intro and taps; a new player agrees to the rules.</summary>
    private static void Login(PlayedGame game)
    {
        game.Wait(0.3);
        game.Tap();
        game.Tap();
        // A known player is not asked about the rules. If creating the account failed, there is
        // none yet, and the next login has to agree again.
        if (UserAccountManager.Instance.Exists) return;
        game.Wait(0.3);
        game.Tap("I agree");
    }

    private static void Answer(PlayedGame game, string buttons)
    {
        // Answers come in order, one button at a time: "Cancel, OK" waits for Cancel and taps it,
        // then does the same with OK.
        foreach (string button in buttons.Split(", "))
        {
            game.UntilSeen(button);
            game.Wait(0.3);
            game.Tap(button);
        }
    }
}
