/*
 * Keeps the player waiting while VirtualLiveMatchingController finds or opens a room. Each Setup
 * method hands Search its request and an error handler. A join runs OnJoinRoomEvent and closes the
 * dialog with the connection kept; cancelling, or confirming an error, goes through OnClickCancel,
 * which gives the connection up.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The player waits for a place among the others. The button gives up.</summary>
public sealed class VirtualLiveMatchingDialog : Common2ButtonDialog
{
    [Part] private readonly SceneObject loadingContainer = null!;
    private VirtualLiveMatchingController? matchingController;
    private double begun;

    public Action? OnInterruption { get; set; }

    public Action? OnJoinRoomEvent { get; set; }

    public void SetupPublicMaching(int virtualLiveId, int virtualLiveScheduleId) => Search(
        it => it.StartPublicMaching(virtualLiveId, virtualLiveScheduleId, OnMatchingError), OnMatchingError);

    public void SetupPrivateRoomJoin(int inputRoomNumber) => Search(
        it => it.JoinPrivateRoom(VirtualLiveMultiplayBase.PrivateRoomBehaviour.Join, 0, 0, inputRoomNumber, OnJoinPrivateRoomError), OnJoinPrivateRoomError);

    public void SetupPrivateRoomCreate(int inputRoomNumber, int virtualLiveId, int scheduleId) => Search(
        it => it.JoinPrivateRoom(VirtualLiveMultiplayBase.PrivateRoomBehaviour.Create, virtualLiveId, scheduleId, inputRoomNumber, OnCreatePrivateRoomError), OnCreatePrivateRoomError);

    public override void OnClickOK()
    {
        OnInterruption?.Invoke();
        base.OnClickOK();
    }

    public override void OnClickCancel()
    {
        if (IsLeaving) return;
        matchingController.OrNone()?.Leave();
        base.OnClickCancel();
    }

    private void Search(Func<VirtualLiveMatchingController, Task> search, Action<MultiplayCallbackInfo?> onError)
    {
        // One button stays: its x offset is multiplied by 0 and its y by 1, so (120, 40) becomes
        // (0, 40).
        positiveButton.SceneObject.SetActive(false);
        ((RectTransform)negativeButton.Transform).AnchoredPosition *= new Vector2(0, 1);
        loadingContainer.SetActive(true);
        begun = Time.RealtimeSinceStartup;
        matchingController = VirtualLiveMatchingController.GetOrCreateInstance();
        if (matchingController is null)
        {
            // Without a controller there is nothing to wait for; null info leaves the handler's
            // own message.
            onError(null);
            return;
        }

        // Set before the search starts, so that no join goes unheard.
        matchingController.OnJoinRoom = OnJoinRoom;
        Search().Forget();

        async Task Search()
        {
            // Nobody awaits this task, so a failure is caught here and shown like a refused room.
            try
            {
                await search(matchingController);
            }
            catch (Exception exception)
            {
                LogUtility.LogException(exception);
                onError(null);
            }
        }
    }

    private async void OnJoinRoom()
    {
        await VirtualLiveUtility.LetRead(begun);
        // The player may have cancelled during the wait; then neither the event nor a second close
        // may follow.
        if (!this.IsAlive() || IsLeaving) return;
        Safely.Run(OnJoinRoomEvent);
        Close();
    }

    private void OnMatchingError(MultiplayCallbackInfo? info) => ShowError(info, "MSG_API_CLIENT_ERROR");

    private void OnJoinPrivateRoomError(MultiplayCallbackInfo? info) => ShowError(info, "MSG_MULTIPLAY_ERROR_NOTFOUND");

    private void OnCreatePrivateRoomError(MultiplayCallbackInfo? info) => ShowError(info, "MSG_MULTIPLAY_ERROR_CREATE_ROOM");

    private void ShowError(MultiplayCallbackInfo? info, string messageKey)
    {
        // An error that arrives after the dialog has begun to leave is ignored.
        if (!this.IsAlive() || IsLeaving) return;
        VirtualLiveRoomErrors.Show(info, "WORD_API_ERROR", messageKey, OnClickCancel);
    }
}
