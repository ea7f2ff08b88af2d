/*
 * Follows one player through the town in a single game: a talk, a purchase, a trip to another
 * world and back, and a look at the songs. The order matters, since the telescope bought in the
 * second step is what somebody uses after the trip. Each step begins and ends in the town, and
 * waits for screens and areas to settle before it goes on. Pictures are taken on the way only if
 * WalkPictures.Of returned an object.
 */
namespace Velmo.Client.Tests;

/// <summary>An evening of a new player between two songs: somebody has news, a telescope is bought, and the map leads into another world.</summary>
public class TownWalkTests : ServedTest
{
    private const string Home = "What shall we play?";
    /// <summary>
    /// Serves both as the id of the item in the area and as the category in what people do with it.
    /// </summary>
    private const int Telescope = 13;

    private static ScreenManager Screens => ScreenManager.Instance;

    /// <summary>
    /// Looked up anew at each use; the area's layer must be open.
    /// </summary>
    private static AreaController Town => Screens.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController;

    private static int Crystals => UserDataManager.Instance.information!.userGamedata!.chargedCurrency!.Total;

    [Fact]
    public void Between_two_songs_a_new_player_talks_buys_and_travels()
    {
        using PlayedGame game = Open("Home", player: "new", WalkPictures.Content);
        using WalkPictures? pictures = WalkPictures.Of(game, "town");
        game.UntilSeen(Home);
        game.TakeGifts();
        Talk(game, pictures);
        BuyTelescope(game, pictures);
        VisitAnotherWorld(game, pictures);
        OpenLastSong(game, pictures);
    }

    private static void Talk(PlayedGame game, WalkPictures? pictures)
    {
        // Read before the talk, as the property gives the current total each time.
        int crystals = Crystals;
        AreaObjectCharacter somebody = game.FindTalker();
        somebody.OnClick!(somebody);
        game.Until(() => game.FindAll<ScenarioPlayer>().Any(static it => it.IsPlaying));
        game.Wait(2);
        pictures?.Take("Talk");
        // The condition also acts: while the story is on the screen, each look taps it onward,
        // until the reward's animation takes over.
        game.Until(() =>
        {
            if (Screens.IsActiveScreen(MenuScreenType.Scenario)) game.Tap();
            return Screens.IsActiveScreen(MenuScreenType.AreaExpAnimation);
        });
        game.Wait(1);
        pictures?.Take("Jewels");
        Assert.False(ScreenLayerInsertNoti.IsTelling);
        // The header alone is not enough; the animation must be gone as well.
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.Header) && !Screens.IsActiveScreen(MenuScreenType.AreaExpAnimation));
        Assert.True(Crystals > crystals);
    }

    private static void BuyTelescope(PlayedGame game, WalkPictures? pictures)
    {
        AreaIconShop stall = game.FindAll<AreaIconShop>().Single(static it => it.ShopId == 1);
        stall.OnClick!(stall);
        game.WalkTo("It is yours!", [("Gull Telescope", "Gull Telescope"), ("Gull Telescope", "Buy"), .. PlayedGame.Help], pictures);
        // The telescope already stands in the town while the dialog about it is open, whereas the
        // signs stay hidden until the shop is left.
        Assert.NotNull(Town.CurrentAreaDataContoller!.FindAreaItem(Telescope));
        Assert.False(Town.HasSigns);
        game.Wait(1);
        game.Tap("OK");
        game.Wait(1);
        game.Press(Key.Escape);
        game.UntilSeen(Home);
        Assert.True(Town.HasSigns);
    }

    private static void VisitAnotherWorld(PlayedGame game, WalkPictures? pictures)
    {
        int before = Town.CurrentAreaId;
        OpenMap(game);
        pictures?.Take("Map");
        game.FindAll<ScreenLayerWorldmap>().Single().OnClickChangeWorld();
        game.Wait(2);
        game.ReadHelp();
        pictures?.Take("Ring");
        game.TapAt(Canvas.PlaceOf((RectTransform)game.FindAll<PlayListWorldCell>().First(static it => !it.IsLocked).Transform));
        // Right after the tap the change may not have begun, so a finished change counts only
        // together with a new area id.
        game.Until(() => !Town.IsChangingArea && Town.CurrentAreaId != before);
        game.UntilSeen(Home);
        game.Wait(2);
        pictures?.Take("Another world");

        OpenMap(game);
        game.FindAll<ScreenLayerWorldmap>().Single().OnClickChangeWorld();
        game.Wait(2);
        // The way back goes through the ring to the map, where the area is picked by the id noted
        // at the start.
        game.FindAll<WorldMapArea>().Single(it => it.MasterArea.id == before).OnClick();
        game.Until(() => !Town.IsChangingArea && Town.CurrentAreaId == before);
        game.UntilSeen(Home);

        // Somebody has come to use what was bought there.
        Assert.Contains(Town.SpawnCharacters.Values, static it => it.CurrentActionSetDetailPlayer!.Detail.SyncAreaItems.Any(static use => use.CategoryId == Telescope));
        game.Wait(2);
        pictures?.Take("Somebody uses the telescope");
    }

    private static void OpenMap(PlayedGame game)
    {
        game.Wait(1);
        game.Tap("Map");
        // An active map may still be opening, so its layer has to come to rest before anything is
        // touched.
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.Worldmap) && !Screens.IsUILayerWorking);
        game.Wait(1);
    }

    /// <summary>By its jacket, and home again.</summary>
    private static void OpenLastSong(PlayedGame game, WalkPictures? pictures)
    {
        game.Wait(1);
        game.TapJacket();
        // The jacket leads straight to the choice of songs, and Escape goes back one screen at a
        // time: from there to the menu of ways to play, then home.
        foreach (string place in (string[])["Choose a song", "Any song, at your own pace"])
        {
            game.UntilSeen(place);
            game.Wait(1);
            game.ReadHelp();
            pictures?.Take(place);
            game.Press(Key.Escape);
        }

        game.UntilSeen(Home);
    }
}
