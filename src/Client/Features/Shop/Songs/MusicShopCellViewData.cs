namespace Velmo;

/// <summary>A song that is on sale, or was.</summary>
public sealed record MusicShopCellViewData(MasterMusicAll MusicAll, int ShopId, MasterShopItem MasterShopItem, UserShopItem? UserData)
    : ShopCellViewData(ShopId, MasterShopItem, UserData)
{
    /// <summary>How many song cards it costs; none when it takes something else.</summary>
    public int? Price => MasterShopItem.costs?.FirstOrDefault(static it =>
        it.cost is { resourceType: UserResource.RESOURCE_TYPE_MATERIAL, resourceId: MasterMaterial.SONG_CARD })?.cost!.quantity;
}
