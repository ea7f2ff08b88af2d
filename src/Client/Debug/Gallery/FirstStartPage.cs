/*
 * Opens the dialogs of a first start in a single pass, without waiting for an answer between them.
 * The web view's example text is set before the first dialog opens and taken back when the page is
 * destroyed.
 */
namespace Velmo;

/// <summary>All that a first start may ask, one under the other: each OK shows the next.</summary>
public sealed class FirstStartPage : DialogPage
{
    /// <summary>
    /// The example is static and would otherwise outlive the page.
    /// </summary>
    protected override void OnDestroyed() => CustomWebView.Example = null;

    protected override void Open(ScreenManager manager)
    {
        CustomWebView.Example = "<h1>Rules of the house</h1><p>Be kind to the people you meet.</p>";
        manager.Show1ButtonDialog<StartAppWaitingDialog>()?.SetText("MSG_STARTAPP_LOGIN");
        manager.Show2ButtonDialog<AdditionalDownloadConfirmDialog>()
            ?.Setup("48.2", "MSG_DOWNLOAD_CONFIRM_SIZE");
        manager.Show1ButtonDialog<InputNameDialog>();
        manager.Show2ButtonDialog<RuleAcceptDialog>();
        manager.Show1ButtonDialog<TitleMaintenanceDialog>();
        manager.Show1ButtonDialog<NotationDialog>();
        manager.Show1ButtonDialog<TitleMenuDialog>();
        manager.Show1ButtonDialog<DefaultMusicSelectDialog>();
    }
}
