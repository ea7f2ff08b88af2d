/*
 * Shows the wearing result for the shared outfit, with the unit of the outfit's own character.
 */
namespace Velmo;

/// <summary>Somebody in new clothes.</summary>
public sealed class CostumeShopWearResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<CostumeShopWearResultDialog>()!.Setup(ShopOffers.Outfit, ShopOffers.Outfit.Character.UnitType);
}
