namespace Velmo.Multiplay;

/// <summary>
/// Leads the player through playing a song with others: into a room, through its steps, and on to the next round. The room's master writes where
/// all are, and every member where they are themselves.
/// </summary>
public sealed partial class MultiLiveMatchingController : Component
{
    private static MultiLiveMatchingController? instance;

    private readonly MultiLiveRoomInfo roomInfo = new();
    private MultiLivePartyInfo partyInfo = new();
    private int beforeRoomFlag;
    private int writtenFlags;

    /// <summary>Made when it is first asked for. It goes with its scene; the next one finds out from the room where all are.</summary>
    public static MultiLiveMatchingController Instance =>
        instance.IsAlive() ? instance : instance = new SceneObject("MultiLiveMatchingContoller").AddComponent<MultiLiveMatchingController>();

    public static bool ExistsInstance => instance.IsAlive();

    public static MultiplayManager Manager => MultiplayManager.Instance;

    /// <summary>Whether strangers can find this private room.</summary>
    public bool IsPrivateRoomPublished => Read<int>(MultiLiveRoomProperty.MATCH_PRIVATE_ROOM_PUBLISH) != 0;

    /// <summary>Whether the player is in a private room by its number, and not as a stranger who found it open.</summary>
    public bool IsPurePrivateRoomMember => Manager.InRoom && GetRoomAccessType() == MultiLiveRoomProperty.Access.Private
        && Read<MultiLivePlayerProperty.JoinRoute>(Manager.MyPlayer, MultiLivePlayerProperty.JOIN_ROUTE) == MultiLivePlayerProperty.JoinRoute.Private;

    private static MultiLivePlayerProperty.Status MyStatus => StatusOf(Manager.MyPlayer);

    /// <summary>Leaves the room, and ends.</summary>
    public new void Destroy()
    {
        Exit();
        SceneObject.Destroy();
        instance = null;
    }

    /// <summary>Leaves the room service. That it is done is told by <see cref="OnDisconnect"/>.</summary>
    public void Exit()
    {
        Screen.StaysAwake = false;
        Manager.Disconnect(isClearPlayerProperty: true);
    }

    /// <summary>Only while there is no room yet.</summary>
    public void CancelMatching()
    {
        if (!Manager.InRoom) Exit();
    }

    /// <summary>The party as the room's master has put it together.</summary>
    public MultiLivePartyInfo GetPartyInfo()
    {
        if (Read<byte[]>(MultiLiveRoomProperty.PARTY) is { } bytes && ReadParty(bytes) is { } read) return partyInfo = read;
        partyInfo = new MultiLivePartyInfo();
        partyInfo.Reset();
        return partyInfo;
    }

    public MultiLiveRoomInfo GetRoomInfo()
    {
        if (Manager.CurrentRoom is not { } room) return roomInfo;
        roomInfo.CurrentStep = GetRoomStep();
        roomInfo.MusicId = Read<int>(MultiLiveRoomProperty.MUSIC_ID);
        roomInfo.ShuffleMusicIds = Read<int[]>(MultiLiveRoomProperty.SHUFFLE_MUSIC_IDS);
        roomInfo.ShuffleChosenUserId = Read<string>(MultiLiveRoomProperty.SHUFFLE_CHOSEN_USER_ID);
        roomInfo.MemberCount = room.PlayerCount;
        return roomInfo;
    }

    public MultiLiveRoomProperty.RoomStepType GetRoomStep() => Read<MultiLiveRoomProperty.RoomStepType>(MultiLiveRoomProperty.ROOM_STEP);

    public bool CheckRoomStep(MultiLiveRoomProperty.RoomStepType step) => Manager.InRoom && GetRoomStep() == step;

    /// <summary>Whether the room has come as far as one of its flags says. The step follows a moment later: a screen that comes in between would miss both.</summary>
    public bool HasFlag(int flag) => Manager.InRoom && MultiplayUtility.IsFlagValid(Flag, flag);

    /// <summary>For the room's master; others change nothing.</summary>
    public void ChangeRoomStep(MultiLiveRoomProperty.RoomStepType step) => WriteRoom(new() { [MultiLiveRoomProperty.ROOM_STEP] = step });

