/*
 * Opens the dialog on the stamp and the picture that ShopOffers provides, so both must match.
 */
namespace Velmo;

/// <summary>A stamp and its price.</summary>
public sealed class StampShopDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<StampShopDetailDialog>()!.Setup(ShopOffers.Stamp, ShopOffers.StampPicture);
}
