/*
 * Covers what a character wears, the costume a guest keeps for one unit, and the tailor's shop.
 * Three tests go through the server's endpoints; the last one calls NewPlayer directly on tables
 * and player data in memory. AddTailor supplies the shop for the tests that need one and has to
 * run before the player is made, so that the offers are there from the start.
 */
namespace Velmo.Server.Tests;

public sealed class CostumesTests : ServerTest
{
    /// <summary>What character 1 has.</summary>
    private const int Head = 11, Body = 12;

    [Fact]
    public async Task Singers_wear_their_own_clothes_each_in_its_place()
    {
        await Restart(AddTailor);
        TestPlayer player = await Join();
        Assert.NotNull(await Wear("VOKARI", Head, Body));
        // The pair is checked by place and by ownership: 12 is a body part, 99 has no row in
        // AddTailor, and 22 is sold in offer 1 but has not been bought here.
        await AreRefused(
            player, ("a coat on the head", async () => await Wear("VOKARI", Body, Head)), ("something that nobody has made", async () => await Wear("VOKARI", Head, 99)),
            ("something that hangs at the tailor's", async () => await Wear("VOKARI", Head, 22)));
        // For a unit in which character 1 has no costume to change the answer is 404, which
        // differs from the refusals above.
        Assert.Null(await Wear("MASTNINE", Head, Body));
        Assert.Equal(404, player.LastStatus);

        Task<SuiteUserCommonResponse?> Wear(string unit, int head, int body) =>
            player.Call(Endpoints.PutUserCharacterCostume3DAPI, new() { headCostume3dId = head, bodyCostume3dId = body }, player.Id, 1, unit);
    }

    [Fact]
    public async Task Only_guests_of_all_units_keep_the_costume_of_one()
    {
        // Character 1 becomes a guest of all units, while character 2 stays with one. That is why
        // the same call succeeds for 1 and is refused for 2.
        await Restart(static tables => tables.gameCharacters![0].supportUnitType = nameof(SupportUnitType.full));
        TestPlayer player = await Join();
        await AreRefused(player, ("a unit that there is not", async () => await Fix(1, "nobody")), ("somebody of one unit", async () => await Fix(2, UnitNames.Vokari)));
        Assert.Equal(UnitNames.Vokari, (await Fix(1, UnitNames.Vokari))!.updatedResources!.userFixCostumes!.Single().unit);
        Assert.Empty((await player.Call(Endpoints.DeleteUserFixCostumeAPI, null, player.Id, 1))!.updatedResources!.userFixCostumes!);

        Task<SuiteUserCommonResponse?> Fix(int character, string unit) => player.Call(Endpoints.PutUserFixCostumeAPI, new() { unit = unit }, player.Id, character);
    }

    [Fact]
    public async Task The_tailor_sells_what_is_open_once()
    {
        await Restart(AddTailor);
        TestPlayer player = await Join();
        // Offer 2 waits for condition 2, offer 3 ended at time 1, offer 4 costs 1,000,000 coins,
        // and offer 5 names body 62, for which there is no costume row.
        await AreRefused(
            player,
            ("a coat that waits for a condition", async () => await Buy(2)), ("a coat of last year", async () => await Buy(3)), ("a coat that is too dear", async () => await Buy(4)),
            ("a coat that there is not", async () => await Buy(5)));
        // An offer without a row in the shop gives 404, unlike offer 5, which has a row but no
        // costume behind it.
        Assert.Null(await Buy(9));
        Assert.Equal(404, player.LastStatus);

        int coins = (await player.Data()).user!.userGamedata!.coin;
        // The token has to be kept before the purchase, because the repeated call below must carry
        // the same one as the first.
        string before = player.Token!;
        UserCostume3DShopResponse bought = (await Buy(1))!;
        // One offer hands over both its parts: hat 21 and coat 22.
        Assert.Equal([21, 22], bought.obtainedResources!.Select(static thing => thing.resourceId));
        Assert.Equal(["make_costume_3d"], bought.updatedResources!.userBeginnerMissions!.Select(static own => own.beginnerMissionType));
        Assert.Equal(("sold_out", coins - 100), (bought.updatedResources!.userCostume3dShopItems![0].status, bought.updatedResources.user!.userGamedata!.coin));

        // The reply was lost: the same call comes again with the token from before, and costs nothing.
        player.Token = before;
        Assert.NotNull(await Buy(1));
        // With the token that is now current, the same purchase counts as a new one and is
        // refused, since the coat is already owned.
        await AreRefused(player, ("a coat that one has", async () => await Buy(1)));
        UserDataAll after = await player.Data();
        Assert.Equal(coins - 100, after.user!.userGamedata!.coin);
        // 11 and 12 are there from the start, 21 and 22 were bought. 32 and 42 cannot be bought
        // now, while 52 is on sale although the player cannot afford it. Body 62 does not appear.
        Assert.Equal(
            [(11, "available"), (12, "available"), (21, "available"), (22, "available"), (32, "forbidden"), (42, "forbidden"), (52, "sale")],
            after.userCostume3dStatuses!.Select(static own => (own.costume3dId, own.status)));

        Task<UserCostume3DShopResponse?> Buy(int offer) => player.Call(Endpoints.PostUserCostume3DShopAPI, null, player.Id, offer);
    }

