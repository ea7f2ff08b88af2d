namespace Velmo;

/// <summary>What a slow start is waiting for.</summary>
public sealed class StartAppWaitingDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        StartAppWaitingDialog dialog = manager.Show1ButtonDialog<StartAppWaitingDialog>()!;
        dialog.SetText("MSG_STARTAPP_LOGIN");
        dialog.Show();
    }
}
