/*
 * Opens the dialog on the area item and the shop item of one and the same offer,
 * ShopOffers.NewThing.
 */
namespace Velmo;

/// <summary>Something new on a stall.</summary>
public sealed class UnlockAreaItemDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<UnlockAreaItemDialog>()!.Setup(ShopOffers.NewThing.MasterAreaItem, ShopOffers.NewThing.MasterShopItem);
}
