namespace Velmo;

/// <summary>A stamp that was just bought.</summary>
public sealed class StampShopResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<StampShopResultDialog>()!.Setup(ShopOffers.StampPicture);
}
