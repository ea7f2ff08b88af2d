namespace Velmo.Server;

internal static class DeckCards
{
    /// <summary>The cards of a deck, without its empty places.</summary>
    public static IEnumerable<int> Cards(this UserDeck deck) =>
        ((int[])[deck.member1, deck.member2, deck.member3, deck.member4, deck.member5]).Where(card => card != 0);
}
