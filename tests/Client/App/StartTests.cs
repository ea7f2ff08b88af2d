/*
 * Walks one new player from the splash through rules, name and choice of singer to the menu, and
 * then lets the same player return twice. Besides what is on the screen it compares the server's
 * log, call by call and in order. The parts build on each other: the returns need the account and
 * the tables that the first game left behind, and each TakeLog has to leave an empty log for the
 * next comparison.
 */
namespace Velmo.Client.Tests;

/// <summary>The way from the logos to the first menu, walked like a player walks it, in front of the real server.</summary>
public class StartTests : ServedTest
{
    /// <summary>
    /// Not interpolated: the log itself is expected to say {me} where the player's id belongs.
    /// </summary>
    private const string SignIn = "PUT user/{me}/auth?refreshUpdatedResources=False";

    [Fact]
    public void A_new_player_gets_a_name_and_a_menu_and_comes_back_with_one_tap()
    {
        StartServer();
        using (PlayedGame game = Play())
        {
            // By now the splash notice has fully appeared, so the next tap leaves the scene
            // instead of completing the fade.
            game.Wait(9.1);
            game.UntilSeen("Before you play");
            List<string> sounds = [];
            // Listens from before the title on, so that the checks with Assert.Single below cover
            // the whole way to the menu.
            SoundManager.Instance.Asked += sounds.Add;
            game.Tap();
            game.Until(() => game.Scene == "Title");

            game.UntilSeen("Tap to start");
            game.Tap();
            // The first tap on the title must not open the rules yet; the second does.
            Assert.DoesNotContain("Rules of the house", game.Texts);
            game.Tap();
            game.UntilSeen("Rules of the house");
            game.Wait(0.3);
            game.Tap("Read the rules");
            game.UntilSeen("Playing fair");
            game.Tap("Close");
            Assert.Equal(SoundDefine.SE_CANCEL, sounds[^1]);
            game.Tap("I agree");

            game.Until(() => game.Scene == "OutGame");
            // A name is asked for once all that was opened meanwhile is read.
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_NEWS", "", "WORD_CLOSE", layerType: DisplayLayerType.Layer_Overlay);
            // Time enough for the name dialog to appear, if the open news did not hold it back.
            game.Wait(3);
            Assert.DoesNotContain("Welcome aboard", game.Texts);
            game.Tap("Close");
            game.UntilSeen("Welcome aboard");
            game.Wait(0.3);
            // Twelve characters, two more than allowed, so Enter brings up the error.
            game.Write("Pebble Beach");
            game.Press(Key.Enter);
            game.UntilSeen("A name has ten");
            game.Wait(0.3);
            game.Press(Key.Enter);
            game.Until(() => !game.Texts.Contains("Error"));
            // Removes six characters, the space included, and leaves Pebble.
            for (int i = 0; i < " Beach".Length; i++) game.Press(Key.Backspace);
            game.Press(Key.Enter);
            game.UntilSeen("Who shall sing?");
            game.Wait(0.3);
            game.Tap("Vokari");
            game.Tap("OK");

            game.UntilSeen("Any song, at your own pace");
            Assert.Contains("Pebble", game.Texts);
            Assert.Single(sounds, SoundDefine.SE_UI_DOWNLOAD_END);
            Assert.Single(sounds, SoundDefine.BGM_TITLE);
        }

        Assert.Equal(
            [
                "GET /rule/index.html", "POST user", SignIn, "GET suite/master", "GET system", "GET suite/user/{me}", "GET system",
                "GET version/assets-1/os/android", "GET /assets-1/hash-1/android/news/banner",
                "GET /assets-1/hash-1/android/thumbnail/chara", "PATCH user/{me}",
            ],
            TakeLog().Where(static call => !call.Contains("/android/area", StringComparison.Ordinal))); // The town comes beside it, in any order.

        ComeBack();
        // Account and tables are kept, so neither POST user nor GET suite/master is called.
        string[] calls = [SignIn, "GET system", "GET suite/user/{me}", "GET system", "GET version/assets-1/os/android"];
        Assert.Equal(calls, TakeLog());

        StartServer("tables-2");
        ComeBack();
        // Other tables on the server add just one call, directly after signing in; calls[1..] is
        // the rest without its own sign-in.
        Assert.Equal([SignIn, "GET suite/master", .. calls[1..]], TakeLog());
    }

    private void ComeBack()
    {
        using PlayedGame game = Play();
        game.Wait(9.1);
        game.Tap();
        game.Until(() => game.Scene == "Title");
        game.Wait(3);
        game.Tap();
        game.Until(
            () =>
            {
                // Checked at each look while waiting, since the note might otherwise come and go
                // unseen.
                Assert.DoesNotContain("Coming aboard", game.Texts);
                return game.Scene == "OutGame";
            });
        game.UntilSeen("Any song, at your own pace");
        Assert.Contains("Pebble", game.Texts);
        Assert.Equal(DefaultMusicType.original_music, ApplicationLocalSettings.LoadFromStorage().DefaultMusicType);
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        ScreenManager.Instance.BackUIScreen();
        game.Until(() => game.Scene == "Title");
    }
}
