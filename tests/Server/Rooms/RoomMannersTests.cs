/*
 * Puts the room service under strain: many messages at once, objects whose maker leaves, senseless
 * or forbidden messages, lines that cannot keep up, and a clock that overflows. Most of it runs
 * TestGames against the real server and compares the lines in their Heard lists, while one test
 * drives a Room directly with FakeLines to count what is sent. Time moves just when a test calls
 * Pass or sets the clock. Settle is what makes sure that messages have been handled before
 * something is said to be missing.
 */
using Velmo.Multiplay;
using Velmo.Server.Rooms;
using Room = Velmo.Server.Rooms.Room;

namespace Velmo.Server.Tests.Rooms;

/// <summary>Rooms with games that are fast, slow, rude or gone.</summary>
public sealed class RoomMannersTests : RoomTest
{
    /// <summary>Ten seconds in which each says as much as nobody loses the line for.</summary>
    [Fact]
    public async Task All_hear_the_same_list()
    {
        const int seconds = 10, eachSecond = 100;
        TestGame[] games = [await Play("A"), await Play("B"), await Play("C"), await Play("D"), await Play("E")];
        await games[0].Create("R");
        foreach (TestGame game in games[1..]) await game.Join("R");
        foreach (TestGame game in games) await game.Settle();
        // Entering has left lines of its own, and the count below has to start from zero.
        foreach (TestGame game in games) game.TakeHeard();

        for (int second = 1; second <= seconds; second++)
        {
            await Task.WhenAll(games.Select(game => Task.Run(async () =>
            {
                // Goes up by two because a round sends two messages, a chat line and a property
                // change: 50 rounds make 100 messages.
                for (int i = 0; i < eachSecond; i += 2)
                {
                    await game.Say($"{second}: {i}");
                    game.Me.SetCustomProperties(new() { ["N"] = i });
                }
            })));
            // A game hears its own messages too, so after the first second there are 5 × 1 × 100 =
            // 500 lines and after the tenth 5000. The clock goes on when everybody has them, which
            // keeps the load at 100 a game for one second of the clock.
            foreach (TestGame game in games) await game.Until(() => game.Heard.Count == games.Length * second * eachSecond);
            Pass(1);
        }

        string[] lists = [.. games.Select(game => game.TakeHeard())];
        // The games send at the same time, so there is no order to expect beforehand, just that it
        // is the same one for all five.
        Assert.All(lists, list => Assert.Equal(lists[0], list));
        foreach (TestGame game in games) await game.DisposeAsync();
    }

    [Fact]
    public async Task Objects_are_there_for_late_comers_and_go_with_their_maker()
    {
        await using TestGame ann = await Play("Ann"), bo = await Play("Bo");
        await ann.Create("R");
        await ann.Send(RoomHubCalls.MakeObject, 1001, "Walker", Place(1));
        await ann.Send(RoomHubCalls.MakeObject, 2001, "Walker", Place(1));
        await ann.Send(RoomHubCalls.Move, 1001, Place(2));
        await ann.Send(RoomHubCalls.Move, 1001, Place(3));
        await ann.Settle();
        await bo.Join("R");
        await bo.Settle();
        // Nothing is heard of 2001, although Ann sent it in the same way. Of the moves to 2 and 3
        // a late comer gets the last, after the object itself at the place where it was made.
        Assert.Equal("joined, Walker 1001 at 1, 1001 at 3", bo.TakeHeard());

        // Only the newest place leaves, a moment later, and nobody moves what is another one's.
        await bo.Send(RoomHubCalls.Move, 1001, Place(9));
        await bo.Settle();
        await ann.Send(RoomHubCalls.Move, 1001, Place(4));
        await ann.Send(RoomHubCalls.Move, 1001, Place(5));
        await ann.Settle();
        // The clock has stood still since the moves to 4 and 5, so they are still held back, and
        // Bo's own move to 9 has had no effect.
        Assert.Equal("", bo.TakeHeard());
        // 50 milliseconds are enough for the held place to leave: 5 arrives, 4 is dropped.
        Pass(0.05);
        await bo.Hear("1001 at 5");
        await ann.Send(RoomHubCalls.Leave, false);
        await bo.Hear("1001 gone");
        Assert.Equal("1001 at 5, Ann leaves, 1001 gone, Bo is master", bo.TakeHeard());
    }

