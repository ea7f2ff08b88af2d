/*
 * Sells one offer of a virtual shop for the currency that the request names. Sell needs both the
 * offer in the tables and the player's own entry for it on sale, then takes the price that PriceOf
 * finds, gives the goods, marks the entry sold out and fills the shops again.
 */
namespace Velmo.Server;

/// <summary>Sells what avatars wear, hold and do.</summary>
internal static class VirtualShops
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PostUserVirtualShopAPI, Sell);

    private static UserVirtualShopResponse Sell(ApiCall call)
    {
        (long shop, long id) = (call.Id("virtualShopId"), call.Id("virtualShopItemId"));
        UserDataAll data = call.Player.Data;
        MasterVirtualShopItem offer = call.Content.Lookup.virtualShopItems!.Values.FirstOrDefault(row => row.id == id && row.virtualShopId == shop) ?? throw Refusal.NotFound("offer");
        UserVirtualShopItem? own = data.userVirtualShops!.FirstOrDefault(own => own.virtualShopId == shop)?.userVirtualShopItems?.FirstOrDefault(own => own.virtualShopItemId == id);
        // A player without an entry for this offer is refused here as well, since a missing status
        // is not the one for sale.
        if (own?.status != UserVirtualShopItem.STATUS_SALE || !TimeUtility.IsWithinTime(call.Now, offer.startAt, offer.endAt)) throw Refusal.BadRequest("This is not on sale");

        UserResource[] goods = Boxes.Open(call.Content.Lookup, MasterResourceBox.PURPOSE_VIRTUAL_SHOP_ITEM, offer.resourceBoxId);
        call.Belongings.Pay([PriceOf(offer, call.Query("costResourceType")?.ToLowerInvariant())]);
        // The length is checked apart because All is true for an empty box.
        if (goods.Length == 0 || !goods.All(call.Belongings.Give)) throw Refusal.BadRequest("There is nothing in it");
        own.status = UserVirtualShopItem.STATUS_SOLD_OUT;
        NewPlayer.FillVirtualShops(data, call.Content.Tables); // The same may lie there a second time.
        return new UserVirtualShopResponse { userResources = goods };
    }

    /// <summary>Where bought jewels are asked for, nothing else pays.</summary>
    private static UserResource PriceOf(MasterVirtualShopItem offer, string? currency)
    {
        // An offer with 100 paid jewels and 300 jewels costs 100 in paid jewels and is refused for
        // jewels. An unknown or missing currency, or one without a price, gives null and is
        // refused before anything is paid.
        int? cost = currency switch
        {
            UserResource.RESOURCE_TYPE_PAID_JEWEL => offer.costPaidJewel,
            UserResource.RESOURCE_TYPE_VIRTUAL_COIN when offer.costPaidJewel is null => offer.costVirtualCoin,
            UserResource.RESOURCE_TYPE_JEWEL when offer.costPaidJewel is null => offer.costJewel,
            _ => null,
        };
        return new UserResource(0, currency, 0, cost ?? throw Refusal.BadRequest("This is not paid for so"));
    }
}
