/*
 * Opens the confirmation for recovering boosts with an item; the page passes it no data.
 */
namespace Velmo;

public sealed class BoostRecoveryMethodItemConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<BoostRecoveryMethodItemConfirmDialog>()!.Setup();
}
