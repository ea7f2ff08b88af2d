/*
 * Holds what creating and joining a private room have in common: the controller's callbacks and
 * the dialog shown while connecting. A derived class calls ListenToController before its request
 * and hands its waiting dialog to ShowConnecting. Success, failure and a lost line each close that
 * dialog first; cancelling destroys the controller.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>What both ways into a room of one's own share: while the room is on its way another dialog says so, and every end of that closes it.</summary>
public abstract class PrivateRoomDialogBase : Common2ButtonDialog
{
    private DialogBase? connectingDialog;

    protected static MultiLiveMatchingController Controller => MultiLiveMatchingController.Instance;

    protected static ScreenManager Manager => ScreenManager.Instance;

    public override void OnClickCancel()
    {
        DestroyController();
        base.OnClickCancel();
    }

    protected virtual void ListenToController()
    {
        // Clears what another screen or an earlier try has set, so callbacks of a derived class
        // must be added after this call.
        Controller.ClearCallbacks();
        Controller.OnMatchingFailed = OnMatchingFailed;
        Controller.OnJoinRoom = OnJoinRoom;
        Controller.OnErrorDisconnected = OnErrorDisconnected;
    }

    protected abstract void OnMatchingFailed(MatchingErrorReason reason);

    protected void ShowConnecting(DialogBase? dialog) => connectingDialog = dialog;

    protected void CloseConnecting()
    {
        connectingDialog.OrNone()?.Close();
        // Forgotten at once, so a second call has nothing to close.
        connectingDialog = null;
    }

    protected void OnCancelConnectDialog()
    {
        DestroyController();
        Close();
    }

    /// <summary>
    /// The action decides what becomes of this dialog: Close ends it with the message, null leaves
    /// it open for another try.
    /// </summary>
    protected void TellFailure(string messageKey, Action? onClickOK)
    {
        CloseConnecting();
        Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ROOM", messageKey, "WORD_OK", onClickOK);
    }

    private static void DestroyController()
    {
        if (MultiLiveMatchingController.ExistsInstance) Controller.Destroy();
    }

    private void OnJoinRoom()
    {
        CloseConnecting();
        // OkCallback is the action given when the dialog was shown; it runs on joining, not on the
        // click on OK.
        CallAndClose(OkCallback);
    }

    private void OnErrorDisconnected(MultiplayCallbackInfo info)
    {
        CloseConnecting();
        MultiLiveUtility.ShowErrorDisconnectedDialog(Close, info.ErrorInfo.MessageKey);
    }
}
