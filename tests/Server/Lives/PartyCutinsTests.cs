/*
 * Checks that a party's cut-in scenes pair cards of different players when the tables hold a scene
 * for their characters.
 */
namespace Velmo.Server.Tests;

public sealed class PartyCutinsTests : ServerTest
{
    [Fact]
    public async Task Cards_of_different_players_meet_in_the_scenes_that_the_tables_know()
    {
        await Restart(tables => tables.ingameCutinCharacters =
        [
            new() { id = 1, characterId1 = 1, characterId2 = 2, priority = 1 }, new() { id = 2, characterId1 = 3, characterId2 = 19, priority = 2 },
        ]);
        TestPlayer ann = await Join(), bo = await Join();
        // The endpoint is declared here to carry the second player in the query; bo.Id fills that
        // place.
        var withParty = new Endpoint<EmptyRequest, UserMultiIngameCutins>(Method.GET, "user/{userId}/ingame-cutin?userId2={other}");
        UserMultiIngameCutins scenes = (await ann.Call(withParty, null, ann.Id, bo.Id))!;
        // Scene 1 joins Ann's card 1 with Bo's card 2. Single fails if scene 2 appears too.
        Assert.Equal((1L, 1, 1), (scenes.user1Cutins!.Single().ingameCutinCharacterId, scenes.user1Cutins![0].cardId1, scenes.user1Cutins[0].seq));
        Assert.Equal((bo.Id, 2, ann.Id), (scenes.user1Cutins[0].userId2, scenes.user1Cutins[0].cardId2, scenes.user2Cutins!.Single().userId2));
        Assert.Empty(scenes.user3Cutins!);
    }
}
