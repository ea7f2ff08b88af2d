namespace Velmo;

/// <summary>The options as the last check opens them.</summary>
public sealed class OptionDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<OptionDialog>()?.Setup(OptionDialog.Page.Live);
}
