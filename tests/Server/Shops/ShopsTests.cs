/*
 * Tests shops, material exchanges, boosts and jewels, mostly through calls to a server of the
 * test's own, and the rules for catching up and for calendar cycles directly. Where a test needs
 * other tables, it calls Restart with the change, and a player from before must then come back
 * through Return. Time passes only when a test moves Clock. Replies carry the changes in
 * updatedResources, and many checks read them there rather than from a fresh Data call, since
 * players must hear of a change at once.
 */
namespace Velmo.Server.Tests;

public sealed class ShopsTests : ServerTest
{
    [Fact]
    public async Task Things_are_bought_once_and_upgraded_level_by_level()
    {
        TestPlayer player = await Join();
        // Each row is a call, its expected status and the offer afterwards, as id, status and
        // level. Only one level is on offer at a time: buying item 1 brings item 2, which can only
        // be had as an upgrade, and that brings item 3, which stays as sold out. Skipping a level,
        // repeating one or upgrading before buying gives 400, an unknown item 404.
        foreach ((bool isUpgrade, int item, int status, string offer) in ((bool, int, int, string)[])
        [
            (true, 1, 400, "1 sale 1"), (false, 4, 400, "1 sale 1"), (false, 9, 404, "1 sale 1"), (false, 2, 400, "1 sale 1"), (false, 1, 200, "2 sale 2"),
            (false, 1, 400, "2 sale 2"), (false, 2, 400, "2 sale 2"), (true, 3, 400, "2 sale 2"), (true, 2, 200, "3 sale 3"), (true, 3, 200, "3 sold_out 3"),
            (true, 3, 400, "3 sold_out 3"),
        ])
        {
            await player.Call(isUpgrade ? Endpoints.PutUserShopAPI : Endpoints.PostUserShopAPI, null, player.Id, 1, item);
            // The item stands on both sides so that a failure names its row.
            Assert.Equal((item, status, offer), (item, player.LastStatus, OfferOfFirstThing(await player.Data())));
        }

        Assert.Equal(3, (await player.Data()).userAreas![0].areaItems!.Single(static own => own.areaItemId == 5).level);

        // The reply was lost: the same call comes again with the token from before, and costs nothing.
        TestPlayer other = await Join();
        // Has to be kept before the first purchase, because the repeated call is recognised with
        // this token.
        string before = other.Token!;
        UserShopResponse first = (await Buy())!;
        other.Token = before;
        Assert.Equal(CoinsOf(first), CoinsOf((await Buy())!));
        // The replies could agree and still hide a second payment, so the stored coins are
        // compared as well.
        Assert.Equal(CoinsOf(first), (await other.Data()).user!.userGamedata!.coin);

        Task<UserShopResponse?> Buy() => other.Call(Endpoints.PostUserShopAPI, null, other.Id, 1, 1);
        static int CoinsOf(UserShopResponse reply) => reply.updatedResources!.user!.userGamedata!.coin;
        // Items 1 to 3 are the levels of the same thing; the other goods would only blur the
        // comparison.
        static string OfferOfFirstThing(UserDataAll data) =>
            string.Join(", ", from own in data.userShops![0].userShopItems! where own.shopItemId <= 3 select $"{own.shopItemId} {own.status} {own.level}");
    }

    [Fact]
    public async Task Who_comes_further_finds_new_places_and_new_offers()
    {
        const int met = 21;
        // Ties a new area and shop item 4 to the same release condition, before the player joins,
        // so that both start out closed.
        await Restart(static tables =>
        {
            tables.areas = [.. tables.areas!, new MasterArea { id = 2, releaseConditionId = met }];
            tables.shopItems!.Single(static item => item.id == 4).releaseConditionId = met;
        });
        TestPlayer player = await Join();
        Assert.Equal(("forbidden", "unreleased"), StateOf(await player.Data()));
        UserChallengeLiveCharacterResponse? reply = await player.Call(Endpoints.PostUserChallengeLiveCharacterAPI, null, player.Id, 1);
        // One reply must bring both changes, without the player asking for the data again.
        Assert.Equal(("sale", "released"), StateOf(reply!.updatedResources!));

        static (string?, string?) StateOf(UserDataAll data) =>
            (data.userShops![0].userShopItems!.Single(static own => own.shopItemId == 4).status, data.userAreas![1].userAreaStatus!.status);
    }

