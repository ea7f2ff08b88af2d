/*
 * Finds or opens a room and keeps it waiting until the party is full. Each room list that arrives
 * during a search leads OnUpdateRoomList to draw a private number, or to join or create a private
 * room. Once inside, the master's client runs WaitForPlayers, which widens the accepted power and
 * sets FLAG_FIXED_PARTY for a full room; React carries on from there. isSearching is true while an
 * answer is awaited, and has to be cleared as soon as the search is decided, or OnUpdate reports a
 * failure after 15 seconds.
 */
using System.Collections;
using static Velmo.Multiplay.MultiLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>Opening rooms, and waiting in them for others.</summary>
public sealed partial class MultiLiveMatchingController
{
    private const int LastPrivateNumber = 99999;

    private static readonly string[] ListedOfPublic =
        [ROOM_FLAG, ROOM_STEP, MASTER_MULTI_LOBBY_ID, MATCH_RECRUIT_TOTAL_POWER, MATCH_RECRUIT_TOTAL_POWER_MIN, MATCH_RECRUIT_TOTAL_POWER_MAX];

    /// <summary>
    /// NumberOf reads the number from the room list without entering the room, so it has to be
    /// among the listed. This field must stay below ListedOfPublic: static fields are filled in the
    /// order of the text, and the spread would meet null.
    /// </summary>
    private static readonly string[] ListedOfPrivate = [.. ListedOfPublic, MATCH_PRIVATE_NUMBER, MATCH_PRIVATE_ROOM_PUBLISH];

    private MatchLogicInfo? matchLogicInfo;
    private Routine? matchingWaitRoutine;

    private MatchLogicInfo Logic => matchLogicInfo ??= MatchLogicInfo.Create();

    /// <summary>For the master of a private room: lets strangers find it.</summary>
    public void PublishRoom()
    {
        if (!Manager.InRoom || !Manager.IsMasterClient) return;
        WriteRoom(new() { [MATCH_PRIVATE_ROOM_PUBLISH] = 1 });
        UpdatePartyInfo(); // All look anew at who is awaited.
        // Told outright instead of read from the room, which may not show the write above yet.
        StartMatchingBackgroundProcess(isPublished: true);
    }

    /// <summary>For the room's master: others can find and enter it.</summary>
    public void OpenPrivateRoom()
    {
        if (Manager.IsMasterClient) SetDoor(isOpen: true);
    }

    /// <summary>After a result: back on deck, in the same room.</summary>
    public void ContinueMatching()
    {
        BeginRound();
        Screen.StaysAwake = true;
        CreatePlayerPropaties((int)MultiLivePlayerProperty.JoinRoute.Private);
        WriteStatus(MultiLivePlayerProperty.Status.Matching);
        // A member who is back before the master gets the room handed over by OnStatus, and comes
        // to the same setup through OnMasterClientSwitched.
        if (Manager.IsMasterClient) ContinueMatchingRoomSetup();
    }

    /// <summary>
    /// Null when the room has no number or the value is no int, and so equal to no number that is
    /// looked for.
    /// </summary>
    private static int? NumberOf(RoomInfo room) => room.Properties.GetValueOrDefault(MATCH_PRIVATE_NUMBER) as int?;

    private static int GeneratePrivateRoomNumber()
    {
        int number;
        // The upper bound is exclusive, so this draws from 1 to 99999, and again while a listed
        // room has the number. Without a room list the first draw stands.
        do number = RandomNumbers.General.Range(1, LastPrivateNumber + 1);
        while (Manager.CachedRoomList?.Any(room => NumberOf(room) == number) == true);
        return number;
    }

    private void ContinueMatchingRoomSetup()
    {
        BeginRound();
        // All in one write, so that nobody sees the new step with old flags. Clearing the flags
        // lets them be set anew, and a MUSIC_ID of 0 lets ExecuteShuffle draw again.
        WriteRoom(new() { [ROOM_STEP] = RoomStepType.Matching, [ROOM_FLAG] = 0, [MUSIC_ID] = 0, [MATCH_PRIVATE_ROOM_PUBLISH] = 0 });
        UpdatePartyInfo();
        // Only after the reset is written, because OnPlayerEnteredRoom sends away whoever comes in
        // while the old step or FLAG_FIXED_PARTY stands.
        SetDoor(isOpen: true);
        StartMatchingBackgroundProcess(isPublished: false);
    }

