namespace Velmo;

/// <summary>What a slow start is waiting for.</summary>
public sealed class StartAppWaitingDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<StartAppWaitingDialog>()!.SetText("MSG_STARTAPP_LOGIN");
}
