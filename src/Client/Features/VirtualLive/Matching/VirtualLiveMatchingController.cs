using static Velmo.Multiplay.VirtualLivePlayerProperty;
using static Velmo.Multiplay.VirtualLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>Leads into a room, through the square and on to the concert. It lives as long as the player is on the way or on the square.</summary>
public sealed class VirtualLiveMatchingController : VirtualLiveMultiplayBase
{
    private const int PublishedShare = 40, KeepAliveSeconds = 60;
    private const double LongestExit = 3;
    private const int FramesToLeave = 4;

    public Action<string, LobbyStatus>? OnPlayerChangeLobbyStatus { get; set; }

    /// <summary>Hears who has said what, and when by the server's clock.</summary>
    public Action<string, string, string, long>? OnReceiveChat { get; set; }

    /// <summary>None while a concert runs.</summary>
    public static VirtualLiveMatchingController? GetOrCreateInstance()
    {
        if (Instance.OrNone() is not VirtualLiveMatchingController)
        {
            var made = new SceneObject("VirtualLiveMatchingContoller");
            made.OutliveScenes();
            Instance = made.AddComponent<VirtualLiveMatchingController>();
        }

        return Instance as VirtualLiveMatchingController;
    }

    /// <summary>Whichever public room there is for a performance, or a private one that was opened to all.</summary>
    public async Task StartPublicMaching(int virtualLiveId, int virtualLiveScheduleId, Action<MultiplayCallbackInfo?> onError)
    {
        await LeaveConnection();
        if (!SetupMasterData(virtualLiveId, virtualLiveScheduleId))
        {
            onError(null);
            return;
        }

        (joinRoute, roomEnterType) = (JoinRoute.Public, RoomEnterType.Public);
        innerSearchRoomType = RandomNumbers.General.Range(0, 100) < PublishedShare ? InnerSearchRoomType.PublishedPrivateRoom : InnerSearchRoomType.Normal;
        Begin(MatchingStep.SearchRoom, onError);
    }

    /// <param name="virtualLiveId">For a new room. Whoever joins one learns it there.</param>
    public async Task JoinPrivateRoom(PrivateRoomBehaviour behaviour, int virtualLiveId, int virtualLiveScheduleId, int roomNumber, Action<MultiplayCallbackInfo?> onError)
    {
        await LeaveConnection();
        if (behaviour == PrivateRoomBehaviour.Create && !SetupMasterData(virtualLiveId, virtualLiveScheduleId))
        {
            onError(null);
            return;
        }

        (joinRoute, roomEnterType, inputRoomNumber, privateRoomBehaviour) = (JoinRoute.Private, RoomEnterType.Private, roomNumber, behaviour);
        Begin(MatchingStep.SearchRoom, onError);
    }

    /// <summary>A number that no private room has comes by a callback.</summary>
    public async Task GeneratePrivateNumber(Action<MultiplayCallbackInfo?> onError)
    {
        await LeaveConnection();
        roomEnterType = RoomEnterType.Private;
        Begin(MatchingStep.GeneratePrivateNumber, onError);
    }

    /// <summary>Back to the room that is remembered from before.</summary>
    public async Task StartComeBack(Action<bool> onComeBackFinish)
    {
        await LeaveConnection();
        OnComeBackCallBack = onComeBackFinish;
        ComeBackStatus = ComeBackStep.Rejoin;
        Begin(MatchingStep.ComeBack, OnError);
    }

    /// <summary>The square is there: whatever has happened in the room meanwhile arrives now.</summary>
    /// <returns>False when there is no room, and none to look for.</returns>
    public bool StartVirtualLiveLobby()
    {
        CurrentStep = MatchingStep.VirtualLiveLobbyMatching;
        if (!Manager.InRoom) return LookForLastRoom();
        SetupMasterData();
        // Whoever comes out of the hall has a new controller in the old room.
        (chachedRoomName, joinRoute) = (Manager.CurrentRoom!.Name, MultiplayUtility.GetPlayerCustomProperties<JoinRoute>(Manager.MyPlayer, JOIN_ROUTE));
        (Manager.SendRate, Manager.SerializationRate, Manager.KeepAliveInBackground) = (20, 10, KeepAliveSeconds);
        Manager.IsReceiveMessage = true;
        Publish(new() { [PLACE] = Place.VirtualLiveLobby, [LOBBY_STATUS] = LobbyStatus.Lobby });
        storageWriteInterval = 0;
        return true;
    }

