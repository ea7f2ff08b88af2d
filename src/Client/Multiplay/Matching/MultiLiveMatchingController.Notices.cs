/*
 * Turns what the network layer reports about the room into the steps of a round. Setting TakesPart
 * subscribes the handlers, and nothing here hears of the room before that. Player changes come in
 * through OnStatus, which sets a room flag by AddFlag once enough players have got far enough. The
 * flag comes back through OnRoomPropertiesUpdate, where it is compared with beforeRoomFlag and
 * handed to React, which tells the listeners and moves the room to its next step. lastProgress and
 * countDownEnd are shared with OnUpdate, which deals with the silent.
 */
using static Velmo.Multiplay.MultiLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>What the room tells, and what its master does about it.</summary>
public sealed partial class MultiLiveMatchingController
{
    /// <summary>No hand is quicker.</summary>
    private const double BetweenStamps = 0.1;

    /// <summary>
    /// Keyed by actor number: the time since startup, in seconds, of the last stamp that was let
    /// through.
    /// </summary>
    private readonly Dictionary<int, double> lastStamps = [];
    private bool takesPart;

    /// <summary>Rooms of other kinds are none of its business: it listens from the first search, or the party it finds, to the end of the line.</summary>
    private bool TakesPart
    {
        set
        {
            // Without this guard a second true would add each handler twice, and each event would
            // then be handled twice.
            if (takesPart == value) return;
            takesPart = value;
            if (value) Listen();
            else StopListening();
        }
    }

    protected override void OnDisabled()
    {
        // Unsubscribing goes through Manager, so it is tried only while a MultiplayManager exists.
        // Otherwise takesPart keeps its value.
        if (MultiplayManager.ExistsInstance) TakesPart = false;
    }

    private void Listen()
    {
        Manager.EventOnConnected += OnConnected;
        Manager.EventOnJoinedRoom += OnJoinedRoom;
        Manager.EventOnJoinRoomFailed += OnJoinRoomFailed;
        Manager.EventOnJoinRandomFailed += OnJoinRandomFailed;
        Manager.EventOnRoomPropertiesUpdate += OnRoomPropertiesUpdate;
        Manager.EventOnPlayerEnteredRoom += OnPlayerEnteredRoom;
        Manager.EventOnPlayerLeftRoom += OnPlayerLeftRoom;
        Manager.EventOnPlayerPropertiesUpdate += OnPlayerPropertiesUpdate;
        Manager.EventOnMasterClientSwitched += OnMasterClientSwitched;
        Manager.EventOnDisconnected += OnDisconnected;
        Manager.EventOnCreateRoomFailed += OnCreateRoomFailed;
        Manager.EventOnUpdateRoomList += OnUpdateRoomList;
        Manager.RPC.OnRPCRecvMatchingCountDown += OnRecvMatchingCountDown;
        Manager.RPC.OnRPCRecvLoadingProgress += OnRecvLoadingProgress;
        Manager.RPC.OnRPCRecvStamp += OnRecvStamp;
    }

    /// <summary>
    /// Has to mirror Listen line by line: a handler missing here would go on running after the end
    /// of the line, and run twice after the next Listen.
    /// </summary>
    private void StopListening()
    {
        Manager.EventOnConnected -= OnConnected;
        Manager.EventOnJoinedRoom -= OnJoinedRoom;
        Manager.EventOnJoinRoomFailed -= OnJoinRoomFailed;
        Manager.EventOnJoinRandomFailed -= OnJoinRandomFailed;
        Manager.EventOnRoomPropertiesUpdate -= OnRoomPropertiesUpdate;
        Manager.EventOnPlayerEnteredRoom -= OnPlayerEnteredRoom;
        Manager.EventOnPlayerLeftRoom -= OnPlayerLeftRoom;
        Manager.EventOnPlayerPropertiesUpdate -= OnPlayerPropertiesUpdate;
        Manager.EventOnMasterClientSwitched -= OnMasterClientSwitched;
        Manager.EventOnDisconnected -= OnDisconnected;
        Manager.EventOnCreateRoomFailed -= OnCreateRoomFailed;
        Manager.EventOnUpdateRoomList -= OnUpdateRoomList;
        Manager.RPC.OnRPCRecvMatchingCountDown -= OnRecvMatchingCountDown;
        Manager.RPC.OnRPCRecvLoadingProgress -= OnRecvLoadingProgress;
        Manager.RPC.OnRPCRecvStamp -= OnRecvStamp;
    }

