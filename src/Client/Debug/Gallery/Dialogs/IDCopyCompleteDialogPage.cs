/*
 * Shows the copy notice for a fixed id of sixteen digits, not the player's own.
 */
namespace Velmo;

/// <summary>A long id.</summary>
public sealed class IDCopyCompleteDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<IDCopyCompleteDialog>()!.Setup("1234567890123456");
}
