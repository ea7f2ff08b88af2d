namespace Velmo;

/// <summary>Something that a shop offers.</summary>
/// <param name="UserData">None where the player's record does not know it.</param>
public abstract record ShopCellViewData(int ShopId, MasterShopItem MasterShopItem, UserShopItem? UserData)
{
    /// <summary>The player has not seen it yet.</summary>
    public bool IsNew { get; set; }

    public bool IsOnSale => UserData?.status == UserShopItem.STATUS_SALE;

    public bool IsSoldOut => UserData?.status == UserShopItem.STATUS_SOLD_OUT;

    /// <summary>What one gets, if that can be had now. Only the first thing of a box counts.</summary>
    public static ResourceBoxDetail? FindGoods(MasterShopItem item) =>
        item.IsOnSale(TimeUtility.GetCurrentTimestamp())
        && MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_SHOP_ITEM, item.resourceBoxId) is { details: [var first, ..] }
            ? first
            : null;
}
