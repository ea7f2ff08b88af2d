namespace Velmo;

/// <summary>Something for the town that is on sale.</summary>
/// <param name="MasterAreaItemLevel">The level that one gets.</param>
public sealed record AreaShopCellViewData(
    MasterAreaItem MasterAreaItem, MasterAreaItemLevel MasterAreaItemLevel, int ShopId, MasterShopItem MasterShopItem, UserShopItem? UserData)
    : ShopCellViewData(ShopId, MasterShopItem, UserData)
{
    /// <summary>It stands there already, and grows.</summary>
    public bool IsUpgrade => MasterAreaItemLevel.level > 1;

    public bool IsLocked => UserData?.status == UserShopItem.STATUS_FORBIDDEN;

    /// <summary>As "+1.5%".</summary>
    public string Effect => EffectText.Of(CardUtility.GetAreaItemRate(MasterAreaItemLevel));

    /// <summary>Everything on sale now, in the shop's own order.</summary>
    public static AreaShopCellViewData[] ListFrom(UserShop shop) =>
    [
        .. from own in shop.userShopItems ?? []
           let master = MasterDataManager.Instance
           let item = master.GetMasterShopItem(shop.shopId, own.shopItemId)
           where item is not null
           let goods = FindGoods(item)
           where goods is { resourceType: UserResource.RESOURCE_TYPE_AREAITEM }
           let thing = master.GetMasterAreaItem(goods.resourceId)
           let level = master.GetMasterAreaItemLevel(goods.resourceId)?.FirstOrDefault(row => row.level == own.level)
           where thing is not null && level is not null
           orderby item.seq
           select new AreaShopCellViewData(thing, level, shop.shopId, item, own),
    ];
}
