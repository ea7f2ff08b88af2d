/*
 * Fills one cell of the item shelf from a ready-made Setting.
 */
namespace Velmo;

/// <summary>A thing on the shelf, with a label.</summary>
public sealed class InventoryCell : ListViewItem
{
    [Part] private readonly UIPartsItemThumbnail icon = null!;
    [Part] private readonly CustomText itemName = null!;
    [Part] private readonly CustomText num = null!;

    public void Setup(InventoryItemData.Setting setting)
    {
        icon.SetUp(setting.Resource);
        icon.Interactable = icon.VisibleInnerText = false;
        itemName.Content = setting.ItemName;
        // Digits are grouped as the current culture does it: 12345 may read 12,345.
        num.Content = $"{setting.Amount:N0}";
        // Things without a description cannot be tapped, so no empty dialog opens.
        this.GetComponent<CustomButton>()!.Interactable = setting.IsClick;
    }
}
