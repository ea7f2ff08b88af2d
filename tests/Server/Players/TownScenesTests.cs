/*
 * Tests which scenes stand in the areas of the town and when they change: after a live, a new day,
 * a purchase or a new rank. AddTown replaces the areas, people and scenes of the test tables with
 * a small town whose numbers the checks rely on. Town fetches the areas and checks on each call
 * that nobody is in two places, while Unheard picks the talks still unread.
 */
namespace Velmo.Server.Tests;

public sealed class TownScenesTests : ServerTest
{
    /// <summary>
    /// The scene in which somebody uses the thing that the first test buys.
    /// </summary>
    private const int UseOfThing = 300;

    /// <summary>Two areas and twelve people with a scene each. Every third has no talk, but somebody else comes along, who then cannot be elsewhere.</summary>
    private static void AddTown(MaserDataAll tables)
    {
        tables.areas = [new MasterArea { id = 1 }, new MasterArea { id = 2 }];
        tables.character2ds =
        [
            .. Enumerable.Range(1, 12).Select(static id => new MasterCharacter2D { id = 50 + id, characterId = id, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER }),
            new MasterCharacter2D { id = 37, characterType = MasterCharacter2D.CHARATER_TYPE_MOB },
        ];
        tables.actionSets =
        [
            .. Enumerable.Range(0, 12).Select(static i => new MasterActionSet
            {
                id = 100 + i, areaId = 1 + i % 2, scenarioId = i % 3 == 0 ? "" : $"talk{i}", characterIds = i % 3 == 0 ? [51 + i, 52 + i] : [51 + i],
            }),
            new MasterActionSet { id = 200, areaId = 1, characterIds = [37] }, new MasterActionSet { id = 201, areaId = 2, characterIds = [37] },
            new MasterActionSet { id = UseOfThing, areaId = 1, characterIds = [60], actionSetType = MasterActionSet.TypeOfUse(5) },
        ];
    }

    [Fact]
    public async Task The_town_moves_on_after_lives_and_days_and_keeps_what_was_not_heard()
    {
        await Restart(AddTown);
        TestPlayer player = await Join();
        UserArea[] town = await Town(player);
        int[] unheard = Unheard(town);
        Assert.Equal(2, unheard.Length);
        Assert.Contains(unheard, id => town[0].actionSets!.Any(own => own.id == id) && id - 100 < 5); // The first five are the main deck.

        for (int turn = 0; turn < 7; turn++)
        {
            // Hears one of the two talks, which makes room for another.
            await player.Call(Endpoints.PutUserActionSetAPI, null, player.Id, unheard[0]);
            if (turn % 2 == 0) await Play(player);
            else Clock.Now += TimeSpan.FromDays(1);
            int[] now = Unheard(await Town(player));
            // The talk not heard must still be there after the town has moved on.
            Assert.Equal(unheard[1..], now.Intersect(unheard));
            // Four of the twelve scenes are silent, which leaves eight talks. Two stand there at
            // first and six turns bring one each, so the seventh finds none left.
            Assert.Equal(turn < 6 ? 2 : 1, now.Length);
            unheard = now;
        }

        // The same day changes nothing. Then something is bought, and somebody uses it.
        Assert.Equal(await Ids(), await Ids());
        UserShopResponse reply = (await player.Call(Endpoints.PostUserShopAPI, null, player.Id, 1, 1))!;
        // The reply to the purchase already has the new scene, without the town being asked for
        // again.
        Assert.Contains(reply.updatedResources!.userAreas![0].actionSets!, static own => own.id == UseOfThing);
        Assert.Equal(unheard, Unheard(reply.updatedResources.userAreas));

        async Task<int[]> Ids() => [.. (await Town(player)).SelectMany(static area => area.actionSets!).Select(static own => own.id)];
    }

    /// <summary>Also one that comes with new tables when the rank has long been reached.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_place_that_opens_with_a_rank_has_its_people_at_once(bool isNew)
    {
        // Either the closed place is known from the start and opens with the rank, or it comes
        // with a restart after the rank was reached.
        if (!isNew) await Restart(AddClosedPlace);
        TestPlayer player = await Join();
        await Play(player);
        // One live is not enough for rank 2; the second one below is.
        Assert.Empty((await player.Data()).userAreas![^1].actionSets!);
        await Play(player);
        if (isNew)
        {
            await Restart(AddClosedPlace);
            player = Return(player);
        }

        Assert.NotEmpty((await player.Data()).userAreas![^1].actionSets!);

        static void AddClosedPlace(MaserDataAll tables)
        {
            AddTown(tables);
            // Closes the second area until the player has rank 2.
            tables.areas![1].releaseConditionId = 43;
            tables.releaseConditions = [.. tables.releaseConditions!, new() { id = 43, releaseConditionType = "user_rank", releaseConditionTypeLevel = 2 }];
        }
    }

    private static int[] Unheard(UserArea[] town) =>
        [.. town.SelectMany(static area => area.actionSets!).Where(static own => own.status == UserActionSet.ACTION_SET_STATUS_UNREAD).Select(static own => own.id)];

    private static async Task Play(TestPlayer player)
    {
        var request = new UserLiveRequest { musicId = 1, musicDifficultyId = 5, musicVocalId = 3, deckId = 1 };
        UserLive live = (await player.Call(Endpoints.PostUserLiveAPI, request, player.Id))!;
        Assert.NotNull(await player.Call(
            Endpoints.PutUserLiveClearTrialAPI, new UserLiveClearTrialRequest { score = 1, perfectCount = 100, maxCombo = 100, life = 1 }, player.Id, live.userLiveId!));
    }

    /// <summary>Nobody is in it twice, but for those who keep shops.</summary>
    private static async Task<UserArea[]> Town(TestPlayer player)
    {
        UserArea[] town = (await player.Call(Endpoints.GetUserAreaAPI, null, player.Id))!.userAreas!;
        int[] scenes = [.. town.SelectMany(static area => area.actionSets!).Select(static own => own.id)], singers = [.. scenes.Where(static id => id < 200)];
        // Silent scenes are 100, 103, 106 and 109, whose numbers leave 1 when divided by 3. The
        // next number shares a person with them.
        Assert.All(singers.Where(static id => id % 3 == 1), id => Assert.DoesNotContain(id + 1, singers));
        // Both shopkeepers are there, and no scene of a bought thing. After a purchase scene 300
        // would break this, so Town is called before it.
        Assert.Equal([200, 201], scenes.Where(static id => id >= 200).Order());
        return town;
    }
}
