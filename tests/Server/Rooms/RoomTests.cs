/*
 * Takes rooms through their whole life: entering, sharing properties, losing and regaining a
 * place, and vanishing without a trace. Real games talk to the server, and the manual clock
 * decides when kept places and empty rooms run out. Since messages take real time to arrive, a
 * test waits with Hear, Until or Settle before it moves the clock or checks a result.
 */
using Velmo.Multiplay;

namespace Velmo.Server.Tests.Rooms;

public sealed class RoomTests : RoomTest
{
    [Fact]
    public async Task Members_see_each_other_and_the_room()
    {
        await using TestGame ann = await Play("Ann"), bo = await Play("Bo");
        // Set before there is a room. It is sent along on entering, which is how Bo comes to see
        // the 3.
        ann.Me.SetCustomProperties(new() { ["SEAT"] = 3 });
        Assert.Equal(RoomCode.Ok, await ann.Create("R", new RoomOptions { MaxPlayers = 2, Properties = { ["STEP"] = 1 } }));
        Assert.Equal(RoomCode.Exists, await bo.Create("R"));
        Assert.Equal(RoomCode.Missing, await bo.Join("Q"));
        Assert.Equal(RoomCode.Ok, await bo.Join("R"));
        await bo.Hear("joined");
        Assert.Equal((1, 2, 3), (bo.Room.Properties["STEP"], bo.Room.PlayerCount, bo.Room.Players[0].Properties["SEAT"]));

        // The guest's wish for the room is not heard, everybody's own is, and so is what the master wants.
        bo.Room.SetCustomProperties(new() { ["STEP"] = 9 });
        bo.Me.SetCustomProperties(new() { ["SEAT"] = 4L });
        // Bo's messages have been handled before Ann writes, which fixes the order of the lines
        // compared below.
        await bo.Settle();
        ann.Room.SetCustomProperties(new() { ["STEP"] = 2 });
        ann.Room.IsOpen = false;
        await ann.Settle();
        // STEP=9 is missing, and closing the room leaves no line. What has a colon and a space is
        // chat and does not count here.
        Assert.Equal("joined, Bo enters, Bo SEAT=4, room STEP=2", string.Join(", ", ann.Heard.Where(line => !line.Contains(": "))));

        await ann.DisposeAsync();
        await bo.Hear("Bo is master");
        // Bo inherits the room as Ann left it, still closed.
        Assert.True(bo.Me.IsMasterClient && !bo.Room.IsOpen && bo.Room.PlayerCount == 1);
    }

    [Fact]
    public async Task Whoever_comes_back_stands_where_they_stood()
    {
        TestPlayer player = await Join();
        await using TestGame ann = await Play("Ann"), bo = await Play(player, "Bo");
        await ann.Create("R", new RoomOptions { PlayerTtl = 60_000, EmptyRoomTtl = 60_000 });
        bo.Me.SetCustomProperties(new() { ["SEAT"] = 4 });
        await bo.Join("R");
        await ann.Hear("Bo enters");

        // The server still believes in the old line.
        await using TestGame again = await Play(player, "Bo");
        Assert.Equal(RoomCode.Ok, await again.Join("R", returns: true));
        await again.Hear("joined");
        // The new game has set no SEAT itself, so number, seat and headcount show that it took
        // over the old place and did not get a second one.
        Assert.Equal((2, 4, 2), (again.Me.ActorNumber, again.Me.Properties["SEAT"], again.Room.PlayerCount));
        await bo.Hear("line ended");

        // Both are away; the place is kept for a minute and no longer.
        await again.DisposeAsync();
        await ann.Hear("Bo is away");
        // One second less than the PlayerTtl of 60,000 milliseconds.
        Pass(59);
        await using TestGame soon = await Play(player, "Bo");
        Assert.Equal(RoomCode.Ok, await soon.Join("R", returns: true));
        // Bo entered last and so stands at the end of the list. Ann has to have seen him back
        // before he goes again, or the next wait could end on his first absence.
        await ann.Until(() => !ann.Room.Players[^1].IsInactive);
        await soon.DisposeAsync();
        await ann.Until(() => ann.Room.Players[^1].IsInactive);
        // The minute counts from the second absence: 59 seconds were within it, 61 are not.
        Pass(61);
        await ann.Hear("Bo leaves");
        await using TestGame late = await Play(player, "Bo");
        // The room is still there, but no place in it belongs to Bo. Coming in as somebody new
        // works all the same.
        Assert.Equal(RoomCode.NoPlace, await late.Join("R", returns: true));
        Assert.Equal(RoomCode.Ok, await late.Join("R"));

        // So is the room when nobody is left.
        await ann.Send(RoomHubCalls.Leave, true);
        await ann.Hear("left");
        await late.Send(RoomHubCalls.Leave, true);
        await late.Hear("left");
        // Without this the next Hear("left") would be content with the line from this first time.
        late.TakeHeard();
        Pass(59);
        // Coming back after 59 seconds keeps the room alive, and its minute starts again when Bo
        // leaves. After another 61 it is gone altogether, hence Missing and not NoPlace.
        Assert.Equal(RoomCode.Ok, await late.Join("R", returns: true));
        await late.Send(RoomHubCalls.Leave, true);
        await late.Hear("left");
        Pass(61);
        Assert.Equal(RoomCode.Missing, await late.Join("R", returns: true));
    }