    [Fact]
    public async Task Rude_games_disturb_nobody()
    {
        TestPlayer cy = await Join();
        await using TestGame ann = await Play("Ann"), bo = await Play("Bo"), rude = await Play(cy, "Cy");
        // Said before Cy is in any room, so there is nobody to hear it.
        await rude.Call(RemoteCallNames.Stamp, CallTarget.All, 1);
        await ann.Create("R");
        await bo.Join("R");
        await rude.Join("R");
        await ann.Settle();
        ann.TakeHeard();

        // None of this comes through, and each kind leaves one line in the log.
        for (int i = 0; i < 3; i++)
        {
            await rude.Send(RoomHubCalls.SetPlayer, new byte[] { 0xC1, 1, 2 });
            await rude.Send(RoomHubCalls.Call, (byte)1, "Format", RoomValues.ToBytes());
            await rude.Send(RoomHubCalls.Move, 3001, new byte[] { 0x7F, 0xC0, 0, 0 });
        }

        // Ann made the room and is its master, so what Cy tries from here to HandOver has to
        // change nothing.
        rude.Room.SetCustomProperties(new() { ["STEP"] = 9 });
        rude.Room.MaxPlayers = 1;
        await rude.Send(RoomHubCalls.CloseConnection, ann.Me.ActorNumber);
        await rude.Send(RoomHubCalls.HandOver, rude.Me.ActorNumber);
        // Four tables with 20 keys of their own, 80 in all. Three of them fit, which gives the 60
        // that Ann counts below.
        for (int i = 0; i < 4; i++)
        {
            var table = new PropertyTable();
            for (int key = 0; key < 20; key++) table[$"{i}-{key}"] = new byte[100];
            rude.Me.SetCustomProperties(table);
        }

        // The order matters: first the server has handled everything from Cy, then Ann has
        // received whatever came of it.
        await rude.Settle();
        await ann.Settle();
        Assert.DoesNotContain("STEP", ann.TakeHeard());
        Assert.Equal((60, 5, true), (ann.Room.Players[2].Properties.Count, ann.Room.MaxPlayers, ann.Me.IsMasterClient));
        // Nine senseless messages of three kinds were sent, and a kind is logged once.
        Assert.Equal(3, Log.Count(line => line.Contains("without sense")));

        // A flood ends the line, as does a message that is too large.
        rude.TakeHeard();
        // Heard was emptied because the loop stops at the first line in it, and the target is
        // Others so that Cy's own calls do not come back as such a line. Sending may fail once the
        // line is cut, which is expected here and therefore recorded, not thrown.
        for (int i = 0; i < 1000 && rude.Heard.Count == 0; i++) await Record.ExceptionAsync(() => rude.Call(RemoteCallNames.Stamp, CallTarget.Others, 1));
        await rude.Until(() => rude.Heard.Exists(line => line.StartsWith("line ended")));
        await Record.ExceptionAsync(() => bo.Send(RoomHubCalls.SetPlayer, new byte[40_000]));
        await bo.Until(() => bo.Heard.Exists(line => line.StartsWith("line ended")));
        await ann.Until(() => ann.Room.PlayerCount == 1);

        // A new line is no new beginning, but nobody has to go for ever.
        Assert.Single(Log, line => line.Contains("floods"));
        // Cy's account is turned away right after the flood, even on a new connection, and let in
        // again once 20 seconds have passed.
        Assert.NotNull(await Record.ExceptionAsync(() => Play(cy, "Cy")));
        Pass(20);
        await using TestGame again = await Play(cy, "Cy");
        Assert.Equal(RoomCode.Ok, await again.Join("R"));
    }

