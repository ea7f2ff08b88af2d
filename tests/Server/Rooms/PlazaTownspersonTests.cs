/*
 * Follows nine people of the town through a whole virtual live beside one real game: they take
 * places in the lobby, answer a question, go to the concert and return. The test writes its own
 * schedule into the server's tables, then moves the clock in steps and reads the others' PLACE and
 * POSITION_INDEX properties. What they did on the way is read from Ann's Heard list, which is not
 * emptied in between.
 */
using System.Numerics;
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Server.Tests.Rooms;

public sealed class PlazaTownspersonTests : RoomTest
{
    private const long Minute = 60_000;

    [Fact]
    public async Task The_town_waits_on_the_square_answers_goes_to_the_concert_and_comes_back()
    {
        long start = Clock.GetUtcNow().ToUnixTimeMilliseconds() + 17 * Minute;
        // Two shows of five minutes, the first 17 minutes from now and the second an hour after
        // it, so the way back to the lobby falls between them.
        await Restart(tables =>
        {
            tables.virtualItems = [new() { id = 1, effectExpressionType = "throw_effect", cheerPoint = 10 }];
            tables.virtualLives =
            [
                new()
                {
                    id = 1, endAt = start * 2, name = "Tide",
                    virtualLiveSchedules = [new() { startAt = start, endAt = start + 5 * Minute }, new() { startAt = start + 60 * Minute, endAt = start + 65 * Minute }],
                },
            ];
        });
        TestPlayer player = await Join();
        await using TestGame ann = await Play(player, "Ann");
        ann.Me.Properties[PLACE] = (int)Place.VirtualLiveLobby;
        await ann.Create("R", new() { MaxPlayers = VirtualLiveMultiplayConst.MAX_PLAYER, Properties = new() { [VirtualLiveRoomProperty.VIRTUAL_LIVE_ID] = 1, [VirtualLiveRoomProperty.MATCH_SCHEDULE_ID] = 10_000_000 } }, "VLIVE_Public_0");
        await ann.Hear("joined");
        await Gather(ann, 10);
        await PassUntil(ann, () => ann.Room.Players.Count(static it => it.Properties.GetValueOrDefault(POSITION_INDEX) is >= 0) == 9);
        // Ann made the room and stands first, so skipping one leaves the nine of the town.
        RoomPlayer[] town = [.. ann.Room.Players.Skip(1)];
        Assert.Equal(9, town.Select(static it => it.Properties[POSITION_INDEX]).Distinct().Count());
        await ann.Until(() => ann.Heard.Count(static line => line.StartsWith("VirtualLive/Lobby/LobbyPlayer")) >= 9);

        var place = new NetworkStream();
        place.BeginWriting();
        place.Write(new Vector3(0, 0, 1));
        place.Write(Quaternion.Identity);
        await ann.Send(RoomHubCalls.MakeObject, 1001, "VirtualLive/Lobby/LobbyPlayer", place.Written.ToArray());
        await ann.Send(RoomHubCalls.Move, 1001, place.Written.ToArray());
        // Ann asks again before every step of six seconds, until somebody's chat line starts with
        // "In 1". From 17 minutes before the start, that takes at most some 170 steps to reach the
        // show.
        await PassUntil(ann, () => ann.Heard.Exists(static line => line.Contains(": In 1")), 6, () => ann.Say("When does it start?"));
        await PassUntil(ann, () => AreAt(Place.VirtualLive), 5);
        // Arriving late would also end the wait above, so this makes sure that they came within
        // the first of the five minutes.
        Assert.True(Clock.GetUtcNow().ToUnixTimeMilliseconds() < start + Minute);
        await PassUntil(ann, () => AreAt(Place.VirtualLiveLobby), 5);
        Assert.True(ann.Heard.Exists(static line => line.EndsWith(RemoteCallNames.VirtualLiveAction)));
        Assert.True(ann.Heard.Exists(static line => line.EndsWith(RemoteCallNames.VirtualLiveItem)));
        Assert.NotEmpty((await player.Call(Endpoints.PutUserVirtualLiveScheduleAPI, new() { requestId = "a" }, player.Id, 1, 10_000_000, "add_cheer_point"))!.topRankings!);

        // Casts the stored value without a null check, so a person with no PLACE makes the test
        // fail with an exception instead of waiting on.
        bool AreAt(Place place) => town.All(it => (int)it.Properties[PLACE]! == (int)place);
    }
}
