namespace Velmo;

/// <summary>What is missing before something can be bought.</summary>
public sealed class AreaShopLockDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<AreaShopLockDialog>()!.Setup(ShopOffers.Thing.MasterAreaItem, ShopOffers.PictureOf(ShopOffers.Thing), ShopOffers.Thing.MasterShopItem.releaseConditionId);
}
