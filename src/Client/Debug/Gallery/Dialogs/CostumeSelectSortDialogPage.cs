/*
 * Opens the costume sorting dialog with rarity passed as the sort key.
 */
namespace Velmo;

/// <summary>The order of costumes.</summary>
public sealed class CostumeSelectSortDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<CostumeSelectSortDialog>()!.Setup(CostumeSortKey.Rarity);
}
