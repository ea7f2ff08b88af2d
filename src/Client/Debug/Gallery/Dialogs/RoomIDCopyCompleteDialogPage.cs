/*
 * Opens the dialog on a fixed number, passed as text so that its leading zeros stay.
 */
namespace Velmo;

/// <summary>A room's number.</summary>
public sealed class RoomIDCopyCompleteDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<RoomIDCopyCompleteDialog>()!.Setup("00742");
}
