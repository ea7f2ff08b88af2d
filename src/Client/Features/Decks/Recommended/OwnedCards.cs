namespace Velmo;

/// <summary>
/// The player's cards and all that makes them strong, as they are now. Weighing them takes a while and may happen beside the game: a reply that
/// comes meanwhile brings new records and leaves these alone.
/// </summary>
internal sealed class OwnedCards
{
    private readonly UserCard[] cards = [.. User.CardList?.userCards ?? []];
    private readonly Dictionary<int, UserCharacter> characters = new(User.CharacterMap ?? []);
    private readonly List<MasterAreaItemLevel> effects = [.. User.AreaItemEffectList ?? []];
    private readonly MasterCard[] mainDeck = [.. DeckUtility.GetMainDeckCards()];

    /// <summary>Many cards have the same.</summary>
    private readonly Dictionary<(int Singer, string? Attribute, string? Visited), List<LiveDeckMemberBuff>> buffsOf = [];

    private readonly MasterDataManager master = MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    /// <summary>In the order in which the player got them. Cards that this game does not know are left out.</summary>
    public RecommendData[] Weigh() => [.. cards.Select(Weigh).OfType<RecommendData>()];

    private RecommendData? Weigh(UserCard card)
    {
        if (master.GetMasterCard(card.cardId) is not { } row || master.GetMasterGameCharacter(row.characterId) is not { } singer) return null;
        if (!buffsOf.TryGetValue((singer.id, row.attr, row.supportUnit), out List<LiveDeckMemberBuff>? buffs))
            buffsOf[(singer.id, row.attr, row.supportUnit)] = buffs = CardUtility.GetAreaItemBuffList(row, singer, effects, mainDeck);
        int rank = characters.GetValueOrDefault(singer.id)?.characterRank ?? 0;
        int power = CardUtility.SumOfParameters(parameter =>
        {
            int own = CardUtility.GetTotalPowerBy(row, card, parameter);
            return own + CardUtility.GetAreaItemPowerBy(own, buffs, parameter) + CardUtility.GetCharacterRankBonusPowerBy(singer.id, rank, own, parameter);
        });
        return new RecommendData(
            row.id, singer.id, TextUtility.StringToEnum<RecommendUnitType>(singer.unit), TextUtility.StringToEnum<RecommendAttributeType>(row.attr),
            TextUtility.StringToEnum<UnitType>(row.supportUnit), power);
    }
}
