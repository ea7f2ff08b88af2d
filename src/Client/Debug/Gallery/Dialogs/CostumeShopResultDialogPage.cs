namespace Velmo;

/// <summary>An outfit that was just sewn.</summary>
public sealed class CostumeShopResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<CostumeShopResultDialog>()!.Setup(ShopOffers.Outfit.CostumeShopItem, ShopOffers.Outfit.Costume3DMain);
}
