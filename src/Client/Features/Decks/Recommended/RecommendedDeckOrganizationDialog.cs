namespace Velmo;

/// <summary>Lets the game build a deck. It looks for the cards beside the game, which goes on as smoothly as before.</summary>
public sealed class RecommendedDeckOrganizationDialog : Common2ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup unitGroup = null!;
    [Part] private readonly CustomIndexToggleGroup attributeGroup = null!;
    [Part] private readonly CustomToggle leader = null!;
    private Action<IReadOnlyCollection<int>>? onCardChangeAction;
    private int leaderCardId;

    /// <param name="cardId">Who leads the deck; 0 for nobody.</param>
    /// <param name="onCardChangeAction">Told the cards that were found, the leader first.</param>
    public void Setup(int cardId, Action<IReadOnlyCollection<int>> onCardChangeAction)
    {
        (leaderCardId, this.onCardChangeAction) = (cardId, onCardChangeAction);
        leader.Enabled = cardId > 0;
        unitGroup.InitializeSelectIndex((int)RecommendUnitType.recommend);
        attributeGroup.InitializeSelectIndex((int)RecommendAttributeType.recommend);
    }

    public override void OnClickOK()
    {
        if (!IsLeaving && positiveButton.Enabled) Search().Forget();
    }

    /// <summary>Whoever cancels meanwhile hears nothing more of it.</summary>
    private async Task Search()
    {
        positiveButton.Enabled = false;
        try
        {
            var cards = new OwnedCards();
            var search = new DeckSearch((RecommendUnitType)unitGroup.SelectedIndex, (RecommendAttributeType)attributeGroup.SelectedIndex);
            int kept = leader.IsOn ? leaderCardId : 0;
            IReadOnlyList<int> found = await OtherThreads.Do(() => search.Find(cards.Weigh(), kept));
            if (this.IsAlive()) CallAndClose(() => onCardChangeAction?.Invoke(found));
        }
        finally
        {
            if (this.IsAlive()) positiveButton.Enabled = true;
        }
    }
}
