/*
 * Tests card draws and the exchange of the stamps they bring, mostly through real calls to a
 * server of the test's own. Draw and Exchange send the calls and return null when the server
 * refuses. Two tests leave the server out and put DrawRule itself to work with seeded dice, so
 * their results repeat. After each test the base class also compares what the replies told the
 * players with what the server has stored, before and after a restart.
 */
namespace Velmo.Server.Tests;

public sealed class DrawsTests : ServerTest
{
    /// <summary>
    /// Without a way given, the button is ten times the draw's number: 10 for draw 1, 20 for draw
    /// 2.
    /// </summary>
    private static Task<UserGachaResponse?> Draw(TestPlayer player, int gacha = 1, int? way = null) =>
        player.Call(Endpoints.PutUserGachaAPI, null, player.Id, gacha, way ?? 10 * gacha);

    [Fact]
    public async Task A_draw_whose_reply_gets_lost_brings_the_same_cards_and_costs_once()
    {
        TestPlayer player = await Join();
        int jewels = (await player.Data()).user!.userGamedata!.chargedCurrency!.Total;
        // The fault applies once, so the first reply breaks off and the same call gets through the
        // second time.
        Server.Faults.Set("PUT user/*/gacha/*", new Fault { CutsAfter = 16, Times = 1 });
        await Assert.ThrowsAsync<HttpRequestException>(() => Draw(player));

        UserGachaResponse reply = (await Draw(player))!;
        // All ten prizes are the same card, so only the first is new and the other nine count as
        // duplicates below.
        Assert.Equal([true, .. Enumerable.Repeat(false, 9)], reply.obtainPrizes!.Select(prize => prize.newFlg));
        Assert.Equal([11], reply.obtainPrizes![0].costume3d!.Select(costume => costume.resourceId));
        UserDataAll data = await player.Data();
        // The 1000 jewels, the one draw and the ten stamps show that the broken call and its
        // repetition count as one.
        Assert.Equal((jewels - 1000, 9, 1, 10),
            (data.user!.userGamedata!.chargedCurrency!.Total, data.userCards!.Single(own => own.cardId == TestTables.DrawnCard).duplicateCount,
                data.userGachas!.Single().count, data.userGachaCeilItems!.Single().quantity));

        // This exchange takes five of the ten stamps.
        Assert.Equal(TestTables.DrawnCard, (await Exchange(player, 6))!.obtainUserResources!.Single().resourceId);
        Assert.Equal(5, (await player.Data()).userGachaCeilItems!.Single().quantity);
    }

    [Fact]
    public async Task Whoever_misses_a_reply_and_buys_something_else_hears_of_both()
    {
        TestPlayer player = await Join();
        Server.Faults.Set("PUT user/*/gacha/*", new Fault { CutsAfter = 16, Times = 1 });
        await Assert.ThrowsAsync<HttpRequestException>(() => Draw(player));
        Task<SuiteUserCommonResponse?> Refill() => player.Call(Endpoints.PostUserJewelBehaviorAPI, null, player.Id, 1);
        // The draw was carried out although its reply was lost, so the next reply, whatever the
        // call, has to bring the card as well. The second refill must no longer mention it, as
        // changes are told once.
        Assert.Contains((await Refill())!.updatedResources!.userCards!, static own => own.cardId == TestTables.DrawnCard);
        Assert.Null((await Refill())!.updatedResources!.userCards);
    }

    [Fact]
    public async Task Some_draws_are_for_once_some_for_once_a_day()
    {
        TestPlayer player = await Join();
        // Button 20 belongs to draw 2, so draw 1 must refuse it.
        Assert.Null(await Draw(player, 1, way: 20));
        Assert.NotNull(await Draw(player, 2));
        Assert.Null(await Draw(player, 2));
        Assert.NotNull(await Draw(player, 3));
        Assert.Null(await Draw(player, 3));
        // A day later draw 3 is open again.
        Clock.Now += TimeSpan.FromDays(1);
        Assert.NotNull(await Draw(player, 3));
        Assert.NotNull(await Draw(player));
        Assert.NotNull(await Draw(player));
        Assert.Null(await Draw(player));
        Assert.Equal(400, player.LastStatus);
    }

    [Fact]
    public async Task A_beginners_draw_brings_somebody_new()
    {
        TestPlayer player = await Join();
        // Gives the player the common card first, so that the beginner's draw has a known card to
        // avoid.
        Assert.NotNull(await Draw(player));
        Assert.Equal(TestTables.RareCard, (await Draw(player, 2))!.obtainPrizes!.Single().card!.resourceId);
    }

