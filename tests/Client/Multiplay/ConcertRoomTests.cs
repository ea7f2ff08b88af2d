/*
 * Takes part in the last minute of a concert, together with Ann as a second game in the same room.
 * AddConcert prepares the tables before the service runs, Enter opens the room and starts the
 * controller, and the tests then read the server's log, the messages Ann heard and the errors. One
 * test breaks a request to the server, the other breaks the lines. Times are in milliseconds.
 */
using Velmo.Multiplay;
using Velmo.Server;
using static Velmo.Multiplay.VirtualLiveRoomProperty;

namespace Velmo.Client.Tests;

/// <summary>The last minute of a concert, seen in a room.</summary>
public sealed class ConcertRoomTests() : RoomsTest(AddConcert)
{
    private const long Minute = 60_000;

    /// <summary>
    /// Single throws unless exactly one schedule is running, so the tables must keep the two apart.
    /// </summary>
    private static MasterVirtualLiveSchedule Performance => MasterDataManager.Instance.GetMasterVirtualLive(1)!.virtualLiveSchedules!
        .Single(static it => TimeUtility.IsWithinCurrentTime(it.startAt, it.endAt));

    [Fact]
    public void The_server_hears_of_each_thing_once_whatever_fails_on_the_way()
    {
        OtherGame ann = Play("Ann");
        VirtualLiveMultiplayController concert = Enter(ann);
        // Drops the calls made on entering, so that the log read at the end begins with the
        // concert.
        TakeLog();

        concert.StartVirtualLive();
        Finish();
        Wait(() => concert.CheckPlayerFlag(Manager.MyPlayer, VirtualLivePlayerProperty.FLAG_START_API));
        // A second start must send nothing: the log below holds a single POST.
        concert.StartVirtualLive();
        concert.SendAction(new ActionParam(ActionType.Stamp, 1));
        concert.SendItem(1, Vector3.Zero, "");
        Wait(() => ann.Heard.Count(static it => it.Contains("calls")) == 2);

        long points = 0;
        concert.OnUpdateCheerPoint = response => points = response.totalCheerPoint;
        // Only the next PUT fails, with status 500. It is the first report of cheer points.
        Server.Faults.Set("PUT *", new Fault { Status = 500, Times = 1 });
        // 110 steps of 0.1 s are 11 s, enough for one report. The first fails, so the total stays
        // 0. Its 10 points are kept and sent with the next 10, hence 20. The item sent in the
        // second round is left for the end of the concert.
        foreach (int wanted in (int[])[0, 20])
        {
            Step(110, 0.1);
            Finish();
            Assert.Equal(wanted, points);
            concert.SendItem(1, Vector3.Zero, "");
        }

        concert.FinishVirtualLive();
        Finish();
        Wait(() => concert.CheckRoomFlag(FLAG_FINISH_LIVE));
        Assert.True(concert.ReturnVirtualLiveLobby());
        string way = $"user/{{me}}/virtual-live/1/schedule/{Performance.id}", cheers = $"PUT {way}?type=add_cheer_point ";
        // In order: the start, the failed report, the repeated one, the last points and then the
        // end. The points must be delivered before the end is told.
        Assert.Equal([$"POST {way} 200", cheers + 500, cheers + 200, cheers + 200, $"PUT {way}?type=end 200"], TakeLog().Where(static call => call.Contains("schedule")));
        Assert.Empty(Dialogs);
        Assert.Single(TakeErrors());
    }

    /// <summary>Both lines break: the one to the room, and the one to the other rooms of the performance.</summary>
    [Fact]
    public void Whoever_speaks_for_a_room_finds_the_way_back_to_the_channel()
    {
        using var relay = new Relay(Server.Address);
        PlayAt(relay.Address);
        Manager.Chat.EventOnJoinedChannel += info => Told.Add(info.channelName);
        OtherGame ann = Play("Ann");
        Enter(ann);
        // The room keeps a lost player's place for a minute, which leaves time to come back to it.
        Manager.CurrentRoom!.PlayerTtl = 60_000;
        Wait(() => Told.Count == 1);
        relay.Cut();
        // Both breaks must have been noticed before the way back is watched.
        Wait(() => !Manager.IsConnected && !Manager.EnableChat);
        Wait(() =>
        {
            Step(1, 0.3);
            return Told.Count == 2;
        });
        Assert.True(Manager.InRoom);
        // The second joining must lead to the same channel as the first.
        Assert.Equal(Told[0], Told[1]);
        Assert.Empty(Dialogs);
        TakeErrors();
    }

    private static void AddConcert(MaserDataAll tables)
    {
        // The concert began 10.5 minutes ago. Its first schedule lasts 11 minutes and so has half
        // a minute left, while the second begins only 19.5 minutes from now.
        long start = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() - 21 * Minute / 2;
        tables.virtualItems = [new() { id = 1, cheerPoint = 10 }];
        tables.virtualLives =
        [
            new()
            {
                id = 1, startAt = start, endAt = start + 3000 * Minute,
                virtualLiveSchedules = [new() { startAt = start, endAt = start + 11 * Minute }, new() { startAt = start + 30 * Minute, endAt = start + 41 * Minute }],
            },
        ];
    }

    private VirtualLiveMultiplayController Enter(OtherGame other)
    {
        Connect();
        Manager.CreateRoom("hall", "L", new() { Properties = new() { [VIRTUAL_LIVE_ID] = 1, [MATCH_SCHEDULE_ID] = Performance.id } });
        Wait(() => Manager.InRoom);
        other.Join("hall");
        // Ann must be in the room before anything is sent, as the test counts what she hears.
        Wait(() => other.Room is not null);

        VirtualLiveMultiplayController concert = VirtualLiveMultiplayController.GetOrCreateInstance()!;
        long? elapsed = null;
        // Set before Ready, whose effect is to report how long the performance has been running.
        concert.OnStartLive = time => elapsed = time;
        Assert.True(concert.Ready());
        Wait(() => elapsed is not null);
        Assert.InRange(elapsed!.Value, 10 * Minute, 11 * Minute);
        return concert;
    }
}
