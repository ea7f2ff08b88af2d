namespace Velmo;

/// <summary>Finds the strongest cards of five singers. What was asked for comes first; the rest fills the places that are left.</summary>
internal sealed class DeckSearch(RecommendUnitType unit, RecommendAttributeType attribute)
{
    private const int MAX_DECK_NUMBER = 5;

    /// <summary>How many of the strongest are looked at in each pass.</summary>
    private const int GET_NUMBER = 50;

    private readonly List<int> resultCards = new(MAX_DECK_NUMBER);
    private readonly HashSet<int> resultCharacters = [];
    private readonly UnitType visited = TextUtility.StringToEnum<UnitType>($"{unit}");

    /// <summary>Which cards may fill the deck, pass by pass.</summary>
    private Func<RecommendData, bool>[] Passes => (unit, attribute) switch
    {
        (RecommendUnitType.recommend, RecommendAttributeType.recommend) => [static _ => true],
        (RecommendUnitType.recommend, _) => [HasAttribute, card => !HasAttribute(card)],
        (_, RecommendAttributeType.recommend) => [IsOfUnit, card => card.Unit != unit],
        _ => [card => IsOfUnit(card) && HasAttribute(card), HasAttribute, IsOfUnit, static _ => true],
    };

    /// <param name="candidates">Of equally strong ones the first is taken.</param>
    /// <param name="leaderCardId">Who leads in any case; 0 for the strongest.</param>
    /// <returns>At most five cards, the leader first.</returns>
    public IReadOnlyList<int> Find(RecommendData[] candidates, int leaderCardId)
    {
        if (Array.Find(candidates, card => card.CardId == leaderCardId) is { CardId: not 0 } leader) SetResultData([leader]);
        RecommendData[] strongest = [.. candidates.OrderByDescending(static card => card.TotalPower)];
        foreach (Func<RecommendData, bool> isWanted in Passes) SetResultData(strongest.Where(isWanted).Take(GET_NUMBER));
        return resultCards;
    }

    private void SetResultData(IEnumerable<RecommendData> datas)
    {
        foreach (RecommendData card in datas)
            if (resultCards.Count < MAX_DECK_NUMBER && resultCharacters.Add(card.CharacterId)) resultCards.Add(card.CardId);
    }

    private bool IsOfUnit(RecommendData card) => card.Unit == unit || card.SupportUnit == visited;

    private bool HasAttribute(RecommendData card) => card.Attribute == attribute;
}
