namespace Velmo.Server;

/// <summary>Who comes out of a draw: first the rarity is decided by its rate, then the card by its weight.</summary>
/// <param name="dice">Gives a number from 0 up to, but not including, the one that it gets.</param>
internal sealed class DrawRule(MasterGacha gacha, CachedMaserDataAll tables, Func<int, int> dice)
{
    /// <summary>Rates are told in percent, down to thousandths.</summary>
    private const int Precision = 1000;

    private readonly ILookup<int, MasterGachaDetail> pool =
        gacha.gachaDetails!.Where(static row => row.weight > 0).ToLookup(row => tables.cards!.GetValueOrDefault(row.cardId)?.rarity ?? 0);

    /// <summary>The last card keeps what the others have left open of the promise.</summary>
    /// <param name="known">Cards that come only when no other of their rarity is left, and those that are drawn join them. None: each may come at any time.</param>
    public int[] Draw(MasterGachaBehavior way, HashSet<int>? known = null)
    {
        int promised = way.Type switch
        {
            GachaBehaviorEnum.over_rarity_3_once => 3,
            GachaBehaviorEnum.over_rarity_4_once when gacha.Type != GachaTypeEnum.beginner => 4,
            _ => 0,
        };
        var cards = new int[way.spinCount];
        bool isKept = promised == 0;
        for (int i = 0; i < cards.Length; i++)
        {
            int rarity = DrawRarity(isKept || i < cards.Length - 1 ? 0 : promised);
            isKept |= rarity >= promised;
            MasterGachaDetail[] unknown = [.. pool[rarity].Where(row => known?.Contains(row.cardId) != true)];
            cards[i] = Pick(unknown.Length > 0 ? unknown : pool[rarity], static row => row.weight).cardId;
            known?.Add(cards[i]);
        }

        return cards;
    }

    private int DrawRarity(int least)
    {
        int[] rarities = [.. pool.Select(static group => group.Key).Where(rarity => rarity >= least).Order()];
        int RateOf(int rarity) => (int)Math.Round(gacha.GetRarityRate(rarity) * Precision);
        // A promise holds also where its rarity has no rate of its own.
        return rarities.Any(rarity => RateOf(rarity) > 0) ? Pick(rarities, RateOf) : rarities.FirstOrDefault();
    }

    private T Pick<T>(IEnumerable<T> rows, Func<T, int> weightOf)
    {
        int left = dice(rows.Sum(weightOf));
        foreach (T row in rows)
        {
            left -= weightOf(row);
            if (left < 0) return row;
        }

        throw new InvalidOperationException("The dice show more than they have");
    }
}
