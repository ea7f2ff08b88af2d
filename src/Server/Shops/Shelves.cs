namespace Velmo.Server;

/// <summary>What the shops of the town offer a player.</summary>
internal static class Shelves
{
    /// <summary>Songs, voices and stamps also come by other ways than their shop: it no longer offers what the player has.</summary>
    public static void TakeDownOwned(UserDataAll data, CachedMaserDataAll tables)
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
}
