/*
 * Builds a canvas on first need and shows on it the dialogs for pausing, retrying, giving up,
 * continuing, waiting and errors. Each Show method goes through Canvas, which makes root and cover
 * together if no root is alive, then hands over the caller's callbacks and removes the dialog's
 * own cover. Initialize has to come before ShowConfirmContinueDialog, which reads the play mode.
 * Destroy drops the canvas, and the next Show method builds a new one.
 */
using System.Globalization;

namespace Velmo;

/// <summary>
/// Shows dialogs over a live, on a canvas that exists only as long as it is needed. Each dialog takes the place of the one before it, and
/// all share one cover: the live stays dark between two of them.
/// </summary>
public sealed class LiveOutUIController
{
    private const string PrefabPath = "Live/UI/LiveOutUI";

    private SceneObject? uiRootObject;
    /// <summary>
    /// Kept so that a second request to wait opens no second dialog, and so that closing can tell
    /// whether it is still up.
    /// </summary>
    private MultiLiveWaitingDialog? waitingDialog;
    private LivePlayMode livePlayMode;

    /// <summary>
    /// Asks whether the object still lives, not just whether the field is set, since it can be
    /// destroyed while the field still points to it.
    /// </summary>
    public bool ExistsInstance => uiRootObject.IsAlive();

    /// <summary>
    /// Reading this has a side effect: it creates the canvas. Code that only wants to know whether
    /// there is one has to ask ExistsInstance.
    /// </summary>
    private ScreenManager Canvas
    {
        get
        {
            if (!ExistsInstance)
            {
                uiRootObject = Templates.Create(PrefabPath);
                SceneObject? ground = ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI);
                // Made only along with a new root, so dialogs that follow each other on one canvas
                // do not darken the live twice.
                Templates.Create("UIPartsFillCover", ground).GetComponent<UIPartsFillCover>()!.FillColor = ColorUtility.BLACK_ALPHA_HALF;
            }

            return uiRootObject!.GetComponent<ScreenManager>()!;
        }
    }

    public void Initialize(LivePlayMode playMode) => livePlayMode = playMode;

    public void Destroy()
    {
        uiRootObject.OrNone()?.Destroy();
        uiRootObject = null;
    }

    public void ShowPauseDialog(Action onClickResume, Action onClickCancel, Action onClickRetry)
    {
        LivePauseDialog? dialog = Canvas.Show2ButtonDialog<LivePauseDialog>(onClickResume, onClickCancel);
        // The base dialog takes two callbacks; the third way out, retry, is added here.
        dialog?.Setup(onClickRetry);
        dialog?.DestroyCover();
    }

    /// <summary>How notes are caught.</summary>
    public void ShowTutorialDialog(Action onFinished)
    {
        LiveTutorialDialog? dialog = Canvas.Show2ButtonDialog<LiveTutorialDialog>();
        dialog?.Setup(onFinished);
        dialog?.DestroyCover();
    }

    public void ShowSkipDialog(Action onClickOK, Action onClickCancel) =>
        Ask("WORD_LIVE_SKIP_TITLE", "MSG_LIVE_SKIP_BODY", "WORD_OK", "WORD_CANCEL", onClickOK, onClickCancel);

    public void ShowConfirmRetryDialog(Action onClickOK, Action onClickCancel) =>
        Ask("WORD_RETRY", "MSG_PAUSE_LIVE_RETRY", "WORD_RETRY", "WORD_CANCEL", onClickOK, onClickCancel);

    public void ShowConfirmRetireDialog(Action onClickOK, Action onClickCancel) =>
        Ask("WORD_ABORT", "MSG_PAUSE_LIVE_ABORT", "WORD_ABORT", "WORD_CANCEL", onClickOK, onClickCancel);

    /// <summary>
    /// Here OK returns to the video and cancel breaks it off.
    /// </summary>
    public void ShowMusicVideoPauseDialog(Action onClickOK, Action onClickCancel) =>
        Ask("WORD_PAUSE", "MSG_PAUSE_MV", "WORD_RETURN_MV", "WORD_BREAK", onClickOK, onClickCancel);

    /// <summary>Names the price of going on.</summary>
    public void ShowFailedDialog(Action onClickOK, Action onClickCancel)
    {
        // No body key is given, because the message contains the price and has to be formatted
        // below.
        Common2ButtonDialog? dialog = Ask("WORD_LIVE_FAILED2", "", "WORD_CONTINUE", "WORD_ABORT", onClickOK, onClickCancel);
        dialog?.LeaveByClickAlone();
        if (dialog?.MessageBodyText is { } body)
            body.Content = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_LIVE_FAILED"), LiveContinueDialog.Cost);
    }

    public void ShowConfirmContinueDialog(Action onClickOK, Action onClickCancel)
    {
        LiveContinueDialog? dialog = Canvas.Show2ButtonDialog<LiveContinueDialog>(
            "WORD_CONTINUE", "", "WORD_CONTINUE", "WORD_CANCEL", onClickOK, onClickCancel, DialogSize.Small);
        // The mode decides which live is paid for, free or challenge.
        dialog?.Setup(livePlayMode);
        dialog?.DestroyCover();
    }

    /// <summary>The live cannot be played.</summary>
    public void ShowLoadFailedDialog(string messageKey, Action onClickOK) => Canvas.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_ERROR", messageKey, "WORD_OK", onClickOK, DialogSize.Small)?.DestroyCover();

    /// <summary>Not everybody of the party is here yet.</summary>
    public void ShowMultiLiveWaitingDialog()
    {
        if (waitingDialog.IsAlive()) return;
        waitingDialog = Canvas.Show1ButtonDialog<MultiLiveWaitingDialog>();
        waitingDialog?.DestroyCover();
    }

    public void CloseMultiLiveWaitingDialog()
    {
        // Takes down the whole canvas, not the dialog alone, so that the live is no longer
        // covered. If the waiting dialog is already gone, a canvas that shows something else
        // stays.
        if (waitingDialog.IsAlive()) Destroy();
    }

    /// <summary>The player is out of the party.</summary>
    public void ShowDisconnectDialog(Action onClickOK) => Canvas.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_DISCONNECT", "MSG_MULTIPLAY_ERROR_DISCONNECT_HOME", "WORD_OK", onClickOK, DialogSize.Small)?.DestroyCover();

    /// <summary>
    /// Title, body and button labels are wording keys, not finished texts. The dialog is returned
    /// for callers that change it further, as ShowFailedDialog does.
    /// </summary>
    private Common2ButtonDialog? Ask(string title, string body, string ok, string cancel, Action onClickOK, Action onClickCancel)
    {
        Common2ButtonDialog? dialog = Canvas.Show2ButtonDialog<Common2ButtonDialog>(
            title, body, ok, cancel, onClickOK, onClickCancel, DialogSize.Small);
        dialog?.DestroyCover();
        return dialog;
    }
}
