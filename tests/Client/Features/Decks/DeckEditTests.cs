/*
 * Edits decks on the client while a server answers, and checks which writing requests go out,
 * when, and in what order. `Edit` goes from the member menu to the deck screen and empties the
 * request log, `Leave` goes back and waits for the network, and `Sent` reads the log, which
 * empties it again. Each list of calls therefore covers just the time since the log was last
 * taken. The screen counts decks from 0 and the addresses count from 1, so `SetDeck(2)` leads to
 * deck/3.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>In front of the real server.</summary>
public sealed class DeckEditTests : ServedTest
{
    private static ScreenManager Manager => ScreenManager.Instance;

    private static ScreenLayerDeckEdit Screen => Manager.GetLayerComponent<ScreenLayerDeckEdit>(MenuScreenType.DeckEdit)!;

    private static DeckListView Decks => Screen.GetComponentInChildren<DeckListView>()!;

    [Fact]
    public void Changes_are_sent_when_the_screen_ends_the_main_deck_last()
    {
        using PlayedGame game = Open("MemberTop");
        Edit(game);
        // Opening and leaving without a change sends nothing.
        Assert.Empty(Leave(game));

        Edit(game);
        Decks.SetDeck(3);
        Rename("Not yet");
        Decks.SetDeck(2);
        Rename("Dusk");
        Screen.OnClickMainDeckSetting();
        Decks.SetDeck(1);
        Screen.OnClickReset();
        game.Wait(0.3);
        game.Tap("Yes");
        // Index 2 was renamed (PUT 3), index 3 was not stored yet (POST 4) and index 1 was reset
        // (DELETE 2). The order is not that of the edits, and the choice of main deck closes the
        // list.
        Assert.Equal(["PUT user/{me}/deck/3", "POST user/{me}/deck/4", "DELETE user/{me}/deck/2", "PATCH user/{me}"], Leave(game));
        game.UntilSeen("Dusk");

        // Nobody comes back from home.
        Edit(game);
        // No deck is chosen here: the screen opens on the main deck, which is deck 3 since the
        // step above.
        Rename("Dawn");
        Manager.PushUIScreen(MenuScreenType.CardList);
        game.UntilSeen("Waiting room");
        game.Until(static () => !Manager.IsUILayerWorking);
        // Another screen on top does not end the deck screen, so the new name is still waiting.
        // Going home ends it.
        Assert.Empty(Sent());
        Manager.GoHome();
        game.UntilSeen("What shall we play?");
        game.Until(static () => MainDeckName() == "Dawn");
        Assert.Equal(["PUT user/{me}/deck/3"], Sent());
    }

    [Fact]
    public void Whoever_closes_the_window_keeps_the_changes()
    {
        using PlayedGame game = Open("MemberTop");
        Edit(game);
        Decks.SetDeck(2);
        Screen.OnClickMainDeckSetting();
        // The field is left in the middle of editing, without its end event, so closing the window
        // has to pick up the typed text as well.
        PencilField name = Screen.GetComponentInChildren<PencilField>()!;
        name.BeginEdit();
        name.Content = "Dusk";
        GameLoop.Current.Display.Close();
        game.Until(static () => MainDeckName() == "Dusk");
        Assert.Equal(["PUT user/{me}/deck/3", "PATCH user/{me}"], Sent());
    }

    [Fact]
    public void The_profile_shows_the_deck_as_it_was_changed()
    {
        using PlayedGame game = Open("MemberTop");
        Edit(game);
        Rename("Dusk");
        Manager.PushUIScreen(MenuScreenType.PlayerProfile);
        game.Until(static () => !Manager.IsUILayerWorking);
        // The deck screen still lies underneath and holds the same name, so only a text inside the
        // profile counts.
        Assert.Contains(game.FindAll<CustomText>(includeInactive: true), static it => it.Content == "Dusk" && it.GetComponentInParent<MyProfile>() is not null);
    }

    [Theory]
    [InlineData("PUT", "user/*/deck/*")]
    [InlineData("POST", "user/*/deck/*")]
    [InlineData("DELETE", "user/*/deck/*")]
    [InlineData("PATCH", "user/*")]
    public void What_could_not_be_sent_is_sent_again(string verb, string address)
    {
        using PlayedGame game = Open("MemberTop");
        Edit(game);
        // Each verb needs a deck in the right state: index 3 is not stored yet, index 1 is there
        // to be deleted, and index 2 can be renamed or made the main deck.
        Decks.SetDeck(verb switch { "POST" => 3, "DELETE" => 1, _ => 2 });
        if (verb is "PUT" or "POST") Rename("Dusk");
        if (verb == "PATCH") Screen.OnClickMainDeckSetting();
        if (verb == "DELETE")
        {
            Screen.OnClickReset();
            game.Wait(0.3);
            game.Tap("Yes");
        }

        string before = Stored();
        // The fault strikes once, so the second attempt gets through.
        Faults.Set($"{verb} {address}", new Fault { Status = 500, Times = 1 });
        Manager.BackUIScreen();
        game.UntilSeen("Try again");
        // After the refusal the client's own data must still show the old state, or the player
        // would see a change the server does not have.
        Assert.Equal(before, Stored());
        game.Tap("Try again");
        game.Until(() => Stored() != before);
        game.UntilSeen("Ranks");
        // Two calls with the same verb: the one that failed and its repetition.
        Assert.Equal([verb, verb], Sent().Select(static call => call.Split(' ')[0]));
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void A_deck_that_is_half_full_is_not_sent()
    {
        using PlayedGame game = Open("MemberTop");
        Edit(game);
        Decks.SetDeck(3);
        game.Wait(0.3);
        // Inactive views are skipped, leaving those of the deck on show; a tap on the last opens
        // the choice of a card for it.
        game.FindAll<DeckCardView>().Last(static it => it.SceneObject.ActiveInHierarchy).OnClick();
        game.UntilSeen("Choose a card");
        game.Until(static () => !Manager.IsUILayerWorking);
        CardList list = game.FindAll<CardList>().Single();
        list.OnClickCell!(list.CellDataList[0]);
        game.Wait(0.3);
        game.Tap("Choose");
        game.UntilSeen("Make it my deck");
        game.Until(static () => !Manager.IsUILayerWorking);

        // Cancel has to come first, because it stays on the screen and lets the question be asked
        // again. OK leaves and drops the deck with its single card.
        foreach (string answer in (string[])["Cancel", "OK"])
        {
            Manager.BackUIScreen();
            game.UntilSeen("A deck needs five cards");
            game.Wait(0.3);
            game.Tap(answer);
            game.Until(static () => !Manager.IsUILayerWorking);
            Assert.Equal(answer == "Cancel", Manager.IsActiveScreen(MenuScreenType.DeckEdit));
        }

        Assert.Empty(Sent());
    }

    [Fact]
    public void The_game_builds_a_deck_once_and_tries_again_after_a_fault()
    {
        using PlayedGame game = Open("MemberTop");
        List<int> found = [];
        UserCard[] cards = UserDataManager.Instance.CardList!.userCards!;
        RecommendedDeckOrganizationDialog dialog = Ask();
        // A null card makes the search fail, which has to surface as one error and leave the
        // dialog usable.
        UserDataManager.Instance.CardList!.userCards = [null!];
        dialog.OnClickOK();
        string[] told = [];
        game.Until(() => (told = game.TakeErrors()).Length > 0);
        Assert.Single(told);

        UserDataManager.Instance.CardList!.userCards = cards;
        // Two taps must start one search. `found` collects every answer, so a second search would
        // bring it to ten cards.
        dialog.OnClickOK();
        dialog.OnClickOK();
        game.Until(() => found.Count > 0);
        game.Wait(0.5);
        Assert.Equal(5, found.Count);

        found.Clear();
        dialog = Ask();
        dialog.OnClickOK();
        int before = found.Count; // A search may be that quick.
        dialog.OnClickCancel();
        game.Wait(0.5);
        // Whether or not the search was already done, nothing may be added once the dialog has
        // been cancelled.
        Assert.Equal(before, found.Count);

        RecommendedDeckOrganizationDialog Ask()
        {
            var it = Manager.Show2ButtonDialog<RecommendedDeckOrganizationDialog>()!;
            it.Setup(0, found.AddRange);
            game.Wait(0.3);
            return it;
        }
    }

    /// <summary>Pictures of cards that are not on the member menu go with the screen.</summary>
    [Fact]
    public void Rounds_through_all_decks_leave_nothing_behind()
    {
        using PlayedGame game = Open("MemberTop");
        var alive = new AliveThings[4];
        for (int i = 0; i < alive.Length; i++)
        {
            Edit(game);
            for (int deck = 0; deck < 3; deck++)
            {
                Decks.SetDeck(deck);
                // Waits for the pictures of this deck to arrive, so that each round really loads
                // them before moving on.
                game.Until(static () => !AssetManager.Instance.IsActive);
            }

            Leave(game);
            game.Until(() => game.FindAll<Model2D>().Any() && !AssetManager.Instance.IsActive);
            game.Wait(2);
            alive[i] = AliveThings.In(game);
        }

        // The first round may fill caches that stay, so growth is measured from the second round
        // on.
        AliveThings.CheckNoGrowth(alive[1..]);
    }

    /// <summary>
    /// Looks up the deck whose id the user's data names as the main one. It throws if there is no
    /// such deck.
    /// </summary>
    private static string? MainDeckName() =>
        UserDataManager.Instance.DeckList!.userDecks!.First(static it => it.deckId == UserDataManager.Instance.information!.userGamedata!.deck).name;

    /// <summary>What the server has told of decks.</summary>
    private static string Stored() => string.Join(
        ' ', UserDataManager.Instance.DeckList!.userDecks!.Select(static it => $"{it.deckId} {it.name}").Append($"{UserDataManager.Instance.information!.userGamedata!.deck}"));

    /// <summary>
    /// Calls the end-of-edit handler directly, as if the player had typed the name and left the
    /// field.
    /// </summary>
    private static void Rename(string name) => Screen.GetComponentInChildren<PencilField>()!.OnEndEdit(name);

    /// <summary>
    /// Has to start on the member menu. Taking the log at the end drops the requests made on the
    /// way in.
    /// </summary>
    private void Edit(PlayedGame game)
    {
        game.UntilSeen("Ranks");
        game.Until(static () => !Manager.IsUILayerWorking);
        Manager.PushUIScreen(MenuScreenType.DeckEdit);
        game.UntilSeen("My main deck");
        game.Until(static () => !Manager.IsUILayerWorking);
        TakeLog();
    }

    /// <summary>
    /// The network indicator must be gone too, because the log is read right afterwards and would
    /// miss calls still under way.
    /// </summary>
    private string[] Leave(PlayedGame game)
    {
        Manager.BackUIScreen();
        game.UntilSeen("Ranks");
        game.Until(static () => !Manager.IsUILayerWorking && !Manager.IsActiveScreen(MenuScreenType.NetworkIndicator));
        return Sent();
    }

    /// <summary>
    /// Leaves out GET requests and addresses without user/, so that what remains are the writes to
    /// the player's data.
    /// </summary>
    private string[] Sent() => [.. TakeLog().Where(static call => call.Contains("user/", StringComparison.Ordinal) && !call.StartsWith("GET", StringComparison.Ordinal))];
}
