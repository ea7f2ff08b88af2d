/*
 * Tests the two things that a home refresh can bring: the daily login bonus, and coins for the
 * exchange items left from a draw that has ended. Both tests move the server's clock by hand
 * between calls and compare each reply, then check the player's coins to see that nothing was paid
 * twice.
 */
namespace Velmo.Server.Tests;

public sealed class HomeRefreshTests : ServerTest
{
    private static readonly UserHomeRefreshRequest All = new() { refreshableTypes = ["convert_gacha_ceil_item", "login_bonus"] };

    [Fact]
    public async Task A_login_bonus_comes_once_a_game_day_and_begins_again_after_the_last()
    {
        TestPlayer player = await Join();
        await player.Data();
        Assert.Equal("true", player.LoginBonusHeader);

        // The game's day changes at 4:00 on the server's wall clock, which may once be years ahead.
        foreach ((int hours, int? day) in ((int, int?)[])[(0, 1), (15, null), (1, 2), (24, 1), (0, null), (24_000, 2), (-24_000, 1), (0, null)])
        {
            Clock.Now += TimeSpan.FromHours(hours);
            UserHomeRefreshResponse reply = (await Refresh())!;
            Assert.Equal(day, reply.userLoginBonuses!.SingleOrDefault()?.progress);
            Assert.Equal("false", player.LoginBonusHeader);
        }

        // The reply was lost: the gift is still told of, and given once.
        Clock.Now += TimeSpan.FromDays(1);
        // The fault is used up by the first matching call, so the second Refresh gets its reply.
        Server.Faults.Set("PUT user/*/home/refresh", new Fault { CutsAfter = 0, Times = 1 });
        await Assert.ThrowsAsync<HttpRequestException>(Refresh);
        Assert.Single((await Refresh())!.userLoginBonuses!);
        // Five gifts came in the loop and one after it, each of 500 coins, on top of 20,000.
        Assert.Equal(20_000 + 6 * 500, (await player.Data()).user!.userGamedata!.coin);

        Task<UserHomeRefreshResponse?> Refresh() => player.Call(Endpoints.PutUserHomeRefreshAPI, All, player.Id);
    }

    [Fact]
    public async Task What_is_left_of_a_draw_that_is_over_becomes_coins_once()
    {
        long end = Clock.Now.AddHours(1).ToUnixTimeMilliseconds();
        await Restart(tables =>
        {
            tables.gachaCeilItems![0].convertStartAt = end;
            tables.resourceBoxes = [.. tables.resourceBoxes!, new()
            {
                resourceBoxPurpose = MasterResourceBox.PURPOSE_CONVERT_GACHA_CEIL_EXCHANGE, id = 4,
                details = [new() { resourceType = UserResource.RESOURCE_TYPE_COIN, resourceQuantity = 30 }],
            }];
        });
        TestPlayer player = await Join();
        Assert.NotNull(await player.Call(Endpoints.PutUserGachaAPI, null, player.Id, 1, 10));
        // Counted after the draw, so that its price does not disturb the sum below.
        int coins = (await player.Data()).user!.userGamedata!.coin;
        // Nothing is converted before the hour is over, then all 10 items at once, then nothing
        // more.
        foreach ((int hours, int[] converted) in ((int, int[])[])[(0, []), (1, [10]), (0, [])])
        {
            Clock.Now += TimeSpan.FromHours(hours);
            UserHomeRefreshResponse reply = (await player.Call(Endpoints.PutUserHomeRefreshAPI, new() { refreshableTypes = ["convert_gacha_ceil_item"] }, player.Id))!;
            Assert.Equal(converted, reply.userConvertedGachaCeilItems!.Select(static item => item.beforeQuantity));
        }

        UserDataAll data = await player.Data();
        // Ten items at 30 coins each make 300, and the item stays in the data with quantity 0.
        Assert.Equal((coins + 300, 0), (data.user!.userGamedata!.coin, data.userGachaCeilItems!.Single().quantity));
    }
}
