namespace Velmo;

/// <summary>A member of the deck that has played, and its way to the next level.</summary>
public sealed class LiveResultDeckCardExp : LiveResultExpCounter
{
    [Part] private readonly DeckCardView deckCardView = null!;
    private CardDeckCutOutViewDataBase? viewData;

    /// <summary>Stays away when the player has no such card.</summary>
    public void Setup(int cardId, UpdateExpResult? result)
    {
        viewData = new CardDeckCutOutViewDataBase(cardId, deckIndex: 1, memberIndex: 1);
        SceneObject.SetActive(viewData.ExistsCard());
        if (!viewData.ExistsCard()) return;
        deckCardView.Setup(viewData, null, null);
        deckCardView.UpdateLeaderDisplay();
        deckCardView.EnableToutch = false;
        Setup(MasterLevel.LEVEL_TYPE_CARD, CardUtility.GetCardLvMax(viewData.MasterCard?.rarity ?? 0, viewData.IsTraining), result);
    }

    protected override void ShowLevel()
    {
        viewData!.Lv = LvNow;
        deckCardView.UpdateLvDisplay();
    }
}
