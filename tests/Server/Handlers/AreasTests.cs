/*
 * Tests that the area call lists the same areas, in the same order, as the player's full data.
 */
namespace Velmo.Server.Tests;

public sealed class AreasTests : ServerTest
{
    [Fact]
    public async Task A_town_is_told_as_the_player_has_it()
    {
        TestPlayer player = Connect();
        await player.Register();
        await player.SignIn();
        UserAreaList town = (await player.Call(Endpoints.GetUserAreaAPI, null, player.Id))!;
        Assert.Equal((await player.Data()).userAreas!.Select(static area => area.areaId), town.userAreas!.Select(static area => area.areaId));
        // Two empty lists would pass the comparison above.
        Assert.NotEmpty(town.userAreas!);
    }
}
