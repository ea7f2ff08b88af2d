/*
 * Gets the player into a room through a chain of connection callbacks, with the request kept in
 * fields between them. The public entry methods choose lobby and matching type, then Start stores
 * access, role and number and connects. OnConnected reads those fields and either searches at
 * random, asks for a room list or creates a private room. A public search that finds nothing comes
 * back through OnJoinRandomFailed, which searches again, changes the kind of search or opens a
 * room. Failures that end the search go through MatchingFailedProcess, which clears isSearching so
 * that later callbacks can tell it is over.
 */
namespace Velmo.Multiplay;

/// <summary>The ways into a room.</summary>
public sealed partial class MultiLiveMatchingController
{
    /// <summary>
    /// Seconds, counted from matchingStartTime, in which a search by power keeps to published
    /// private rooms.
    /// </summary>
    private const float LongestPublishedSearch = 2;
    private const float BeforeNextSearch = 0.5f;
    private const float BeforeFailure = 1;
    private const int PowerOfNobody = 1000;
    private const int ListTries = 3;
    private const int PublishedSearchAbove = 6500;
    private const int AllSearches = 10000;

    private MatchingType matchingType;
    private MultiLiveRoomProperty.Access roomAccessType;
    private MultiLiveMultiplayConst.RoomJoinRole roomJoinRole;
    private InnerSearchRoomType innerSearchRoomType;
    private MasterMultiLiveLobby? masterMultiLiveLobby;
    private string lobbyName = "";
    private int privateRoomNumber;
    /// <summary>
    /// Compared with each room's bounds in the JoinRoom filter, and only when matchingType is
    /// TotalPower.
    /// </summary>
    private int totalPower;
    private double matchingStartTime;
    private bool isSearching;

    private enum InnerSearchRoomType
    {
        Normal = 0,
        PublishedPrivateRoom = 1,
    }

    /// <summary>Finds people in a lobby, or opens a room where they can come.</summary>
    public void StartMatching(MasterMultiLiveLobby master)
    {
        (masterMultiLiveLobby, lobbyName) = (master, MultiLiveMultiplayConst.LOBBY_NAME_PREFIX_PUBLIC + master.photonLobbyName);
        TakeLogic(master);
        Start(MultiLiveRoomProperty.Access.Public, MultiLiveMultiplayConst.RoomJoinRole.Join, 0);
    }

    /// <summary>Likewise, in a lobby that needs no tables.</summary>
    public void StartMatching(MatchingType type)
    {
        matchingType = type;
        lobbyName = type == MatchingType.Random ? MultiLiveMultiplayConst.LOBBY_NAME_RANDOM : MultiLiveMultiplayConst.LOBBY_NAME_TOTALPOWER;
        Start(MultiLiveRoomProperty.Access.Public, MultiLiveMultiplayConst.RoomJoinRole.Join, 0);
    }

    /// <summary>Draws a number that no private room has. Afterwards the line is closed again.</summary>
    public void RequirePrivateRoomNumber() =>
        StartPrivate(MultiLiveRoomProperty.Access.GeneratePrivateRoomNumber, MultiLiveMultiplayConst.RoomJoinRole.Create, 0, null);

    public void CreatePrivateRoom(int privateRoomNumber, MasterMultiLiveLobby? master) =>
        StartPrivate(MultiLiveRoomProperty.Access.Private, MultiLiveMultiplayConst.RoomJoinRole.Create, privateRoomNumber, master);

    public void JoinPrivateRoom(int privateRoomNumber) =>
        StartPrivate(MultiLiveRoomProperty.Access.Private, MultiLiveMultiplayConst.RoomJoinRole.Join, privateRoomNumber, null);

    /// <summary>
    /// Without user data the power is 1000, so a caller gets a usable number and not an error.
    /// </summary>
    private static int GetDeckTotalPower() => UserDataManager.ExistsInstance && UserDataManager.Instance.information?.userGamedata is { } user
        ? new LiveDeckData(user.deck).TotalPowerIncludeBuff : PowerOfNobody;

    /// <summary>About every third search looks into private rooms first that were opened to others.</summary>
    private static InnerSearchRoomType GenerateSearchRoomType() =>
        RandomNumbers.General.Range(0, AllSearches) > PublishedSearchAbove ? InnerSearchRoomType.PublishedPrivateRoom : InnerSearchRoomType.Normal;

    private void StartPrivate(MultiLiveRoomProperty.Access access, MultiLiveMultiplayConst.RoomJoinRole role, int number, MasterMultiLiveLobby? master)
    {
        (masterMultiLiveLobby, lobbyName, matchingType) = (master, MultiLiveMultiplayConst.LOBBY_NAME_PRIVATE_ROOM, MatchingType.Random);
        // Must follow the assignment of Random above: TakeLogic overwrites it only for a logic it
        // knows, so a null lobby stays Random.
        TakeLogic(master);
        Start(access, role, number);
    }

    private void Start(MultiLiveRoomProperty.Access access, MultiLiveMultiplayConst.RoomJoinRole role, int number)
    {
        TakesPart = true;
        Manager.IsReceiveMessage = true;
        // A player who is still in a room is taken out, and this request fails with JoinFailed a
        // second later instead of going on. The request fields and isSearching are not touched on
        // this path.
        if (Manager.InRoom)
        {
            Exit();
            SystemUtility.DelayCall(this, () => MatchingFailedProcess(MatchingErrorReason.JoinFailed, isDisconnect: true), BeforeFailure);
            return;
        }

        (roomAccessType, roomJoinRole, privateRoomNumber, beforeRoomFlag) = (access, role, number, 0);
        (isSearching, lastAnswer) = (true, Time.RealtimeSinceStartup);
        // Comes last because OnConnected works from the fields written above.
        Manager.Connect();
    }