    private void CreatePublicRoomCore() => CreateRoom(ListedOfPublic, new() { [ACCESS_TYPE] = Access.Public });

    private void CreatePrivateRoomCore()
    {
        if (CheckPrivateNumber(privateRoomNumber)) CreateRoom(ListedOfPrivate, new() { [ACCESS_TYPE] = Access.Private, [MATCH_PRIVATE_NUMBER] = privateRoomNumber });
        else MatchingFailedProcess(MatchingErrorReason.CreateFailed, isDisconnect: true);
    }

    /// <summary>
    /// 0 stands for no number and is refused. Without a room list the number counts as free.
    /// </summary>
    private bool CheckPrivateNumber(int number) => privateRoomNumber != 0 && Manager.CachedRoomList?.Any(room => NumberOf(room) == number) != true;

    private void CreateRoom(string[] listed, PropertyTable properties)
    {
        RoomOptions options = MultiplayManager.CreateDefaultRoomOptions();
        (options.MaxPlayers, options.EmptyRoomTtl, options.Listed) = (MultiLiveMultiplayConst.MAX_PLAYER, 0, listed);
        // The first range of power around the creator's own, held at 0 from below: a power of 500
        // with a lower range of 800 gives 0, not -300. WaitForPlayers widens it later.
        options.Properties = new PropertyTable
        {
            [ROOM_FLAG] = 0,
            [ROOM_STEP] = RoomStepType.Matching,
            [MATCH_RECRUIT_TOTAL_POWER] = totalPower,
            [MATCH_RECRUIT_TOTAL_POWER_MIN] = Math.Max(0, totalPower - Logic.InitMinRange),
            [MATCH_RECRUIT_TOTAL_POWER_MAX] = totalPower + Logic.InitMaxRange,
            [LIVE_ID] = "",
            [MATCH_PRIVATE_ROOM_PUBLISH] = 0,
            [MASTER_MULTI_LOBBY_ID] = masterMultiLiveLobby?.id ?? 1,
        };
        // Adds what differs by kind of room: the access type and, for a private one, its number.
        options.Properties.Merge(properties);
        Manager.CreateRoom("", lobbyName, options);
    }

    private void OnCreateRoomFailed(MultiplayCallbackInfo info)
    {
        // Cleared before leaving, so that neither the time limit in OnUpdate nor OnDisconnected
        // takes the search for one that still goes on.
        isSearching = false;
        Exit();
        if (roomAccessType == Access.Private) OnCreatePrivateRoomFailed?.Invoke();
        else if (roomAccessType == Access.Public) MatchingFailedProcess(MatchingErrorReason.CreateFailed, isDisconnect: false);
    }

    private void OnUpdateRoomList(MultiplayCallbackInfo info)
    {
        // Lists that come when nobody searches, or when a room is already entered, must not start
        // another attempt.
        if (!isSearching || !Manager.IsConnected || Manager.InRoom) return;
        lastAnswer = Time.RealtimeSinceStartup;
        if (roomAccessType == Access.GeneratePrivateRoomNumber)
        {
            isSearching = false;
            // Drawn before Exit, while the room list is there to compare with.
            int number = GeneratePrivateRoomNumber();
            Exit();
            OnGeneratedPrivateNumber?.Invoke(number);
        }
        else if (roomAccessType == Access.Private)
        {
            if (roomJoinRole == MultiLiveMultiplayConst.RoomJoinRole.Join) JoinPrivateRoomCore();
            else CreatePrivateRoomCore();
        }
    }

