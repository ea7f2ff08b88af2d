using static Velmo.Multiplay.VirtualLivePlayerProperty;
using static Velmo.Multiplay.VirtualLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>
/// The room in which people meet before a concert and watch it: finds or opens it, gives everybody a seat, and knows who is there. One of its heirs
/// lives at a time.
/// </summary>
public abstract partial class VirtualLiveMultiplayBase : Component
{
    private const double STORAGE_WRITE_INTERVAL = 60;
    private const int ToMilliseconds = 1000;

    private readonly Dictionary<string, VirtualLivePlayerInfoData> cachedPlayerInfo = [];
    private readonly Dictionary<string, VirtualLiveAvatarInfoData> cachedAvatarInfo = [];
    private readonly VirtualLivePartyInfo partyInfo = new(VirtualLiveMultiplayConst.MAX_PLAYER);
    private int lobbyScaleCount;
    protected string chachedRoomName = "";
    protected double storageWriteInterval;
    protected int inputRoomNumber;
    protected RoomEnterType roomEnterType;
    protected InnerSearchRoomType innerSearchRoomType;
    protected PrivateRoomBehaviour privateRoomBehaviour;
    protected JoinRoute joinRoute;

    public enum MatchingStep
    {
        SearchRoom = 0,
        VirtualLiveLobbyMatching = 1,
        VirtualLive = 2,
        VirtualLiveFinish = 3,
        DisconnectMySelf = 4,
        DisconnectError = 5,
        ComeBack = 6,
        GeneratePrivateNumber = 7,
    }

    public enum ComeBackStep
    {
        Rejoin = 0,
        DirectJoin = 1,
        Success = 2,
        Failed = 3,
    }

    public enum PrivateRoomBehaviour
    {
        Create = 0,
        Join = 1,
    }

    public enum InnerSearchRoomType
    {
        Normal = 0,
        PublishedPrivateRoom = 1,
    }

    public static VirtualLiveMultiplayBase? Instance { get; protected set; }

    public Action? OnJoinRoom { get; set; }

    public Action<VirtualLivePartyInfo>? OnUpdateParty { get; set; }

    public Action<RoomPlayer>? OnMasteSwitched { get; set; }

    /// <summary>Gets nothing when the concert itself is unknown.</summary>
    public Action<MultiplayCallbackInfo?>? OnError { get; set; }

    /// <summary>The line is lost, and somebody tries to come back.</summary>
    public Action<MultiplayCallbackInfo>? OnDisconnect { get; set; }

    public Action? OnDisconnectExit { get; set; }

    /// <summary>The place was lost with the line. The player is in the room again, but nothing of theirs is.</summary>
    public Action? OnEnteredAnew { get; set; }

    public Action<bool>? OnComeBackCallBack { get; set; }

    /// <summary>Somebody is elsewhere now; <see cref="Place.None"/> when they have left for good.</summary>
    public Action<string, Place>? OnPlayerChangePlace { get; set; }

    public Action<int>? OnGeneratedPrivateNumber { get; set; }

    public MatchingStep CurrentStep { get; protected set; }

    public ComeBackStep ComeBackStatus { get; protected set; }

    public MasterVirtualLive? MasterVirtualLive { get; protected set; }

    public MasterVirtualLiveSchedule? MasterVirtualLiveSchedule { get; protected set; }

    /// <summary>-1 outside a room.</summary>
    public int MyPositionIndex => Manager.InRoom ? SeatOf(Manager.MyPlayer) : -1;

    public RoomEnterType RoomEnterType => Read<RoomEnterType>(ENTER_TYPE);

    /// <summary>Whether the player is in a private room by its number, and not as a stranger who found it open.</summary>
    public bool IsPurePrivateRoomMember => Manager.InRoom && RoomEnterType == RoomEnterType.Private && Read<JoinRoute>(Manager.MyPlayer, JOIN_ROUTE) == JoinRoute.Private;

    public int PrivateRoomNumber => Read<int>(MATCH_PRIVATE_NUMBER);

    protected static MultiplayManager Manager => MultiplayManager.Instance;

    protected static IReadOnlyList<RoomPlayer> Players => Manager.CurrentRoom?.Players ?? [];

    public bool CheckRoomFlag(int checkFlag) => Manager.InRoom && MultiplayUtility.IsFlagValid(Read<int>(ROOM_FLAG), checkFlag);

    public bool CheckPlayerFlag(RoomPlayer? player, int checkFlag) => MultiplayUtility.IsFlagValid(Read<int>(player, STATUS_FLAG), checkFlag);