    /// <summary>
    /// A null lobby or an unknown logic keeps the current matchingType.
    /// </summary>
    private void TakeLogic(MasterMultiLiveLobby? master) => matchingType = master?.matchingLogic switch
    {
        MasterMultiLiveLobby.MATCHING_LOGIC_POWER => MatchingType.TotalPower,
        MasterMultiLiveLobby.MATCHING_LOGIC_RANDOM => MatchingType.Random,
        _ => matchingType,
    };

    private void OnConnected(MultiplayCallbackInfo info)
    {
        if (!isSearching) return;
        Screen.StaysAwake = true;
        // The patience of a search starts here, so time spent connecting does not use it up.
        matchingStartTime = lastAnswer = Time.RealtimeSinceStartup;
        Manager.KeepAliveInBackground = MultiLiveMultiplayConst.KEEP_ALIVE_BACKGROUND_SEC;

        bool isPublic = roomAccessType == MultiLiveRoomProperty.Access.Public;
        bool drawsNumber = roomAccessType == MultiLiveRoomProperty.Access.GeneratePrivateRoomNumber;
        // Drawing a number reports CreateFailed, the other ways JoinFailed.
        MatchingErrorReason failure = drawsNumber ? MatchingErrorReason.CreateFailed : MatchingErrorReason.JoinFailed;
        if (!CreatePlayerPropaties((int)(isPublic ? MultiLivePlayerProperty.JoinRoute.Public : MultiLivePlayerProperty.JoinRoute.Private)))
            MatchingFailedProcess(failure, isDisconnect: true);
        else if (isPublic) JoinRoom(GenerateSearchRoomType());
        else if (drawsNumber) AskForRooms($"{MultiLiveRoomProperty.MATCH_PRIVATE_NUMBER} >= 0 ", failure);
        else if (roomJoinRole == MultiLiveMultiplayConst.RoomJoinRole.Create) CreatePrivateRoomCore();
        else AskForRooms($"{MultiLiveRoomProperty.MATCH_PRIVATE_NUMBER} = {privateRoomNumber} ", failure);
    }

    private void AskForRooms(string filter, MatchingErrorReason failure) =>
        Manager.CallCustomRoomList(lobbyName, filter, ListTries, () => MatchingFailedProcess(failure, isDisconnect: true));

    private void JoinRoom(InnerSearchRoomType searchType)
    {
        // Kept because OnJoinRandomFailed and SearchAgain need to know which kind of search was
        // under way.
        innerSearchRoomType = searchType;
        // With a power of 5000 the filter is "5000 BETWEEN C1 AND C2", which lets in rooms where
        // C1 <= 5000 <= C2. Other matching types send an empty filter.
        string power = matchingType == MatchingType.TotalPower ? $"{totalPower} BETWEEN C1 AND C2" : "";
        if (searchType == InnerSearchRoomType.Normal)
        {
            Manager.JoinRandomRoom(lobbyName, MultiLiveMultiplayConst.MAX_PLAYER, power);
            return;
        }

        // For lobby id 7 and power 5000 the whole filter is "C4 = 1 AND C3 = 7 AND 5000 BETWEEN C1
        // AND C2"; without a lobby the id is 1.
        string published = $"C4 = 1 AND C3 = {masterMultiLiveLobby?.id ?? 1}";
        Manager.JoinRandomRoom(
            MultiLiveMultiplayConst.LOBBY_NAME_PRIVATE_ROOM, MultiLiveMultiplayConst.MAX_PLAYER, power.Length > 0 ? $"{published} AND {power}" : published);
    }

    private void OnJoinRandomFailed(MultiplayCallbackInfo info)
    {
        lastAnswer = Time.RealtimeSinceStartup;
        if (roomAccessType != MultiLiveRoomProperty.Access.Public)
        {
            MatchingFailedProcess(MatchingErrorReason.JoinFailed, isDisconnect: true);
            return;
        }

        bool wasPublished = innerSearchRoomType == InnerSearchRoomType.PublishedPrivateRoom;
        double patience = wasPublished ? LongestPublishedSearch : MultiLiveMultiplayConst.TOTALPOWER_MATCH_SEARCH_TIMEOUT;
        // Only a search by power repeats itself. A published search that fails after 1.8 seconds
        // is tried again half a second later; failing then, past 2 seconds, it turns to Normal.
        // The start time is not reset at that change, so the normal search has only the rest of
        // its own timeout. Other types turn to Normal, or open a room, at the first failure.
        if (matchingType == MatchingType.TotalPower && Time.RealtimeSinceStartup - matchingStartTime < patience)
            SystemUtility.DelayCall(this, SearchAgain, BeforeNextSearch);
        else if (wasPublished) JoinRoom(InnerSearchRoomType.Normal);
        else CreatePublicRoomCore();
    }

    private void SearchAgain()
    {
        // The search may have ended during the half second of delay.
        if (isSearching) JoinRoom(innerSearchRoomType);
    }

    /// <summary>The room has closed or filled up since it was listed.</summary>
    private void OnJoinRoomFailed(MultiplayCallbackInfo info)
    {
        // An answer that arrives after the search has ended is dropped, so the listener is not
        // told of a second failure.
        if (isSearching) MatchingFailedProcess(MatchingErrorReason.JoinFailed, isDisconnect: true);
    }

    private void MatchingFailedProcess(MatchingErrorReason reason, bool isDisconnect)
    {
        // Cleared before the listener is called: a listener that starts a new search at once sets
        // it again, and clearing it afterwards would stop that search.
        isSearching = false;
        if (isDisconnect) Exit();
        OnMatchingFailed?.Invoke(reason);
    }
}
