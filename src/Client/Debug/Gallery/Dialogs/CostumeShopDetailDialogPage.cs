namespace Velmo;

/// <summary>An outfit that costs two kinds of things.</summary>
public sealed class CostumeShopDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<CostumeShopDetailDialog>()!.Setup(ShopOffers.Outfit);
}