    public void ChangeLobbyStatus(LobbyStatus status)
    {
        if (Manager.InRoom) Publish(new() { [LOBBY_STATUS] = status });
    }

    /// <summary>Lets strangers into a private room. Only its master can.</summary>
    public void PublishRoom()
    {
        if (Manager.IsMasterClient) Manager.CurrentRoom!.SetCustomProperties(new() { [MATCH_PRIVATE_ROOM_PUBLISH] = 1 });
    }

    public void SendChat(string message)
    {
        if (Manager.InRoom) Manager.RPC.SendRoomChat(message, TimeUtility.GetCurrentTimestamp());
    }

    /// <summary>Hands the room over to the concert.</summary>
    public void GoToLive(Action<bool> onFinished)
    {
        if (!Manager.InRoom)
        {
            onFinished(false);
            return;
        }

        Manager.IsReceiveMessage = false;
        Publish(new() { [LOBBY_STATUS] = LobbyStatus.Lobby });
        Destroy(deleteStorageCache: false);
        onFinished(true);
    }

    /// <summary>Leaves for good. A room that does not answer is left all the same.</summary>
    public async Task ExitRoom()
    {
        CurrentStep = MatchingStep.DisconnectMySelf;
        Manager.DestroyPlayerObjects();
        Manager.LeaveRoom(mayReturn: false);
        double end = Time.RealtimeSinceStartup + LongestExit;
        await Frames.Until(() => (!Manager.InRoom && !Manager.EnableChat) || Time.RealtimeSinceStartup > end);
        for (int i = 0; i < FramesToLeave; i++) await Frames.Next();
        Leave();
    }

    /// <summary>Ends it all at once. There is no way back to the room.</summary>
    public void Leave()
    {
        Disconnect();
        Destroy(deleteStorageCache: true);
    }

    /// <summary>Reports a performance that has ended while the player was away.</summary>
    public void FinishLive(Action onFinishEvent)
    {
        if (MasterVirtualLive is not { } live || MasterVirtualLiveSchedule is not { } schedule) return;
        var caller = new PutUserVirtualLiveScheduleAPI(new UserVirtualLiveUpdateRequest(), PutUserVirtualLiveScheduleAPI.Type.end, live.id, schedule.id);
        APIExecutor.Instance.Execute(caller, call =>
        {
            if (call.CurrentState == APIState.SuccessComplete) onFinishEvent();
        }, errorDialogType: AfterErrorDetectionType.RetryCancel);
    }

    public override void Destroy(bool deleteStorageCache)
    {
        base.Destroy(deleteStorageCache);
        if (Instance == this) Instance = null;
    }

    public override void ClearCallbacks()
    {
        base.ClearCallbacks();
        (OnPlayerChangeLobbyStatus, OnReceiveChat) = (null, null);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Manager.RPC.OnRPCRecvRoomChat = (info, message, time) => OnReceiveChat?.Invoke(info.Sender.UserId, info.Sender.NickName, message, time);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (MultiplayManager.ExistsInstance) Manager.RPC.OnRPCRecvRoomChat = null;
    }

    protected override void OnPlayerPropertiesUpdate(MultiplayCallbackInfo info)
    {
        base.OnPlayerPropertiesUpdate(info);
        if (info.ChangeProps!.ContainsKey(LOBBY_STATUS)) OnPlayerChangeLobbyStatus?.Invoke(info.TargetPlayer!.UserId, MultiplayUtility.GetPlayerCustomProperties<LobbyStatus>(info.TargetPlayer, LOBBY_STATUS));
    }

    protected override void OnChatJoinChannel(ChatManager.CallbackInfo info) => StopRejoinChatRoom();

    private static async Task LeaveConnection()
    {
        if (!Manager.IsConnected) return;
        Manager.Disconnect(isClearPlayerProperty: false);
        await Frames.Until(static () => !Manager.IsConnected);
    }

    private void Begin(MatchingStep step, Action<MultiplayCallbackInfo?>? onError)
    {
        ForgetPlayers();
        (CurrentStep, OnError, chachedRoomName) = (step, onError, "");
        Manager.Connect();
    }
}
