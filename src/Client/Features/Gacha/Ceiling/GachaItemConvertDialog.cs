/*
 * Sets the quantity a ceiling item had before its conversion beside the summed quantity of what
 * came out of it, with the item's picture and a message naming both.
 */
namespace Velmo;

/// <summary>Tells what the ceiling items of a draw that is over have become.</summary>
public sealed class GachaItemConvertDialog : Common1ButtonDialog
{
    [Part] private readonly UIPartsNumberChanger numberChanger = null!;
    [Part] private readonly UITextureLoader beforeItemImage = null!;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void Setup(UserConvertedGachaCeilItem converted)
    {
        UserResource[] gained = converted.convertedUserResources ?? [];
        MasterGachaCeilItem? item = Master.GetMasterGachaCeilItem(converted.gachaCeilItemId);
        // Gains of 3 and 2 show as 5; a null list shows 0.
        numberChanger.SetUp(converted.beforeQuantity, gained.Sum(static it => it.quantity));
        beforeItemImage.Load(AssetBundleNames.GetGachaItemThumbnailName(), item?.assetbundleName ?? "");
        // The first gain alone picks the message. If it is not the heart piece, the wording stays
        // untouched and an error is logged.
        int resourceId = gained is [var first, ..] ? first.resourceId : 0;
        if (resourceId == MasterMaterial.HEART_PIECE && Master.GetMasterMaterial(resourceId) is { } material)
            MessageBodyText?.SetWordingText("MSG_CONVERT_MESSAGE", item?.name, material.name);
        else LogUtility.LogError("マスターピースのリソースIDではない. resourceId.{0}", resourceId);
    }
}
