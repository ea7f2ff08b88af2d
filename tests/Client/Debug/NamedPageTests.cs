/*
 * Opens a screen, a dialog and a misspelt name directly by name, against a served game. The tests
 * step the game until the expected text, picture or error turns up, since what they wait for
 * arrives over several frames.
 */
namespace Velmo.Client.Tests;

/// <summary>The way on which all screens are looked at while somebody builds them.</summary>
public class NamedPageTests : ServedTest
{
    [Theory]
    [InlineData("far", "4,250")]
    [InlineData("new", "3,000")]
    public void A_screen_opens_by_its_name_for_a_player_who_has_signed_in(string player, string jewels)
    {
        using PlayedGame game = Open("playerprofile", player);
        game.UntilSeen("Pebble");
        // The two players differ in their jewels, so the amount shows that the data of the asked
        // player was loaded and not that of another.
        game.UntilSeen(jewels);
    }

    [Fact]
    public void Cards_have_pictures()
    {
        using PlayedGame game = Open("Common1ButtonDialog");
        string card = MasterDataManager.Instance.GetMasterCard(1)!.assetbundleName!;
        AssetManager.BundleElement picture = AssetManager.Instance.LoadAssetBundleAndDownload(
            "thumbnail/chara", $"{card}_normal", doCache: false, showDLIndicator: false, null, AssetManager.QueuePriority.Last);
        // The request returns at once, and its resource stays null until the picture has been
        // loaded.
        game.Until(() => picture.GetLoadedResource<Texture>() is not null);
    }

    [Fact]
    public void An_unknown_name_is_told()
    {
        using PlayedGame game = Open("CardLst");
        // Errors are polled while the game steps. The message repeats the wrong name, so a typing
        // error is easy to spot.
        game.Until(() => game.TakeErrors().Any(it => it.StartsWith("There is no page, screen or dialog \"CardLst\"")));
    }
}
