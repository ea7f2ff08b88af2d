/*
 * Fills one row of the inventory's town list from the effect of an area item at its present level.
 * The name comes from the master tables, the figure from the effect's rate, and the target view
 * shows whom it helps.
 */
namespace Velmo;

/// <summary>Something that the player has put up in the town, and whom it helps.</summary>
public sealed class InventoryAreaItemCell : ListViewItem
{
    [Part] private readonly UIPartsItemThumbnail icon = null!;
    [Part] private readonly CustomText itemName = null!;
    [Part] private readonly CustomText level = null!;
    [Part] private readonly CustomText param = null!;
    [Part] private readonly AreaItemTargetView target = null!;

    public void Setup(MasterAreaItemLevel effect)
    {
        icon.SetUp(new UserResource(effect.areaItemId, UserResource.RESOURCE_TYPE_AREAITEM, effect.level, 1));
        // The row has its own button, so the thumbnail takes no taps.
        icon.Interactable = icon.VisibleInnerText = false;
        // An id that the tables do not know leaves the name empty.
        itemName.Content = MasterDataManager.Instance.GetMasterAreaItem(effect.areaItemId)?.name ?? "";
        level.Content = $"Lv.{effect.level}";
        param.Content = EffectText.Of(CardUtility.GetAreaItemRate(effect));
        target.Show(effect);
    }
}
