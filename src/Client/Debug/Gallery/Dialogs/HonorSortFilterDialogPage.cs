/*
 * Opens the title sorting dialog with HonorSortKey.Get passed as the sort key.
 */
namespace Velmo;

/// <summary>The order of titles.</summary>
public sealed class HonorSortFilterDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<HonorSortFilterDialog>()!.Setup(HonorSortKey.Get);
}
