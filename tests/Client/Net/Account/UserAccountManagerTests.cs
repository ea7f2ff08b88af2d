/*
 * Checks how accounts are made, signed in and dropped, with the real client code in front of a
 * game server started by the base class. A test starts an action on the shared account manager,
 * lets Finish run it to its end, and then compares what the callbacks were told, which dialogs are
 * open and what the server logged. Failures come from the server's fault table, by verb and path.
 * Dialogs have to be answered with Press before some callbacks are told at all.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public class UserAccountManagerTests : GameServerTest
{
    private static UserAccountManager Account => UserAccountManager.Instance;

    [Fact]
    public void One_sign_in_serves_all_who_ask_for_one()
    {
        Await(Account.RegisterUser);
        // Drops the registration from the log, so that the sign-in is alone in it further down.
        TakeLog();
        List<string> told = [];
        // Both requests are made before Finish lets the game run, so the second finds the first
        // still under way and joins it. The single PUT carries the False of the first request.
        Account.Authentication(it => told.Add($"first {it}"), receiveUserData: false);
        Account.Authentication(it => told.Add($"second {it}"), receiveUserData: true);
        Finish();
        Assert.Equal(["first True", "second True"], told);
        Assert.Equal(["PUT user/{me}/auth?refreshUpdatedResources=False 200"], TakeLog());
        // Signing in does not count as being logged in; LoginCompleted sets that, as the last test
        // shows.
        Assert.Equal((true, false), (Account.Exists, Account.IsLogin));
    }

    [Fact]
    public void Whoever_cannot_go_on_after_the_sign_in_keeps_no_other_waiting()
    {
        Await(Account.RegisterUser);
        List<bool> told = [];
        // This callback is told twice: True, where it throws, then False because of that throw,
        // where it throws again. That makes two errors, while the other listener hears True just
        // once.
        Account.Authentication(static it => throw new InvalidOperationException($"lost after {it}"), receiveUserData: false);
        Account.Authentication(told.Add, receiveUserData: false);
        Finish();
        Assert.Equal([true], told);
        Assert.Collection(
            TakeErrors(), static line => Assert.Contains("lost after True", line), static line => Assert.Contains("lost after False", line));
    }

    [Fact]
    public void A_failure_is_told_once_the_player_has_read_of_it()
    {
        Server.Faults.Set("* *", new Fault { Status = 500 });
        List<bool> told = [];
        Account.RegisterUser(told.Add);
        Finish();
        // The result is held back while the dialog is open; OK releases it.
        Assert.Empty(told);
        Press("OK");
        Assert.Equal([false], told);

        // The registration failed, so an account is put in place by hand to have something to sign
        // in with.
        Account.Create(7, "secret");
        Account.Authentication(told.Add, receiveUserData: false);
        Finish();
        // Two dialogs follow each other: this OK closes the one of the failed call, the next OK
        // the one about signing in, and only then is False told.
        Press("OK");
        Assert.Equal("Error: Signing in did not work. The game goes back to the title. [OK]", Assert.Single(Dialogs));
        Press("OK");
        Assert.Equal([false, false], told);
        Assert.Equal(0, TitleRequests);
        TakeErrors();
    }

    [Theory]
    [InlineData(403, "banned_user", "Error: These data now live on another device, or the server has lost them. You can begin anew. The old account stays in its files. [OK] [Begin anew]", "Begin anew")]
    [InlineData(426, "application", "Update: A new version is out. Please update to play on. [Update]", "Update")]
    public void Two_refusals_have_dialogs_of_their_own(int status, string code, string dialog, string button)
    {
        Account.Create(7, "secret");
        Server.Faults.Set("PUT user/*/auth", new Fault { Status = status, ErrorCode = code });
        Account.Authentication(static _ => { }, receiveUserData: false);
        Finish();
        Step(2);
        Assert.Equal([dialog], Dialogs);
        // Beginning anew deletes the account and asks for the title once. The update dialog is
        // left open, and the account stays.
        if (status == 403) Press(button);
        Assert.Equal(status != 403, Account.Exists);
        Assert.Equal(status == 403 ? 1 : 0, TitleRequests);
        TakeErrors();
    }

    [Fact]
    public void An_empty_reply_signs_nobody_in()
    {
        using var other = new PretendServer();
        PlayAt(other.Address);
        Account.Create(7, "secret");
        List<bool> told = [];
        Account.Authentication(told.Add, receiveUserData: false);
        Finish();
        Assert.Empty(told);
        Assert.Single(Dialogs);
        TakeErrors();
    }

    [Fact]
    public void The_device_stays_itself_when_its_account_goes()
    {
        string install = Account.InstallId;
        Assert.Equal(install, Guid.Parse(install).ToString());
        Account.Create(7, "secret");
        Account.LoginCompleted();
        Assert.True(Account.IsLogin);
        // Loading brings back the same id and credential but ends the login, as a fresh start of
        // the game would.
        Account.Load();
        Assert.Equal((new UserAccountData(7, "secret"), false), (Account.Data, Account.IsLogin));
        Account.Delete();
        Assert.Equal((false, install), (Account.Exists, Account.InstallId));
    }
}
