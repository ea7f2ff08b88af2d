/*
 * Moves a player from one device to another at a shared server, by id and password or by the
 * account of the computer's user, and refuses the calls on the way. DeviceName decides which
 * device the next Play is, so the tests set it before they open a game. Describe notes who the
 * player is and what is owned, for comparison after the move. It also collects credentials, which
 * CheckSecrets looks for in the log and the files at the end.
 */
using System.Text;
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>Two devices at one server, and a player who moves from the first to the second.</summary>
public sealed class MovingTests : ServedTest
{
    private const string Password = "Lamp1234";
    private const string ComesTitle = "Bring your game from another device";

    /// <summary>
    /// The variable belongs to the whole process, so Dispose has to put the former value back for
    /// the tests that follow.
    /// </summary>
    private readonly string? configBefore = Environment.GetEnvironmentVariable("XDG_CONFIG_HOME");
    /// <summary>
    /// Grows during a test: Describe adds the credential of the device in play, and the account
    /// test adds its token.
    /// </summary>
    private readonly List<string> secrets = [Password];
    /// <summary>
    /// Empty until CheckSecrets has taken the log, so a check on these lines has to come after that
    /// call.
    /// </summary>
    private string[] calls = [];

    /// <summary>The account of this computer's user is made for these tests alone.</summary>
    public MovingTests() => Environment.SetEnvironmentVariable("XDG_CONFIG_HOME", Path.Join(Folder, "user"));

    [Fact]
    public void An_id_and_a_password_bring_a_player_over_and_sign_the_old_device_out()
    {
        StartServer();
        string id = "";
        (long Id, string Name, string Owned) old = PlayOnFirstDevice(game =>
        {
            OpenMove(game);
            game.Tap("ID and password");
            game.UntilSeen("Choose a password");
            game.Wait(0.3);
            Fill(game, "passwordField", Password);
            game.Tap("OK");
            game.UntilSeen("Write both down");
            game.Wait(0.3);
            // The id is made during the move and shown here, so it is read from the dialog for use
            // on the other devices.
            id = game.FindAll<InheritIPassSettingResultDialog>().Single().GetComponentsInChildren<CustomText>().Single(static it => it.Name == "inheritIdText").Content;
            game.Tap("Copy");
            game.UntilSeen("Both are copied.");
        });
        DeviceName = "second";
        using (PlayedGame game = Play("Title"))
        {
            OpenTitleMenu(game);
            // Both wrong tries are well formed, with 8 and 16 plain characters, so it is not their
            // form that gets them refused.
            TryId(game, id, "Lamp9999", "ID or password is wrong.");
            TryId(game, "0123456789abcdef", Password, "There are no data with this ID.");

            // The line is cut after the server has made the new credential: nothing is lost, and the next try ends well.
            Faults.Set("POST inherit/user/*", new Fault { CutsAfter = 0, Times = 1 });
            TryId(game, id, Password, "Not this time");
            TryId(game, id, Password, "Replace the data of this device");
            Assert.True(game.Sees(old.Name));
            game.Tap("OK");
            game.UntilSeen("It worked.");
            Assert.Contains(game.Texts, text => text.Contains($"(UserID:{old.Id})"));
            Answer(game, "OK");
            game.Until(() => !game.Sees("Both were shown"));
            CheckArrived(game, old);
        }

        ExpectFarewell("player");
        // ExpectFarewell has left the first device's name in place, so it is set anew. The pair
        // that worked before now finds nothing: one move uses it up.
        DeviceName = "third";
        using (PlayedGame game = Play("Title"))
        {
            OpenTitleMenu(game);
            TryId(game, id, Password, "There are no data with this ID.");
        }

        CheckSecrets();
        // The id is not in secrets, so the log lines that CheckSecrets has just stored are
        // searched for it separately.
        Assert.DoesNotContain(calls, line => line.Contains(id));
    }

