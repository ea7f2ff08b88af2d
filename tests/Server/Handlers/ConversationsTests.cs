/*
 * Runs one town conversation against a restarted test server and checks what it pays. The test
 * puts its own people, talks, a mission and two configs into the tables, joins a player, hears
 * talk 12 twice and then tries two talks that are refused. The small helpers build table rows and
 * read the player's jewel total.
 */
namespace Velmo.Server.Tests;

public sealed class ConversationsTests : ServerTest
{
    [Fact]
    public async Task The_first_hearing_brings_jewels_and_experience_for_each_unit_that_talked()
    {
        await Restart(static tables =>
        {
            // 7 and 1 sing in one unit, 2 in another; the last one only stands about.
            tables.character2ds = [Person(13, 1), Person(14, 7), Person(3, 2), Person(5, 3), new() { id = 33, characterType = MasterCharacter2D.CHARATER_TYPE_MOB, characterId = 4 }];
            // Talk 12 has three singers and a mob, talk 13 lacks a scenario, and talk 14 differs
            // from 12 in its area.
            tables.actionSets =
            [
                new() { id = 12, areaId = 1, scenarioId = "areatalk_0012", characterIds = [13, 14, 3, 33] },
                new() { id = 13, areaId = 1, scenarioId = "", characterIds = [5] },
                new() { id = 14, areaId = 2, scenarioId = "areatalk_0014", characterIds = [5] },
            ];
            // Character 2 is reached through person 3 of talk 12, so one hearing must bring this
            // mission to progress 1.
            tables.characterMissions = [new() { id = 1, characterId = 2, characterMissionType = MasterCharacterMission.READ_AREA_TALK, requirement = 1 }];
            tables.configs = [.. tables.configs!, Config("action_set_reward_jewel_quantity", "10"), Config("action_set_base_unit_exp", "160")];
        });
        TestPlayer player = await Join();
        int jewels = Jewels(await player.Data());

        UserActionSetResponse reply = (await player.Call(Endpoints.PutUserActionSetAPI, null, player.Id, 12))!;
        Assert.Equal(2, reply.unitExpResults!.Length);
        // Experience goes to units, not singers: three singers from two units make two results,
        // and 160 points lift each unit from level 1 to 2.
        Assert.All(reply.unitExpResults, static unit => Assert.Equal((0, 160, 1, 2), (unit.expResult!.beforeTotalExp, unit.expResult.afterTotalExp, unit.expResult.beforeLevel, unit.expResult.afterLevel)));
        Assert.Equal(jewels + 10, Jewels(await player.Data()));
        Assert.Equal([1], (await player.Data()).userCharacterMissions!.Select(static own => own.progress));

        // Hearing it again is answered, not refused, but the list of units is empty and the jewels
        // stay as they were.
        Assert.Empty((await player.Call(Endpoints.PutUserActionSetAPI, null, player.Id, 12))!.unitExpResults!);
        Assert.Equal(jewels + 10, Jewels(await player.Data()));
        await AreRefused(
            player,
            ("somebody who says nothing", async () => await player.Call(Endpoints.PutUserActionSetAPI, null, player.Id, 13)),
            ("a talk that is not in town", async () => await player.Call(Endpoints.PutUserActionSetAPI, null, player.Id, 14)));
    }

    private static int Jewels(UserDataAll data) => data.user!.userGamedata!.chargedCurrency!.Total;

    private static MasterCharacter2D Person(int id, int character) =>
        new() { id = id, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId = character };

    private static MasterConfig Config(string key, string value) => new() { configKey = key, value = value };
}
