/*
 * Trades spare copies of cards for the contents of resource boxes, chosen by the card's rarity.
 * The request names how many copies stay, and the difference to what the player owns is what is
 * given away.
 */
namespace Velmo.Server;

/// <summary>Copies that a player does not need become materials.</summary>
internal static class CardCopies
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PutUserCardExchangeAPI, Exchange);

    /// <summary>The request tells what is to remain of each card.</summary>
    private static UserCardExchangeResponse Exchange(ApiCall call, UserCardExchangeRequest request)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        UserCard[] remaining = request.userCards ?? [];
        if (remaining.Length == 0 || remaining.DistinctBy(static left => left.cardId).Count() < remaining.Length)
            throw Refusal.BadRequest("Each card is named once");
        foreach (UserCard left in remaining)
        {
            UserCard own = call.Player.Data.userCards!.FirstOrDefault(own => own.cardId == left.cardId) ?? throw Refusal.NotFound("card");
            int given = own.duplicateCount - left.duplicateCount;
            // Zero may remain, but an unchanged count is refused. Cards named earlier may be
            // changed by then; that does no harm, as a refusal commits nothing and drops the
            // player from memory.
            if (left.duplicateCount < 0 || given <= 0) throw Refusal.BadRequest("Fewer copies remain than before, and never less than none");
            own.duplicateCount = left.duplicateCount;
            // With 5 copies owned and 2 to remain, 3 are given, so a gift of 10 in the box becomes
            // 30.
            foreach (MasterCardExchangeResource row in RowsFor(tables, own.cardId))
                call.Belongings.Give(Boxes.Open(tables, MasterResourceBox.PURPOSE_CARD_EXCHANGE_RESOURCE, row.resourceBoxId).Select(gift => gift.Times(given)));
        }

        return new UserCardExchangeResponse();
    }

    private static IEnumerable<MasterCardExchangeResource> RowsFor(CachedMaserDataAll tables, int card) =>
        tables.cardExchangeResources!.Where(row => row.cardRarity == tables.cards!.GetValueOrDefault(card)?.rarity);
}
