/*
 * A dialog with the icon, level and effect sentence of one area item, filled by AreaItemSetup
 * after the dialog has been opened.
 */
namespace Velmo;

/// <summary>Tells what something in the town does for the player's cards.</summary>
public sealed class InventoryItemDetailDialog : Common1ButtonDialog
{
    [Part] private readonly UIPartsIcon icon = null!;
    [Part] private readonly CustomText levelText = null!;
    [Part] private readonly CustomText effectText = null!;

    public void AreaItemSetup(MasterAreaItemLevel effect)
    {
        // Only the id decides the icon here: the resource carries 1 in place of the real level,
        // which is written below it.
        icon.Setup(
            new UserResource(effect.areaItemId, UserResource.RESOURCE_TYPE_AREAITEM, 1, 1),
            MasterDataManager.Instance.GetMasterAreaItem(effect.areaItemId)?.name, UIPartsIcon.IconSetting.InventoryAreaItemSetting);
        levelText.Content = $"Lv.{effect.level}";
        // An effect without a sentence leaves the text empty.
        effectText.Content = effect.sentence ?? "";
    }
}
