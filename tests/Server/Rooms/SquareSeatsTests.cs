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
        await Seated(9);
        ann.SetPlayer(new() { [POSITION_INDEX] = 2 });
        await ann.Until(() => ann.Me.Properties.ContainsKey(POSITION_INDEX));
        await Seated(10);
        Assert.Equal(2, ann.Me.Properties[POSITION_INDEX]);

        async Task Seated(int count)
        {
            for (int i = 0; ann.Room.Players.Select(static it => it.Properties.GetValueOrDefault(POSITION_INDEX)).Where(static it => it is >= 0).Distinct().Count() < count; i++)
            {
                Assert.True(i < 100, "It never happened");
                Pass(0.5);
                await ann.Settle();
            }
        }
    }
}
