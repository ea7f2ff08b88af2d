namespace Velmo;

/// <summary>A high level of something in the town, and its price.</summary>
public sealed class AreaShopDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<AreaShopDetailDialog>()!.Setup(ShopOffers.Thing, ShopOffers.PictureOf(ShopOffers.Thing));
}
