/*
 * Plays whole visits to a virtual live through VirtualLiveMatchingController: private rooms by
 * number, public matching, lost lines, and a return after the game was killed. A test starts a
 * search, then ComeToSquare runs frames until the room is joined and the seat taken; OtherGame
 * instances fill the room or watch it. The controller is created on demand, and
 * VirtualLiveStorageCache outlives it, which is what lets a restarted game find its room again.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;
using static Velmo.Multiplay.VirtualLiveRoomProperty;

namespace Velmo.Client.Tests;

public sealed class VirtualLiveMatchingTests : RoomsTest
{
    private const int Live = 1, Performance = 11;

    public VirtualLiveMatchingTests()
    {
        // The small tables know no deck that could be shown.
        UserDataManager.Instance.information = null;
        // High enough that the sixteen games of the largest test do not make the service count as
        // full.
        MasterDataManager.Instance.Data.configs![MasterConfig.TRIAL_VIRTUAL_LIVE_MAX_CONNECTION] = new() { value = "100" };
        // The end times lie as far off as possible, so the live and its schedule cannot count as
        // over.
        MasterDataManager.Instance.Data.virtualLives = new() { [Live] = new() { id = Live, name = "Tide", endAt = long.MaxValue, virtualLiveSchedules = [new() { id = Performance, endAt = long.MaxValue }] } };
    }

    /// <summary>
    /// Reading this creates a controller if there is none. After an exit or Destroy the next use
    /// gets a new one, whose callbacks have to be set again.
    /// </summary>
    private static VirtualLiveMatchingController Matching => VirtualLiveMatchingController.GetOrCreateInstance()!;

    [Fact]
    public void Friends_meet_by_a_number_talk_and_leave_for_good()
    {
        int number = 0;
        // Set before the number is asked for, so the answer cannot be missed. The task itself is
        // not awaited; it moves on while Wait runs frames.
        Matching.OnGeneratedPrivateNumber = drawn => number = drawn;
        Matching.GeneratePrivateNumber(Fail).Forget();
        Wait(() => number > 0);
        Matching.JoinPrivateRoom(VirtualLiveMultiplayBase.PrivateRoomBehaviour.Create, Live, Performance, number, Fail).Forget();
        ComeToSquare();
        Assert.Equal((number, true), (Matching.PrivateRoomNumber, Matching.IsPurePrivateRoomMember));

        OtherGame ann = Play("Ann");
        ann.Join(Manager.CurrentRoom!.Name);
        Wait(() => ann.Room is not null);
        Matching.OnReceiveChat = (_, name, line, _) => Told.Add($"{name}: {line}");
        Matching.OnPlayerChangeLobbyStatus = (_, status) => Told.Add($"{status}");
        Matching.SendChat("Hello!");
        Matching.PublishRoom();
        ann.Me.SetCustomProperties(new() { [LOBBY_STATUS] = LobbyStatus.Shop });
        // Waits for three things that may arrive in any order: the chat line, which also comes
        // back to its sender, Ann's status, and the published flag of the room.
        Wait(() => Told.Count == 2 && MultiplayUtility.GetRoomCustomProperties<int>(MATCH_PRIVATE_ROOM_PUBLISH) == 1);
        // Sorted because the order of arrival is open. The expected list holds as long as the
        // player's name sorts before "Shop".
        Assert.Equal([$"{Manager.MyPlayer.NickName}: Hello!", "Shop"], Told.Order());

        Assert.True(VirtualLiveStorageCache.Exists());
        // Kept now, because it is needed after the connection has ended.
        string name = Manager.MyPlayer.NickName;
        Matching.ExitRoom().Forget();
        // Asks the base class for its instance, since reading Matching would create a new
        // controller.
        Wait(() => VirtualLiveMultiplayBase.Instance is null && !Manager.IsConnected);
        // "leaves" and not "is away": an exit by choice gives up the place instead of keeping it.
        Wait(() => ann.Heard.Contains($"{name} leaves"));
        Assert.False(VirtualLiveStorageCache.Exists());
    }

    [Fact]
    public void Beside_fifteen_players_a_second_room_opens()
    {
        // The room has to carry the schedule as a listed property and lie in the lobby that public
        // matching searches, or the controller would not find it at the end of the test.
        var options = new RoomOptions { MaxPlayers = VirtualLiveMultiplayConst.MAX_PLAYER, Listed = [MATCH_SCHEDULE_ID], Properties = new() { [MATCH_SCHEDULE_ID] = Performance, [VIRTUAL_LIVE_ID] = Live } };
        OtherGame[] all = [.. Enumerable.Range(0, VirtualLiveMultiplayConst.MAX_PLAYER).Select(i => Play($"N{i}"))];
        for (int i = 0; i < all.Length; i++)
        {
            // Set before joining, so the others learn the seat together with the player.
            all[i].Me.SetCustomProperties(new() { [POSITION_INDEX] = i });
            if (i == 0) all[i].Create("square", options, "VLIVE_Public_0");
            else all[i].Join("square");
            // One after the other: the room has to exist before the second game asks to join it.
            Wait(() => all[i].Room is not null);
        }

        Matching.StartPublicMaching(Live, Performance, Fail).Forget();
        ComeToSquare();
        Assert.NotEqual("square", Manager.CurrentRoom!.Name);
        all[7].Leave();
        // Without this wait the new search could still find the room full.
        Wait(() => all[0].Room!.PlayerCount == all.Length - 1);
        Matching.StartPublicMaching(Live, Performance, Fail).Forget();
        // Seats 0 to 6 and 8 to 14 are taken, so 7 is the only one left.
        ComeToSquare(seat: 7);
        Assert.Equal("square", Manager.CurrentRoom.Name);
    }

    [Fact]
    public void A_line_that_breaks_while_a_number_is_drawn_is_told_once()
    {
        // LoseAnswerTo runs on for twenty steps after the first report, so a second one would show
        // up in Told.
        LoseAnswerTo(() => Matching.GeneratePrivateNumber(_ => Told.Add("no number")).Forget());
        Assert.Single(Told);
    }

    [Fact]
    public void A_number_that_no_room_has_is_told_as_such()
    {
        VirtualLivePrivateRoomJoinDialog dialog = ScreenManager.Instance.Show2ButtonDialog<VirtualLivePrivateRoomJoinDialog>()!;
        dialog.Setup();
        RoomNumberPad pad = dialog.GetComponentInChildren<RoomNumberPad>()!;
        // -1 clears the whole entry, here the 12. Then 0, 0, 0, 0, 4 and 2 fill the six places,
        // and the 7 is ignored.
        foreach (int digit in (int[])[1, 2, -1, 0, 0, 0, 0, 4, 2, 7]) pad.OnClickNumerPadButton(digit); // One too many.
        Assert.Equal("000042", pad.Number);
        Step(20);
        dialog.OnClickOK();
        Wait(static () => Dialogs.Any(static it => it.Contains("There is no room with this number.")));
        Press(WordingManager.Get("WORD_OK"));
        Assert.Empty(Dialogs);
        // A failed search must not leave a controller behind.
        Assert.Null(VirtualLiveMultiplayBase.Instance.OrNone());
    }

    [Fact]
    public void Whoever_loses_the_line_stands_where_they_stood_and_is_led_out_when_there_is_no_way_back()
    {
        // Not a using declaration, because closing the relay is itself a step of the test. The
        // game has to be pointed at it before matching connects.
        var relay = new Relay(Server.Address);
        PlayAt(relay.Address);
        Matching.StartPublicMaching(Live, Performance, Fail).Forget();
        ComeToSquare();
        // A mark on the player, to see later whether the properties survive a new connection.
        Matching.UpdatePlayerFlag(4);
        Wait(() => Matching.CheckPlayerFlag(Manager.MyPlayer, 4));
        Matching.OnDisconnect = _ => Told.Add("cut");
        Matching.OnDisconnectExit = () => Told.Add("out");

        // The server is not told, so it still holds the player's old place when the game calls
        // again. The relay goes on accepting, so this return can succeed.
        relay.Cut();
        Wait(() => !Manager.IsConnected && Dialogs.Length == 1);
        // Each round moves the game on by 0.3 seconds, so the pauses between attempts pass
        // quickly.
        Wait(() => Back(0.3));
        Step(20);
        Assert.Equal((0, (int)Place.VirtualLiveLobby, true), (Matching.MyPositionIndex, Manager.MyPlayer.Properties[PLACE], Matching.CheckPlayerFlag(Manager.MyPlayer, 4)));
        Assert.Empty(Dialogs);

        // Now the relay accepts nobody, so each further attempt fails until the game gives up.
        relay.Dispose();
        Wait(() => !Manager.IsConnected);
        Wait(() => Back(3) || Dialogs.Any(static it => it.Contains("you have left the room")));
        Press(WordingManager.Get("WORD_OK"));
        TakeErrors();
        // One "cut" for each of the two losses, however many attempts followed, and "out" just for
        // the one without a return.
        Assert.Equal(["cut", "cut", "out"], Told);
        Assert.False(VirtualLiveStorageCache.Exists());

        bool Back(double seconds)
        {
            Step(1, seconds);
            return Manager.InRoom;
        }
    }

    /// <summary>The game was killed on the square, and is started again.</summary>
    /// <param name="kept">Milliseconds for which the room keeps places.</param>
    [Theory]
    [InlineData(60_000, true, 0)]
    [InlineData(1, true, 0)]
    [InlineData(1, true, 1, 0)] // Somebody else has taken the seat.
    [InlineData(1, false, null)]
    public void A_game_that_was_killed_comes_back_to_the_room_that_it_remembers(int kept, bool isRoomThere, int? seat, int annsSeat = 1)
    {
        // In the first case the place is still kept. In the second it has lapsed, but seat 0 is
        // free again. In the third Ann sits on 0, so the player gets 1. In the last nobody stays,
        // the room closes, and there is nothing to come back to.
        Matching.StartPublicMaching(Live, Performance, Fail).Forget();
        ComeToSquare();
        (Manager.CurrentRoom!.PlayerTtl, Manager.CurrentRoom.EmptyRoomTtl) = (kept, 1);
        (string room, string me) = (Manager.CurrentRoom.Name, Manager.MyPlayer.NickName);
        OtherGame ann = Play("Ann");
        int asked = 0;
        ann.Me.SetCustomProperties(new() { [POSITION_INDEX] = annsSeat });
        if (isRoomThere) ann.Join(room);
        // The short times have to be in force before the game goes, or the room would keep the
        // place for longer than the case says.
        Wait(() => Manager.CurrentRoom.EmptyRoomTtl == 1 && (!isRoomThere || ann.Room is not null));
        // A killed game cleans up nothing, so both the stored room and the player's properties are
        // left as they are.
        Matching.Destroy(deleteStorageCache: false);
        Manager.Disconnect(isClearPlayerProperty: false);
        // Ann reports how the place ended: "is away" while it is kept, "leaves" when it lapsed
        // after 1 ms. Without her in the room, IsGone has to find out.
        Wait(() => !Manager.IsConnected && (isRoomThere ? ann.Heard.Contains($"{me} {(kept > 1 ? "is away" : "leaves")}") : IsGone()));
        // Null means no answer yet, so a plain false can be told apart from still waiting.
        bool? isBack = null;
        Matching.StartComeBack(it => isBack = it).Forget();
        Wait(() => isBack is not null);
        Assert.Equal(seat is not null, isBack);
        TakeErrors();
        if (seat is null) return;
        Matching.StartVirtualLiveLobby();
        Wait(() => Matching.MyPositionIndex == seat && Manager.MyPlayer.Properties.GetValueOrDefault(PLACE) is (int)Place.VirtualLiveLobby);
        Assert.Empty(Dialogs);

        // The server learns a moment later that the line has ended.
        bool IsGone()
        {
            // Asks again only after the last answer: each refusal adds one line to Heard, which
            // brings its count level with asked. At 0 and 0 she asks first, and after one refusal,
            // at 1 and 1, once more, until the room is reported missing.
            if (ann.Heard.Count == asked && ++asked > 0) ann.Join(room, returns: true);
            return ann.Heard.Contains($"refused {RoomCode.Missing}");
        }
    }

    /// <summary>The game was killed and started again, and its player goes to the square as if for the first time.</summary>
    [Fact]
    public void The_figure_of_a_killed_game_goes_when_its_player_comes_anew()
    {
        Matching.StartPublicMaching(Live, Performance, Fail).Forget();
        ComeToSquare();
        (string room, string me) = (Manager.CurrentRoom!.Name, Manager.MyPlayer.NickName);
        OtherGame ann = Play("Ann");
        ann.Me.SetCustomProperties(new() { [POSITION_INDEX] = 1 });
        ann.Join(room);
        Wait(() => ann.Room is not null);
        const string figure = "TestFigure";
        // Another test may have added it already, since the library is shared.
        if (!Templates.Library.Contains(figure)) Templates.Library.Add($"{figure}.xml", """<Part class="NetworkView VirtualLiveTransformView"/>""");
        Manager.Instantiate(figure, Vector3.Zero, Quaternion.Identity);
        // Ann has to know the figure first, or its removal could not be heard later.
        Wait(() => ann.Heard.Exists(static line => line.StartsWith(figure)));
        Matching.Destroy(deleteStorageCache: false);
        Manager.Disconnect(isClearPlayerProperty: false);
        Wait(() => ann.Heard.Contains($"{me} is away"));
        // While the place is kept, the figure stays in the room as well.
        Assert.DoesNotContain("object gone", ann.Heard);
        Matching.StartPublicMaching(Live, Performance, Fail).Forget();
        ComeToSquare();
        Wait(() => ann.Heard.Contains("object gone"));
        // The player is back in the same room and counted once: two players, not three with the
        // one that was away.
        Assert.Equal((room, 2), (Manager.CurrentRoom!.Name, ann.Room!.PlayerCount));
    }

    /// <summary>
    /// Given to searches that have to succeed, so that an error ends the test with its code instead
    /// of a wait that runs out.
    /// </summary>
    private static void Fail(MultiplayCallbackInfo? info) => Assert.Fail($"There is no room: {info?.ErrorInfo.ResultCode}");

    /// <summary>
    /// Call it right after starting a search, before frames run, or the join could pass before the
    /// callback is set. The lobby starts only once the room is joined; then it waits until both the
    /// place and the expected seat are set.
    /// </summary>
    private void ComeToSquare(int seat = 0)
    {
        bool isIn = false;
        Matching.OnJoinRoom = () => isIn = true;
        Wait(() => isIn);
        Matching.StartVirtualLiveLobby();
        Wait(() => Manager.MyPlayer.Properties.GetValueOrDefault(PLACE) is (int)Place.VirtualLiveLobby && Matching.MyPositionIndex == seat);
    }
}