    [Fact]
    public void Whoever_wears_something_that_is_gone_wears_the_default()
    {
        MaserDataAll tables = TestTables.Create();
        AddTailor(tables);
        UserDataAll data = NewPlayer.Create(tables, new UserRegistration());
        (data.userCharacterCostume3ds![0].headCostume3dId, data.userCharacterCostume3ds[0].bodyCostume3dId) = (7, 22);
        data.userCostume3dStatuses = [.. data.userCostume3dStatuses!, new UserCostume3DStatus { costume3dId = 7, status = "available" }];
        // Condition 2 is the one that coat 2 waits for, so CatchUp has to open that offer as well
        // as mend the clothes.
        data.userReleaseConditions = [.. data.userReleaseConditions!, new UserReleaseCondition { releaseConditionId = 2 }];
        NewPlayer.CatchUp(data, tables, 1, 0);
        // Head 7 is replaced by the default 11, but body 22 stays, since it is in the tables. Each
        // part is judged by itself.
        Assert.Equal((11, 22), (data.userCharacterCostume3ds[0].headCostume3dId, data.userCharacterCostume3ds[0].bodyCostume3dId));
        Assert.DoesNotContain(data.userCostume3dStatuses, static own => own.costume3dId == 7);
        Assert.Equal("sale", data.userCostume3dShopItems![1].status); // Its condition was met meanwhile.
    }

    /// <summary>Four coats for character 1, the first with a hat.</summary>
    private static void AddTailor(MaserDataAll tables)
    {
        tables.beginnerMissions = [new() { id = 1, beginnerMissionType = MasterBeginnerMission.MAKE_COSTUME, requirement = 1 }];
        tables.costume3ds =
        [
            .. tables.costume3ds!, .. ((int[])[21, 22, 32, 42, 52]).Select(static id => new MasterCostume3D
            {
                id = id, characterId = 1, partType = id == 21 ? MasterCostume3D.PART_TYPE_HEAD : MasterCostume3D.PART_TYPE_BODY, costume3dType = MasterCostume3D.COSTUME3D_TYPE_NORMAL,
            }),
        ];
        tables.costume3dModels = [.. tables.costume3dModels!, new MasterCostume3DModel { id = 22, costume3dId = 22, unit = UnitNames.Vokari }];
        // There are five offers for the four coats: the fifth leads to body 62, which is left out
        // of the costumes above on purpose of the shop test. Its refusal depends on that gap.
        tables.costume3dShopItems = [Coat(1, 21, 1, 100, null), Coat(2, 0, 2, 100, null), Coat(3, 0, 1, 100, 1), Coat(4, 0, 1, 1_000_000, null), Coat(5, 0, 1, 100, null)];

        // The body follows from the offer's id: offer 1 gives 10 * 1 + 12 = 22, offer 4 gives 52.
        // Whoever adds an offer must add that costume too. A head of 0 means a coat without a hat.
        static MasterCostume3DShopItem Coat(int id, int head, int condition, int price, long? end) => new()
        {
            id = id, headCostume3dId = head, bodyCostume3dId = (10 * id) + 12, releaseConditionId = condition, endAt = end,
            costs = [new() { seq = 1, resourceType = UserResource.RESOURCE_TYPE_COIN, resourceQuantity = price }],
        };
    }
}
