/*
 * Checks how decks are stored, refused, deleted and chosen as the main deck. Each test joins a
 * fresh player, who begins with decks 1 and 2, and sends decks built by the Deck helper. Refusals
 * are read from the player's last status, and their lack of effect from the data fetched
 * afterwards.
 */
namespace Velmo.Server.Tests;

public sealed class DecksTests : ServerTest
{
    /// <summary>
    /// Needs at least five cards, or the indexing throws. The first card is leader and first member
    /// at once, and 0 leaves a place empty.
    /// </summary>
    private static UserDeckRequest Deck(int number, string name, params int[] cards) => new()
    {
        deckId = number,
        name = name,
        leader = cards[0],
        member1 = cards[0],
        member2 = cards[1],
        member3 = cards[2],
        member4 = cards[3],
        member5 = cards[4],
    };

    [Fact]
    public async Task A_deck_comes_back_as_it_was_sent_also_after_a_restart()
    {
        TestPlayer player = await Join();
        UserDeckRequest sent = Deck(3, "夜の灯 ♪", 9, 0, 2, 7, 0);
        UserDataAll changed = (await player.Call(Endpoints.PostUserDeckAPI, sent, player.Id, 3))!.updatedResources!;
        Assert.Equal([1, 2, 3], changed.userDecks!.Select(deck => deck.deckId));
        // The reply carries the decks but leaves out cards and user, which this call did not
        // change.
        Assert.Null(changed.userCards);
        Assert.Null(changed.user);

        await Restart();
        // Whoever sends it once more has missed the reply.
        changed = (await Return(player).Call(Endpoints.PostUserDeckAPI, sent, player.Id, 3))!.updatedResources!;
        UserDeck kept = changed.userDecks!.Single(deck => deck.deckId == 3);
        Assert.Equal((sent.name, 9), (kept.name, kept.leader));
        // The empty places stay where they were sent; the cards do not move up.
        Assert.Equal([9, 0, 2, 7, 0], (int[])[kept.member1, kept.member2, kept.member3, kept.member4, kept.member5]);
    }

    [Fact]
    public async Task Only_own_cards_each_singer_once_short_names_and_ten_decks()
    {
        TestPlayer player = await Join();
        // One fault in each deck: card 21 is not owned, card 2 stands in two places, and a name of
        // 25 letters is too long.
        foreach (UserDeckRequest deck in (UserDeckRequest[])[Deck(1, "Borrowed", 1, 2, 3, 4, 21), Deck(1, "Twice", 1, 2, 0, 0, 2), Deck(1, new string('a', 25), 1, 0, 0, 0, 0)])
        {
            await player.Call(Endpoints.PutUserDeckAPI, deck, player.Id, 1);
            Assert.Equal(400, player.LastStatus);
        }

        await player.Call(Endpoints.PostUserDeckAPI, Deck(11, "Eleventh", 1, 2, 3, 4, 5), player.Id, 11);
        Assert.Equal(404, player.LastStatus);
        // Neither the three refused changes nor the eleventh deck left a trace.
        Assert.Equal(["Deck 01", "Deck 02"], (await player.Data()).userDecks!.Select(deck => deck.name));
    }

    [Fact]
    public async Task The_main_deck_always_exists()
    {
        TestPlayer player = await Join();
        await player.Call(Endpoints.PatchUserMainDeckAPI, new() { userGamedata = new() { deck = 3 } }, player.Id);
        Assert.Equal(404, player.LastStatus);

        UserDataAll changed = (await player.Call(Endpoints.DeleteUserDeckAPI, null, player.Id, 1))!.updatedResources!;
        // Deleting the main deck moves the choice to deck 2. That one is then the last, and
        // deleting it is refused.
        Assert.Equal(2, changed.user!.userGamedata!.deck);
        await player.Call(Endpoints.DeleteUserDeckAPI, null, player.Id, 2);
        Assert.Equal(400, player.LastStatus);

        await player.Call(Endpoints.PostUserDeckAPI, Deck(1, "Back", 1, 2, 3, 4, 5), player.Id, 1);
        await player.Call(Endpoints.PatchUserMainDeckAPI, new() { userGamedata = new() { deck = 1 } }, player.Id);
        Assert.Equal(1, (await player.Data()).user!.userGamedata!.deck);

        // Deck 2 is sent without cards and deck 3 with one, so when main deck 1 goes, the choice
        // must pass over 2 and fall on 3.
        await player.Call(Endpoints.PutUserDeckAPI, Deck(2, "Nobody", 0, 0, 0, 0, 0), player.Id, 2);
        await player.Call(Endpoints.PostUserDeckAPI, Deck(3, "Somebody", 1, 0, 0, 0, 0), player.Id, 3);
        await player.Call(Endpoints.DeleteUserDeckAPI, null, player.Id, 1);
        Assert.Equal(3, (await player.Data()).user!.userGamedata!.deck);
    }
}
