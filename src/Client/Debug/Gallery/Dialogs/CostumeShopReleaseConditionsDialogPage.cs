/*
 * Shows the release condition of the locked outfit from ShopOffers.
 */
namespace Velmo;

/// <summary>A design that is not open yet.</summary>
public sealed class CostumeShopReleaseConditionsDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        MasterCostume3DShopItem item = ShopOffers.LockedOutfit.CostumeShopItem;
        // The sentence belongs to the condition that the item points to, so an id without a record
        // fails here.
        manager.Show1ButtonDialog<CostumeShopReleaseConditionsDialog>()!.Setup(item.name!, MasterDataManager.Instance.GetMasterReleaseCondition(item.releaseConditionId)!.sentence!, item);
    }
}
