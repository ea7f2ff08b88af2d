/*
 * Opens the tutorial dialog with an empty callback, so nothing follows from it here.
 */
namespace Velmo;

/// <summary>How to catch notes.</summary>
public sealed class LiveTutorialDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<LiveTutorialDialog>()!.Setup(static () => { });
}