    private void OnRoomPropertiesUpdate(MultiplayCallbackInfo info)
    {
        // Serves only to tell which keys have changed. The values themselves are read from the
        // room.
        PropertyTable changes = info.ChangeProps!;

        // Whoever left while the master wrote the next round had a seat in it.
        if (changes.ContainsKey(ROOM_STEP) && CheckRoomStep(RoomStepType.Matching)) UpdatePartyInfo();
        if (changes.ContainsKey(PARTY)) OnUpdateParty?.Invoke(GetPartyInfo());
        if (changes.ContainsKey(ROOM_FLAG))
        {
            int flag = Flag, before = beforeRoomFlag;
            // Stored before the reactions run, because they write to the room themselves: an
            // update that comes in meanwhile must not find the same flags new again.
            beforeRoomFlag = flag;
            foreach (int step in AllFlags)
                if (MultiplayUtility.CheckFlagUpdate(flag, before, step)) React(step);
        }

        // A new round writes 0 here, which is a change too but no drawn song. Only the ID that
        // ExecuteShuffle writes is above 0.
        if (changes.ContainsKey(MUSIC_ID) && Read<int>(MUSIC_ID) > 0)
        {
            OnFinishShuffle?.Invoke(GetRoomInfo());
            ChangeRoomStep(RoomStepType.ReadyFinal);
        }
    }

    /// <summary>
    /// In the order of a round, which counts when one update brings several flags: with music and
    /// difficulty fixed together, Shuffle is asked for first and Loading last. A flag that is not
    /// listed never reaches React.
    /// </summary>
    private static readonly int[] AllFlags =
    [
        FLAG_FIXED_PARTY, FLAG_FIXED_MUSIC_ALL, FLAG_FIXED_DIFFICULTY_ALL, FLAG_LOAD_COMPLETE_ALL, FLAG_MASTER_START_API_FINISHED,
        FLAG_PREPARE_SETTING_COMPLETE, FLAG_LIVE_RESULT,
    ];

    /// <summary>
    /// Runs for the master and the members alike. Only the door is left to the master.
    /// </summary>
    private void React(int flag)
    {
        // Gives everybody a fresh start: DismissSilent enters the current time for whoever is
        // missing, so the 30 seconds of allowed silence begin anew with each flag.
        lastProgress.Clear();
        // The countdown that ended belongs to the step before. With null, OnUpdate reckons from
        // the start of the step instead, and a choice without a countdown is over after 35 + 2 =
        // 37 seconds.
        countDownEnd = null;
        switch (flag)
        {
            case FLAG_FIXED_PARTY:
                if (Manager.IsMasterClient) SetDoor(isOpen: false);
                OnFixedParty?.Invoke();
                WriteRoom(new() { [MATCH_PRIVATE_ROOM_PUBLISH] = 0, [ROOM_STEP] = RoomStepType.MusicSelect });
                WriteStatus(MultiLivePlayerProperty.Status.FixedParty);
                break;
            case FLAG_FIXED_MUSIC_ALL:
                OnFixedSelectMusicAll?.Invoke();
                ChangeRoomStep(RoomStepType.Shuffle);
                break;
            case FLAG_FIXED_DIFFICULTY_ALL:
                // Whoever was silent for too long goes on with the others.
                if (MyStatus != MultiLivePlayerProperty.Status.FixedDifficulty) WriteStatus(MultiLivePlayerProperty.Status.FixedDifficulty);
                OnReadyFinalAll?.Invoke();
                ChangeRoomStep(RoomStepType.Loading);
                break;
            case FLAG_LOAD_COMPLETE_ALL: OnLoadCompleteAll?.Invoke(); break;
            case FLAG_MASTER_START_API_FINISHED: OnRequireMemberStartAPI?.Invoke(); break;
            case FLAG_PREPARE_SETTING_COMPLETE:
                // Comes before the transition is asked for, so that its listeners can already
                // count on the saved party.
                SaveTemporaryPartyData();
                OnRequireTransitionLive?.Invoke();
                ChangeRoomStep(RoomStepType.Live);
                break;
            case FLAG_LIVE_RESULT:
                // Each client puts this together for itself: from the results the members
                // published, and from what it has seen itself for those without one.
                OnStartResult?.Invoke(CreateRoomResult());
                ChangeRoomStep(RoomStepType.Result);
                WriteStatus(MultiLivePlayerProperty.Status.Result);
                break;
        }
    }

