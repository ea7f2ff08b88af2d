/*
 * Joins the room's events to this component: OnEnabled attaches the handlers to the manager and
 * OnDisabled takes them off again. Handlers turn a change of seat, place, membership or master
 * into the callbacks that listeners set, mostly by way of UpdateParty and OnPlayerChangePlace. A
 * clash of seats is settled here too, by each client for itself, through IsMySeatTaken and
 * MoveOver. The empty virtual methods are hooks for heirs.
 */
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Multiplay;

/// <summary>What the room tells.</summary>
public abstract partial class VirtualLiveMultiplayBase
{
    /// <summary>By somebody who came before. Their choice may be heard before one's own, which counts only when it comes back from the room.</summary>
    private static bool IsMySeatTaken => SeatOf(Manager.MyPlayer) is >= 0 and int seat && Players.Any(it => it.ActorNumber < Manager.MyPlayer.ActorNumber && SeatOf(it) == seat);

    /// <summary>Call the base when you override it.</summary>
    protected override void OnEnabled()
    {
        Manager.EventOnConnected += OnConnected;
        Manager.EventOnJoinedRoom += OnJoinedRoom;
        Manager.EventOnJoinRandomFailed += OnJoinRandomFailed;
        Manager.EventOnJoinRoomFailed += OnJoinRoomFailed;
        Manager.EventOnRoomPropertiesUpdate += OnRoomPropertiesUpdate;
        Manager.EventOnPlayerEnteredRoom += OnPlayerEnteredRoom;
        Manager.EventOnPlayerLeftRoom += OnPlayerLeftRoom;
        Manager.EventOnPlayerPropertiesUpdate += OnPlayerPropertiesUpdate;
        Manager.EventOnMasterClientSwitched += OnMasterClientSwitched;
        Manager.EventOnDisconnected += OnDisconnected;
        Manager.EventOnLeftRoom += OnLeftRoom;
        Manager.EventOnUpdateRoomList += OnUpdateRoomList;
        Manager.EventOnCreateRoomFailed += OnCreateRoomFailed;
    }

    /// <inheritdoc cref="OnEnabled"/>
    protected override void OnDisabled()
    {
        // Manager reads the singleton, so its existence is asked first. Each handler added in
        // OnEnabled needs its counterpart below, or it would be called after this component is
        // disabled.
        if (!MultiplayManager.ExistsInstance) return;
        Manager.EventOnConnected -= OnConnected;
        Manager.EventOnJoinedRoom -= OnJoinedRoom;
        Manager.EventOnJoinRandomFailed -= OnJoinRandomFailed;
        Manager.EventOnJoinRoomFailed -= OnJoinRoomFailed;
        Manager.EventOnRoomPropertiesUpdate -= OnRoomPropertiesUpdate;
        Manager.EventOnPlayerEnteredRoom -= OnPlayerEnteredRoom;
        Manager.EventOnPlayerLeftRoom -= OnPlayerLeftRoom;
        Manager.EventOnPlayerPropertiesUpdate -= OnPlayerPropertiesUpdate;
        Manager.EventOnMasterClientSwitched -= OnMasterClientSwitched;
        Manager.EventOnDisconnected -= OnDisconnected;
        Manager.EventOnLeftRoom -= OnLeftRoom;
        Manager.EventOnUpdateRoomList -= OnUpdateRoomList;
        Manager.EventOnCreateRoomFailed -= OnCreateRoomFailed;
    }

    protected virtual void OnRoomPropertiesUpdate(MultiplayCallbackInfo info)
    {
    }

    protected virtual void OnLeftRoom(MultiplayCallbackInfo info)
    {
    }

    protected virtual void ConnectChat()
    {
    }

    protected virtual void DisconnectChat()
    {
    }

    protected virtual void OnChatJoinChannel(ChatManager.CallbackInfo info)
    {
    }

    /// <summary>
    /// An override that leaves out the base also leaves out the search for the chat.
    /// </summary>
    protected virtual void OnChatDisconnected(ChatManager.CallbackInfo info) => ComeBackToChat();

    /// <summary>Whoever has no seat yet is not shown yet.</summary>
    protected virtual void OnPlayerEnteredRoom(MultiplayCallbackInfo info)
    {
        // SeatOf gives -1 until a seat is published; the party is then updated from
        // OnPlayerPropertiesUpdate instead.
        if (SeatOf(info.TargetPlayer!) >= 0) UpdateParty();
    }

    protected virtual void OnPlayerLeftRoom(MultiplayCallbackInfo info)
    {
        string userId = info.TargetPlayer!.UserId;
        // Forgotten even if the check below returns early, so that the next GetPlayerInfo reads
        // the properties anew.
        cachedPlayerInfo.Remove(userId);
        if (!MultiplayUtility.IsDisconnectPlayerCompletely(userId)) return;
        UpdateParty();
        OnPlayerChangePlace?.Invoke(userId, Place.None);
    }

    protected virtual void OnMasterClientSwitched(MultiplayCallbackInfo info) => OnMasteSwitched?.Invoke(info.TargetPlayer!);

    protected virtual void OnPlayerPropertiesUpdate(MultiplayCallbackInfo info)
    {
        (RoomPlayer player, PropertyTable changes) = (info.TargetPlayer!, info.ChangeProps!);
        if (changes.ContainsKey(POSITION_INDEX))
        {
            // Asked after anybody's change of seat, one's own included. If actors 3 and 5 both
            // hold seat 2, actor 5 finds a lower number there and moves, while actor 3 finds none
            // and stays, so the two never both give way.
            if (IsMySeatTaken) MoveOver();
            if (!player.IsLocal) UpdateParty();
        }

        if (changes.ContainsKey(PLACE)) OnPlayerChangePlace?.Invoke(player.UserId, Read<Place>(player, PLACE));
    }

    /// <summary>Two have taken the same seat at once. Whoever came later moves.</summary>
    private void MoveOver()
    {
        // SearchEmptyPosition looks at partyInfo and not at the room, so that has to be fresh.
        // With dummy positions the free entries would bear the remaining seats, and those would
        // count as taken.
        GetPartyInfo(updateDummyPosition: false);
        // One's own seat counts as taken, since it is the contested one: seats 0, 1 and 1 lead to
        // 2.
        int seat = SearchEmptyPosition(VirtualLiveMultiplayConst.MAX_PLAYER, 0, includeMine: true);
        Publish(new() { [POSITION_INDEX] = seat });
        // Takes the new seat directly, because MyPositionIndex may still give the old one.
        SaveConnectData(seat);
    }
}