    private void JoinPrivateRoomCore()
    {
        RoomInfo? room = Manager.CachedRoomList?.FirstOrDefault(room => NumberOf(room) == privateRoomNumber);
        // Also runs when no room was found, and then asks for lobby 0. If there is no such lobby,
        // the comparison of power below is with null and therefore false, so nobody is turned away
        // for lack of power.
        MasterMultiLiveLobby? lobby = MasterDataManager.Instance.GetMasterMultiLiveLobby(room?.Properties.GetValueOrDefault(MASTER_MULTI_LOBBY_ID) as int? ?? 0);
        if (room is null) MatchingFailedProcess(MatchingErrorReason.RoomNotFound, isDisconnect: true);
        else if (room.PlayerCount >= MultiLiveMultiplayConst.MAX_PLAYER) MatchingFailedProcess(MatchingErrorReason.RoomFull, isDisconnect: true);
        else if (totalPower < lobby?.totalPower) MatchingFailedProcess(MatchingErrorReason.LackOfTotalPower, isDisconnect: true);
        else Manager.JoinRoom(room.Name);
    }

    private void OnJoinedRoom(MultiplayCallbackInfo info)
    {
        isSearching = false;
        BeginRound();
        if (Manager.IsMasterClient)
        {
            UpdatePartyInfo();
            StartMatchingBackgroundProcess(IsPrivateRoomPublished);
        }

        // Only a player without a status gets one; any other is left as it is.
        if (MyStatus == MultiLivePlayerProperty.Status.None) WriteStatus(MultiLivePlayerProperty.Status.Matching);
        OnJoinRoom?.Invoke();
    }

    private void StartMatchingBackgroundProcess(bool isPublished)
    {
        // Two routines at once would each widen the range on their own clock.
        StopRoutine(matchingWaitRoutine);
        matchingWaitRoutine = StartRoutine(WaitForPlayers(GetRoomAccessType() == Access.Public || isPublished));
    }

    /// <summary>A room where strangers come by power takes more kinds of them the longer it waits.</summary>
    private IEnumerator WaitForPlayers(bool takesStrangers)
    {
        if (takesStrangers) TakeLogic(MasterDataManager.Instance.GetMasterMultiLiveLobby(GetMasterMultiLobbyId()));
        // The room hears of a new round a moment later.
        while (Manager.InRoom && !CheckRoomStep(RoomStepType.Matching)) yield return null;
        // Lasts as long as the room is matching, one turn a frame, and ends by itself when the
        // step moves on.
        for (float waited = 0; CheckRoomStep(RoomStepType.Matching); waited += Time.DeltaTime)
        {
            if (takesStrangers && matchingType == MatchingType.TotalPower && waited >= Logic.ScaleUpSecond)
            {
                // Starts the next wait. With scales of 50 and 100, a range of 900 to 1100 becomes
                // 850 to 1200, then 800 to 1300.
                waited = 0;
                WriteRoom(new()
                {
                    [MATCH_RECRUIT_TOTAL_POWER_MIN] = Math.Max(0, Read<int>(MATCH_RECRUIT_TOTAL_POWER_MIN) - Logic.LowerScaleValue),
                    [MATCH_RECRUIT_TOTAL_POWER_MAX] = Read<int>(MATCH_RECRUIT_TOTAL_POWER_MAX) + Logic.UpperScaleValue,
                });
            }

            MonitoringPlayerJoinedCount();
            yield return null;
        }
    }

    /// <summary>A full party begins by itself. After a live the room still tells for a moment of somebody who has gone.</summary>
    private void MonitoringPlayerJoinedCount()
    {
        if (Math.Min(Players.Count, partyInfo.MemberCount) < MultiLiveMultiplayConst.MAX_PLAYER || !CheckAllPlayerStatus(MultiLivePlayerProperty.Status.Matching)) return;
        // This is asked every frame, and the step stays Matching for a while after the flag is
        // set. Without the check the flag would be written again and again.
        if (!MultiplayUtility.IsFlagValid(Flag, FLAG_FIXED_PARTY)) AddFlag(FLAG_FIXED_PARTY);
    }
}
