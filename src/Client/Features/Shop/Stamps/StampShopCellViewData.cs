namespace Velmo;

/// <summary>A stamp that is on sale.</summary>
public sealed record StampShopCellViewData(MasterStamp MasterStamp, int ShopId, MasterShopItem MasterShopItem, UserShopItem? UserData)
    : ShopCellViewData(ShopId, MasterShopItem, UserData);
