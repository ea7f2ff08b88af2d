/*
 * Checks that long play neither piles up objects nor allocates while a screen rests. One test goes
 * back and forth between title and menu, comparing component counts and holding weak references to
 * the menu's components. The other lets each screen settle, then measures the allocations of idle
 * frames.
 */
namespace Velmo.Client.Tests;

/// <summary>What stays when the game has been on its way for long.</summary>
public class RestTests : ServedTest
{
    [Fact]
    public void Ten_times_between_title_and_menu_leave_nothing_behind()
    {
        StartServer();
        using PlayedGame game = Play("Title");
        string[] services = [.. SingletonManager.Instance.SceneObject.Children.Select(static it => it.Name)];
        Assert.Equal(
            [
                "SoundManager", "APIManager", "UserAccountManager", "MasterDataManager", "UserDataManager", "AssetBundleManager",
                "AssetManager", "SceneManager", "LastPicture", "InputManager", "AdjustManager", "SocialManager", "FireBaseManager",
                "MultiplayManager", "MovieManager",
            ],
            services);

        int alive = 0;
        List<WeakReference> past = [];
        for (int round = 1; round <= 10; round++)
        {
            game.Wait(0.3);
            game.Tap();
            game.Tap();
            if (round == 1) game.EnterAsNewPlayer();
            game.UntilSeen("Any song, at your own pace");
            game.Wait(2);
            // Weak references do not keep the components alive themselves. Those of the tenth
            // visit are not recorded.
            if (round < 10) past.AddRange(game.FindAll<Component>().Select(static it => new WeakReference(it)));
            ScreenManager.Instance.BackUIScreen();
            game.Until(() => game.Scene == "Title");
            game.Wait(3);
            int now = game.FindAll<Component>().Count();
            // Rounds 1 and 2 may still differ; from round 3 on, each count must equal the one
            // before.
            if (round > 2) Assert.Equal(alive, now);
            alive = now;
        }

        Assert.Equal([.. services, "MusicSelectBGMController"], SingletonManager.Instance.SceneObject.Children.Select(static it => it.Name));
        GC.Collect();
        // A component may live on, but one that is destroyed and still reachable after the
        // collection is a leak.
        Assert.DoesNotContain(past, static it => it.Target is Component { IsDestroyed: true });
    }

    [Fact]
    public void Title_and_first_menu_at_rest_make_no_garbage()
    {
        StartServer();
        using PlayedGame game = Play("Title");
        game.Wait(12);
        Assert.Equal(0, game.GarbageOf(3));

        game.Tap();
        game.EnterAsNewPlayer();
        game.UntilSeen("Any song, at your own pace");
        game.Wait(12);
        Assert.Equal(0, game.GarbageOf(3));
    }
}