    [Fact]
    public void The_account_of_the_computers_user_brings_a_player_over()
    {
        StartServer();
        (long Id, string Name, string Owned) old = PlayOnFirstDevice(game =>
        {
            OpenMove(game);
            game.Tap("Your account");
            game.UntilSeen("Link these data");
            Answer(game, "OK");
            game.UntilSeen("It worked.");
            Answer(game, "OK");
            game.UntilSeen("Linked");
            game.TakeErrors(); // One line tells that the account held nothing before.
            // Signs in beside the game to learn the token that must not turn up anywhere. It is
            // read right after the call, so this relies on Authenticate having finished when it
            // returns.
            var account = new PlatformService();
            account.Authenticate(static _ => { });
            secrets.Add(account.IdToken);
        });

        DeviceName = "second";
        using (PlayedGame game = Play("Title"))
        {
            OpenTitleMenu(game);
            game.Tap("Your account");
            game.UntilSeen("Replace the data of this device");
            Answer(game, "OK");
            game.UntilSeen("It worked.");
            Answer(game, "OK");
        }

        // The game was closed before it signed in. Until it does, the old device goes on.
        DeviceName = "player";
        using (PlayedGame game = Play("Title")) CheckArrived(game, old);
        // This sign-in is what ends the first device's turn, so the check above cannot be moved
        // below it.
        DeviceName = "second";
        using (PlayedGame game = Play("Title")) CheckArrived(game, old);
        // The device that could still play a moment ago is now turned away.
        ExpectFarewell("player");
        CheckSecrets();
    }

    /// <summary>Each call is refused once, and the player gives it up.</summary>
    [Fact]
    public void Whatever_is_refused_leaves_dialogs_that_go_on()
    {
        using PlayedGame game = Open("InheritTopDialog");
        game.Wait(0.5);
        Refuse("GET platform-android/*", "Your account", "Cancel");
        Refuse("PUT user/*/platform-inherit-android", "Your account, OK", "Cancel", "That did not work.", "OK");
        // The same way again, now with the fault used up. The link has to succeed here, or there
        // would be nothing to remove in the next refusal.
        Answer(game, "Your account");
        game.UntilSeen("Link these data");
        Answer(game, "OK");
        game.UntilSeen("It worked.");
        Answer(game, "OK");
        Refuse("DELETE user/*", "Remove the link, Remove", "Cancel");
        game.Tap("ID and password");
        game.Wait(0.3);
        Fill(game, "passwordField", Password);
        Refuse("PUT user/*/inherit", "OK", "OK");
        Answer(game, "Cancel");
        Answer(game, "Close");
        game.Until(() => !ScreenManager.Instance.HasDialog());

        // Breaks one call, taps the way to it and then works through the dialogs that follow. For
        // the second use above: tap "Your account" and "OK", see the error, tap "Cancel", wait for
        // "That did not work." and tap "OK".
        void Refuse(string call, string way, params string[] answers)
        {
            // Good for one call only, so a later try of the same call gets through.
            Faults.Set(call, new Fault { Status = 500, Times = 1 });
            foreach (string word in way.Split(", ")) Answer(game, word);
            game.UntilSeen("The server has lost its rhythm");
            foreach (string answer in answers)
            {
                // A full stop at the end marks a text to wait for; anything else is a button to
                // tap.
                if (answer.EndsWith('.')) game.UntilSeen(answer);
                else Answer(game, answer);
            }

            game.TakeErrors();
        }
    }

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable("XDG_CONFIG_HOME", configBefore);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Describe runs after prepare but before the game is disposed, since it reads the managers of
    /// the game in play. The game is closed on return, so the caller can switch devices.
    /// </summary>
    private (long Id, string Name, string Owned) PlayOnFirstDevice(Action<PlayedGame> prepare)
    {
        using PlayedGame game = Play("Title");
        game.EnterAsNewPlayer();
        game.Wait(2);
        prepare(game);
        return Describe();
    }

    /// <summary>
    /// Besides its result it adds the current credential to secrets, so those of both devices are
    /// looked for later.
    /// </summary>
    private (long Id, string Name, string Owned) Describe()
    {
        secrets.Add(UserAccountManager.Instance.Data.Credential);
        UserDataManager user = UserDataManager.Instance;
        return (UserAccountManager.Instance.Data.UserId, user.information!.userGamedata!.name!, OwnedBy(user));
    }