    /// <summary>Both have looked, found nothing, and open a room. A moment later that is a wish for a room of one's own.</summary>
    [Fact]
    public async Task Two_who_look_for_each_other_at_the_same_moment_meet()
    {
        await using TestGame ann = await Play("Ann"), bo = await Play("Bo"), cy = await Play("Cy");
        // Looking in vain comes first, because two rooms become one just for those who have
        // searched a moment ago. Cy has searched as well, but creates two seconds later and stays
        // alone.
        foreach (TestGame game in new[] { ann, bo, cy }) Assert.Equal(RoomCode.NoMatch, await game.JoinRandom("C3 = 2"));
        var deck = new RoomOptions { Properties = { ["C3"] = 2 }, Listed = ["C3"] };
        await Task.WhenAll(ann.Create("", deck), bo.Create("", deck));
        foreach (TestGame game in new[] { ann, bo }) await game.Until(() => game.Room.PlayerCount == 2);
        Assert.Equal(ann.Room.Name, bo.Room.Name);
        Pass(2);
        await cy.Create("", deck);
        Assert.Equal(1, cy.Room.PlayerCount);
    }

    /// <summary>Neither a line, a room, a timer nor anything that holds on to a room.</summary>
    [Fact]
    public async Task Nothing_stays_of_rooms_that_are_over()
    {
        var rooms = new List<WeakReference>();
        // The server has timers of its own, so the rounds are measured against what was waiting
        // before them.
        int before = Clock.Waiting;
        for (int round = 1; round <= 10; round++)
        {
            await using TestGame ann = await Play("Ann"), bo = await Play("Bo");
            await using TestChat chat = await new TestChat(Server.Address, (await Join()).Token!).Connect();
            await chat.Join(0, 0, "A");
            await ann.Create($"R{round}", lobby: "VELMO_TEST_LOBBY");
            await bo.Join($"R{round}");
            await ann.Send(RoomHubCalls.MakeObject, 1001, "Walker", new byte[4]);
            await ann.Send(RoomHubCalls.Move, 1001, new byte[4]);
            await Gather(bo, 4);
            // Held weakly and not kept in a variable, since the test itself would otherwise keep
            // the room alive.
            rooms.Add(new WeakReference(Server.Rooms.Find($"R{round}")));
            await ann.Send(RoomHubCalls.Leave, true);
            await bo.Send(RoomHubCalls.Leave, true);
            await ann.Hear("left");
            await bo.Hear("left");
            await chat.Leave("A");
            await chat.Hear("out of A");
        }

        // What closes on other threads takes its time.
        Assert.True(SpinWait.SpinUntil(IsAllGone, TimeSpan.FromSeconds(30)), $"{Server.Rooms.Lines} lines, {Clock.Waiting - before} timers, {rooms.Count(static it => it.IsAlive)} rooms");

        // Every try moves the clock ten seconds, so that timers still due run out, and then
        // collects garbage, without which a room that nobody holds would still count as alive.
        // Tries go on for up to 30 real seconds.
        bool IsAllGone()
        {
            Pass(10);
            GC.Collect();
            return Server.Rooms.Lines == 0 && Clock.Waiting <= before && !rooms.Exists(static it => it.IsAlive);
        }
    }
}
