/*
 * Fills a one-button dialog with the picture, the name and the sentence of the release condition
 * that still has to be met.
 */
namespace Velmo;

/// <summary>Tells what is missing before something for the town can be bought.</summary>
public sealed class AreaShopLockDialog : Common1ButtonDialog
{
    [Part] private readonly CustomRawImage itemImage = null!;
    [Part] private readonly CustomText unlockConditionText = null!;
    [Part] private readonly CustomText itemNameText = null!;

    public void Setup(MasterAreaItem masterAreaItem, Texture? texture, int releaseConditionId)
    {
        itemImage.Texture = texture;
        itemNameText.Content = masterAreaItem.name ?? "";
        // An unknown condition leaves the text empty.
        unlockConditionText.Content = MasterDataManager.Instance.GetMasterReleaseCondition(releaseConditionId)?.sentence ?? "";
    }
}
