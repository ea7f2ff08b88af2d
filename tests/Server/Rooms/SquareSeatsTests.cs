/*
 * Checks that a player's choice of seat wins over a person of the town who already sits there, who
 * then has to find another.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Server.Tests.Rooms;

public sealed class SquareSeatsTests : RoomTest
{
    [Fact]
    public async Task Whoever_of_the_town_came_later_gives_up_a_seat_that_a_player_takes()
    {
        await using TestGame ann = await Play("Ann");
        await ann.Create("R", new() { MaxPlayers = VirtualLiveMultiplayConst.MAX_PLAYER }, "VLIVE_Public_0");
        await ann.Hear("joined");
        await Gather(ann, 10);
        await PassUntil(ann, () => Seated() == 9);
        // Sent straight to the server, so the wait below ends when the change has come back.
        ann.SetPlayer(new() { [POSITION_INDEX] = 2 });
        await ann.Until(() => ann.Me.Properties.ContainsKey(POSITION_INDEX));
        // Two people on seat 2 count once, so the number stays at 9 until the other one has moved
        // to a free seat.
        await PassUntil(ann, () => Seated() == 10);
        Assert.Equal(2, ann.Me.Properties[POSITION_INDEX]);

        int Seated() => ann.Room.Players.Select(static it => it.Properties.GetValueOrDefault(POSITION_INDEX)).Where(static it => it is >= 0).Distinct().Count();
    }
}