    private void OnPlayerPropertiesUpdate(MultiplayCallbackInfo info)
    {
        (RoomPlayer player, PropertyTable changes) = (info.TargetPlayer!, info.ChangeProps!);
        if (changes.ContainsKey(MultiLivePlayerProperty.STATUS)) OnStatus(player, StatusOf(player));
        if (changes.ContainsKey(MultiLivePlayerProperty.SELECT_DIFFICULTY)) OnPlayerSelectDifficulty?.Invoke(player.UserId, DifficultyOf(player));
        // OnStatus has no case for WaitResult, so the results are counted here. ReadyResult writes
        // the status together with RESULT, so it can already be read.
        if (changes.ContainsKey(MultiLivePlayerProperty.RESULT)) CheckResultAggregateComplete();
    }

    private void OnStatus(RoomPlayer player, MultiLivePlayerProperty.Status status)
    {
        switch (status)
        {
            // Whoever still reads the result keeps nobody waiting on deck.
            case MultiLivePlayerProperty.Status.Matching when Manager.IsMasterClient && !player.IsLocal && MyStatus == MultiLivePlayerProperty.Status.Result:
                // The player who gets the room finds it in the Result step and is on deck already,
                // so OnMasterClientSwitched sets up the next round there.
                Manager.HandOver(player);
                break;
            case MultiLivePlayerProperty.Status.FixedMusic:
                OnPlayerSelectMusic?.Invoke(player.UserId, Read<int>(player, MultiLivePlayerProperty.SELECT_MUSIC_ID));
                // The smaller number counts. If one of a party of four has left, three choices are
                // enough; if a fifth has slipped in after the party was fixed, four are.
                if (Players.Count(HasChosenMusic) >= Math.Min(Players.Count, partyInfo.MemberCount)) AddFlag(FLAG_FIXED_MUSIC_ALL);
                break;
            case MultiLivePlayerProperty.Status.SelectDifficulty: OnPlayerReadyFinal?.Invoke(player.UserId, false, DifficultyOf(player)); break;
            case MultiLivePlayerProperty.Status.FixedDifficulty:
                OnPlayerReadyFinal?.Invoke(player.UserId, true, DifficultyOf(player));
                // Every client gets this far, but FixDifficulties returns at once for all but the
                // master, who alone writes the party.
                if (CheckAllPlayerStatus(status)) FixDifficulties();
                break;
            case MultiLivePlayerProperty.Status.LoadComplete:
                if (CheckAllPlayerStatus(status)) AddFlag(FLAG_LOAD_COMPLETE_ALL);
                break;
            case MultiLivePlayerProperty.Status.PrepareAPIFinished:
                if (CheckAllPlayerStatus(status)) AddFlag(FLAG_PREPARE_SETTING_COMPLETE);
                break;
        }

        // Comes after the more particular events, and also for a status that has no case above.
        OnPlayerStatusChanged?.Invoke(player.UserId, status);
    }

    /// <summary>
    /// Both the step and the flag are asked for because React writes the step only when the flag
    /// has come back: in between, the party is fixed while the step is still Matching.
    /// </summary>
    private void OnPlayerEnteredRoom(MultiplayCallbackInfo info)
    {
        if (!Manager.IsMasterClient) return;

        // Somebody can come in at the very moment in which the party is fixed.
        if (GetRoomStep() > RoomStepType.Matching || MultiplayUtility.IsFlagValid(Flag, FLAG_FIXED_PARTY)) Manager.CloseConnection(info.TargetPlayer!);
        else UpdatePartyInfo();
    }

    private void OnPlayerLeftRoom(MultiplayCallbackInfo info)
    {
        // Before the live a member who leaves ends the party, and while matching only the seats
        // are written anew. From Live on the round goes on without them.
        RoomStepType step = GetRoomStep();
        if (step is > RoomStepType.Matching and < RoomStepType.Live)
        {
            // Whoever came a moment too late was never part of it.
            if (!info.TargetPlayer!.IsInactive && GetPartyInfo().Members!.Any(member => member.UserId == info.TargetPlayer.UserId)) OnDissolutionParty?.Invoke();
        }
        else if (step <= RoomStepType.Matching)
        {
            UpdatePartyInfo();
        }

        // There is one fewer to wait for: if all the others wait for the result already, nobody
        // else's update would set the flag.
        CheckResultAggregateComplete();
    }

