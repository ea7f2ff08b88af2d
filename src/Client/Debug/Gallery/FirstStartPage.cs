namespace Velmo;

/// <summary>All that a first start may ask, one under the other: each OK shows the next.</summary>
public sealed class FirstStartPage : DialogPage
{
    protected override void OnDestroyed() => CustomWebView.Example = null;

    protected override void Open(ScreenManager manager)
    {
        CustomWebView.Example = "<h1>Rules of the house</h1><p>Be kind to the people you meet.</p>";
        manager.Show1ButtonDialog<StartAppWaitingDialog>(DialogType.StartAppWaitingDialog, null)?.SetText("MSG_STARTAPP_LOGIN");
        manager.Show2ButtonDialog<AdditionalDownloadConfirmDialog>(DialogType.AdditionalDownloadConfirmDialog, null, null)
            ?.Setup("48.2", "MSG_DOWNLOAD_CONFIRM_SIZE");
        manager.Show1ButtonDialog<InputNameDialog>(DialogType.InputNameDialog, null);
        manager.Show2ButtonDialog<RuleAcceptDialog>(DialogType.RuleAcceptDialog, null, null);
        manager.Show1ButtonDialog<TitleMaintenanceDialog>(DialogType.TitleMaintenanceDialog, null);
        manager.Show1ButtonDialog<NotationDialog>(DialogType.NotationDialog, null);
        manager.Show1ButtonDialog<TitleMenuDialog>(DialogType.TitleMenuDialog, null);
        manager.Show1ButtonDialog<DefaultMusicSelectDialog>(DialogType.DefaultMusicSelectDialog, null);
    }
}
