using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Multiplay;

/// <summary>The room during a concert: one clock for everybody, what each of them does, and what the server hears of it. It ends with the concert's scene.</summary>
public sealed partial class VirtualLiveMultiplayController : VirtualLiveMultiplayBase
{
    /// <summary>Hears how many milliseconds the concert has been going on.</summary>
    public Action<long>? OnStartLive { get; set; }

    public Action<CallInfo, ActionParam>? OnRecvAction { get; set; }

    public Action<CallInfo, int, Vector3, string>? OnRecvItem { get; set; }

    /// <summary>Hears the name and the id of somebody in another room.</summary>
    public Action<string, string, ActionParam>? OnRecvOtherRoomAction { get; set; }

    public Action<UserVirtualLiveUpdateResponse>? OnUpdateCheerPoint { get; set; }

    public long LiveStartTime => MasterVirtualLiveSchedule?.startAt ?? 0;

    /// <summary>The same in all rooms, and negative before the concert.</summary>
    public long LiveElapsedTime => TimeUtility.GetCurrentTimestamp() - LiveStartTime;

    public VirtualLivePartyInfo PartyInfo => GetPartyInfo(updateDummyPosition: true);

    /// <summary>None while somebody is still on the way there.</summary>
    public static VirtualLiveMultiplayController? GetOrCreateInstance()
    {
        if (!Instance.IsAlive()) Instance = new SceneObject("VirtualLiveMultiplayController").AddComponent<VirtualLiveMultiplayController>();
        return Instance as VirtualLiveMultiplayController;
    }

    /// <summary>The hall is there: whatever has happened in the room meanwhile arrives now.</summary>
    /// <returns>False when there is no room, and none to look for.</returns>
    public bool Ready()
    {
        CurrentStep = MatchingStep.VirtualLive;
        Manager.IsReceiveMessage = true;
        SetupMasterData();
        if (!Manager.InRoom) return LookForLastRoom();
        chachedRoomName = Manager.CurrentRoom!.Name;
        Publish(new() { [PLACE] = Place.VirtualLive });
        ConnectChat();
        return true;
    }

    /// <summary>Back to the square.</summary>
    /// <returns>False when the room is lost.</returns>
    public bool ReturnVirtualLiveLobby()
    {
        StopRejoinChatRoom();
        DisconnectChat();
        if (CurrentStep != MatchingStep.VirtualLiveFinish) ExecuteCheerPointAPI();
        if (!Manager.InRoom) return false;
        Manager.IsReceiveMessage = false;
        return true;
    }

    public void SendAction(ActionParam action)
    {
        Manager.RPC.SendVirtualLiveAction(action);
        Relay(Manager.MyPlayer, action);
    }

    public void SendItem(int itemId, Vector3 spawnPosition, string message)
    {
        Manager.RPC.SendVirtualLiveItem(itemId, spawnPosition, message);
        used.Add(itemId);
        Relay(Manager.MyPlayer, new ActionParam(ActionType.Item, itemId, 0, spawnPosition));
    }

    public override void ClearCallbacks()
    {
        base.ClearCallbacks();
        (OnStartLive, OnRecvAction, OnRecvItem, OnRecvOtherRoomAction, OnUpdateCheerPoint) = (null, null, null, null, null);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (Manager.RPC.OnRPCRecvVirtualLiveAction, Manager.RPC.OnRPCRecvVirtualLiveItem) = (OnReceiveAction, OnReceiveItem);
        Manager.RPC.OnRPCRecvVirtualLiveOtherRoomAction = (info, name, userId, action) =>
        {
            if (info.Sender.UserId == ChatUser) OnRecvOtherRoomAction?.Invoke(name, userId, action);
        };
        ListenToChat();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (!MultiplayManager.ExistsInstance) return;
        (Manager.RPC.OnRPCRecvVirtualLiveAction, Manager.RPC.OnRPCRecvVirtualLiveItem, Manager.RPC.OnRPCRecvVirtualLiveOtherRoomAction) = (null, null, null);
        LeaveChat();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        UpdateReports();
        UpdateRelay();
    }

    /// <summary>Seats are settled before the concert.</summary>
    protected override void OnPlayerPropertiesUpdate(MultiplayCallbackInfo info)
    {
        if (!info.ChangeProps!.ContainsKey(PLACE)) return;
        RoomPlayer player = info.TargetPlayer!;
        Place place = MultiplayUtility.GetPlayerCustomProperties<Place>(player, PLACE);
        OnPlayerChangePlace?.Invoke(player.UserId, place);
        if (place != Place.VirtualLive)
        {
            if (player.UserId == ChatUser) ConnectChat();
        }
        else if (player.IsLocal)
        {
            CurrentStep = MatchingStep.VirtualLive;
            OnStartLive?.Invoke(LiveElapsedTime);
        }
    }

    private void OnReceiveAction(CallInfo info, ActionParam action)
    {
        Relay(info.Sender, action);
        OnRecvAction?.Invoke(info, action);
    }

    private void OnReceiveItem(CallInfo info, int itemId, Vector3 spawnPosition, string message)
    {
        OnRecvItem?.Invoke(info, itemId, spawnPosition, message);
        Relay(info.Sender, new ActionParam(ActionType.Item, itemId, 0, spawnPosition));
    }
}
