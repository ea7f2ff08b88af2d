/*
 * Finds the scenes for each member of a party by matching pairs of characters from the tables with
 * the main decks of two different members. Draw looks up every deck once, then builds one list per
 * seat in the order given, so callers can index the result by seat. An empty seat has no cards and
 * gets an empty list.
 */
namespace Velmo.Server;

/// <summary>The scenes that cards of different players play together.</summary>
internal static class PartyCutins
{
    /// <summary>As often as one of a party can be praised.</summary>
    private const int MostOfOne = 5;

    /// <param name="party">0 for an empty seat.</param>
    public static List<MultiIngameCutin>[] Draw(ApiCall call, long[] party)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        (long Id, ILookup<int, int> Cards)[] members = [.. party.Select(id => (id, Cards(call, id)))];
        return [.. members.Select(member => (List<MultiIngameCutin>)
        [
            .. Scenes(member).Take(MostOfOne).Select((scene, index) =>
            {
                // Numbered from 1 after the cut, in order of priority.
                scene.seq = index + 1;
                return scene;
            }),
        ])];

        // A row works one way: the member needs characterId1 and the other characterId2. If A
        // holds the first and B the second, the scene goes to A's list, and to B's only if the
        // reverse also fits. One row can give several scenes, one per fitting partner.
        IEnumerable<MultiIngameCutin> Scenes((long Id, ILookup<int, int> Cards) member) =>
            from row in tables.ingameCutinCharacters!.Values.OrderByDescending(row => row.priority)
            where member.Cards.Contains(row.characterId1)
            from other in members
            where other.Id != member.Id && row.characterId2 is { } second && other.Cards.Contains(second)
            select new MultiIngameCutin
            {
                userId1 = member.Id, cardId1 = member.Cards[row.characterId1].First(),
                userId2 = other.Id, cardId2 = other.Cards[row.characterId2!.Value].First(),
                ingameCutinCharacterId = row.id,
            };
    }

    /// <summary>Of a player's main deck, by their characters.</summary>
    private static ILookup<int, int> Cards(ApiCall call, long id)
    {
        UserDataAll? player = id == 0 ? null : Player.Look(call.Ledger, id, nameof(UserDataAll.user), nameof(UserDataAll.userDecks));
        IEnumerable<int> deck = player?.userDecks?.FirstOrDefault(own => own.deckId == player.user!.userGamedata!.deck)?.Cards() ?? [];
        // Cards missing from the tables are dropped first, as looking up their character would
        // throw.
        return deck.Where(call.Content.Lookup.cards!.ContainsKey).ToLookup(card => call.Content.Lookup.cards![card].characterId);
    }
}