    [Fact]
    public async Task Draws_and_exchanges_that_are_not_open_change_nothing()
    {
        TestPlayer player = await Join();
        // Uses up what can be used up before AreRefused takes its snapshot. The clock stands
        // still, so today's draw stays spent, and one exchange is enough to exhaust offer 6.
        Assert.NotNull(await Draw(player));
        Assert.NotNull(await Draw(player, 2));
        Assert.NotNull(await Draw(player, 3));
        Assert.NotNull(await Draw(player, TestTables.LimitedDraw));
        Assert.NotNull(await Exchange(player, 6));
        await AreRefused(
            player,
            ("a draw that is over", async () => await Draw(player, TestTables.ClosedDraw)),
            ("another draw's button", async () => await Draw(player, 1, way: 30)),
            ("the beginner's draw again", async () => await Draw(player, 2)),
            ("today's draw again", async () => await Draw(player, 3)),
            ("a draw that is used up", async () => await Draw(player, TestTables.LimitedDraw)),
            ("earned jewels where bought ones are asked for", async () => await Draw(player, TestTables.PaidDraw)),
            ("an exchange that is over", async () => await Exchange(player, 8)),
            ("an exchange that is used up", async () => await Exchange(player, 6)),
            ("an exchange with too few stamps", async () => await Exchange(player, 7)));
    }

    [Fact]
    public void Known_cards_come_only_when_no_other_is_left()
    {
        var gacha = new MasterGacha { rarity1Rate = 100, gachaDetails = [.. Enumerable.Range(1, 20).Select(static id => new MasterGachaDetail { cardId = id, weight = 1 })] };
        var rule = new DrawRule(gacha, new CachedMaserDataAll(TestTables.Create()), new Random(1).Next);
        HashSet<int> known = [.. Enumerable.Range(1, 10)];
        // Ten spins must bring exactly the ten unknown cards, so a card drawn earlier in the same
        // call counts as known too. They are sorted because their order is left to chance.
        Assert.Equal(Enumerable.Range(11, 10), rule.Draw(new MasterGachaBehavior { spinCount = 10 }, known).Order());
        // With no unknown card guaranteed any more, a draw must still fill all its spins.
        Assert.Equal(10, rule.Draw(new MasterGachaBehavior { spinCount = 10 }, known).Length);
    }

    private static Task<UserGachaCeilExchangeResponse?> Exchange(TestPlayer player, int offer) =>
        player.Call(Endpoints.PutUserGachaCeilExchangeAPI, new() { gachaCeilExchangeIds = [offer] }, player.Id);

    [Fact]
    public void Rates_are_as_shown_and_promises_are_kept()
    {
        // The weights run against the rates on purpose of the check: cards 7 and 8 hold 15 of 36
        // parts, about 42 percent, but their rarity must come at 3 percent. Weights may therefore
        // only decide within a rarity.
        var gacha = new MasterGacha { rarity2Rate = 88.5f, rarity3Rate = 8.5f, rarity4Rate = 3, gachaDetails = [.. Enumerable.Range(1, 8).Select(Row)] };
        var tables = new CachedMaserDataAll();
        tables.Create(TestTables.Create());
        for (int id = 1; id <= 8; id++) tables.cards![id] = new MasterCard { id = id, rarity = id <= 4 ? 2 : id <= 6 ? 3 : 4 };
        var dice = new Random(1);
        var rule = new DrawRule(gacha, tables, dice.Next);
        int[] RaritiesOf(GachaBehaviorEnum type, int count) =>
            [.. rule.Draw(new MasterGachaBehavior { Type = type, spinCount = count }).Select(card => tables.cards![card].rarity)];

        const int draws = 200_000;
        int[] seen = RaritiesOf(GachaBehaviorEnum.normal, draws);
        // The tolerance is 0.2 percentage points, or 400 cards of 200,000: rarity 4 may come 5,600
        // to 6,400 times.
        foreach ((int rarity, double rate) in ((int, double)[])[(2, 88.5), (3, 8.5), (4, 3)])
            Assert.Equal(rate, 100.0 * seen.Count(it => it == rarity) / draws, 0.2);
        // By luck alone ten spins would miss rarity 3 and above in about 29 percent of cases, and
        // a single spin would miss rarity 4 in 97, so a thousand rounds expose a broken promise.
        for (int i = 0; i < 1000; i++)
        {
            Assert.Contains(RaritiesOf(GachaBehaviorEnum.over_rarity_3_once, 10), static rarity => rarity >= 3);
            Assert.Contains(4, RaritiesOf(GachaBehaviorEnum.over_rarity_4_once, 1));
        }

        static MasterGachaDetail Row(int card) => new() { cardId = card, weight = card };
    }
}
