namespace Velmo;

/// <summary>What copies of cards are worth.</summary>
public static class CopyExchange
{
    /// <summary>How many of each material the copies bring. Each stands for one copy, so a card may be there several times.</summary>
    public static Dictionary<int, int> GetGains(IEnumerable<UserCard> copies)
    {
        var gains = new Dictionary<int, int> { [MasterMaterial.HEART_PIECE] = 0, [MasterMaterial.SINGING_HEART] = 0 };
        MasterDataManager master = MasterDataManager.Instance;
        foreach (var same in copies.GroupBy(card => master.GetMasterCard(card.cardId)?.rarity))
        {
            foreach (MasterCardExchangeResource row in master.GetMasterCardExchangeResources() ?? [])
            {
                if (row.cardRarity != same.Key
                    || master.GetMasterResourceBox(MasterResourceBox.PURPOSE_CARD_EXCHANGE_RESOURCE, row.resourceBoxId) is not { details: [var gift, ..] }) continue;
                gains[gift.resourceId] = gains.GetValueOrDefault(gift.resourceId) + same.Count() * gift.resourceQuantity;
            }
        }

        return gains;
    }

    /// <summary>Names each card once, with the copies that remain.</summary>
    public static UserCardExchangeRequest ToRequest(IEnumerable<UserCard> copies) => new()
    {
        userCards = [.. copies.GroupBy(static card => card.cardId).Select(static same => same.First().WithCopies(same.First().duplicateCount - same.Count()))],
    };
}
