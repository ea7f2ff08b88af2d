namespace Velmo.Server;

/// <summary>What the shops of the town offer a player.</summary>
internal static class Shelves
{
    /// <summary>Puts out what the player can buy next, and takes down what they have.</summary>
    public static void Arrange(UserDataAll data, CachedMaserDataAll tables)
    {
        TakeDownOwned(data, tables);
        foreach (UserShop shop in data.userShops!) OfferNextLevels(shop, data, tables);
    }

    /// <summary>Songs, voices and stamps also come by other ways than their shop: it no longer offers what the player has.</summary>
    private static void TakeDownOwned(UserDataAll data, CachedMaserDataAll tables)
    {
        HashSet<(string?, int)> owned =
        [
            .. data.userMusics!.Select(static own => (UserResource.RESOURCE_TYPE_MUSIC, own.musicId)),
            .. data.userMusics!.SelectMany(static own => own.userMusicVocals ?? []).Select(static own => (UserResource.RESOURCE_TYPE_MUSIC_VOCAL, own.vocalId)),
            .. data.userStamps!.Select(static own => (UserResource.RESOURCE_TYPE_STAMP, own.stampId)),
        ];
        foreach (UserShop shop in data.userShops!)
        {
            IEnumerable<UserShopItem> needless =
                from item in tables.shopItems!.GetValueOrDefault(shop.shopId, [])
                join own in shop.userShopItems ?? [] on item.id equals own.shopItemId
                where own.status == UserShopItem.STATUS_SALE
                    && Boxes.Open(tables, MasterResourceBox.PURPOSE_SHOP_ITEM, item.resourceBoxId).Any(thing => owned.Contains((thing.resourceType, thing.resourceId)))
                select own;
            foreach (UserShopItem own in needless) own.status = UserShopItem.STATUS_SOLD_OUT;
        }
    }

    /// <summary>Of each thing of the town a shop has one offer: the level that comes next. The last one stays there, sold out.</summary>
    private static void OfferNextLevels(UserShop shop, UserDataAll data, CachedMaserDataAll tables)
    {
        MasterShopItem[] items = tables.shopItems!.GetValueOrDefault(shop.shopId, []);
        var levels = items
            .Select(item => (Item: item, Thing: Boxes.Open(tables, MasterResourceBox.PURPOSE_SHOP_ITEM, item.resourceBoxId).FirstOrDefault()))
            .Where(static offer => offer.Thing?.resourceType == UserResource.RESOURCE_TYPE_AREAITEM)
            .ToLookup(static offer => offer.Thing!.resourceId, static offer => (offer.Item, Level: offer.Thing!.resourceLevel));
        if (levels.Count == 0) return;

        HashSet<int> ofThings = [.. levels.SelectMany(static thing => thing).Select(static offer => offer.Item.id)];
        shop.userShopItems = [.. (shop.userShopItems ?? []).Where(own => !ofThings.Contains(own.shopItemId)), .. levels.Select(NextOf)];

        UserShopItem NextOf(IGrouping<int, (MasterShopItem Item, int Level)> thing)
        {
            int level = LevelOf(thing.Key, data);
            var offers = thing.OrderBy(static offer => offer.Level).ToArray();
            var next = offers.FirstOrDefault(offer => offer.Level > level, offers[^1]);
            return new UserShopItem
            {
                shopItemId = next.Item.id,
                level = next.Level,
                status = next.Level <= level ? UserShopItem.STATUS_SOLD_OUT
                    : Progress.HasMet(data, next.Item.releaseConditionId) ? UserShopItem.STATUS_SALE
                    : UserShopItem.STATUS_FORBIDDEN,
            };
        }
    }

    /// <returns>0 for a thing that the player does not have.</returns>
    public static int LevelOf(int areaItem, UserDataAll data) =>
        data.userAreas!.SelectMany(static area => area.areaItems ?? []).FirstOrDefault(own => own.areaItemId == areaItem)?.level ?? 0;
}
