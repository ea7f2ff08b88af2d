namespace Velmo;

/// <summary>Something new for the town, and its price.</summary>
public sealed class AreaShopPurchasePage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<AreaShopDetailDialog>()!.Setup(ShopOffers.NewThing, ShopOffers.PictureOf(ShopOffers.NewThing));
}
