namespace Velmo.Server;

internal static class DeckCards
{
    /// <summary>The card in each place of a deck; 0 for an empty one.</summary>
    public static int[] Places(this UserDeck deck) => [deck.member1, deck.member2, deck.member3, deck.member4, deck.member5];

    public static IEnumerable<int> Cards(this UserDeck deck) => deck.Places().Where(card => card != 0);
}
