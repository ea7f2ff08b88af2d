/*
 * Announces an area item that has become available, with its thumbnail, its name and the area of
 * the shop that offers it. The notice form of Setup unpacks its content and calls the other one.
 */
namespace Velmo;

/// <summary>Something new can be put up in the town.</summary>
public sealed class UnlockAreaItemDialog : NoticeDialog
{
    private static readonly Vector2 ThumbnailSize = new(210);

    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText itemText = null!;
    [Part] private readonly CustomText placeText = null!;

    /// <summary>
    /// Content must hold exactly this pair of item and shop offer, otherwise the cast throws.
    /// </summary>
    public override void Setup(Notice notice)
    {
        (MasterAreaItem thing, MasterShopItem offer) = ((MasterAreaItem, MasterShopItem))notice.Content;
        Setup(thing, offer);
    }

    public void Setup(MasterAreaItem areaitem, MasterShopItem shopItem)
    {
        var resource = new UserResource(areaitem.id, UserResource.RESOURCE_TYPE_AREAITEM, 1, 1);
        UserResourceFactory.CreateThumbnail(resource, thumbnailRoot, UIPartsThumbnail.Size.L, default)?.SetSizeDelta(ThumbnailSize);
        itemText.Content = areaitem.name ?? "";
        MasterDataManager master = MasterDataManager.Instance;
        // The area is found by way of the shop. If either is missing, the place text stays
        // untouched.
        if (master.GetMasterShop(shopItem.shopId) is { } shop && master.GetMasterArea(shop.areaId) is { } area)
            placeText.Content = string.Format(WordingManager.Get("MSG_UNLOCK_AREAITEM"), area.name);
    }
}