    /// <summary>
    /// Cards are sorted because the map promises no order. Presents stay as the list has them, so
    /// their order is compared too.
    /// </summary>
    private static string OwnedBy(UserDataManager user) =>
        $"cards {string.Join(' ', user.CardMap!.Keys.Order())}, presents {string.Join(' ', user.PresentList!.Select(static present => present.presentId))}";

    private static void OpenMove(PlayedGame game)
    {
        game.FindAll<ScreenLayerHeader>().Single().OnClickMenuButton();
        game.UntilSeen("Move to\nanother device");
        game.Wait(0.3);
        game.Tap("Move to\nanother device");
        game.UntilSeen("Your account brings");
        game.Wait(0.3);
    }

    private static void OpenTitleMenu(PlayedGame game)
    {
        game.Wait(0.5);
        game.FindAll<TitleController>().Single().OnClickMenu();
        game.UntilSeen(ComesTitle);
        game.Wait(0.3);
        game.Tap(ComesTitle);
        game.UntilSeen("Your account brings");
        game.Wait(0.3);
    }

    /// <summary>Types both and sends them. Whatever came of it but the last question is closed again.</summary>
    private static void TryId(PlayedGame game, string id, string password, string expected)
    {
        // After a failed try this dialog is still open, and only the first try has to open it.
        if (!game.Sees("Both were shown"))
        {
            game.Tap("ID and password");
            game.UntilSeen("Both were shown");
            game.Wait(0.3);
        }

        Fill(game, "inheritIdField", id);
        Fill(game, "passwordField", password);
        game.Tap("OK");
        game.UntilSeen(expected);
        game.Wait(0.3);
        game.TakeErrors();
        if (!expected.StartsWith("Replace")) Answer(game, "OK");
    }

    /// <summary>
    /// Sets the text directly, without key presses. Single fails if no field or more than one has
    /// that name.
    /// </summary>
    private static void Fill(PlayedGame game, string field, string text) =>
        game.FindAll<CustomInputField>().Single(it => it.Name == field).Content = text;

    private static void Answer(PlayedGame game, string button)
    {
        game.Wait(0.3);
        // Compares whole texts, so "OK" is not found inside a longer sentence.
        game.Until(() => game.Texts.Contains(button));
        game.Wait(0.3); // Dialogs take no taps while they open.
        game.Tap(button);
        game.Wait(0.3);
    }

    private void CheckArrived(PlayedGame game, (long Id, string Name, string Owned) old)
    {
        // Dialogs left over from the move would lie above the title and take the taps.
        foreach (DialogBase dialog in game.FindAll<DialogBase>()) dialog.Close();
        game.Wait(0.5);
        game.WalkTo("Any song, at your own pace", [("Tap to start", "Tap to start"), ("Welcome aboard", "OK"), ("Who shall sing?", "OK")]);
        (long Id, string Name, string Owned) now = Describe();
        // Compares id, name and possessions at once; a newly made player would already differ in
        // the id.
        Assert.Equal(old, now);
    }

    /// <summary>
    /// Leaves DeviceName at the given device, so whoever plays another one afterwards must set it
    /// again.
    /// </summary>
    private void ExpectFarewell(string device)
    {
        DeviceName = device;
        using PlayedGame game = Play("Title");
        game.WalkTo("These data now live on another device", [("Tap to start", "Tap to start")]);
        game.TakeErrors();
    }

    /// <summary>Neither the server's log nor any file of server and games tells a secret.</summary>
    private void CheckSecrets()
    {
        // The constructor has put the account of the computer's user here, which is neither server
        // nor game, so this folder is left out of the search.
        string proof = Path.Join(Folder, "user");
        calls = TakeLog();
        Assert.DoesNotContain(calls, line => secrets.Any(line.Contains));
        foreach (string file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Where(it => !it.StartsWith(proof, StringComparison.Ordinal)))
        {
            byte[] kept = File.ReadAllBytes(file);
            // Searches the raw bytes, so a secret inside a binary file is found as well; the
            // file's name is the message on failure.
            Assert.All(secrets, secret => Assert.True(kept.AsSpan().IndexOf(Encoding.UTF8.GetBytes(secret)) < 0, file));
        }
    }
}
