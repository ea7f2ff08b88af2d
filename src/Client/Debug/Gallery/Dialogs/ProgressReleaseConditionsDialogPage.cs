namespace Velmo;

/// <summary>How much is missing to unlock something.</summary>
public sealed class ProgressReleaseConditionsDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager
        .Show1ButtonDialog<ProgressReleaseConditionsDialog>()!
        .Setup("Clear ten songs on Hard", 3, 10);
}
