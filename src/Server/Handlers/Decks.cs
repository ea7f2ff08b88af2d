/*
 * Creates, changes and deletes a player's decks, and moves the mark of the main deck. Each write
 * builds a new userDecks array from Without, which leaves one number out, so Save can replace a
 * deck and Delete can drop it by the same means. The main deck is only a number in Gamedata.deck,
 * and Delete and SetMain both see to it that a deck with this number exists. Find is the shared
 * lookup and refuses a number that the player has no deck for.
 */
namespace Velmo.Server;

/// <summary>Keeps the decks as the player has put them together.</summary>
internal static class Decks
{
    private const int Most = 10, LongestName = 24;

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PostUserDeckAPI, Save);
        routes.On(Endpoints.PutUserDeckAPI, Save);
        routes.On(Endpoints.DeleteUserDeckAPI, Delete);
    }

    /// <summary>Creating and changing are one: a call that is sent again finds what the first one has left.</summary>
    private static UserDeckResponse Save(ApiCall call, UserDeckRequest request)
    {
        Player player = call.Player;
        long number = call.Id("deckId");
        // Checked while still a long, so the cast to int further down loses nothing.
        if (number is < 1 or > Most) throw Refusal.NotFound("deck");
        Profiles.CheckLength(request.name, LongestName);

        // Card 0 joins the player's own, so that an empty place passes the test below.
        HashSet<int> own = [0, .. player.Data.userCards!.Select(card => card.cardId)];
        int[] wanted = [request.leader, request.member1, request.member2, request.member3, request.member4, request.member5];
        if (!wanted.All(own.Contains)) throw Refusal.BadRequest("A card of this deck is not the player's");
        // The leader at index 0 is cut off, because a leader who is also a member would count
        // twice. Characters 5, 7 and 5 give two distinct values out of three, and the deck is
        // refused.
        int[] singers = [.. wanted[1..].Where(static card => card != 0).Select(card => call.Content.Lookup.cards!.GetValueOrDefault(card)?.characterId ?? 0)];
        if (singers.Distinct().Count() < singers.Length) throw Refusal.BadRequest("Nobody sings beside themselves");

        var deck = new UserDeck
        {
            userId = player.Id,
            deckId = (int)number,
            name = request.name,
            leader = request.leader,
            member1 = request.member1,
            member2 = request.member2,
            member3 = request.member3,
            member4 = request.member4,
            member5 = request.member5,
        };
        player.Data.userDecks = [.. Without(player, deck.deckId).Append(deck).OrderBy(some => some.deckId)];
        return new UserDeckResponse();
    }

    /// <summary>Without the main deck the first of the others that has cards takes its place. The last deck stays.</summary>
    private static UserDeckResponse Delete(ApiCall call)
    {
        Player player = call.Player;
        // A number that no deck has removes nothing and still succeeds.
        UserDeck[] left = [.. Without(player, call.Id("deckId"))];
        if (left.Length == 0) throw Refusal.BadRequest("The last deck stays");
        player.Data.userDecks = left;
        // If deck 1 was the main one, 2 is empty and 3 has cards, 3 takes over. If 3 were empty
        // too, it would be 2, the first one left.
        if (!left.Any(deck => deck.deckId == player.Gamedata.deck)) player.Gamedata.deck = (left.FirstOrDefault(static deck => deck.Cards().Any()) ?? left[0]).deckId;
        return new UserDeckResponse();
    }

    public static UserMainDeckAPIResponse SetMain(ApiCall call, UserMainDeckAPIRequest request)
    {
        call.Player.Gamedata.deck = Find(call.Player.Data, request.userGamedata?.deck ?? 0).deckId;
        return new UserMainDeckAPIResponse();
    }

    public static UserDeck Find(UserDataAll data, int number) =>
        data.userDecks!.FirstOrDefault(deck => deck.deckId == number) ?? throw Refusal.NotFound("deck");

    private static IEnumerable<UserDeck> Without(Player player, long number) => player.Data.userDecks!.Where(deck => deck.deckId != number);
}
