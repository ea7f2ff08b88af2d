/*
 * Drives the multiplay manager through joining, property changes, remote calls, lost lines and
 * repeated visits, and checks the events it raises. Other players are separate OtherGame clients,
 * each with its own Room and Heard list. After ListenToAll, the manager's events gather as text in
 * Told, so where a test calls it or clears the list decides which events its assertions expect.
 * Results arrive later, so Wait stands between an action and its check.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public sealed class MultiplayManagerTests : RoomsTest
{
    [Fact]
    public void A_room_tells_everything_in_its_order()
    {
        OtherGame ann = Play("Ann");
        // READY is false before the manager joins, so it is part of what the manager finds in the
        // room and must not show up in Told as an update.
        ann.Me.SetCustomProperties(new() { ["READY"] = false });
        ann.Create("plaza", new() { PlayerTtl = 60000, Properties = new() { ["STEP"] = 1 } });
        Wait(() => ann.Room is not null);

        ListenToAll();
        Connect();
        Manager.JoinRoom("plaza");
        Wait(() => Manager.InRoom);
        Assert.Equal(["OnConnected", "OnJoinedRoom"], Told);
        Assert.Equal(["Ann", Manager.MyPlayer.NickName], Manager.CurrentRoom!.Players.Select(player => player.NickName));
        Assert.Equal(1, MultiplayUtility.GetRoomCustomProperties<int>("STEP"));
        Assert.False(Manager.IsMasterClient);

        Told.Clear();
        ann.Me.SetCustomProperties(new() { ["READY"] = true });
        ann.Room!.SetCustomProperties(new() { ["STEP"] = 2, ["SONG"] = "Tide" });
        Manager.RPC.OnRPCRecvStamp = (info, stamp) => Told.Add($"stamp {stamp} of {info.Sender.NickName}");
        ann.Call(RemoteCallNames.Stamp, CallTarget.Others, 7);
        // The handler must not run for this text where the call before it passed a number. Two
        // property updates and "stamp 7" make the count of 3, and the exact list below would show
        // a fourth entry.
        ann.Call(RemoteCallNames.Stamp, CallTarget.Others, "seven");
        Wait(() => Told.Count == 3);
        ann.Leave();
        // Ann created the room and is its master until she leaves, so her leaving has to be told
        // before the switch to the manager's player.
        Wait(() => Manager.IsMasterClient);
        Assert.Equal(
            ["OnPlayerPropertiesUpdate Ann READY=True", "OnRoomPropertiesUpdate STEP=2 SONG=Tide", "stamp 7 of Ann", "OnPlayerLeftRoom Ann", $"OnMasterClientSwitched {Manager.MyPlayer.NickName}"],
            Told);
    }

    /// <summary>A scene that is still loading would miss what happens meanwhile.</summary>
    [Fact]
    public void What_happens_while_nobody_listens_waits()
    {
        OtherGame ann = Play("Ann");
        ann.Create("plaza");
        Wait(() => ann.Room is not null);
        Connect();
        // Receiving stops inside the join event itself, so no message can be delivered between
        // joining and ListenToAll.
        Manager.EventOnJoinedRoom += _ => Manager.IsReceiveMessage = false;
        Manager.JoinRoom("plaza");
        Wait(() => Manager.InRoom);
        ListenToAll();
        ann.Room!.SetCustomProperties(new() { ["STEP"] = 2 });
        // Ann's room must hold STEP before Told is checked, or the list could be empty only
        // because the change had not been made yet.
        Wait(() => ann.Room.Properties.ContainsKey("STEP"));
        Assert.Empty(Told);

        Manager.IsReceiveMessage = true;
        Wait(() => Told.Contains("OnRoomPropertiesUpdate STEP=2"));

        // With receiving off again, the end of the line must still be told: only room messages
        // wait.
        Manager.IsReceiveMessage = false;
        ann.Say(RoomHubCalls.CloseConnection, Manager.MyPlayer.ActorNumber);
        Wait(() => !Manager.IsConnected);
        Assert.Equal("OnDisconnected 1005 MSG_MULTIPLAY_ERROR_DISCONNECT", Told[^1]);
    }

    [Fact]
    public void Whoever_loses_the_line_comes_back_to_the_same_place()
    {
        using var relay = new Relay(Server.Address);
        OtherGame ann = Play("Ann");
        ann.Create("plaza", new() { PlayerTtl = 60000, EmptyRoomTtl = 60000 });
        Wait(() => ann.Room is not null);
        // Ann has already connected without the relay, so cutting it ends the manager's line and
        // leaves hers open to change the room meanwhile.
        PlayAt(relay.Address);
        Connect();
        Manager.JoinRoom("plaza");
        Wait(() => Manager.InRoom);
        Manager.MyPlayer.SetCustomProperties(new() { ["POS"] = 4 });
        Wait(() => Manager.MyPlayer.Properties.ContainsKey("POS"));
        int actor = Manager.MyPlayer.ActorNumber;

        ListenToAll();
        relay.Cut();
        Wait(() => !Manager.IsConnected);
        // This change happens while the manager is away. It must come with the rejoined room, as
        // Told holds no separate update for it.
        ann.Room!.SetCustomProperties(new() { ["STEP"] = 5 });
        Manager.RejoinRoom();
        Wait(() => Manager.InRoom);
        Assert.Equal(["OnDisconnected 1002 MSG_MULTIPLAY_ERROR_CONNECTION", "OnJoinedRoom"], Told);
        // The same actor number, the kept POS of 4 and a count of 2 show that the old place was
        // taken up again; a new player would have made it 3.
        Assert.Equal((actor, 4, 2), (Manager.MyPlayer.ActorNumber, Manager.MyPlayer.Properties["POS"], Manager.CurrentRoom!.PlayerCount));
        Assert.Equal(5, MultiplayUtility.GetRoomCustomProperties<int>("STEP"));
        Wait(() => Manager.CurrentNetworkStatus == NetworkStatus.InRoom);

        Manager.LeaveRoom();
        Wait(() => Told[^1] == "OnLeftRoom");
        // No room of this name was created, so rejoining has to fail and leave exactly one error.
        Manager.RejoinRoom("another");
        Wait(() => Told[^1] == "OnJoinRoomFailed 32758 MSG_MULTIPLAY_ERROR_JOIN_ROOM");
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Each_end_of_a_line_has_its_reason()
    {
        ListenToAll();
        Connect();
        Manager.Disconnect(true);
        Manager.Connect(); // Waits for the end of the first.
        Wait(() => Manager.IsConnected);
        Assert.Equal(["OnConnected", "OnDisconnected 1013 MSG_MULTIPLAY_ERROR_DISCONNECT", "OnConnected"], Told);

        // The shutdown is not awaited, so Wait runs while the server closes. Losing a running
        // server gives 1006; connecting when none answers gives 1001.
        _ = Server.DisposeAsync().AsTask();
        Wait(() => !Manager.IsConnected);
        Assert.Equal("OnDisconnected 1006 MSG_MULTIPLAY_ERROR_DISCONNECT", Told[^1]);
        Manager.Connect();
        Wait(() => Told[^1] == "OnDisconnected 1001 MSG_MULTIPLAY_ERROR_CONNECTION");
    }

    [Fact]
    public void Everybody_hears_everything_in_the_same_order()
    {
        const int Said = 60;
        OtherGame[] games = [.. Enumerable.Range(1, 5).Select(number => Play($"Nr. {number}"))];
        games[0].Create("plaza");
        Wait(() => games[0].Room is not null);
        foreach (OtherGame game in games[1..]) game.Join("plaza");
        // Everyone must see all five players before the lists are cleared, or a late join would
        // land in Heard and upset the count.
        Wait(() => games.All(game => game.Room?.PlayerCount == games.Length));
        foreach (OtherGame game in games) game.Heard.Clear();
        for (int i = 0; i < Said; i++)
        {
            foreach (OtherGame game in games)
            {
                // Even rounds set a property and odd rounds make a call, so the order must hold
                // across both kinds. Each game hears its own too: 60 rounds of 5 games make 300
                // entries.
                if (i % 2 == 0) game.Me.SetCustomProperties(new() { ["N"] = i });
                else game.Call(RemoteCallNames.RoomChat, CallTarget.All, $"{i}", 0L);
            }
        }

        Wait(() => games.All(game => game.Heard.Count == Said * games.Length));
        Assert.All(games, game => Assert.Equal(games[0].Heard, game.Heard));
    }

    [Fact]
    public void A_line_that_falls_silent_is_lost()
    {
        using var relay = new Relay(Server.Address);
        OtherGame ann = Play("Ann", relay.Address, TimeSpan.FromSeconds(0.5));
        // The line is not cut here, only silent, so it can end only through the half-second
        // timeout given to Ann.
        relay.Passes.Reset();
        Wait(() => ann.Heard.Contains("ended ClientTimeout"));
    }

    [Theory]
    [InlineData(9, true)]
    [InlineData(11, false)]
    public void A_minimised_game_keeps_its_line_for_a_while(double seconds, bool isKept)
    {
        Connect();
        // Listening starts after connecting, so OnConnected is not in Told and a kept line leaves
        // the list empty.
        ListenToAll();
        Manager.KeepAliveInBackground = 10;
        Game.Pause();
        // The clock is moved by hand: 9 seconds stay under the limit of 10, 11 go past it.
        RealTime += seconds;
        Game.Resume();
        Step(2);
        Assert.Equal(isKept, Manager.IsConnected);
        Assert.Equal(isKept ? [] : ["OnDisconnected 1004 MSG_MULTIPLAY_ERROR_CONNECTION"], Told);
    }

    [Fact]
    public void Ten_visits_leave_nothing_behind()
    {
        Step(120); // The sign of the first calls fades.
        string alive = "";
        int[] handlers = new int[10];
        for (int round = 1; round <= handlers.Length; round++)
        {
            Connect();
            Assert.InRange(Manager.UsersOnline, 1, 2); // The one before may just be closing.
            Manager.CreateRoom($"plaza {round}", "L", new() { EmptyRoomTtl = 0 });
            Wait(() => Manager.InRoom);
            Manager.Instantiate("Stroller", Vector3.Zero, Quaternion.Identity);
            Manager.EnableChat = true;
            Manager.Chat.Connect();
            Wait(() => Manager.Chat.IsConnected);
            Manager.Chat.Disconnect();
            Manager.LeaveRoom(mayReturn: false);
            Wait(() => !Manager.InRoom && Manager.Chat.Client.State == ChatState.Disconnected);
            Manager.Disconnect(true);
            Wait(() => !Manager.IsConnected);
            Step(5);
            string now = string.Join('\n', GameLoop.Current.Scenes.Roots.SelectMany(root => root.GetComponentsInChildren<Component>()).Select(it => $"{it.Name} {it.GetType().Name}"));
            // Comparison starts with round 3 against round 2, so things created once on first use
            // do not count as left behind.
            if (round > 2) Assert.Equal(alive, now);
            alive = now;
            handlers[round - 1] = AliveThings.Now().Handlers;
        }

        // Index 1 is round 2 and the last is round 10: 40 handlers growing to 41 would fail, while
        // 40 staying at 40 passes.
        Assert.True(handlers[^1] <= handlers[1], $"More handlers are left each time: {string.Join(' ', handlers)}");
    }

    [Fact]
    public void A_session_that_has_ended_lets_nobody_in()
    {
        ListenToAll();
        APIManager.Instance.SessionToken = "of yesterday";
        Manager.Connect();
        Wait(() => Told.Count > 0);
        // A refused session is told as a disconnect, with no OnConnected before it.
        Assert.Equal(["OnDisconnected 1007 MSG_MULTIPLAY_ERROR_AUTH"], Told);
    }

    [Fact]
    public void A_short_visit_counts_who_is_there()
    {
        Play("Ann");
        ListenToAll();
        (int Count, bool IsSuccess)? found = null;
        Manager.ConnectToReceiveCCU((count, isSuccess) => found = (count, isSuccess));
        // The null in found tells "not called yet" from a count of 0. Waiting for Disconnected as
        // well lets the check of Told cover the closing.
        Wait(() => found is not null && Manager.CurrentNetworkStatus == NetworkStatus.Disconnected);
        // The 2 are Ann and the visiting manager itself.
        Assert.Equal((2, true), found);
        Assert.Empty(Told);
    }

    [Fact]
    public void Nothing_is_loaded_before_the_first_line()
    {
        // The tests of the same program may have opened one.
        if (AppDomain.CurrentDomain.GetAssemblies().Any(IsLine)) return;
        // Even reading the manager's state must not load the library.
        Assert.False(Manager.InRoom);
        Step(2);
        Assert.DoesNotContain(AppDomain.CurrentDomain.GetAssemblies(), IsLine);

        // Compares by name, because using one of the library's types here could itself load it.
        static bool IsLine(System.Reflection.Assembly program) => program.GetName().Name == "Microsoft.AspNetCore.SignalR.Client";
    }
}
