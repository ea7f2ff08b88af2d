/*
 * Brings a player into a virtual live room: it picks a lobby and a filter, joins or creates a
 * room, and takes a seat. Callbacks drive the flow and CurrentStep decides what they do.
 * OnConnected starts the search, the room list or a return; OnJoinRandomFailed widens the search
 * or creates a room; OnJoinedRoom seats the player through Enter, which moves CurrentStep on from
 * SearchRoom.
 */
using static Velmo.Multiplay.VirtualLivePlayerProperty;
using static Velmo.Multiplay.VirtualLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>The ways into a room.</summary>
public abstract partial class VirtualLiveMultiplayBase
{
    private const string PrivateLobby = "VLIVE_Private";
    private const int LastPrivateNumber = 999999;
    private const int ListTries = 3;

    /// <summary>
    /// Handed to each created room as options.Listed. The search filters and CheckPrivateNumber go
    /// by properties named here, so a new filter needs its property in this list too.
    /// </summary>
    private static readonly string[] Listed = [MATCH_SCHEDULE_ID, ENTER_TYPE, MATCH_PRIVATE_NUMBER, MATCH_PRIVATE_ROOM_PUBLISH];

    /// <summary>Public rooms lie in several lobbies. Each call draws one anew.</summary>
    protected string CreateLobbyName() => CreateLobbyName(roomEnterType);

    protected string CreateLobbyName(RoomEnterType enterType) => enterType switch
    {
        RoomEnterType.Public => $"VLIVE_Public_{RandomNumbers.General.Range(0, lobbyScaleCount)}",
        RoomEnterType.Private => PrivateLobby,
        _ => "",
    };

    /// <summary>
    /// The enter type is decided first, so innerSearchRoomType counts only when it is not Private.
    /// A missing schedule becomes 0, the same value CreateRoom writes, so search and creation still
    /// agree.
    /// </summary>
    protected void JoinRoomMatching()
    {
        int schedule = MasterVirtualLiveSchedule?.id ?? 0;
        if (roomEnterType == RoomEnterType.Private && privateRoomBehaviour == PrivateRoomBehaviour.Create) CreateRoom();
        else if (roomEnterType == RoomEnterType.Private) Join(PrivateLobby, $"{MATCH_PRIVATE_NUMBER} = {inputRoomNumber}");
        else if (innerSearchRoomType == InnerSearchRoomType.PublishedPrivateRoom) Join(PrivateLobby, $"{MATCH_SCHEDULE_ID} = {schedule} AND {MATCH_PRIVATE_ROOM_PUBLISH} = 1");
        else Join(CreateLobbyName(), $"{MATCH_SCHEDULE_ID} = {schedule}");

        static void Join(string lobby, string filter) => Manager.JoinRandomRoom(lobby, VirtualLiveMultiplayConst.MAX_PLAYER, filter);
    }

    protected void CreateRoom()
    {
        RoomOptions options = MultiplayManager.CreateDefaultRoomOptions();
        (options.MaxPlayers, options.Listed) = (VirtualLiveMultiplayConst.MAX_PLAYER, Listed);
        options.Properties = new PropertyTable
        {
            [ENTER_TYPE] = roomEnterType,
            [ROOM_FLAG] = 0,
            [MATCH_PRIVATE_NUMBER] = inputRoomNumber,
            [MATCH_PRIVATE_ROOM_PUBLISH] = false,
            [MATCH_SCHEDULE_ID] = MasterVirtualLiveSchedule?.id ?? 0,
            [VIRTUAL_LIVE_ID] = MasterVirtualLive?.id ?? 0,
            [CHAT_CHANNEL] = "",
            [CHAT_USER_ID] = "",
        };
        // For public rooms the lobby is drawn again here, so it may differ from the one just
        // searched.
        Manager.CreateRoom("", CreateLobbyName(), options);
    }

    /// <summary>Whether the room service takes nobody else. The callback then says so.</summary>
    protected static bool CheckCCU(MultiplayCallbackInfo info)
    {
        // Only a full service changes info; its disconnect cause is kept, and OnConnected passes
        // it to OnError.
        if (MultiplayUtility.GetCCUStatus(Manager.UsersOnline) != RoomCCUStatus.Full) return false;
        info.Setup(MultiplayManager.ERROR_CODE_CCU_LIMIT, info.ErrorInfo.DisconnectCause, "ccu limit.");
        return true;
    }

    /// <summary>One that no listed room has.</summary>
    protected int GeneratePrivateRoomNumber()
    {
        int number;
        // Draws again while a cached room holds the number. If 42 is taken, 42 is thrown away and
        // another is drawn.
        do number = RandomNumbers.General.Range(1, LastPrivateNumber + 1);
        while (!CheckPrivateNumber(number));
        return number;
    }

    /// <summary>
    /// Without a cached list the comparison yields null, which counts as free. Rooms whose number
    /// is missing or no int are passed over.
    /// </summary>
    protected bool CheckPrivateNumber(int privateNumber) =>
        Manager.CachedRoomList?.Any(room => room.Properties.GetValueOrDefault(MATCH_PRIVATE_NUMBER) is int number && number == privateNumber) != true;

