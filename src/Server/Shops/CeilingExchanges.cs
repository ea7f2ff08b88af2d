/*
 * Lets players trade ceiling items for the contents of a resource box. The ids of a request are
 * handled one after the other: each offer is looked up, checked for its time and for what is left,
 * paid, counted down and then opened. What all of them gave goes back in one list.
 */
namespace Velmo.Server;

/// <summary>Gives what many draws have added up to.</summary>
internal static class CeilingExchanges
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PutUserGachaCeilExchangeAPI, Exchange);

    private static UserGachaCeilExchangeResponse Exchange(ApiCall call, UserGachaCeilExchangeRequest request)
    {
        if (request.gachaCeilExchangeIds is not { Length: > 0 } wanted) throw Refusal.BadRequest("Nothing was chosen");
        return new UserGachaCeilExchangeResponse { obtainUserResources = [.. wanted.SelectMany(id => Exchange(call, id))] };
    }

    /// <summary>
    /// An id that is named twice comes through here twice, and pays and counts down each time.
    /// </summary>
    private static UserResource[] Exchange(ApiCall call, int id)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        (MasterGachaCeilExchangeSummary list, MasterGachaCeilExchange offer) = tables.gachaCeilExchangeSummaries!.Values
            .SelectMany(static list => list.gachaCeilExchanges ?? [], static (list, offer) => (list, offer))
            .FirstOrDefault(it => it.offer.id == id);
        // When nothing matches, list and offer are both null, so this check must come before list
        // is read.
        if (offer?.gachaCeilExchangeCost is not { } cost) throw Refusal.NotFound("offer");
        // The start belongs to the time, the end does not.
        if (call.Now < list.startAt || call.Now >= list.endAt) throw Refusal.BadRequest("This exchange is closed");

        UserGachaCeilExchange own = Belongings.Own(ref call.Player.Data.userGachaCeilExchanges, own => own.gachaCeilExchangeId == id, () => new()
        {
            userId = call.Player.Id, gachaCeilExchangeId = id, exchangeRemaining = offer.exchangeLimit,
        });
        // A limit of 0 means no limit: nothing is counted and the status stays exchangeable. With
        // a limit of 3, the third exchange leaves 0 and sets not_exchangeable, and a fourth is
        // refused before it pays.
        bool isLimited = offer.exchangeLimit > 0;
        if (isLimited && own.exchangeRemaining <= 0) throw Refusal.BadRequest("Nothing of this is left");
        call.Belongings.Pay([new UserResource(cost.gachaCeilItemId, UserResource.RESOURCE_TYPE_GACHA_CEIL_ITEM, 0, cost.quantity)]);
        if (isLimited) own.exchangeRemaining--;
        own.exchangeStatus = (isLimited && own.exchangeRemaining == 0 ? ExchangeStatus.not_exchangeable : ExchangeStatus.exchangeable).ToString();
        return [.. Boxes.Open(tables, MasterResourceBox.PURPOSE_GACHA_CEIL_EXCHANGE, offer.resourceBoxId).SelectMany(gift => Give(call, gift))];
    }

    private static UserResource[] Give(ApiCall call, UserResource gift)
    {
        // Cards are handed over by Draws.Give alone, and the costumes that it reports follow the
        // card in the answer.
        if (gift.resourceType == UserResource.RESOURCE_TYPE_CARD) return [gift, .. Draws.Give(call, gift.resourceId).costume3d!];
        call.Belongings.Give(gift);
        return [gift];
    }
}