    private void OnMasterClientSwitched(MultiplayCallbackInfo info)
    {
        // Flags set under the former master count as seen, so the next update does not set off
        // their reactions again.
        beforeRoomFlag = Flag;
        if (!Manager.IsMasterClient) return;
        if (CheckRoomStep(RoomStepType.Result) && MyStatus == MultiLivePlayerProperty.Status.Matching) ContinueMatchingRoomSetup();
        if (CheckRoomStep(RoomStepType.Matching))
        {
            UpdatePartyInfo();
            // The waiting routine runs on the master's client, so a new master has to start one.
            StartMatchingBackgroundProcess(IsPrivateRoomPublished);
        }

        // Goes on from where the countdown stands here instead of beginning anew.
        if (countDown.IsRunning) StartCountDownTimer(countDown.CurrentTime);
        CheckResultAggregateComplete();
    }

    /// <summary>Only whoever wanted to go is not told why.</summary>
    private void OnDisconnected(MultiplayCallbackInfo info)
    {
        // If a search is already connecting again, only the room's state is dropped: isSearching
        // and the handlers stay, since the answer is still to come.
        ResetRoom();
        if (isSearching && Manager.CurrentNetworkStatus == NetworkStatus.Connecting) return; // That was the line before.
        isSearching = false;
        // Has to come before the listeners are told. If one of them began a new search first, its
        // true would change nothing, and this line would then cut that search off.
        TakesPart = false;
        Screen.StaysAwake = false;
        if (info.ErrorInfo.DisconnectCause == (int)DisconnectCause.DisconnectByClientLogic) OnDisconnect?.Invoke();
        else OnErrorDisconnected?.Invoke(info);
    }

    private void OnRecvLoadingProgress(CallInfo info, float progress)
    {
        // The call itself is the sign of life that DismissSilent looks for, whatever progress it
        // tells.
        lastProgress[info.Sender.ActorNumber] = Time.RealtimeSinceStartup;
        OnUpdateLoadingProgress?.Invoke(info.Sender.UserId, Math.Clamp(progress, 0, 1));
    }

    private void OnRecvStamp(CallInfo info, int stampId)
    {
        double now = Time.RealtimeSinceStartup;
        // The default lets a sender's first stamp through. Of stamps at 10.00, 10.05 and 10.12 the
        // second is dropped and the third passes, as the time is kept only for those let through.
        if (now - lastStamps.GetValueOrDefault(info.Sender.ActorNumber, double.MinValue) < BetweenStamps) return;
        lastStamps[info.Sender.ActorNumber] = now;
        OnReceiveStamp?.Invoke(info.Sender.UserId, stampId);
    }

    private void SaveTemporaryPartyData()
    {
        if (Manager.CurrentRoom is { } room)
            TemporaryCacheDataUtility.Save(new MultiLiveTemporaryCachePartyInfo { RoomId = room.Name, LiveId = GetLiveId(), MultiLivePartyInfo = GetPartyInfo() });
    }

    private static void SetDoor(bool isOpen)
    {
        // Hides the room from the list and bars entry in one go, or undoes both. Does nothing
        // outside a room.
        if (Manager.CurrentRoom is { } room) (room.IsVisible, room.IsOpen) = (isOpen, isOpen);
    }

    /// <summary>
    /// 0 is a choice too, the one that leaves the song to others, so the key has to be there as
    /// well. The draw in ExecuteShuffle takes only choices above 0.
    /// </summary>
    private static bool HasChosenMusic(RoomPlayer player) =>
        player.Properties.ContainsKey(MultiLivePlayerProperty.SELECT_MUSIC_ID) && Read<int>(player, MultiLivePlayerProperty.SELECT_MUSIC_ID) >= 0;

    /// <summary>
    /// When this comes out empty, FixDifficulties puts the easiest in its place.
    /// </summary>
    private static string DifficultyOf(RoomPlayer player) => KnownDifficulty(Read<string>(player, MultiLivePlayerProperty.SELECT_DIFFICULTY));
}
