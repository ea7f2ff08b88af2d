namespace Velmo.Multiplay;

/// <summary>
/// The room of a party while its song is played: it lets all begin at the same moment, and carries what they tell each other meanwhile. It goes
/// with its scene.
/// </summary>
public sealed class MultiLiveInGameController : Component
{
    /// <summary>So many seconds after the first one the others begin without whoever is still loading.</summary>
    private const double LongestWait = 20;

    private static MultiLiveInGameController? instance;

    private double? firstReady;
    private int written;
    private bool isReady;
    private bool hasToldReady;
    private bool hasStarted;

    public static MultiLiveInGameController Instance =>
        instance.IsAlive() ? instance : instance = new SceneObject(nameof(MultiLiveInGameController)).AddComponent<MultiLiveInGameController>();

    public static MultiplayManager Manager => MultiplayManager.Instance;

    /// <summary>The line has ended.</summary>
    public Action? OnDisconnect { get; set; }

    /// <summary>Nobody is waited for any more.</summary>
    public Action? OnReadyAll { get; set; }

    /// <summary>The song has begun, so many milliseconds ago.</summary>
    public Action<int>? OnMasterStartLive { get; set; }

    public Action<string, PlayerLiveInfo>? OnReceivePlayerLiveInfo { get; set; }

    public Action<string, MultiLivePraiseInfo>? OnReceivePraiseInfo { get; set; }

    /// <summary>Gets the seat whose skill fires.</summary>
    public Action<int>? OnReceiveSkillInfo { get; set; }

    /// <summary>Gets the id of whoever has left.</summary>
    public Action<string>? OnLeave { get; set; }

    private static int Flag => MultiplayUtility.GetRoomCustomProperties<int>(MultiLiveRoomProperty.ROOM_FLAG);

    /// <summary>Tells the others that this game has loaded everything.</summary>
    /// <returns>False without a room.</returns>
    public bool Ready()
    {
        if (!Manager.InRoom) return false;
        isReady = true;
        Manager.MyPlayer.SetCustomProperties(new PropertyTable { [MultiLivePlayerProperty.STATUS] = MultiLivePlayerProperty.Status.InGameLiveReady });
        return true;
    }

    /// <summary>Begins the song for all, if this is the master's game.</summary>
    /// <returns>False without a room.</returns>
    public bool StartLive()
    {
        if (!Manager.InRoom) return false;
        if (Manager.IsMasterClient)
            Write(MultiLiveRoomProperty.FLAG_LIVE_START, new PropertyTable { [MultiLiveRoomProperty.START_TIMESTAMP] = Manager.ServerTimestamp });
        return true;
    }

    public void SendPlayerLiveInfo(PlayerLiveInfo info) => Manager.RPC.SendMultiLivePlayerLiveInfo(info);

    /// <param name="score">What everybody gets.</param>
    /// <param name="count">The number of the praise.</param>
    /// <param name="time">Chart time from which the next one may come.</param>
    public void SendPraiseInfo(string userId, int score, int count, float time) =>
        Manager.RPC.SendMultiLivePraiseInfo(userId, new MultiLivePraiseInfo(score, count, time));

    public void SendSkillInfo(int userIndex) => Manager.RPC.SendMultiLiveSkillInfo(userIndex);

    /// <summary>Leaves the room service.</summary>
    public void Exit()
    {
        Screen.StaysAwake = false;
        Manager.Disconnect(isClearPlayerProperty: true);
    }

    public bool CheckAllPlayerStatus(MultiLivePlayerProperty.Status status)
    {
        foreach (RoomPlayer player in Manager.CurrentRoom?.Players ?? [])
            if (StatusOf(player) != status) return false;
        return true;
    }

    public void ClearCallbacks()
    {
        (OnDisconnect, OnReadyAll, OnMasterStartLive, OnLeave) = (null, null, null, null);
        (OnReceivePlayerLiveInfo, OnReceivePraiseInfo, OnReceiveSkillInfo) = (null, null, null);
    }