    protected virtual void OnConnected(MultiplayCallbackInfo info) => OrElseLeave(() =>
    {
        partyInfo.Reset();
        // In these steps the player had a room already, so a new connection leads to JoinAnew, not
        // to a search.
        bool isInside = CurrentStep is MatchingStep.VirtualLiveLobbyMatching or MatchingStep.VirtualLive or MatchingStep.VirtualLiveFinish;
        // Stands before CheckCCU, so a full service does not stop a return at this point.
        if (CurrentStep == MatchingStep.ComeBack)
        {
            CreatePlayerPropaties();
            JoinRoomComeBack(info);
        }
        else if (!isInside && CurrentStep is not (MatchingStep.SearchRoom or MatchingStep.GeneratePrivateNumber))
        {
            // Somebody is just leaving.
        }
        else if (CheckCCU(info) || (isInside && chachedRoomName.Length == 0))
        {
            OnError?.Invoke(info);
        }
        else if (CurrentStep == MatchingStep.GeneratePrivateNumber)
        {
            // The number itself is made in OnUpdateRoomList, once the list has come.
            Manager.CallCustomRoomList(PrivateLobby, $"{MATCH_PRIVATE_NUMBER} >= 0 ", ListTries, () => OnError?.Invoke(info));
        }
        else if (isInside)
        {
            JoinAnew();
        }
        else
        {
            CreatePlayerPropaties();
            JoinRoomMatching();
        }
    });

    protected virtual void OnJoinedRoom(MultiplayCallbackInfo info) => OrElseLeave(() =>
    {
        StopRejoin();
        // OnConnected needs this name to go back after a lost line; while it is empty, it reports
        // an error instead.
        chachedRoomName = Manager.CurrentRoom!.Name;
        SetupMasterData();
        if (CurrentStep == MatchingStep.ComeBack)
        {
            EnterAfterComeBack();
        }
        else if (CurrentStep != MatchingStep.SearchRoom)
        {
            // Enter switched receiving off; somebody who was already past the search gets it back
            // here.
            Manager.IsReceiveMessage = true;
            SettleAnew();
        }
        else
        {
            Enter(SearchSeat());
            // Only the master client sets the lifetimes, for the whole room.
            if (!Manager.IsMasterClient) return;
            Manager.CurrentRoom.PlayerTtl = (int)(VirtualLiveMultiplayConst.PLAYER_TTL_SEC * ToMilliseconds);
            Manager.CurrentRoom.EmptyRoomTtl = (int)(VirtualLiveMultiplayConst.ROOM_TTL_SEC * ToMilliseconds);
        }
    });

    protected virtual void OnJoinRandomFailed(MultiplayCallbackInfo info)
    {
        if (roomEnterType == RoomEnterType.Private)
        {
            // A private search that finds nothing ends here: no room is created in its place.
            OnError?.Invoke(info);
        }
        else if (innerSearchRoomType == InnerSearchRoomType.PublishedPrivateRoom)
        {
            // Changed before searching again, so this fallback happens once. If the normal search
            // fails too, the next call reaches CreateRoom.
            innerSearchRoomType = InnerSearchRoomType.Normal;
            JoinRoomMatching();
        }
        else
        {
            CreateRoom();
        }
    }

    /// <summary>The first free seat, going by who is there.</summary>
    protected int SearchSeat()
    {
        GetPartyInfo(updateDummyPosition: false);
        return SearchEmptyPosition(Players.Count, 0, includeMine: false);
    }

    /// <summary>Takes a seat. Whatever happens in the room waits until its scene is there.</summary>
    protected void Enter(int seat, PropertyTable? own = null)
    {
        Manager.IsReceiveMessage = false;
        OnJoinRoom?.Invoke();
        ClearCallbacks();
        CurrentStep = MatchingStep.VirtualLiveLobbyMatching;
        // The seat joins whatever the caller passed, so both leave in one Publish.
        own ??= [];
        own[POSITION_INDEX] = seat;
        Publish(own);
        SaveConnectData(seat);
    }

    private void OnCreateRoomFailed(MultiplayCallbackInfo info) => OnError?.Invoke(info);

    private void OnUpdateRoomList(MultiplayCallbackInfo info)
    {
        // A list may come when nobody waits for it any more; it counts only while connected,
        // outside a room and still in the number step.
        if (!Manager.IsConnected || Manager.InRoom || CurrentStep != MatchingStep.GeneratePrivateNumber) return;
        OnError = null; // The number holds also without a line.
        OnGeneratedPrivateNumber?.Invoke(GeneratePrivateRoomNumber());
    }

    /// <summary>
    /// Wraps the steps of OnConnected and OnJoinedRoom, so that one that fails ends in the error
    /// dialog.
    /// </summary>
    private void OrElseLeave(Action step)
    {
        if (!Safely.Run(step)) ShowDisconnectErrorDialog();
    }
}