    [Fact]
    public async Task What_cannot_be_bought_changes_nothing()
    {
        TestPlayer player = await Join();
        // Brings about the states that the refusals below rely on: item 1 sold, the stock of three
        // for offer 1 gone, and the boosts full after two refills, from 10 to 15 to 18.
        Assert.NotNull(await Buy(1, 1));
        for (int i = 0; i < 3; i++) Assert.NotNull(await Exchange(1));
        Assert.NotNull(await player.Call(Endpoints.PostUserJewelBehaviorAPI, null, player.Id, 1));
        Assert.NotNull(await player.Call(Endpoints.PostUserJewelBehaviorAPI, null, player.Id, 1));
        await AreRefused(
            player,
            ("something sold out", async () => await Buy(1, 1)),
            ("something that is not open yet", async () => await Buy(1, 4)),
            ("something that is no longer on sale", async () => await Buy(1, 5)),
            ("a stamp that one has already", async () => await Buy(1, 8)),
            ("something too dear", async () => await Buy(1, 6)),
            ("a stock that is used up", async () => await Exchange(1)),
            ("an exchange that is too dear", async () => await Exchange(4)),
            ("a drink with all boosts there", async () => await player.Call(
                Endpoints.PostUserBoostItemAPI, new() { costs = [new() { resourceId = 1, resourceType = "boost_item", quantity = 1 }] }, player.Id)),
            ("jewels with all boosts there", async () => await player.Call(Endpoints.PostUserJewelBehaviorAPI, null, player.Id, 1)));
        // Checked apart, because AreRefused accepts nothing but 400.
        await Buy(1, 7);
        Assert.Equal(404, player.LastStatus); // It stands in the other shop.

        Task<UserShopResponse?> Buy(int shop, int item) => player.Call(Endpoints.PostUserShopAPI, null, player.Id, shop, item);
        Task<SuiteUserCommonResponse?> Exchange(int offer) => player.Call(Endpoints.PutUserMaterialExchangeAPI, null, player.Id, offer);
    }

    [Fact]
    public async Task A_stamp_from_the_post_leaves_its_shop()
    {
        // Points the first content of shop box 4 at resource 13 before the player joins. Item 8
        // must then go from sale to sold out through the presents alone, with no purchase.
        await Restart(static tables => tables.resourceBoxes!.Single(static box => box is { resourceBoxPurpose: MasterResourceBox.PURPOSE_SHOP_ITEM, id: 4 }).details![0].resourceId = 13);
        TestPlayer player = await Join();
        UserDataAll before = await player.Data();
        UserPresentReceiveResponse? reply = await player.Call(
            Endpoints.PostUserPresentAPI, new() { presentIds = [.. before.userPresents!.Select(static present => present.presentId!)] }, player.Id);
        Assert.Equal(("sale", "sold_out"), (StatusIn(before), StatusIn(reply!.updatedResources!)));

        static string? StatusIn(UserDataAll data) => data.userShops![0].userShopItems!.Single(static own => own.shopItemId == 8).status;
    }

    [Fact]
    public void Who_began_earlier_gets_what_has_been_added_since()
    {
        // The player is made from the smaller tables and caught up with the larger ones, so the
        // two need separate copies.
        MaserDataAll tables = TestTables.Create(), before = TestTables.Create();
        (before.musicVocals, before.shopItems) = ([], before.shopItems![..1]);
        tables.musics = [.. tables.musics!, new MasterMusic { id = 2 }, new MasterMusic { id = 3, releaseConditionId = 2 }];
        UserDataAll data = NewPlayer.Create(before, new UserRegistration());
        // These three lines give the player a past: something bought, a costume status missing,
        // and a rank whose experience does not fit it.
        data.userShops![0].userShopItems![0].status = UserShopItem.STATUS_SOLD_OUT;
        data.userCostume3dStatuses = data.userCostume3dStatuses![..1];
        data.user!.userGamedata!.rank = 2;

        NewPlayer.CatchUp(data, tables, 1, 0);
        Assert.Equal([11, 12], data.userCostume3dStatuses.Select(own => own.costume3dId));
        // The experience is raised to what rank 2 requires.
        Assert.Equal(tables.levels!.Single(static row => row is { levelType: MasterLevel.LEVEL_TYPE_USER, level: 2 }).totalExp, data.user.userGamedata.totalExp);
        // Music 2 is open to all and is added; music 3 has a release condition and must stay away.
        Assert.Equal([1, 2], data.userMusics!.Select(own => own.musicId));
        Assert.Equal(3, data.userMusics![0].userMusicVocals!.Single().vocalId);
        // The six new items are added for sale, while the one already bought keeps its status.
        Assert.Equal(["sold_out", .. Enumerable.Repeat("sale", 6)], data.userShops[0].userShopItems!.Select(own => own.status));
    }

    [Fact]
    public async Task A_stock_comes_back_with_its_week()
    {
        TestPlayer player = await Join();
        for (int i = 0; i < 3; i++) Assert.NotNull(await Exchange());
        Assert.Null(await Exchange());
        // Twelve hours are enough to reach the next week from where the clock stands. The data
        // must show the full stock by itself, before another exchange is made.
        Clock.Now += TimeSpan.FromHours(12);
        Assert.Equal(3, (await player.Data()).userMaterialExchanges!.Single().exchangeRemaining);
        Assert.NotNull(await Exchange());

        Task<SuiteUserCommonResponse?> Exchange() => player.Call(Endpoints.PutUserMaterialExchangeAPI, null, player.Id, 1);
    }

