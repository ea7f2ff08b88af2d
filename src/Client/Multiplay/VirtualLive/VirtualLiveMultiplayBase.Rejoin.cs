/*
 * Brings the player back after a lost connection, in two separate ways. During the lobby or the
 * concert, LookForRoom keeps the player's place and starts the Rejoin routine, which asks for the
 * room again and again until it is inside or the time is up. In the step ComeBack, the remembered
 * room is tried by RetryComeBack in stages, first as a rejoin and then as a plain join. Failed
 * joins arrive in GiveUpAfter, which picks the next move, and a final loss ends in
 * ShowDisconnectErrorDialog and LeaveAfterDisconnect. The chat has a search of its own.
 */
using System.Collections;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Multiplay;

/// <summary>The way back when the line is lost, and what follows when there is none.</summary>
public abstract partial class VirtualLiveMultiplayBase
{
    /// <summary>The room keeps a place for a minute.</summary>
    private const double RejoinTime = 59;

    /// <summary>
    /// Seconds before the first try, between later tries, and between tries for the chat.
    /// </summary>
    private const double FirstWait = 0.5, NextWait = 1, ChatWait = 5;

    /// <summary>
    /// Where the player stood and how they came. Cards and avatar are not kept, as
    /// CreatePlayerPropaties makes them again.
    /// </summary>
    private static readonly string[] keptKeys = [STATUS_FLAG, POSITION_INDEX, PLACE, LOBBY_STATUS, JOIN_ROUTE];

    /// <summary>
    /// Static because the routine runs on the manager and not on this component, and only one may
    /// run at a time.
    /// </summary>
    private static Routine? chatRejoin;

    private readonly PropertyTable kept = [];
    private ReconnectDialog? reconnectDialog;
    /// <summary>
    /// Not null exactly while a search counts as running, so every way out of the search has to
    /// clear it.
    /// </summary>
    private Routine? rejoin;
    /// <summary>
    /// Set by JoinAnew and used up by SettleAnew.
    /// </summary>
    private bool isNewcomer;

    /// <summary>The line is lost, and the game looks for it.</summary>
    public bool IsComingBack => rejoin is not null;

    /// <summary>Tells that the room is lost for good, and leads out.</summary>
    public void LeaveAfterDisconnect()
    {
        StopRejoin();
        StopRejoinChatRoom();
        // Has to come before Destroy, which clears this callback.
        OnDisconnectExit?.Invoke();
        Destroy(deleteStorageCache: true);
    }

    partial void ComeBackAfter(MultiplayCallbackInfo info)
    {
        // A disconnect asked for by either side's logic starts no search, nor does one that comes
        // after the error is shown.
        if (CurrentStep == MatchingStep.DisconnectError || info.ErrorInfo.DisconnectCause is (int)DisconnectCause.DisconnectByServerLogic or (int)DisconnectCause.DisconnectByClientLogic) return;
        switch (CurrentStep)
        {
            case MatchingStep.SearchRoom or MatchingStep.GeneratePrivateNumber:
                OnError?.Invoke(info);
                break;
            // A further loss during a running search matches no case, and the routine simply goes
            // on. The search starts before the callback, so listeners already find IsComingBack
            // true.
            case MatchingStep.VirtualLiveLobbyMatching or MatchingStep.VirtualLive or MatchingStep.VirtualLiveFinish when rejoin is null:
                LookForRoom();
                OnDisconnect?.Invoke(info);
                break;
            case MatchingStep.ComeBack:
                RetryComeBack(info);
                break;
        }
    }

    partial void GiveUpAfter(MultiplayCallbackInfo info)
    {
        // The stages of ComeBack come before the result codes. Otherwise a missing room ends the
        // search at once, and a lost place leads to a fresh join. Any other code does nothing
        // here, and the routine tries again.
        if (CurrentStep == MatchingStep.ComeBack) RetryComeBack(info);
        else if (info.ErrorInfo.ResultCode == RoomCode.Missing) ShowDisconnectErrorDialog();
        else if (info.ErrorInfo.ResultCode == RoomCode.NoPlace && IsComingBack) JoinAnew();
    }

