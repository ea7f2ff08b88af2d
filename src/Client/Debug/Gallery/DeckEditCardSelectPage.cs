namespace Velmo;

/// <summary>The choice of a card for the second place of the main deck.</summary>
public sealed class DeckEditCardSelectPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        var decks = new DeckListView.DeckListData();
        DeckView.DeckData deck = decks.DeckDatas[decks.MainDeckIndex];
        Open(MenuScreenType.DeckEditCardSelect, new ScreenLayerDeckEditCardSelect.DataShip(deck.MemberDatas[1], deck, null, null));
    }
}
