/*
 * Takes a party through its steps: deck, choice of song, final readiness, loading, live, result
 * and the next round. This game is run by the one MultiLiveMatchingController, while other members
 * are OtherGame lines whose status and choices the tests write by hand as properties. StartDeck
 * makes this game the master of a new room, and Host makes it a member of somebody else's.
 * Callbacks write to Told, and Until waits until the room has reached a step. Many tests pass time
 * with Step(count, seconds) to cross a limit, and check just before and just after it.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.MultiLivePlayerProperty;
using static Velmo.Multiplay.MultiLiveRoomProperty;

namespace Velmo.Client.Tests;

public sealed class MatchingTests : RoomsTest
{
    /// <summary>
    /// This deck needs no power range, and the tests for private and for public rooms share it.
    /// </summary>
    private static readonly MasterMultiLiveLobby Deck = new() { id = 1, photonLobbyName = "OPEN", matchingLogic = MasterMultiLiveLobby.MATCHING_LOGIC_RANDOM };

    // The small tables know no deck that could be shown.
    public MatchingTests() => UserDataManager.Instance.information = null;

    private static MultiLiveMatchingController Matching => MultiLiveMatchingController.Instance;

    private static string MyId => Manager.MyPlayer.UserId;

    [Fact]
    public void A_party_goes_from_an_empty_deck_to_its_result()
    {
        // The callbacks are set before StartDeck, because the first update, with one member, comes
        // as soon as the room is opened.
        Matching.OnUpdateParty = party => Told.Add($"{party.MemberCount} on deck");
        Matching.OnFixedParty = () => Told.Add("fixed");
        Matching.OnPlayerSelectMusic = (user, song) => Told.Add($"{Name(user)} wants {song}");
        Matching.OnFixedSelectMusicAll = () => Matching.ExecuteShuffle();
        Matching.OnFinishShuffle = room => Told.Add($"song {room.MusicId} of {string.Join(' ', room.ShuffleMusicIds!)} by {Name(room.ShuffleChosenUserId!)}");
        Matching.OnPlayerReadyFinal = (user, isReady, difficulty) => Told.Add($"{Name(user)} {(isReady ? "" : "not ")}ready for {difficulty}");
        Matching.OnReadyFinalAll = () => Told.Add($"off with {string.Join(' ', Matching.GetPartyInfo().Members!.Select(member => member.Difficulty))}");
        Matching.OnLoadCompleteAll = () => Matching.CompleteMasterStartAPI("live-7");
        Matching.OnRequireTransitionLive = () => Told.Add($"live {Matching.GetLiveId()}");
        Matching.OnStartResult = room => Told.Add($"result {room.result!.score1!.score} + {room.result.score2!.score} = {room.result.totalScore}");
        StartDeck();

        OtherGame ann = Play("Ann");
        ann.Me.SetCustomProperties(new() { [STATUS] = Status.Matching });
        ann.Join(Manager.CurrentRoom!.Name);
        Wait(() => Matching.GetPartyInfo().MemberCount == 2);
        Matching.FixedParty();
        Until(RoomStepType.MusicSelect);
        // Fixing the party closes the room and hides it, so nobody can join or find it during the
        // round.
        Assert.Equal((false, false), (Manager.CurrentRoom.IsOpen, Manager.CurrentRoom.IsVisible));

        // 0 leaves the song to the others. Ann's 25 is then the only candidate, which makes the
        // draw certain.
        Matching.SelectMusic(0, [1]);
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.FixedMusic);
        // Ann's answer is the last one missing. It raises OnFixedSelectMusicAll, whose handler
        // draws the song, and the room moves on to ReadyFinal.
        Tell(ann, Status.FixedMusic, new() { [SELECT_MUSIC_ID] = 25, [HAVE_MUSICS] = new[] { 25, 26 } });
        Until(RoomStepType.ReadyFinal);
        Matching.ExecuteShuffle(); // Somebody's finger was late.

        Matching.SelectDifficulty("HARD");
        Tell(ann, Status.FixedDifficulty, new() { [SELECT_DIFFICULTY] = "EXPERT" });
        Wait(() => Matching.GetPlayerReadyFinalStatus(ann.Me.UserId));
        // The difficulty given here replaces HARD from above, so the party sets off with EASY.
        Matching.ReadyFinal("EASY");
        Until(RoomStepType.Loading);

        // Full progress sets this player's status to LoadComplete. When Ann's follows, the
        // master's handler hands out the live's id, which the next wait looks for.
        Matching.SendLoadingProgress(1);
        Tell(ann, Status.LoadComplete);
        Wait(() => Matching.GetLiveId() == "live-7");
        // Only with this status of Ann's can the room go on to Live.
        Tell(ann, Status.PrepareAPIFinished);
        Until(RoomStepType.Live);
        // By now the live's id is also in the temporary party data.
        Assert.Equal("live-7", Matching.LoadTemporaryPartyData()!.LiveId);

        Matching.ReadyResult(new() { userId = long.Parse(MyId), score = 300 });
        // Another member's score travels as serialized bytes in a property, and the master adds it
        // up: 300 + 200 = 500.
        Tell(ann, Status.WaitResult, new() { [RESULT] = BinarySerializer.Serialize(new UserMultiLiveClearScoreRequest { userId = long.Parse(ann.Me.UserId), score = 200 }) });
        Until(RoomStepType.Result);
        // Distinct keeps the first of equal lines, so repeated updates do not matter but the order
        // of events does. The spaces after EXPERT come from three empty seats in a party of five.
        Assert.Equal(
            [
                "1 on deck", "2 on deck", "fixed", "I wants 0", "Ann wants 25", "song 25 of 25 by Ann", "Ann ready for EXPERT", "I ready for EASY",
                "off with EASY EXPERT   ", "live live-7", "result 300 + 200 = 500",
            ],
            Told.Distinct());

        Told.Clear();
        Tell(ann, Status.Matching);
        // A new round must undo the last: the room opens again, and the song and the flags return
        // to 0. The party must not count as fixed before somebody fixes it.
        Matching.ContinueMatching();
        Until(RoomStepType.Matching);
        Wait(() => Manager.CurrentRoom.IsOpen);
        Assert.Equal((0, 0), (Matching.GetRoomInfo().MusicId, MultiplayUtility.GetRoomCustomProperties<int>(ROOM_FLAG)));
        Assert.DoesNotContain("fixed", Told);
    }

    /// <summary>The song of whoever is drawn is played. When all leave it to the others, any song of theirs can be drawn.</summary>
    [Theory]
    [InlineData("10 10 25 0 0", "10 25")]
    [InlineData("0 0 -1 0 0", "1 2 3")]
    public void Songs_are_drawn_among_those_that_somebody_wants(string choices, string candidates)
    {
        // The first number is this player's choice, the rest are the others'. Only positive ones
        // are wishes, so 10 10 25 0 0 leaves 10 and 25. Without a wish the owned songs are pooled:
        // 1 and 2 here, 2 and 3 with the others, which gives 1 2 3.
        int[] wanted = [.. choices.Split(' ').Select(int.Parse)];
        StartDeck();
        for (int i = 1; i < wanted.Length; i++)
        {
            OtherGame other = Play($"Nr. {i}");
            other.Me.SetCustomProperties(new() { [SELECT_MUSIC_ID] = wanted[i], [HAVE_MUSICS] = new[] { 2, 3 } });
            other.Join(Manager.CurrentRoom!.Name);
            Wait(() => other.Room is not null);
        }

        Matching.SelectMusic(wanted[0], [1, 2]);
        // Waits until the room knows all members and this choice, since the draw works with what
        // the room knows at that moment.
        Wait(() => Manager.CurrentRoom!.PlayerCount == wanted.Length && Matching.GetPlayerSelectedMusicId(MyId) == wanted[0]);
        Matching.ExecuteShuffle();
        Wait(() => Matching.GetRoomInfo().MusicId > 0);
        MultiLiveRoomInfo drawn = Matching.GetRoomInfo();
        Assert.Equal(candidates, string.Join(' ', drawn.ShuffleMusicIds!));
        Assert.Contains(drawn.MusicId, drawn.ShuffleMusicIds!);
        // In the other case the drawn member has wished for nothing, so there is no choice to
        // compare.
        if (candidates == "10 25") Assert.Equal(drawn.MusicId, Matching.GetPlayerSelectedMusicId(drawn.ShuffleChosenUserId));
    }

    /// <summary>Two of three want the same song.</summary>
    [Fact]
    public void What_more_people_want_is_drawn_more_often()
    {
        const int Rounds = 30; // The service lets nobody say more at once.
        StartDeck();
        // With this player's 10, two of three want song 10.
        foreach (int song in (int[])[10, 25])
        {
            OtherGame other = Play($"for {song}");
            other.Me.SetCustomProperties(new() { [SELECT_MUSIC_ID] = song });
            other.Join(Manager.CurrentRoom!.Name);
            Wait(() => other.Room is not null);
        }

        int won = 0;
        for (int i = 0; i < Rounds; i++)
        {
            Matching.ContinueMatching();
            Matching.SelectMusic(10, [10]);
            // ContinueMatching clears the last song. Without waiting for the 0, the wait after the
            // draw could be met by the result of the round before.
            Wait(() => Matching.GetRoomInfo().MusicId == 0 && Matching.GetPlayerSelectedMusicId(MyId) == 10);
            Matching.ExecuteShuffle();
            Wait(() => Matching.GetRoomInfo().MusicId > 0);
            won += Matching.GetRoomInfo().MusicId == 10 ? 1 : 0;
        }

        // Two of three wishes let 20 of 30 draws be expected. The upper bound also asks that song
        // 25 wins at least twice.
        Assert.InRange(won, 12, 28);
    }

    /// <summary>
    /// Opens a private room by number, leaves it to another player, and comes back through
    /// JoinPrivateRoom with a wrong number, with too little power and at last with success.
    /// </summary>
    [Fact]
    public void A_private_room_is_found_by_its_number_alone()
    {
        int number = 0;
        Matching.OnDisconnect = () => Told.Add("gone");
        Matching.OnGeneratedPrivateNumber = drawn => Matching.CreatePrivateRoom(number = drawn, Deck); // While the line that drew it still closes.
        Matching.RequirePrivateRoomNumber();
        Wait(() => Manager.InRoom);
        // Changing from the line that drew the number to the one that opens the room must not be
        // reported as a disconnection.
        Assert.Empty(Told);
        Assert.Equal((number, true), (Matching.GetPrivateNumber(), Matching.IsPurePrivateRoomMember));
        // The host keeps the room alive after this player has gone. The wait below lets the room
        // pass to the host before the search begins.
        OtherGame host = Play("Host");
        host.Join(Manager.CurrentRoom!.Name);
        Wait(() => host.Room is not null);
        Matching.Exit();
        Wait(() => host.Me.IsMasterClient && !Manager.IsConnected);

        Matching.OnMatchingFailed = reason => Told.Add($"{reason}");
        // No room has the next number, so the search must fail with RoomNotFound.
        Join(number + 1, () => Told.Contains("RoomNotFound"));
        // With a demand of 9,999,999 the room is found but the player's power does not suffice.
        // Clearing the table lifts the demand for the last attempt.
        MasterDataManager.Instance.Data.multiLiveLobbies = new() { [1] = new() { id = 1, totalPower = 9_999_999 } };
        Join(number, () => Told.Contains("LackOfTotalPower"));
        MasterDataManager.Instance.Data.multiLiveLobbies.Clear();
        Join(number, () => Manager.InRoom);
        Assert.Equal(host.Room!.Name, Manager.CurrentRoom!.Name);

        void Join(int wanted, Func<bool> condition)
        {
            // An attempt that failed must have closed its line before the next one begins.
            Wait(() => Manager.CurrentNetworkStatus == NetworkStatus.Disconnected);
            Matching.JoinPrivateRoom(wanted);
            Wait(condition);
        }
    }

    /// <summary>The number is looked at for a while, and told to a friend, before the room is opened.</summary>
    [Fact]
    public void A_private_room_outlives_the_line_that_drew_its_number()
    {
        int number = 0;
        // LateAnswers swallows the answer to RoomHubCalls.List, so on this line the question for
        // rooms is still open when the number has been drawn.
        Manager.MakesLine = () => new LateAnswers(new HubLink(MultiplayManager.FindAddress, RoomHubCalls.Path, MultiplayManager.ReadClosing, null, "Ann"));
        Matching.OnGeneratedPrivateNumber = drawn => number = drawn;
        Matching.OnMatchingFailed = reason => Told.Add($"{reason}");
        Matching.RequirePrivateRoomNumber();
        Wait(() => number > 0 && Manager.CurrentNetworkStatus == NetworkStatus.Disconnected);
        Step(6, 0.2);
        Matching.CreatePrivateRoom(number, Deck);
        Wait(() => Manager.InRoom);
        // Three more seconds in the room, in which nothing left over from the first line may close
        // it or report a failure.
        Step(15, 0.2);
        Assert.True(Manager.InRoom);
        Assert.Empty(Told);
    }

    /// <summary>
    /// Limits begin 10,000 to either side of the power and move by another 10,000 after 5,000 ms,
    /// with 0 as the lowest. A power of 15,000 gives 5,000 to 25,000, then 0 to 35,000, then 0 to
    /// 45,000.
    /// </summary>
    [Fact]
    public void A_room_by_power_takes_more_kinds_of_decks_the_longer_it_waits()
    {
        foreach ((string key, string value) in new[] { ("upper_limit_init", "10000"), ("lower_limit_init", "10000"), ("upper_limit_spread", "10000"), ("lower_limit_spread", "10000"), ("spread_second", "5000") })
            MasterDataManager.Instance.Data.configs![$"multi_live_power_range_{key}"] = new() { value = value };
        var lobby = new MasterMultiLiveLobby { id = 2, photonLobbyName = "POWER", matchingLogic = MasterMultiLiveLobby.MATCHING_LOGIC_POWER };
        MasterDataManager.Instance.Data.multiLiveLobbies = new() { [2] = lobby };
        Matching.StartMatching(lobby);
        Wait(() =>
        {
            // Time must pass here for the next search to begin, because being connected without a
            // room is a pause and not the end.
            if (Manager.CurrentNetworkStatus == NetworkStatus.Connected) Step(1, 0.1); // Between two searches.
            return Manager.InRoom;
        });
        int power = MultiplayUtility.GetRoomCustomProperties<int>(MATCH_RECRUIT_TOTAL_POWER);
        Assert.Equal((Math.Max(0, power - 10000), power + 10000), Range());
        for (int wider = 20000; wider <= 30000; wider += 10000)
        {
            // 26 steps of 0.2 s make 5.2 s, just over one interval of 5 s.
            Step(26, 0.2);
            Wait(() => Range().High == power + wider);
        }

        Assert.Equal(Math.Max(0, power - 30000), Range().Low);

        static (int Low, int High) Range() =>
            (MultiplayUtility.GetRoomCustomProperties<int>(MATCH_RECRUIT_TOTAL_POWER_MIN), MultiplayUtility.GetRoomCustomProperties<int>(MATCH_RECRUIT_TOTAL_POWER_MAX));
    }

    [Fact]
    public void A_search_can_be_given_up_at_any_moment()
    {
        Matching.OnDisconnect = () => Told.Add("gone");
        Matching.StartMatching(Deck);
        // Cancelled without a step in between, so the search is given up before the line can be
        // ready.
        Matching.CancelMatching();
        Wait(() => Told.Count == 1);
        // Some more steps, so that a connection still under way would show in the status.
        Step(20);
        Assert.Equal(NetworkStatus.Disconnected, Manager.CurrentNetworkStatus);
    }

    /// <summary>Not even the line itself need say anything.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_search_that_nobody_answers_fails_once(bool isConnected)
    {
        using var relay = new Relay(Server.Address);
        PlayAt(relay.Address);
        Matching.OnMatchingFailed = reason => Told.Add($"{reason}");
        Matching.OnErrorDisconnected = info => Told.Add($"{info.ErrorInfo.ResultCode}");
        // In one case the relay falls silent as soon as the line stands, in the other before it
        // can be made.
        if (isConnected) Manager.EventOnConnected += _ => relay.Passes.Reset();
        else relay.Passes.Reset();
        Matching.StartMatching(Deck);
        if (isConnected) Wait(() => Manager.IsConnected);
        // Nothing may be told after these 14 s, and exactly one failure after 4 s more. The limit
        // for a search has to stay between the two.
        Step(70, 0.2);
        Assert.Empty(Told);
        Step(20, 0.2);
        Assert.Equal(["JoinFailed"], Told);
        relay.Passes.Set();
    }

    /// <summary>
    /// The broken line ends the search as well, but only the disconnection may be reported and not
    /// a failed matching on top.
    /// </summary>
    [Fact]
    public void A_line_that_breaks_while_rooms_are_listed_is_told_once()
    {
        Matching.OnMatchingFailed = reason => Told.Add($"{reason}");
        Matching.OnErrorDisconnected = _ => Told.Add("no line");
        // JoinPrivateRoom asks for the list of rooms, and the line is lost while that answer is
        // due.
        LoseAnswerTo(() => Matching.JoinPrivateRoom(7));
        Assert.Equal(["no line"], Told);
    }

    /// <summary>
    /// Shows that a member copes with whatever party data the master sends, and then acts as master
    /// when the host leaves.
    /// </summary>
    [Fact]
    public void A_member_follows_the_master_and_takes_the_deck_over()
    {
        Matching.OnUpdateParty = party => Told.Add($"{party.MemberCount} on deck");
        Matching.OnDissolutionParty = () => Told.Add("it ends");
        Matching.OnErrorDisconnected = info => Told.Add($"{info.ErrorInfo.ResultCode}");
        OtherGame host = Host(RoomStepType.Matching);
        var seats = new MultiLivePartyMember[50];
        // Too many seats, a name of 10,000 letters, nine sub cards and a costume unit given as the
        // bare number 77. Reading the party must bring them within the sizes checked below.
        seats[2] = new() { UserId = "99", UserName = new string('M', 10_000), SubCardIds = new int[9], CostumeUnitType = (UnitType)77 };
        byte[] party = BinarySerializer.Serialize(new MultiLivePartyInfo { Members = seats });
        host.Room!.SetCustomProperties(new() { [PARTY] = new byte[] { 0x93, 1 } }); // No party at all.
        host.Room.SetCustomProperties(new() { [PARTY] = party });
        Wait(() => Told.Count == 2);
        MultiLivePartyMember[] members = Matching.GetPartyInfo().Members!;
        // Five seats, 20 letters and four sub cards remain. The images and honors get their fixed
        // lengths of 4 and 2 although the host set neither.
        Assert.Equal((5, 20, 4, 4, 2), (members.Length, members[2].UserName!.Length, members[2].SubCardIds!.Length, members[2].SubCardImages!.Length, members[2].SubHonorIds!.Length));
        Matching.FixedParty(); // That is not for members.

        host.Leave();
        // After the host has left, this player writes the party anew and stands in it alone.
        Wait(() => Manager.IsMasterClient && Matching.GetPartyInfo().MemberCount == 1);
        OtherGame ann = Play("Ann");
        ann.Join(Manager.CurrentRoom!.Name);
        Wait(() => Matching.GetPartyInfo().MemberCount == 2);
        // The last two lines come from this player as master: alone at first, then with Ann.
        Assert.Equal(["0 on deck", "1 on deck", "1 on deck", "2 on deck"], Told);
        Matching.FixedParty();
        Until(RoomStepType.MusicSelect);
    }

    /// <summary>
    /// Ann and this player return to the deck while Bo stays at the result. Fixing the party must
    /// then go ahead with two and send Bo away.
    /// </summary>
    [Fact]
    public void Whoever_is_back_on_deck_waits_for_nobody_who_still_reads_the_result()
    {
        (OtherGame ann, OtherGame bo) = StartDeckWithFriends();
        // The step is set directly, so the round before the result need not be played.
        Matching.ChangeRoomStep(RoomStepType.Result);
        Manager.MyPlayer.SetCustomProperties(new() { [STATUS] = Status.Result });
        Tell(bo, Status.Result);
        Wait(() => Matching.CheckRoomStep(RoomStepType.Result) && Matching.GetPlayerStatus(MyId) == Status.Result);
        Tell(ann, Status.Matching);
        // Ann is the first to go back to the deck, and the role of master goes to her.
        Wait(() => ann.Me.IsMasterClient);

        Matching.ContinueMatching();
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.Matching);
        // Ann passes the role on to this player, whose controller can then bring the room back to
        // Matching.
        ann.Say(RoomHubCalls.HandOver, Manager.MyPlayer.ActorNumber);
        Until(RoomStepType.Matching);
        Matching.FixedParty();
        Until(RoomStepType.MusicSelect);
        // Bo's line is ended by the master's side, and the party keeps Ann and this player.
        Wait(() => Matching.GetPartyInfo().MemberCount == 2 && bo.Heard.Contains("ended DisconnectByServerLogic"));
    }

    /// <summary>The master has written the party of the next round, and only then hears of it.</summary>
    [Fact]
    public void Whoever_leaves_as_the_next_round_begins_has_no_seat_in_it()
    {
        (OtherGame ann, OtherGame bo) = StartDeckWithFriends();
        Matching.ChangeRoomStep(RoomStepType.Result);
        Until(RoomStepType.Result);
        // Holds back incoming news, so that this game does not learn of Bo's leaving yet.
        Manager.IsReceiveMessage = false;
        bo.Leave();
        // When Ann has heard it, the service has surely dealt with it, and only this game is
        // behind.
        Wait(() => ann.Heard.Contains("Bo leaves"));
        // This party is still written with Bo in it. Once messages flow again, his seat must be
        // taken back and two members remain.
        Matching.ContinueMatching();
        Manager.IsReceiveMessage = true;
        Wait(() => Matching.CheckRoomStep(RoomStepType.Matching) && Matching.GetPartyInfo().MemberCount == 2);
    }

    /// <summary>Whoever it is: before the live nobody plays on without them, afterwards all do.</summary>
    [Theory]
    [InlineData(RoomStepType.MusicSelect, true)]
    [InlineData(RoomStepType.Loading, true)]
    [InlineData(RoomStepType.Live, false)]
    public void A_party_ends_with_whoever_goes(RoomStepType step, bool ends)
    {
        Matching.OnDissolutionParty = () => Told.Add("it ends");
        OtherGame host = Host(step);
        // The party holds only the host, so the host's leaving concerns one of its members.
        host.Room!.SetCustomProperties(new() { [PARTY] = BinarySerializer.Serialize(new MultiLivePartyInfo { Members = [new() { UserId = host.Me.UserId }] }) });
        Wait(() => Matching.GetPartyInfo().MemberCount == 1);
        host.Leave();
        Wait(() => Manager.IsMasterClient);
        // Some steps for an unwanted end to arrive, which matters for Live, where nothing may be
        // told.
        Step(5);
        Assert.Equal(ends ? ["it ends"] : [], Told);
    }

    /// <summary>
    /// The host ends this player's connection by actor number, and the controller must report it as
    /// code 1005.
    /// </summary>
    [Fact]
    public void Whoever_comes_too_late_is_told_so()
    {
        Matching.OnErrorDisconnected = info => Told.Add($"{info.ErrorInfo.ResultCode}");
        OtherGame host = Host(RoomStepType.MusicSelect);
        host.Say(RoomHubCalls.CloseConnection, Manager.MyPlayer.ActorNumber);
        Wait(() => Told.Count > 0);
        Assert.Equal(["1005"], Told);
    }

    /// <summary>The door closes a moment after the party is fixed. Nobody of the party pays for it.</summary>
    [Fact]
    public void Whoever_slips_in_as_the_party_is_fixed_goes_alone()
    {
        StartDeck();
        OtherGame ann = Play("Ann"), bo = Play("Bo");
        ann.Join(Manager.CurrentRoom!.Name);
        Wait(() => Matching.GetPartyInfo().MemberCount == 2);
        Matching.OnDissolutionParty = () => Told.Add("it ends");
        // Runs while the party is being fixed. Opening the room again and letting Bo in brings
        // about the overlap that is otherwise a matter of luck.
        Matching.OnFixedParty = () =>
        {
            Manager.CurrentRoom!.IsOpen = true; // The master's wish to close it is not there yet.
            bo.Join(Manager.CurrentRoom.Name);
        };
        Matching.FixedParty();
        Wait(() =>
        {
            // A refused Bo tries again, and RemoveAll drops the refusal so that only a new one
            // leads to another attempt.
            if (bo.Heard.RemoveAll(static it => it.StartsWith("refused", StringComparison.Ordinal)) > 0) bo.Join(Manager.CurrentRoom!.Name); // Bo's line was faster than the master's.
            return bo.Heard.Contains("ended DisconnectByServerLogic") && Manager.CurrentRoom!.PlayerCount == 2;
        });
        Step(5);
        // Bo's removal must not count as the loss of a member, which would end the party.
        Assert.Empty(Told);
        Assert.True(Matching.CheckRoomStep(RoomStepType.MusicSelect));
    }

    /// <summary>A countdown has ended, or never begun as the master was quicker than the screen, and somebody has said nothing.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_waits_for_whoever_is_silent(bool countsDown)
    {
        StartDeck();
        OtherGame ann = Play("Ann");
        ann.Join(Manager.CurrentRoom!.Name);
        Wait(() => Matching.GetPartyInfo().MemberCount == 2);
        Matching.FixedParty();
        Until(RoomStepType.MusicSelect);
        // The handler draws as soon as choosing is over, whether Ann has answered or her time has
        // run out.
        Matching.OnFixedSelectMusicAll = () => Matching.ExecuteShuffle();
        Matching.SelectMusic(1, [1]);
        CountDown();
        Until(RoomStepType.ReadyFinal);
        Matching.ReadyFinal("HARD");
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.FixedDifficulty);
        CountDown();
        Until(RoomStepType.Loading);
        // Ann has chosen nothing and goes along with EASY. Take(2) leaves out the empty seats.
        Assert.Equal(["HARD", "EASY"], Matching.GetPartyInfo().Members!.Take(2).Select(member => member.Difficulty));

        Matching.OnDissolutionParty = () => Told.Add("it ends");
        Matching.SendLoadingProgress(1);
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.LoadComplete);
        // 32 s without a word from Ann while loading. She is then sent away, and losing her ends
        // the party.
        Step(100, 0.32);
        Wait(() => ann.Heard.Contains("ended DisconnectByServerLogic") && Told.Contains("it ends"));

        void CountDown()
        {
            if (!countsDown)
            {
                // 42 s without a countdown must be enough for the master to go on alone.
                Step(140, 0.3);
                return;
            }

            Matching.OnUpdateCountDownTimer = left => Told.Add($"{left} s");
            Matching.StartCountDownTimer(1);
            Wait(() =>
            {
                Step(1, 0.1);
                // Remove is true only when 0 s has been told, and takes the line out, so the
                // second countdown has to wait for a zero of its own.
                return Told.Remove("0 s");
            });
            // Three seconds of grace after zero before the silent member is passed over.
            Step(10, 0.3);
        }
    }

    /// <summary>All are ready, and this player hears of it only after a tap on "Not yet".</summary>
    [Fact]
    public void Whoever_is_ready_no_longer_when_all_are_loads_with_the_others()
    {
        OtherGame host = Host(RoomStepType.ReadyFinal);
        Matching.ReadyFinal("HARD");
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.FixedDifficulty);
        // From here on this player does not hear that the host has declared all ready.
        Manager.IsReceiveMessage = false;
        host.Room!.SetCustomProperties(new() { [ROOM_FLAG] = FLAG_FIXED_DIFFICULTY_ALL });
        // The host's own copy shows the flag only after the service has accepted it, so it
        // precedes the cancellation below.
        Wait(() => (int)host.Room.Properties[ROOM_FLAG]! == FLAG_FIXED_DIFFICULTY_ALL);
        Matching.CancelReadyFinal();
        Manager.IsReceiveMessage = true;
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.SelectDifficulty);
        // Although the status has gone back to SelectDifficulty, loading must still lead to
        // LoadComplete, or the others would wait in vain.
        Matching.SendLoadingProgress(1);
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.LoadComplete);
    }

    /// <summary>The master is connected, but gets no further: somebody reads why the server was not reached.</summary>
    [Fact]
    public void Nobody_waits_for_a_master_who_cannot_load()
    {
        Matching.OnDissolutionParty = () => Told.Add("it ends");
        Host(RoomStepType.Loading);
        // After 28 s the party still stands, and after 32 s it has ended. The limit for a master
        // who makes no progress lies between.
        Step(140, 0.2);
        Assert.Empty(Told);
        Step(20, 0.2);
        Assert.Equal(["it ends"], Told);
    }

    /// <summary>
    /// In the first case the master leaves and this player has to take over before the result can
    /// begin. In the second, this player is the master and loses a member.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_result_does_not_wait_for_whoever_has_gone(bool isMaster)
    {
        OtherGame other;
        if (isMaster) other = Host(RoomStepType.Live);
        else
        {
            StartDeck();
            other = Play("Ann");
            other.Join(Manager.CurrentRoom!.Name);
            Wait(() => Matching.GetPartyInfo().MemberCount == 2);
            Matching.ChangeRoomStep(RoomStepType.Live);
            Until(RoomStepType.Live);
        }

        Matching.ReadyResult(new() { userId = long.Parse(MyId), score = 300 });
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.WaitResult);
        // The result must not begin while the other is present and has sent no score.
        Assert.False(Matching.CheckRoomStep(RoomStepType.Result));
        other.Leave();
        Until(RoomStepType.Result);
        TakeErrors(); // The small tables know no song.
    }

    /// <summary>Ann still plays. What was seen of her counts.</summary>
    [Fact]
    public void A_result_waits_twenty_seconds_for_the_others()
    {
        StartDeck();
        OtherGame ann = Play("Ann");
        ann.Join(Manager.CurrentRoom!.Name);
        Wait(() => Matching.GetPartyInfo().MemberCount == 2);
        Matching.ChangeRoomStep(RoomStepType.Live);
        Until(RoomStepType.Live);
        // These are the scores as this game saw them. The second entry, 120, is counted for Ann,
        // who sent none.
        UserDataManager.Instance.MultiLiveResultData = new MultiLiveResultData(new LiveScore { totalScore = 300 }, false, [new() { totalScore = 299 }, new() { totalScore = 120 }]);
        Matching.OnStartResult = room => Told.Add($"{room.result!.score1!.score} + {room.result.score2!.score} = {room.result.totalScore}");
        Matching.ReadyResult(new() { userId = long.Parse(MyId), score = 300 });
        Wait(() => Matching.GetPlayerStatus(MyId) == Status.WaitResult);
        // 19 s without a result, then 2 s more to pass the limit of twenty.
        Step(95, 0.2);
        Assert.Empty(Told);
        Step(10, 0.2);
        Until(RoomStepType.Result);
        Assert.Equal(["300 + 120 = 420"], Told);
        Assert.Single(TakeErrors()); // The small tables know no song.
    }

    private static string Name(string user) => user == MyId ? "I" : MultiplayUtility.GetRoomPlayerByUserId(user)?.NickName ?? "nobody";

    /// <summary>
    /// Status and values go out in one call, so whoever reacts to the status finds the values that
    /// belong to it. A table passed in is itself given the status.
    /// </summary>
    private static void Tell(OtherGame member, Status status, PropertyTable? more = null)
    {
        more ??= [];
        more[STATUS] = status;
        member.Me.SetCustomProperties(more);
    }

    /// <summary>A room of somebody else, in which this game is.</summary>
    private OtherGame Host(RoomStepType step)
    {
        // A fixed seed makes the random numbers the same from run to run.
        RandomNumbers.General = new RandomNumbers(1);
        OtherGame host = Play("Host");
        // The step and the flags are set when the room is created, so this player enters a round
        // that is already under way. The list is PUBLIC_OPEN, where a search for the deck OPEN
        // looks.
        host.Create("deck", new() { Properties = new() { [ROOM_STEP] = step, [ROOM_FLAG] = 0 } }, "PUBLIC_OPEN");
        // The room must exist before the search, which would otherwise open a room of its own.
        Wait(() => host.Room is not null);
        Matching.StartMatching(Deck);
        Wait(() => Manager.InRoom && Matching.GetPlayerStatus(MyId) == Status.Matching);
        return host;
    }

    /// <summary>Ann comes before Bo.</summary>
    private (OtherGame Ann, OtherGame Bo) StartDeckWithFriends()
    {
        StartDeck();
        OtherGame ann = Play("Ann"), bo = Play("Bo");
        // Waiting for the first friend before the second joins fixes their order in the room.
        foreach (OtherGame friend in new[] { ann, bo })
        {
            friend.Join(Manager.CurrentRoom!.Name);
            Wait(() => friend.Room is not null);
        }

        return (ann, bo);
    }

    /// <summary>
    /// No other room is open at this point, so the search ends with a new one and this player is
    /// its master. The status is awaited too, because the room alone does not mean that the player
    /// has taken a seat.
    /// </summary>
    private void StartDeck()
    {
        RandomNumbers.General = new RandomNumbers(1);
        Matching.StartMatching(Deck);
        Wait(() => Manager.InRoom && Matching.GetPlayerStatus(MyId) == Status.Matching);
    }

    private void Until(RoomStepType step) => Wait(() => Matching.CheckRoomStep(step));
}
