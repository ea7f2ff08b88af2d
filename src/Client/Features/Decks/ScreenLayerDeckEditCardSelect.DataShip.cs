namespace Velmo;

public sealed partial class ScreenLayerDeckEditCardSelect
{
    /// <summary>What the opener hands over.</summary>
    /// <param name="Data">The place to fill, with the card that is there.</param>
    /// <param name="OnClickCell">Called with each card that the player looks at.</param>
    /// <param name="OnClickDecide">Called with the card that the player takes.</param>
    public sealed record DataShip(
        CardDeckCutOutViewDataBase Data, DeckView.DeckData Deck, Action<CardDeckCutOutViewDataBase>? OnClickCell,
        Action<CardDeckCutOutViewDataBase>? OnClickDecide)
    {
        /// <summary>Only the cards of one character play a challenge live, several of them at once; 0 for any other deck.</summary>
        public int ChallegeLiveCharacterId { get; init; }

        public bool IsChallengeLive => ChallegeLiveCharacterId != 0;
    }
}