    partial void StopRejoin()
    {
        reconnectDialog.OrNone()?.Close();
        reconnectDialog = null;
        StopRoutine(rejoin);
        rejoin = null;
    }

    partial void ShowDisconnectErrorDialog()
    {
        if (CurrentStep == MatchingStep.DisconnectError) return;
        // Set before Disconnect, so that ComeBackAfter ignores the loss caused here and a second
        // call shows no second dialog.
        CurrentStep = MatchingStep.DisconnectError;
        StopRejoin();
        StopRejoinChatRoom();
        Disconnect();
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
            "WORD_DISCONNECT", "MSG_DISCONNECT_LEFT_ROOM", "WORD_OK", LeaveAfterDisconnect, DialogSize.Small, DisplayLayerType.Layer_Overlay);
    }

    partial void JoinRoomComeBack(MultiplayCallbackInfo info)
    {
        VirtualLiveStorageCache record = VirtualLiveStorageCache.LoadFromStorage();
        switch (ComeBackStatus)
        {
            // The condition covers all three patterns: Failed ends here with or without a name,
            // the other two only when no room is remembered. With a name they fall through to
            // their own cases below.
            case ComeBackStep.Failed or ComeBackStep.Rejoin or ComeBackStep.DirectJoin when string.IsNullOrEmpty(record.RoomName) || ComeBackStatus == ComeBackStep.Failed:
                OnComeBackCallBack?.Invoke(false);
                break;
            case ComeBackStep.Rejoin:
                Manager.RejoinRoom(record.RoomName);
                break;
            case ComeBackStep.DirectJoin:
                Manager.JoinRoom(record.RoomName);
                break;
        }
    }

    partial void EnterAfterComeBack()
    {
        VirtualLiveStorageCache record = VirtualLiveStorageCache.LoadFromStorage();
        (ComeBackStatus, roomEnterType, joinRoute) = (ComeBackStep.Success, RoomEnterType, record.JoinRoute);
        // The remembered seat is taken only if nobody else has it: a free 3 stays 3, while a taken
        // 3 or a -1 leads to SearchSeat.
        Enter(IsFree(record.PositionIndex) ? record.PositionIndex : SearchSeat(), new() { [JOIN_ROUTE] = joinRoute });
        OnComeBackCallBack?.Invoke(true);
    }

    /// <summary>Each stage gets one try.</summary>
    private void RetryComeBack(MultiplayCallbackInfo info)
    {
        // Rejoin becomes DirectJoin, and anything else becomes Failed. The status has to change
        // first, because JoinRoomComeBack acts on it.
        ComeBackStatus = ComeBackStatus == ComeBackStep.Rejoin ? ComeBackStep.DirectJoin : ComeBackStep.Failed;
        JoinRoomComeBack(info);
    }

    /// <summary>For whoever arrives without a room: the line was lost while the scene changed, and nobody was there to hear of it.</summary>
    /// <returns>Whether a room is remembered.</returns>
    protected bool LookForLastRoom()
    {
        // Also kept in the field, since JoinAnew joins by that name.
        chachedRoomName = VirtualLiveStorageCache.LoadFromStorage().RoomName ?? "";
        if (chachedRoomName.Length == 0) return false;
        LookForRoom();
        return true;
    }

    private void LookForRoom()
    {
        // Before the routine, because JoinAnew later overwrites these properties.
        KeepPlace();
        rejoin = StartRoutine(Rejoin());
    }

    /// <summary>Whoever comes back stands where they stood.</summary>
    private void KeepPlace()
    {
        kept.Clear();
        foreach (string key in keptKeys)
            if (Manager.MyPlayer.Properties.TryGetValue(key, out object? value)) kept[key] = value;
    }

    /// <summary>The place was kept no longer, but the room is still there.</summary>
    private void JoinAnew()
    {
        // Plain values first, then the kept ones over them: the seat goes from -1 back to, say, 3.
        // The other order would lose the place.
        CreatePlayerPropaties();
        if (kept.Count > 0) Publish(kept);
        isNewcomer = true;
        Manager.JoinRoom(chachedRoomName);
    }

    /// <summary>Somebody else may sit there by now, and nobody has kept one's avatar.</summary>
    private void SettleAnew()
    {
        // Without a seat the index is -1, which is never free, so a seat is searched then too.
        if (!IsFree(MyPositionIndex)) Publish(new() { [POSITION_INDEX] = SearchSeat() });
        if (isNewcomer) OnEnteredAnew?.Invoke();
        isNewcomer = false;
    }

    /// <summary>A change of scene takes the dialog away, and may leave nowhere to show it for a while.</summary>
    private void ShowReconnectDialog()
    {
        // Called every frame by Rejoin, so it does nothing while the dialog lives. The button
        // gives up the search.
        if (reconnectDialog.IsAlive() || !ScreenManager.ExistsInstance) return;
        reconnectDialog = ScreenManager.Instance.Show1ButtonDialog<ReconnectDialog>(ShowDisconnectErrorDialog);
        reconnectDialog?.Setup(enableCancel: true).Forget();
    }

    /// <summary>
    /// One's own seat counts as free, a negative one never.
    /// </summary>
    private static bool IsFree(int seat) => seat >= 0 && !Players.Any(it => !it.IsLocal && SeatOf(it) == seat);

    private IEnumerator Rejoin()
    {
        double start = Time.RealtimeSinceStartup;
        for (double wait = FirstWait; !Manager.InRoom; wait = NextWait)
        {
            // Waits frame by frame and stops early once inside. Tries come at about 0.5, 1.5, 2.5
            // seconds and so on; the last is near 58.5, as the check after the next wait finds
            // more than 59.
            for (double until = Time.RealtimeSinceStartup + wait; Time.RealtimeSinceStartup < until && !Manager.InRoom;)
            {
                ShowReconnectDialog();
                yield return null;
            }

            if (Manager.InRoom) break;
            if (Time.RealtimeSinceStartup - start > RejoinTime)
            {
                // Cleared first, so that StopRejoin, called by the dialog below, does not stop the
                // routine it is called from.
                rejoin = null;
                ShowDisconnectErrorDialog();
                yield break;
            }

            Manager.RejoinRoom();
        }

        rejoin = null;
    }

    /// <summary>Looks for the chat again every few seconds, also while scenes change.</summary>
    protected void ComeBackToChat()
    {
        // Makes HasLine false at once, so nothing is relayed until ConnectChat switches it on
        // again.
        Manager.EnableChat = false;
        bool isInside = CurrentStep is MatchingStep.VirtualLiveLobbyMatching or MatchingStep.VirtualLive or MatchingStep.VirtualLiveFinish;
        if (isInside && !Manager.Chat.IsSafeDisconnect && chatRejoin is null) chatRejoin = Manager.StartRoutine(RejoinChatChannel());
    }

    protected static void StopRejoinChatRoom()
    {
        if (MultiplayManager.ExistsInstance) Manager.StopRoutine(chatRejoin);
        // Cleared even without a manager, or ComeBackToChat would never start another search.
        chatRejoin = null;
    }

    private IEnumerator RejoinChatChannel()
    {
        // The manager runs this routine, so it has to notice by itself that this component is
        // gone. Both conditions are asked again after the wait, as either may have changed.
        while (this.IsAlive() && !Manager.Chat.IsConnected)
        {
            for (double until = Time.RealtimeSinceStartup + ChatWait; Time.RealtimeSinceStartup < until;) yield return null;
            if (this.IsAlive() && !Manager.Chat.IsConnected) ConnectChat();
        }

        chatRejoin = null;
    }
}
