namespace Velmo;

/// <summary>Asks before a download later on.</summary>
public sealed class AdditionalDownloadConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<AdditionalDownloadConfirmDialog>()!.Setup("48.2", "MSG_DOWNLOAD_CONFIRM_SIZE");
}
