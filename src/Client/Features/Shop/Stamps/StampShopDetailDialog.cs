/*
 * Shows the texture handed over by the cell and passes the stamp to Offer together with what the
 * price row returns for its costs.
 */
namespace Velmo;

/// <summary>Asks before a stamp is bought.</summary>
public sealed class StampShopDetailDialog : ShopPurchaseDialogBase
{
    [Part] private readonly CustomRawImage itemImage = null!;
    [Part] private readonly UserResourcePriceRow price = null!;

    protected override AfterErrorDetectionType OnFailure => AfterErrorDetectionType.RetryCancel;

    public void Setup(StampShopCellViewData item, Texture? texture)
    {
        itemImage.Texture = texture;
        // A missing cost list counts as an empty one.
        Offer(item, price.Setup((item.MasterShopItem.costs ?? []).Select(static it => it.cost!)));
    }
}