    /// <summary>
    /// The first row is one minute from Sunday to Monday and counts as a new week, while the second
    /// spans nearly seven days within one. Without a cycle even ten years make no difference.
    /// </summary>
    [Theory]
    [InlineData("weekly", "2026-04-05T23:59", "2026-04-06T00:00", true)]
    [InlineData("weekly", "2026-04-06T00:00", "2026-04-12T23:59", false)]
    [InlineData("monthly", "2026-04-30T23:59", "2026-05-01T00:00", true)]
    [InlineData("none", "2026-04-05T00:00", "2036-04-05T00:00", false)]
    public void Weeks_begin_on_mondays_and_months_on_the_first(string cycle, string before, string after, bool isNew)
    {
        // The times are read at nine hours ahead of UTC, so a week begins on Sunday at 15:00 UTC.
        long Time(string text) => DateTimeOffset.Parse($"{text}+09:00", System.Globalization.CultureInfo.InvariantCulture).ToUnixTimeMilliseconds();
        Assert.Equal(isNew, Calendar.CycleOf(cycle, Time(before)) != Calendar.CycleOf(cycle, Time(after)));
    }

    [Fact]
    public async Task Boosts_come_back_by_themselves_and_never_pass_their_maximum()
    {
        TestPlayer player = await Join();
        // A new player has 10 boosts, and one drink adds five.
        Assert.Equal(15, (await Drink(1))!.updatedResources!.user!.userGamedata!.boost!.current);
        // Refused because only two drinks are left.
        Assert.Null(await Drink(3));
        // Five more would make 20, but the maximum cuts them to 18.
        Assert.Equal(18, (await player.Call(Endpoints.PostUserJewelBehaviorAPI, null, player.Id, 1))!.updatedResources!.user!.userGamedata!.boost!.current);
        Assert.Null(await Drink(1));
        // Two are still there, so neither refused call has taken a drink.
        Assert.Equal(2, (await player.Data()).userBoostItems!.Single(own => own.boostItemId == 1).quantity);

        Task<SuiteUserCommonResponse?> Drink(int count) => player.Call(
            Endpoints.PostUserBoostItemAPI, new() { costs = [new() { resourceId = 1, resourceType = "boost_item", quantity = count }] }, player.Id);
    }

    [Fact]
    public async Task Earned_jewels_go_before_those_that_were_bought()
    {
        await Restart(static tables =>
        {
            // Makes offer 1 sell 70 bought jewels, so that the player holds both kinds.
            ResourceBoxDetail sold = tables.resourceBoxes!.Single(static box => box is { resourceBoxPurpose: MasterResourceBox.PURPOSE_MATERIAL_EXCHANGE, id: 1 }).details![0];
            (sold.resourceType, sold.resourceQuantity) = (UserResource.RESOURCE_TYPE_PAID_JEWEL, 70);
        });
        TestPlayer player = await Join();
        Assert.NotNull(await player.Call(Endpoints.PutUserMaterialExchangeAPI, null, player.Id, 1));
        int earned = (await player.Data()).user!.userGamedata!.chargedCurrency!.free;
        UserGamedata.ChargedCurrency left = (await player.Call(Endpoints.PostUserJewelBehaviorAPI, null, player.Id, 1))!.updatedResources!.user!.userGamedata!.chargedCurrency!;
        // The refill costs 50, and all of it must come from the earned jewels while the 70 stay
        // whole.
        Assert.Equal((earned - 50, 70), (left.free, left.paid));
    }

    /// <summary>One comes back in half an hour, and each call brings five more.</summary>
    [Fact]
    public async Task A_boost_that_was_half_there_is_not_lost()
    {
        TestPlayer player = await Join();
        // The player joins before this, and so starts with 10 boosts from the unchanged tables.
        // The maximum of 40 leaves room for the 22 reached below, which the usual 18 would cut
        // off.
        await Restart(static tables =>
        {
            foreach (MasterConfig config in tables.configs!.Where(static it => it.configKey is MasterConfig.BOOST_MAX_COUNT or MasterConfig.BOOST_RECOVERY_MAX_COUNT)) config.value = "40";
        });
        player = Return(player);
        List<int> boosts = [(await player.Data()).user!.userGamedata!.boost!.current];
        foreach (int minutes in (int[])[45, 15])
        {
            Clock.Now += TimeSpan.FromMinutes(minutes);
            boosts.Add((await player.Call(Endpoints.PostUserJewelBehaviorAPI, null, player.Id, 1))!.updatedResources!.user!.userGamedata!.boost!.current);
        }

        // After 45 minutes one boost has come back and 15 minutes are left over: 10 + 1 + 5 = 16.
        // The next 15 complete the half hour: 16 + 1 + 5 = 22. If the refill restarted the wait,
        // the last number would be 21.
        Assert.Equal([10, 16, 22], boosts);
    }
}
