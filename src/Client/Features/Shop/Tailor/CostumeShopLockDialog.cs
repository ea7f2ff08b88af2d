/*
 * Shows the outfit's thumbnails, the name of the costume part it is given and the sentence of the
 * item's release condition.
 */
namespace Velmo;

/// <summary>How the player gets a design in a certain colour.</summary>
public sealed class CostumeShopLockDialog : Common1ButtonDialog
{
    [Part] private readonly OutfitThumbnails outfit = null!;
    [Part] private readonly CustomText costumeNameText = null!;
    [Part] private readonly CustomText releaseConditionText = null!;

    public void Setup(MasterCostume3DShopItem item, MasterCostume3D costume3D)
    {
        costumeNameText.Content = costume3D.name ?? "";
        // A condition that is not found in the master data leaves the text empty.
        releaseConditionText.Content = MasterDataManager.Instance.GetMasterReleaseCondition(item.releaseConditionId)?.sentence ?? "";
        outfit.Setup(item.bodyCostume3dId, item.headCostume3dId);
    }
}
