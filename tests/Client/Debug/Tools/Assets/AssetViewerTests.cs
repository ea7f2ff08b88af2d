/*
 * Checks that the asset viewer lets go of the bundles, textures and sounds it loads. The first
 * test browses jackets, pages and sounds and compares the open bundles with a snapshot taken at
 * the start. The second leaves in the middle of loading. Both end by loading another scene, since
 * leaving the viewer must free its bundles as well.
 */
namespace Velmo.Client.Tests;

public class AssetViewerTests : ServedTest
{
    /// <summary>
    /// Sorted by ordinal, so that two snapshots can be compared item by item whatever order the
    /// bundles were opened in.
    /// </summary>
    private static string[] OpenBundles =>
        [.. AssetBundleManager.Instance.GetAssetBundleContainsNameFiles([""]).Where(AssetManager.Instance.Exists).Order(StringComparer.Ordinal)];

    [Fact]
    public void Whatever_was_looked_at_and_heard_is_let_go()
    {
        using PlayedGame game = OpenScene("AssetViewer", new() { ["page"] = "Jackets" });
        game.Wait(1);
        string[] before = OpenBundles;
        Assert.NotEmpty(before);
        for (int i = 0; i < 20; i++)
        {
            Tap<AssetViewerImageCell>(game);
            // Exactly one detail in each of the 20 rounds: a detail left over from the round
            // before would make it two.
            Assert.Single(game.FindAll<AssetViewerImageDetailCell>());
            game.Press(i % 2 == 0 ? Key.Right : Key.Left);
            game.Press(Key.Escape);
        }

        // The textures are collected while the page still shows them, as the cells cannot be asked
        // afterwards. OfType drops pictures that have no texture.
        Texture[] textures = [.. game.FindAll<AssetPicture>().Select(static it => it.GetComponentInChildren<RawImage>()!.Texture).OfType<Texture>()];
        Assert.NotEmpty(textures);
        game.Tap("People");
        game.Wait(1);
        Assert.All(textures, static it => Assert.False(it.IsAlive()));
        // The tour ends on Jackets, where the snapshot was taken, so the bundles must be the same
        // again.
        foreach (string page in (string[])["Places", "Stories", "Town", "Small people", "Screens", "Stamps", "Help", "Places", "Jackets"]) game.Tap(page);
        game.Wait(1);
        Assert.Equal(before, OpenBundles);

        // The tabs are scrolled before "Effects" is tapped.
        game.Scroll(game.FindAll<UIPartsTabList>().Single().ListView.ScrollRect.RectTransform, -40);
        game.Wait(1);
        game.Tap("Effects");
        Tap<AssetViewerSoundCell>(game);
        AssetViewerSoundDetailCell detail = game.FindAll<AssetViewerSoundDetailCell>().Single();
        // The first text of the detail is the bundle name. Playing a sound loads that bundle, and
        // Escape must unload it.
        string bundle = detail.GetComponentInChildren<Text>()!.Content;
        Tap<AssetViewerSoundPlayCell>(game);
        Assert.True(SoundManager.Instance.IsLoadedSoundBundle(bundle));
        game.Press(Key.Escape);
        Assert.False(SoundManager.Instance.IsLoadedSoundBundle(bundle));

        GameLoop.Current.Scenes.Load(nameof(TestUI));
        game.Wait(1);
        // Just the bundles of the viewer must be gone; the next scene may have opened others.
        Assert.Empty(OpenBundles.Intersect(before));
    }

    [Fact]
    public void Whoever_leaves_while_it_loads_leaves_nothing_behind()
    {
        StartServerWithContent(built: null);
        using PlayedGame game = Play("AssetViewer");
        game.Until(static () => ScreenManager.Instance.IsActiveScreen(MenuScreenType.Loading));
        // A moment into the loading screen, so requests are under way when the scene changes. The
        // wait of 5 afterwards gives late answers time to arrive.
        game.Wait(0.2);
        GameLoop.Current.Scenes.Load(nameof(TestUI));
        game.Wait(5);
        Assert.Empty(OpenBundles);
    }

    private static void Tap<T>(PlayedGame game) where T : ListViewItem
    {
        // Cells appear after loading, so it waits for the first one before it asks where it is.
        game.Until(() => game.FindAll<T>().Any());
        game.TapAt(Canvas.PlaceOf(game.FindAll<T>().First().RectTransform));
    }
}