    protected override void OnCreated()
    {
        Manager.EventOnDisconnected += Disconnected;
        Manager.EventOnPlayerLeftRoom += PlayerLeft;
        Manager.RPC.OnRPCRecvMultiLivePlayerLiveInfo = (info, figures) => OnReceivePlayerLiveInfo?.Invoke(info.Sender.UserId, figures);
        Manager.RPC.OnRPCRecvMultiLivePraiseInfo = (info, userId, praise) =>
        {
            if (info.Sender.IsMasterClient) OnReceivePraiseInfo?.Invoke(userId, praise);
        };
        Manager.RPC.OnRPCRecvMultiLiveSkillInfo = (info, userIndex) =>
        {
            if (info.Sender.IsMasterClient) OnReceiveSkillInfo?.Invoke(userIndex);
        };
    }

    protected override void OnDestroyed()
    {
        if (!MultiplayManager.ExistsInstance) return;
        Manager.EventOnDisconnected -= Disconnected;
        Manager.EventOnPlayerLeftRoom -= PlayerLeft;
        (Manager.RPC.OnRPCRecvMultiLivePlayerLiveInfo, Manager.RPC.OnRPCRecvMultiLivePraiseInfo, Manager.RPC.OnRPCRecvMultiLiveSkillInfo) = (null, null, null);
    }

    /// <summary>Looks in each frame: whoever was waited for may have left, and so may the master who would have begun.</summary>
    protected override void OnUpdate()
    {
        if (hasStarted || !Manager.InRoom) return;
        int flag = Flag;
        if (MultiplayUtility.IsFlagValid(flag, MultiLiveRoomProperty.FLAG_LIVE_START))
        {
            // Who comes late begins where the others are.
            if (isReady) Start();
        }
        else if (MultiplayUtility.IsFlagValid(flag, MultiLiveRoomProperty.FLAG_LIVE_READY_ALL))
        {
            if (!hasToldReady || Manager.IsMasterClient) OnReadyAll?.Invoke();
            hasToldReady = true;
        }
        else if (IsWaitOver() && Manager.IsMasterClient) Write(MultiLiveRoomProperty.FLAG_LIVE_READY_ALL, []);
    }

    private static MultiLivePlayerProperty.Status StatusOf(RoomPlayer player) =>
        MultiplayUtility.GetPlayerCustomProperties<MultiLivePlayerProperty.Status>(player, MultiLivePlayerProperty.STATUS);

    private void Start()
    {
        hasStarted = true;
        OnMasterStartLive?.Invoke(unchecked(Manager.ServerTimestamp - MultiplayUtility.GetRoomCustomProperties<int>(MultiLiveRoomProperty.START_TIMESTAMP)));
    }

    private bool IsWaitOver()
    {
        double now = GameLoop.Current.RealtimeSinceStartup;
        foreach (RoomPlayer player in Manager.CurrentRoom!.Players)
            if (StatusOf(player) == MultiLivePlayerProperty.Status.InGameLiveReady) firstReady ??= now;
        return now - firstReady >= LongestWait || CheckAllPlayerStatus(MultiLivePlayerProperty.Status.InGameLiveReady);
    }

    /// <summary>Each step once: the room tells it to everybody, also to this game.</summary>
    private void Write(int flag, PropertyTable changes)
    {
        if (MultiplayUtility.IsFlagValid(written, flag)) return;
        written = MultiplayUtility.AddFlag(written, flag);
        changes[MultiLiveRoomProperty.ROOM_FLAG] = MultiplayUtility.AddFlag(Flag, flag);
        Manager.CurrentRoom!.SetCustomProperties(changes);
    }

    private void Disconnected(MultiplayCallbackInfo info) => OnDisconnect?.Invoke();

    private void PlayerLeft(MultiplayCallbackInfo info) => OnLeave?.Invoke(info.TargetPlayer?.UserId ?? "");
}
