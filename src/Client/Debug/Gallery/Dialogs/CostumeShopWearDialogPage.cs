namespace Velmo;

/// <summary>An outfit that was just sewn.</summary>
public sealed class CostumeShopWearDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<CostumeShopWearDialog>()!.Setup(ShopOffers.Outfit, ShopOffers.Outfit.Character.UnitType);
}
