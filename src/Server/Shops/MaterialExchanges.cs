/*
 * Trades materials under offers that may have a limit for each cycle. Exchange checks the count,
 * takes the costs, gives the content of the box and counts up, while Refill sets the count back
 * once a new cycle has begun. Exchange itself does not look at the cycle, so it relies on Refill
 * having run before. Both end in Count, which derives what the player is shown.
 */
namespace Velmo.Server;

/// <summary>Materials for other materials. Some offers are limited and come back each week or month.</summary>
internal static class MaterialExchanges
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PutUserMaterialExchangeAPI, Exchange);

    /// <summary>Fills up what has come back since the player's last visit.</summary>
    public static void Refill(Player player, CachedMaserDataAll tables, long now)
    {
        foreach (UserMaterialExchange own in player.Data.userMaterialExchanges!)
        {
            if (tables.materialExchanges?.GetValueOrDefault(own.materialExchangeId) is not { } offer) continue;
            // Cycles are compared, not the time that has passed, so an exchange shortly before a
            // cycle ends comes back as soon as the next begins. The total count stays.
            if (Calendar.CycleOf(offer.refreshCycle, own.refreshedAt) == Calendar.CycleOf(offer.refreshCycle, now)) continue;
            (own.exchangeCount, own.refreshedAt) = (0, now);
            Count(own, offer);
        }
    }

    private static SuiteUserCommonResponse Exchange(ApiCall call)
    {
        int id = (int)call.Id("materialExchangeId");
        MasterMaterialExchange offer = call.Content.Lookup.materialExchanges!.GetValueOrDefault(id) ?? throw Refusal.NotFound("offer");
        UserMaterialExchange own = Belongings.Own(ref call.Player.Data.userMaterialExchanges, own => own.materialExchangeId == id, () => new()
        {
            userId = call.Player.Id, materialExchangeId = id, refreshedAt = call.Now,
        });
        if (offer.exchangeLimit > 0 && own.exchangeCount >= offer.exchangeLimit) throw Refusal.BadRequest("Nothing of this is left");
        call.Belongings.Pay((offer.costs ?? []).Select(static cost => new UserResource(cost.resourceId, cost.resourceType!, 0, cost.quantity)));
        call.Belongings.Give(Boxes.Open(call.Content.Lookup, MasterResourceBox.PURPOSE_MATERIAL_EXCHANGE, offer.resourceBoxId));
        own.exchangeCount++;
        own.totalExchangeCount++;
        own.lastExchangedAt = call.Now;
        Count(own, offer);
        return new SuiteUserCommonResponse();
    }

    /// <summary>
    /// Must follow each change of exchangeCount, since both values derive from it. With a limit of
    /// 5, a count of 2 leaves 3 and a count of 5 closes the offer. With a limit of 0 the remainder
    /// is 0 too, yet the offer stays open.
    /// </summary>
    private static void Count(UserMaterialExchange own, MasterMaterialExchange offer)
    {
        own.exchangeRemaining = Math.Max(0, offer.exchangeLimit - own.exchangeCount);
        bool isOpen = offer.exchangeLimit == 0 || own.exchangeRemaining > 0;
        own.exchangeStatus = (isOpen ? ExchangeStatus.exchangeable : ExchangeStatus.not_exchangeable).ToString();
    }
}
