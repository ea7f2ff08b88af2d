namespace Velmo;

/// <summary>A colour that is not open yet.</summary>
public sealed class CostumeShopLockDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<CostumeShopLockDialog>()!.Setup(ShopOffers.LockedOutfit.CostumeShopItem, ShopOffers.LockedOutfit.Costume3DMain);
}
