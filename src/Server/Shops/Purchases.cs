namespace Velmo.Server;

/// <summary>Sells what the shops of the town have: songs, voices, stamps and things to put up.</summary>
internal static class Purchases
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.OnPaying(Endpoints.PostUserShopAPI, static call => Sell(call, isUpgrade: false));
        routes.OnPaying(Endpoints.PutUserShopAPI, static call => Sell(call, isUpgrade: true));
    }

    private static UserShopResponse Sell(ApiCall call, bool isUpgrade)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        (int shop, long id) = ((int)call.Id("shopId"), call.Id("shopItemId"));
        MasterShopItem item = tables.shopItems!.GetValueOrDefault(shop, []).FirstOrDefault(row => row.id == id) ?? throw Refusal.NotFound("item");
        UserShopItem? own = call.Player.Data.userShops!.FirstOrDefault(own => own.shopId == shop)?.userShopItems?.FirstOrDefault(own => own.shopItemId == id);
        if (own?.status != UserShopItem.STATUS_SALE || !item.IsOnSale(call.Now)) throw Refusal.BadRequest("This is not on sale");
        if (!call.Progress.HasMet(item.releaseConditionId)) throw Refusal.BadRequest("This is not open yet");

        UserResource[] goods = Boxes.Open(tables, MasterResourceBox.PURPOSE_SHOP_ITEM, item.resourceBoxId);
        foreach (UserResource thing in goods) CheckLevel(call, thing, isUpgrade);
        call.Belongings.Pay((item.costs ?? []).Select(static cost => cost.cost!));
        // A voice, say, for a song that the player does not have.
        if (!goods.All(call.Belongings.Give)) throw Refusal.BadRequest("There is no place for this yet");
        own.status = UserShopItem.STATUS_SOLD_OUT;
        if (!isUpgrade && goods is [var first, ..])
        {
            if (MissionOf(first) is { } mission) call.Progress.Count(mission);
            if (first.resourceType == UserResource.RESOURCE_TYPE_AREAITEM) call.Town.ShowUse(first.resourceId);
        }

        return new UserShopResponse();
    }

    /// <summary>Those that ask to buy such a thing.</summary>
    private static string? MissionOf(UserResource thing) => thing.resourceType switch
    {
        UserResource.RESOURCE_TYPE_AREAITEM => MasterBeginnerMission.BUY_AREA_ITEM,
        UserResource.RESOURCE_TYPE_MUSIC => MasterBeginnerMission.BUY_MUSIC,
        _ => null,
    };

    /// <summary>Things of the town are bought at their first level and then upgraded one by one. The level of an offer is the one that it gives.</summary>
    private static void CheckLevel(ApiCall call, UserResource thing, bool isUpgrade)
    {
        int level = thing.resourceType == UserResource.RESOURCE_TYPE_AREAITEM ? Shelves.LevelOf(thing.resourceId, call.Player.Data) : 0;
        if (isUpgrade != level > 0 || (isUpgrade && thing.resourceLevel != level + 1)) throw Refusal.BadRequest("Another level comes next");
    }
}