    /// <summary>Flags are only ever added.</summary>
    public void UpdatePlayerFlag(int setFlag) => Publish(new() { [STATUS_FLAG] = MultiplayUtility.AddFlag(Read<int>(Manager.MyPlayer, STATUS_FLAG), setFlag) });

    /// <inheritdoc cref="UpdatePlayerFlag"/>
    public void UpdateRoomFlag(int setFlag) =>
        Manager.CurrentRoom?.SetCustomProperties(new() { [ROOM_FLAG] = MultiplayUtility.AddFlag(Read<int>(ROOM_FLAG), setFlag) });

    /// <summary>Which concert this room is for. Without a line, the last room counts.</summary>
    public void SetupMasterData()
    {
        if (Manager.InRoom)
        {
            SetupMasterData(Read<int>(VIRTUAL_LIVE_ID), Read<int>(MATCH_SCHEDULE_ID));
            return;
        }

        VirtualLiveStorageCache last = VirtualLiveStorageCache.LoadFromStorage();
        SetupMasterData(last.VirtualLiveId, last.VirtualLiveScheduleId);
    }

    /// <returns>Whether there is such a concert with such a performance.</returns>
    public bool SetupMasterData(int virtualLiveId, int virtualLiveScheduleId)
    {
        MasterVirtualLive = MasterDataManager.Instance.GetMasterVirtualLive(virtualLiveId);
        if (MasterVirtualLive is null) return false;
        MasterVirtualLiveSchedule = MasterVirtualLive.virtualLiveSchedules?.FirstOrDefault(schedule => schedule.id == virtualLiveScheduleId);
        return MasterVirtualLiveSchedule is not null;
    }

    /// <summary>Leaves the room service. What the others know of the player stays as it is.</summary>
    public void Disconnect() => Manager.Disconnect(isClearPlayerProperty: false);

    /// <param name="deleteStorageCache">There is no way back to this room then.</param>
    public virtual void Destroy(bool deleteStorageCache)
    {
        Safely.Run(ClearCallbacks);
        StopRejoin();
        SceneObject.Destroy();
        if (deleteStorageCache) VirtualLiveStorageCache.Delete();
    }

    /// <summary>Two stay: who hears of a new master, and of the way back.</summary>
    public virtual void ClearCallbacks()
    {
        (OnJoinRoom, OnUpdateParty, OnError, OnDisconnect) = (null, null, null, null);
        (OnDisconnectExit, OnEnteredAnew, OnPlayerChangePlace, OnGeneratedPrivateNumber) = (null, null, null, null);
    }

    /// <summary>Call the base when you override it.</summary>
    protected override void OnCreated()
    {
        partyInfo.Reset();
        lobbyScaleCount = int.TryParse(GameContext.MasterConfig(MasterConfig.VIRTUAL_LIVE_LOBBY_COUNT), out int count) ? Math.Max(1, count) : 1;
    }

    /// <summary>Call the base when you override it.</summary>
    protected override void OnUpdate()
    {
        if (!Manager.InRoom) return;
        storageWriteInterval += Time.DeltaTime;
        if (storageWriteInterval >= STORAGE_WRITE_INTERVAL) SaveConnectData(MyPositionIndex);
    }

    protected static void Publish(PropertyTable own) => Manager.MyPlayer.SetCustomProperties(own);

    /// <summary>Keeps what one needs to come back after the game was closed.</summary>
    protected void SaveConnectData(int seat)
    {
        storageWriteInterval = 0;
        if (Manager.CurrentRoom is not { } room) return;
        VirtualLiveStorageCache.SaveToStorage(new VirtualLiveStorageCache
        {
            RoomName = room.Name,
            PositionIndex = seat,
            JoinRoute = joinRoute,
            AcccessTime = TimeUtility.GetCurrentTimestamp(),
            VirtualLiveId = MasterVirtualLive?.id ?? 0,
            VirtualLiveScheduleId = MasterVirtualLiveSchedule?.id ?? 0,
        });
    }

    private static int SeatOf(RoomPlayer player) => player.Properties.ContainsKey(POSITION_INDEX) ? Read<int>(player, POSITION_INDEX) : -1;

    private static T? Read<T>(string key) => MultiplayUtility.GetRoomCustomProperties<T>(key);

    private static T? Read<T>(RoomPlayer? player, string key) => MultiplayUtility.GetPlayerCustomProperties<T>(player, key);
}
