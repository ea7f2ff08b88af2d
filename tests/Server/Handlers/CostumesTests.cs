namespace Velmo.Server.Tests;

public sealed class CostumesTests : ServerTest
{
    /// <summary>What character 1 has.</summary>
    private const int Head = 11, Body = 12;

    [Fact]
    public async Task Singers_wear_their_own_clothes_each_in_its_place()
    {
        TestPlayer player = await Join();
        foreach ((int character, string unit, int head, int body, int status) in ((int, string, int, int, int)[])
            [(1, "VOKARI", Head, Body, 200), (1, "VOKARI", Body, Head, 400), (1, "VOKARI", Head, 99, 400), (1, "MASTNINE", Head, Body, 404), (2, "VOKARI", Head, Body, 404)])
        {
            await player.Call(Endpoints.PutUserCharacterCostume3DAPI, new() { headCostume3dId = head, bodyCostume3dId = body }, player.Id, character, unit);
            Assert.Equal((character, unit, head, body, status), (character, unit, head, body, player.LastStatus));
        }

        await player.Call(Endpoints.PutUserFixCostumeAPI, new() { unit = UnitNames.Vokari }, player.Id, 1);
        Assert.Equal(400, player.LastStatus); // Only guests of all units change with them.
    }
}
