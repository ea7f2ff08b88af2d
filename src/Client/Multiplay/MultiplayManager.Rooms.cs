using System.Collections;

namespace Velmo.Multiplay;

public sealed partial class MultiplayManager
{
    private const float BeforeNextTry = 0.5f;

    private readonly Dictionary<string, Lobby> lobbys = [];
    private string joinedRoomName = "";
    private bool isCreating;
    private Routine? roomListRequest;

    /// <summary>Where one has gone last, until the line ends.</summary>
    public Lobby? CurrentTypeLobby { get; private set; }

    /// <summary>The last list that was asked for; none before.</summary>
    public IReadOnlyList<RoomInfo>? CachedRoomList { get; private set; }

    public static RoomOptions CreateDefaultRoomOptions() => new()
    {
        MaxPlayers = DEFAULT_MAX_PLAYER,
        PlayerTtl = LIFETIME_FOR_DISCONNETCT_PLAYER,
        EmptyRoomTtl = LIFETIME_FOR_EMPTY_ROOM,
    };

    public Lobby GetLobby(string lobbyName)
    {
        if (!lobbys.TryGetValue(lobbyName, out Lobby? lobby)) lobbys[lobbyName] = lobby = new Lobby(lobbyName);
        return lobby;
    }

    public void JoinLobby(string lobbyName) => ChangeLobby(GetLobby(lobbyName), CallbackType.OnJoinedLobby);

    public void LeaveLobby() => ChangeLobby(null, CallbackType.OnLeftLobby);

    /// <summary>The list comes with a callback. Whoever closes the line, or opens another one, does not want it any more.</summary>
    /// <param name="sqlLobbyFilter">Such as "C0 = 7 AND C4 = 1"; empty for all.</param>
    public void CallCustomRoomList(string lobbyName, string sqlLobbyFilter, int retryCount, Action? failedCallBack) =>
        roomListRequest = StartRoutine(AskForRoomList(GetLobby(lobbyName), sqlLobbyFilter, retryCount, failedCallBack));

    /// <summary>Whichever room fits, the fullest first.</summary>
    /// <param name="maxPlayer">Only rooms for so many.</param>
    public void JoinRandomRoom(string lobbyName, int maxPlayer, string sqlFilter)
    {
        if (InRoom) return;
        session.AskForRoom(
            RoomHubCalls.JoinRandom,
            code => Raise(CallbackType.OnJoinRandomFailed, CreateErrorInfo(code, "MSG_MULTIPLAY_ERROR_JOIN_ROOM")),
            GetLobby(lobbyName).Name, maxPlayer, sqlFilter);
    }

    public void JoinRoom(string roomName)
    {
        if (!InRoom) Join(roomName, returns: false);
    }

    /// <summary>Back to the place in the room that one was in last.</summary>
    public void RejoinRoom() => RejoinRoom(joinedRoomName);

    /// <summary>Back to one's place in a room. Without a line this opens one first.</summary>
    public void RejoinRoom(string roomName)
    {
        if (InRoom) return;
        if (IsConnected) Rejoin(roomName);
        else if (!session.IsConnecting) Open(roomName);
    }

    /// <param name="mayReturn">As long as the room keeps places.</param>
    public void LeaveRoom(bool mayReturn = true)
    {
        if (InRoom) session.Say(RoomHubCalls.Leave, mayReturn);
    }

    /// <param name="roomName">Empty: the service finds one.</param>
    public void CreateRoom(string roomName, string lobbyName, RoomOptions options)
    {
        isCreating = true;
        session.AskForRoom(
            RoomHubCalls.Create,
            code =>
            {
                isCreating = false;
                RaiseFailure(CallbackType.OnCreateRoomFailed, code, "MSG_MULTIPLAY_ERROR_CREATE_ROOM");
            },
            roomName, GetLobby(lobbyName).Name, options.ToBytes());
    }

    /// <summary>Sends somebody away, for whom the line then ends by "server logic". Only the master can.</summary>
    public void CloseConnection(RoomPlayer player) => session.Say(RoomHubCalls.CloseConnection, player.ActorNumber);

    /// <summary>Makes somebody else the master. Only the master can.</summary>
    public void HandOver(RoomPlayer player) => session.Say(RoomHubCalls.HandOver, player.ActorNumber);

    private void Rejoin(string roomName) => Join(roomName, returns: true);

    private void Join(string roomName, bool returns) => session.AskForRoom(
        RoomHubCalls.Join, code => RaiseFailure(CallbackType.OnJoinRoomFailed, code, "MSG_MULTIPLAY_ERROR_JOIN_ROOM"), roomName, returns);

    private void RaiseFailure(CallbackType what, short code, string messageKey)
    {
        LogUtility.LogError("{0}: {1}", what, code);
        Raise(what, CreateErrorInfo(code, messageKey));
    }

    private void ChangeLobby(Lobby? lobby, CallbackType what)
    {
        if (!IsConnected) return;
        CurrentTypeLobby = lobby;
        GameLoop.Current.Inbox.Post(() => Raise(what, GetCallbackInfo()));
    }

    private IEnumerator AskForRoomList(Lobby lobby, string filter, int tries, Action? onFailed)
    {
        for (int tried = 0; tried < tries; tried++)
        {
            short? answer = IsConnected ? null : RoomCode.Refused;
            session.Ask(RoomHubCalls.List, code => answer = code, lobby.Name, filter);
            while (answer is null && IsConnected) yield return null;
            if (answer == RoomCode.Ok) yield break;
            yield return Wait.Seconds(BeforeNextTry);
        }

        SystemUtility.SafeCallback(onFailed);
    }
}
