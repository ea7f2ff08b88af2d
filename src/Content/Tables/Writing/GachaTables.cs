/*
 * Completes the gachas already in the book with the cards that they can give, and builds the
 * exchange where stamps are traded for cards. Write first has Check report mistakes in a gacha,
 * then lists its cards with their weights; afterwards Exchanges makes one summary for each stamp.
 * Cards, gachas and stamp items must be in book.Data beforehand, so CardTables.Write has to run
 * earlier. Check only reports: it changes no row.
 */
namespace Velmo.Content;

/// <summary>Which cards can be drawn, and what the stamps of a draw bring home.</summary>
internal static class GachaTables
{
    /// <summary>
    /// Weights in the list of a gacha: a featured card counts as much as four ordinary ones.
    /// </summary>
    private const int Ordinary = 10, Featured = 40;
    private const int ExchangePrice = 100;

    /// <summary>What is left of the stamps of a draw that is over.</summary>
    private static readonly Amount Leftover = new("material", 15);

    public static void Write(TableBook book)
    {
        // Runs on through all gachas, so that no two detail rows share a number.
        int id = 0;
        foreach (MasterGacha gacha in book.Data.gachas!)
        {
            Check(gacha, book);
            // A gacha without pickups may have null there; its cards then all weigh the same.
            int WeightOf(MasterCard card) => (gacha.gachaPickups ?? []).Any(pickup => pickup.cardId == card.id) ? Featured : Ordinary;
            // Cards of a rarity with rate 0 get no row. The list is built at once, so the counter
            // rises exactly once for each card that is kept.
            gacha.gachaDetails =
            [
                .. book.Data.cards!.Where(card => gacha.GetRarityRate(card.rarity) > 0)
                    .Select(card => new MasterGachaDetail { id = ++id, gachaId = gacha.id, cardId = card.id, weight = WeightOf(card) }),
            ];
        }

        // Put files the box under the stamp's own number, whereas Add, used for the exchanges,
        // hands back a number to store.
        foreach (MasterGachaCeilItem item in book.Data.gachaCeilItems!) book.Boxes.Put(MasterResourceBox.PURPOSE_CONVERT_GACHA_CEIL_EXCHANGE, item.id, Leftover);
        book.Data.gachaCeilExchangeSummaries = [.. book.Data.gachaCeilItems!.Select(item => Exchanges(item, book))];
    }

    /// <summary>Names what players would only notice when they draw.</summary>
    private static void Check(MasterGacha gacha, TableBook book)
    {
        // Summed as doubles and compared with a small tolerance, because fractions need not add up
        // to exactly 100. Rates of 50, 30, 15 and 4 make 99 and are reported.
        double sum = Enumerable.Range(1, 4).Sum(rarity => (double)gacha.GetRarityRate(rarity));
        if (Math.Abs(sum - 100) > 0.001) Fault(gacha, "rarity4Rate", FormattableString.Invariant($"the rates of the four rarities add up to {sum:0.###}, not to 100"));
        foreach (MasterGachaPickup pickup in gacha.gachaPickups ?? [])
        {
            // A pickup whose card is not found is passed over here, as there is no rarity to
            // check.
            MasterCard? card = book.Data.cards!.FirstOrDefault(card => card.id == pickup.cardId);
            if (card is not null && gacha.GetRarityRate(card.rarity) <= 0) Fault(pickup, "cardId", $"card {card.id} is shown but cannot be drawn: the rate of rarity {card.rarity} is 0");
        }

        // The pattern catches null as well as an empty list; the loop below then has nothing to
        // do.
        if (gacha.gachaBehaviors is not { Length: > 0 }) Fault(gacha, "gachaBehaviors", "there is no button to draw with");
        foreach (MasterGachaBehavior button in gacha.gachaBehaviors ?? [])
        {
            if (button.costResourceQuantity <= 0) Fault(button, "pays", "this button has no price");
            if (button.spinCount <= 0) Fault(button, "spinCount", "this button draws no card");
        }

        // Pickups and buttons are looked up under "gachas" too, like the gacha they belong to, so
        // that a fault points to the place where its row was written.
        void Fault(object row, string column, string fault) => book.Faults.Add(book.Origins.Of(row, "gachas", column), fault);
    }

    /// <summary>
    /// Offers every card of rarity 4, whether or not this gacha can give it. The exchange opens
    /// with the gacha and closes when the leftover stamps start to be converted.
    /// </summary>
    private static MasterGachaCeilExchangeSummary Exchanges(MasterGachaCeilItem item, TableBook book)
    {
        MasterGacha gacha = book.Need(
            book.Data.gachas!.FirstOrDefault(row => row.id == item.gachaId), book.Origins.Of(item, "gachaCeilItems", "gachaId"), $"gacha {item.gachaId}");
        // An exchange and its cost must carry the same number, so both compute it alike: the third
        // card for item 7 is 7003. A thousand cards fit before the numbers of the next item begin.
        return new MasterGachaCeilExchangeSummary
        {
            id = item.id,
            gachaId = item.gachaId,
            assetbundleName = "common",
            startAt = gacha.startAt,
            endAt = item.convertStartAt,
            gachaCeilExchanges =
            [
                .. book.Data.cards!.Where(card => card.rarity == 4).Select((card, i) => new MasterGachaCeilExchange
                {
                    id = (item.id * 1000) + i + 1,
                    gachaCeilExchangeSummaryId = item.id,
                    seq = i + 1,
                    resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_GACHA_CEIL_EXCHANGE, new Amount("card", card.id)),
                    exchangeLimit = 5,
                    gachaCeilExchangeCost = new MasterGachaCeilExchangeCost
                    {
                        gachaCeilExchangeId = (item.id * 1000) + i + 1, gachaCeilItemId = item.id, quantity = ExchangePrice,
                    },
                }),
            ],
        };
    }
}
