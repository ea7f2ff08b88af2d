/*
 * Plays the last screen before a live against a server that can be told to fail, and checks which
 * changing calls are sent and in which order. OpenCheck opens the screen and empties the log,
 * ChangeSecondDeck leaves an unsaved change in deck 2, and TakeChanges returns what was sent
 * since. The cases cover starting a live, going back, giving up a download and leaving by the menu
 * or the window. Failures are set through Faults, and the player answers them in the error dialog.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public class FreeLiveFinalConfirmationTests : ServedTest
{
    private const string Save = "PUT user/{me}/deck/2", Choose = "PATCH user/{me}", Begin = "POST user/{me}/live";

    private static ScreenManager Screens => ScreenManager.Instance;

    private static int MainDeck => UserDataManager.Instance.information!.userGamedata!.deck;

    /// <summary>
    /// With nothing changed the deck is neither saved nor chosen, so beginning the live is the one
    /// call that counts.
    /// </summary>
    [Fact]
    public void A_deck_as_it_is_leads_to_one_live()
    {
        using PlayedGame game = OpenCheck();
        game.Tap("Start");
        game.UntilSeen("How fast do notes fall?");
        game.Wait(0.3);
        game.Tap("OK");
        UntilLive(game);
        Assert.Equal([Begin], TakeChanges());
    }

    /// <summary>The call that fails once, what the player says to that, and all that changes something until the live begins.</summary>
    [Theory]
    [InlineData("", "", Save, Choose, Begin)]
    [InlineData("PUT *", "Try again", Save, Choose, Save, Begin)]
    [InlineData("PUT *", "Cancel", Save, Choose, Save, Begin)]
    [InlineData("PATCH *", "Try again", Save, Choose, Choose, Begin)]
    [InlineData("POST *", "Try again", Save, Choose, Begin, Begin)]
    [InlineData("POST *", "Cancel", Save, Choose, Begin, Begin)]
    public void A_changed_deck_is_saved_chosen_and_played_once(string failing, string answer, params string[] calls)
    {
        using PlayedGame game = OpenCheck();
        // Set to false, this lets the live begin without the speed dialog, whatever the name
        // suggests: no OK is tapped in this test.
        ApplicationLocalSettings.Change(static settings => settings.SkipNoteSpeedDialog = false);
        ChangeSecondDeck(game);
        // The fault hits the first matching call alone, so the repeated one succeeds.
        if (failing.Length > 0) Faults.Set(failing, new Fault { Status = 500, Times = 1 });
        PressTwice(game);
        if (failing.Length > 0)
        {
            game.UntilSeen("The server has lost its rhythm");
            game.Wait(0.3);
            game.Tap(answer);
            // After a cancel the player has to press again. Steps that went through are not
            // repeated: when the PUT failed, the PATCH has still chosen deck 2, so a second Save
            // and Begin are left.
            if (answer == "Cancel")
            {
                game.Until(static () => MainDeck == 2); // What was sent with it still arrives.
                PressTwice(game);
            }
        }

        UntilLive(game);
        Assert.Equal(calls, TakeChanges());
        Assert.Equal(2, MainDeck);
        game.TakeErrors();
    }

    [Fact]
    public void The_way_back_saves_the_decks_first_and_stays_when_that_fails()
    {
        using PlayedGame game = OpenCheck();
        // The check was opened directly, so the way back needs a screen on the stack to lead to.
        Screens.PushScreenStack(MenuScreenType.FreeLiveMusicSelect);
        ChangeSecondDeck(game);
        // Two faults for three saves: the first fails and is cancelled, the second fails after
        // going back again, and its repetition succeeds.
        Faults.Set("PUT *", new Fault { Status = 500, Times = 2 });
        foreach (string answer in (string[])["Cancel", "Try again"])
        {
            Screens.BackUIScreen();
            game.UntilSeen("The server has lost its rhythm");
            game.Wait(0.3);
            Assert.True(Screens.IsActiveScreen(MenuScreenType.FreeLiveFinalConfirmation));
            game.Tap(answer);
        }

        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.FreeLiveMusicSelect));
        // Going back saves the deck but does not choose it, so there is no PATCH among the calls.
        Assert.Equal([Save, Save, Save], TakeChanges());
        game.TakeErrors();
    }

    [Fact]
    public void The_song_is_heard_again_when_its_download_was_given_up()
    {
        using PlayedGame game = OpenCheck();
        ApplicationLocalSettings.Change(static settings => settings.SkipNoteSpeedDialog = false);
        // Requests that include the note bundle are held here and others are not, which keeps the
        // loading screen open until it is told to return.
        AssetBundleManager.Instance.Source = static (names, _, _, _) => names.Contains(LiveConfig.NoteBundleName) ? names.Count : 0; // It never comes.
        PressTwice(game);
        UntilLive(game);
        game.Until(static () => LoadingMusic.IsPlaying);
        AssetBundleManager.Instance.Source = null;
        ScreenLayerLiveLoading loading = game.FindAll<ScreenLayerLiveLoading>().Single();
        // Leaves by the path of a failed download, after which the short version of the chosen
        // song must replace the loading music.
        loading.ReturnScreen(loading.OnFinishedDownloadError);
        game.Wait(2);
        string song = UserDataManager.Instance.FreeLiveBootData!.MusicData!.Vocal!.assetbundleName!;
        Assert.Equal(AssetBundleNames.GetMusicShortFileName(song), SoundManager.Instance.GetCurrentBGMName());
    }

    /// <summary>
    /// The null case closes the window instead of using the menu.
    /// </summary>
    [Theory]
    [InlineData(MenuTransitionType.Home)]
    [InlineData(MenuTransitionType.Title)]
    [InlineData(MenuTransitionType.Honor)]
    [InlineData(null)]
    public void Whoever_leaves_by_the_menu_or_closes_the_window_keeps_the_changes(MenuTransitionType? way)
    {
        using PlayedGame game = OpenCheck();
        ChangeSecondDeck(game);
        if (way is { } sign) MenuTransition.Start(sign);
        else GameLoop.Current.Display.Close();
        game.Wait(1);
        // Other calls may be sent on the way out, so the test asks only that the save is among
        // them.
        Assert.Contains(Save, TakeChanges());
    }

    private PlayedGame OpenCheck()
    {
        PlayedGame game = Open("FreeLiveFinalConfirmation");
        game.UntilSeen("Ready?");
        game.Wait(1);
        // Forgets the calls made while opening, so that a test counts from here.
        TakeLog();
        return game;
    }

    private static void ChangeSecondDeck(PlayedGame game)
    {
        DeckListView decks = game.FindAll<DeckListView>().Single();
        decks.OnClickDeckNext();
        game.Tap(game.Texts.First(static text => text.StartsWith("Lv.", StringComparison.Ordinal)));
        game.UntilSeen("Choose a card");
        game.Wait(1);
        CardList cards = game.FindAll<CardList>().Single();
        // Takes the first card of type Nothing and puts it into the deck, which is what makes the
        // deck differ from the saved one.
        cards.OnClickCell!(cards.CellDataList.First(static card => card is DeckEditCardSelectCardListCell.ViewData { Type: DeckEditCardSelectCardListCell.EditType.Nothing }));
        game.Tap("Choose");
        game.UntilSeen("Ready?");
        game.Wait(1);
    }

    /// <summary>
    /// No time passes between the two presses, so the second arrives while the first is still being
    /// handled. It must not send anything again.
    /// </summary>
    private static void PressTwice(PlayedGame game)
    {
        ScreenLayerFreeLiveFinalConfirmation check = game.FindAll<ScreenLayerFreeLiveFinalConfirmation>().Single();
        check.OnClickDecide();
        check.OnClickDecide();
    }

    private static void UntilLive(PlayedGame game) => game.Until(static () => Screens.IsActiveScreen(MenuScreenType.LiveLoading));

    /// <summary>
    /// Reading calls are left out, as their number does not matter here.
    /// </summary>
    private string[] TakeChanges() => [.. TakeLog().Where(static call => !call.StartsWith("GET"))];
}
