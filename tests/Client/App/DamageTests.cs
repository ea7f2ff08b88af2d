/*
 * Plays a first evening against a real server, spoils what it left on disk and checks how the game
 * recovers. PlayOnce returns the paths and bytes of those files; the first test writes them back
 * with one spoilt, and ComeBack signs in again and looks for the same player. The second test
 * spoils the keys while the title is already showing, and the third makes the search for a server
 * fail. PlayOnce and ComeBack stop the server before they return, so its files are read or
 * replaced between runs.
 */
namespace Velmo.Client.Tests;

/// <summary>A player comes back to files that something has damaged.</summary>
public class DamageTests : ServedTest
{
    /// <summary>VELMO_DAMAGES=all asks for every file of player and server, each in three ways.</summary>
    private static readonly bool TriesAll = Environment.GetEnvironmentVariable("VELMO_DAMAGES") is not null;

    [Fact]
    public void Whichever_file_is_damaged_the_same_player_comes_back()
    {
        Dictionary<string, byte[]> sound = PlayOnce();
        foreach ((string path, byte[] data) in sound)
        {
            // Null means that no message is expected: ComeBack then looks for neither a dialog nor
            // an .old copy.
            string? told = Path.GetFileName(path) switch
            {
                "settings.json" => "The file \"settings.json\" is damaged.",
                "players.db" => "The file with your progress was damaged.",
                _ => null,
            };
            if (told is null && !TriesAll) continue;
            byte[] changed = [.. data];
            // XOR with a value other than zero is sure to change the byte, and the length stays:
            // of 9 bytes, the one at index 4 changes. The full set adds an empty file and the
            // first half, here 4 bytes.
            changed[changed.Length / 2] ^= 0x55;
            foreach (byte[] damaged in (byte[][])(TriesAll ? [[], data[..(data.Length / 2)], changed] : [changed]))
            {
                // Clears what the last round left beside the sound files, such as an .old copy,
                // which the check in ComeBack could otherwise mistake for a new one.
                foreach (string folder in sound.Keys.Select(static file => Path.GetDirectoryName(file)!).Distinct())
                    foreach (string file in Directory.GetFiles(folder)) File.Delete(file);
                foreach ((string name, byte[] bytes) in sound) Kt.FileUtility.WriteAllBytes(name, name == path ? damaged : bytes);
                ComeBack(path, told, damaged);
            }
        }
    }

    [Fact]
    public void An_account_that_cannot_be_opened_gives_way_only_when_the_player_says_so()
    {
        string[] keys = [.. PlayOnce().Keys.Where(static path => path.Contains("secrets.key"))];
        StartServer();
        using PlayedGame game = Play("Title");

        // At the last moment: the title has seen the account, and the login cannot open it any more.
        TitleController first = game.FindAll<TitleController>().Single();
        game.Wait(0.3);
        foreach (string path in keys) Kt.FileUtility.WriteAllBytes(path, [1, 2, 3]);
        game.Tap();
        game.Tap();
        game.Until(() => !first.IsAlive());
        foreach (string answer in (string[])["Cancel", "Begin anew"])
        {
            game.Wait(0.3);
            game.Tap();
            if (answer == "Cancel") game.Tap();
            game.UntilSeen("Your account lies on this device");
            // On the first pass this shows that nothing was replaced unasked, on the second that
            // Cancel left the keys alone.
            Assert.All(keys, static path => Assert.Equal([1, 2, 3], File.ReadAllBytes(path)));
            game.Wait(0.3);
            game.Tap(answer);
        }

        game.UntilSeen("Rules of the house");
        game.Wait(0.3);
        game.Tap("I agree");
        game.Until(() => game.Scene == "OutGame");
        // The server has kept its data, where the first player holds 1, so a new account gets 2.
        Assert.Equal(2, UserAccountManager.Instance.Data.UserId);
        Assert.Equal(4, Directory.GetFiles(Folder, "*.old*", SearchOption.AllDirectories).Length);
    }

    [Fact]
    public void A_server_that_cannot_start_says_why_and_is_tried_again()
    {
        int tries = 0;
        using PlayedGame game = Play("Title", findServer: () =>
        {
            // Calls 1 and 2 fail and call 3 passes, which matches the two taps on "Try again".
            if (++tries < 3) throw new IOException("There is no room left");
        });
        for (int i = 0; i < 2; i++)
        {
            game.UntilSeen("The game's own server does not start:\nThere is no room left");
            game.Wait(0.3);
            game.Tap("Try again");
        }

        game.Until(() => tries == 3);
        game.Wait(0.5);
        Assert.DoesNotContain("Error", game.Texts);
    }

    private void ComeBack(string path, string? told, byte[] damaged)
    {
        StartServer();
        using PlayedGame game = Play("Title");
        game.Wait(0.3);
        if (told is not null)
        {
            game.UntilSeen(told);
            game.Wait(0.3);
            game.Tap("OK");
            Assert.Equal(damaged, File.ReadAllBytes($"{path}.old"));
        }

        game.Tap();
        game.Tap();
        game.Until(() => game.Scene == "OutGame");
        Assert.Equal((1, 7.5f), (UserAccountManager.Instance.Data.UserId, LiveSettingData.LoadFromStorage().NoteSpeed));
        // Disposing the game fails on error lines that nobody has taken, and reading a damaged
        // file may log some.
        game.TakeErrors();
        StopServer();
    }

    /// <summary>All files that a first evening leaves.</summary>
    private Dictionary<string, byte[]> PlayOnce()
    {
        StartServer();
        using (PlayedGame game = Play("Title"))
        {
            game.Wait(0.3);
            game.Tap();
            game.Tap();
            game.EnterAsNewPlayer();
            game.UntilSeen("Any song, at your own pace");
            LiveSettingData.SaveToStorage(new LiveSettingData { NoteSpeed = 7.5f });
        }

        StopServer();
        // StartServer writes the content folder itself, so only what player and server have saved
        // is kept.
        string[] ours = [.. Directory.GetDirectories(Folder).Where(static folder => Path.GetFileName(folder) != "content")];
        return ours.SelectMany(static folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            .ToDictionary(static path => path, File.ReadAllBytes);
    }
}
