/*
 * Opens the sort dialog with the fixed key Newest, not with one a player has chosen.
 */
namespace Velmo;

/// <summary>The order of stamps.</summary>
public sealed class StampShopSortDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<StampShopSortDialog>()!.Setup(StampShopSortKey.Newest);
}