    public MultiLiveRoomProperty.Access GetRoomAccessType() => Read<MultiLiveRoomProperty.Access>(MultiLiveRoomProperty.ACCESS_TYPE);

    public MultiLivePlayerProperty.Status GetPlayerStatus(string? userId) => StatusOf(MultiplayUtility.GetRoomPlayerByUserId(userId));

    public bool GetPlayerReadyFinalStatus(string? userId) => GetPlayerStatus(userId)
        is MultiLivePlayerProperty.Status.FixedDifficulty or MultiLivePlayerProperty.Status.LoadComplete or MultiLivePlayerProperty.Status.InGameLiveReady;

    public int GetPlayerSelectedMusicId(string? userId) => Read<int>(MultiplayUtility.GetRoomPlayerByUserId(userId), MultiLivePlayerProperty.SELECT_MUSIC_ID);

    public string GetLiveId() => Read<string>(MultiLiveRoomProperty.LIVE_ID) ?? "";

    public int GetPrivateNumber() => Read<int>(MultiLiveRoomProperty.MATCH_PRIVATE_NUMBER);

    public int GetMasterMultiLobbyId() => Read<int>(MultiLiveRoomProperty.MASTER_MULTI_LOBBY_ID);

    public bool CheckAllPlayerStatus(MultiLivePlayerProperty.Status status) => Players.All(player => StatusOf(player) == status);

    /// <summary>The party of the live that is going on; none outside a room.</summary>
    public MultiLiveTemporaryCachePartyInfo? LoadTemporaryPartyData() =>
        Manager.InRoom ? TemporaryCacheDataUtility.Load<MultiLiveTemporaryCachePartyInfo>() : null;

    public void DeleteTemporaryPartyData() => TemporaryCacheDataUtility.Delete<MultiLiveTemporaryCachePartyInfo>();

    protected override void OnCreated()
    {
        ResetRoom();
        if (Manager.CurrentRoom?.Properties.ContainsKey(MultiLiveRoomProperty.ACCESS_TYPE) != true) return;
        TakesPart = true;
        beforeRoomFlag = Flag;
        GetPartyInfo();
        GetRoomInfo();
    }

    private static IReadOnlyList<RoomPlayer> Players => Manager.CurrentRoom?.Players ?? [];

    private static int Flag => Read<int>(MultiLiveRoomProperty.ROOM_FLAG);

    private static T? Read<T>(string key) => MultiplayUtility.GetRoomCustomProperties<T>(key);

    private static T? Read<T>(RoomPlayer? player, string key) => MultiplayUtility.GetPlayerCustomProperties<T>(player, key);

    private static MultiLivePlayerProperty.Status StatusOf(RoomPlayer? player) =>
        Read<MultiLivePlayerProperty.Status>(player, MultiLivePlayerProperty.STATUS);

    private static void WriteRoom(PropertyTable changes)
    {
        if (Manager.IsMasterClient) Manager.CurrentRoom?.SetCustomProperties(changes);
    }

    /// <summary>For the room's master, once a round for each. The room hears of it a moment later, so that two can be on their way.</summary>
    private void AddFlag(int flag, PropertyTable? changes = null)
    {
        if (!Manager.IsMasterClient || MultiplayUtility.IsFlagValid(writtenFlags | Flag, flag)) return;
        writtenFlags = MultiplayUtility.AddFlag(writtenFlags, flag);
        changes ??= [];
        changes[MultiLiveRoomProperty.ROOM_FLAG] = Flag | writtenFlags;
        WriteRoom(changes);
    }

    private void BeginRound() => (beforeRoomFlag, writtenFlags, hasDrawn) = (0, 0, false);

    private static void WriteStatus(MultiLivePlayerProperty.Status status, PropertyTable? changes = null)
    {
        changes ??= [];
        changes[MultiLivePlayerProperty.STATUS] = status;
        Manager.MyPlayer.SetCustomProperties(changes);
    }

    private void ResetRoom()
    {
        roomInfo.Reset();
        partyInfo.Reset();
        countDown.IsRunning = false;
        StopRoutine(countDownRoutine);
        BeginRound();
    }
}
