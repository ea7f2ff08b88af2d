namespace Velmo;

public sealed partial class ChallengeLiveFinalConfirmDeckView
{
    /// <summary>The deck of one character while it is edited.</summary>
    public sealed class DeckData(UserChallengeLiveSoloDeck deck)
    {
        public int CharacterId { get; } = deck.characterId;

        /// <summary>The leader, then four who support them; null is an empty place.</summary>
        public int?[] CardIds { get; } = PlacesOf(deck);

        public bool IsEmpty => Array.TrueForAll(CardIds, static card => card is null);

        /// <summary>The cards without empty places, the leader first.</summary>
        public int[] GetFilledCardIds() => [.. CardIds.OfType<int>()];

        public bool IsLeaderEdit() => CardIds[0] is not null;

        /// <summary>A card that plays already changes places with the one that was here.</summary>
        public void Place(int cardId, int slot)
        {
            int before = Array.IndexOf(CardIds, cardId);
            if (before >= 0) CardIds[before] = CardIds[slot];
            CardIds[slot] = cardId;
        }

        public UserChallengeLiveSoloDeck GetConvertedUserDeck() => new(CharacterId)
        {
            leader = CardIds[0], support1 = CardIds[1], support2 = CardIds[2], support3 = CardIds[3], support4 = CardIds[4],
        };

        /// <summary>Whether there is nothing to save.</summary>
        public bool IsSameUserDeck(UserChallengeLiveSoloDeck userDeck) =>
            userDeck.characterId == CharacterId && PlacesOf(userDeck).AsSpan().SequenceEqual(CardIds);

        public DeckView.DeckData ToDeckViewData() => new(
            new UserDeck
            {
                leader = CardIds[0] ?? 0, member1 = CardIds[0] ?? 0, member2 = CardIds[1] ?? 0, member3 = CardIds[2] ?? 0,
                member4 = CardIds[3] ?? 0, member5 = CardIds[4] ?? 0,
            }, deckIndex: 0);

        private static int?[] PlacesOf(UserChallengeLiveSoloDeck deck) =>
            Array.ConvertAll([deck.leader, deck.support1, deck.support2, deck.support3, deck.support4], static card => card is 0 ? null : card);
    }
}