    [Fact]
    public void Places_wait_for_a_slow_line_and_for_nobody_else()
    {
        var room = new Room("R", "L", new RoomOptions(), new RoomClock(Clock), _ => { });
        FakeLine ann = new(), quick = new(), slow = new();
        // The hash code merely serves as a user id. Entering and making the object send frames
        // too, so the counters are set back to zero before the moves.
        foreach (FakeLine line in new[] { ann, quick, slow }) room.Enter(line, $"{line.GetHashCode()}", "", []);
        room.Make(ann, 1001, "Walker", Place(0));
        (quick.Frames, slow.Frames, slow.IsFree) = (0, 0, false);
        for (int step = 1; step <= 10; step++)
        {
            room.Move(ann, 1001, Place(step));
            Pass(0.05);
        }

        Assert.Equal((10, 0), (quick.Frames, slow.Frames));
        // Ten places were due while this line was not free. They are not saved up: it gets one
        // frame once it is free, and the quick line gets nothing twice.
        slow.IsFree = true;
        Pass(1);
        Assert.Equal((10, 1), (quick.Frames, slow.Frames));
    }

    [Fact]
    public async Task The_master_shows_the_door_and_the_server_says_goodbye()
    {
        await using TestGame ann = await Play("Ann"), bo = await Play("Bo"), old = await Play("Cy", version: "0");
        await ann.Create("R");
        await bo.Join("R");
        await ann.Hear("Bo enters");
        // A game of version "0" does not find the room of version "1", neither by name nor by
        // search.
        Assert.Equal((RoomCode.Missing, RoomCode.NoMatch), (await old.Join("R"), await old.JoinRandom()));
        // Bo came second, so his actor number is 2.
        await ann.Send(RoomHubCalls.CloseConnection, 2);
        await bo.Hear("line ended");
        Assert.Contains($"closing {DisconnectCause.DisconnectByServerLogic}", bo.TakeHeard());
        await ann.Hear("Bo leaves");

        TestPlayer stranger = Connect();
        stranger.Token = "nobody";
        Assert.Contains("401", (await Record.ExceptionAsync(() => Play(stranger, "Di")))!.Message);
        await Restart();
        await ann.Until(() => ann.Heard.Exists(line => line.StartsWith("line ended")));
        Assert.Contains($"closing {DisconnectCause.DisconnectByServerReasonUnknown}", ann.TakeHeard());
    }

    [Fact]
    public async Task The_clock_goes_on_where_numbers_end()
    {
        await using TestGame ann = await Play("Ann");
        int before = await ann.AskNumber(RoomHubCalls.Now);
        // The subtraction is done in double, because with a negative number from the clock it
        // would overflow an int.
        Clock.Now += TimeSpan.FromMilliseconds((double)int.MaxValue - before);
        Assert.Equal(int.MaxValue, await ann.AskNumber(RoomHubCalls.Now));
        Clock.Now += TimeSpan.FromMilliseconds(2);
        // Two milliseconds after 2147483647 the number has wrapped round to -2147483647, so a game
        // has to compare times by their difference.
        Assert.Equal(int.MinValue + 1, await ann.AskNumber(RoomHubCalls.Now));
    }

    /// <summary>
    /// Stands in for a connection: the test decides whether it is free, and Frames counts the
    /// messages without looking into them.
    /// </summary>
    private sealed class FakeLine : IRoomLine
    {
        public bool IsFree { get; set; } = true;

        public int Frames { get; set; }

        public void Send(RoomMessage message) => Frames++;

        public void Close(DisconnectCause cause)
        {
        }
    }

    /// <summary>
    /// A place is a single number here, which TestGame reads back and writes as "at 3".
    /// </summary>
    private static byte[] Place(float number)
    {
        var place = new NetworkStream();
        place.Write(number);
        return place.Written.ToArray();
    }
}
