namespace Velmo;

/// <summary>The first large download, with and without the additional voices.</summary>
public sealed class DownloadConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<DownloadConfirmDialog>()!.Setup();
}
