/*
 * Tests what an avatar may wear, hold and perform, and how the virtual shop is paid. Both tests
 * restart the server with AddWardrobe, whose tables hold a few things that a new player owns and a
 * few that only the shop has. Local functions wrap the calls, and AreRefused takes named attempts
 * that the server has to turn down. What is bought decides what may be worn, so the order of
 * purchases and attempts matters.
 */
namespace Velmo.Server.Tests;

public sealed class AvatarsTests : ServerTest
{
    [Fact]
    public async Task An_avatar_wears_what_the_player_has_and_a_whole_look_alone()
    {
        await Restart(AddWardrobe);
        TestPlayer player = await Join();
        UserDataAll data = await player.Data();
        Assert.Equal([1, 2, 3], data.userAvatarCostumes!.Select(static own => own.avatarCostumeId));
        // A new player owns costumes 1 to 3 of 4 and has motions 2 to 6 in places 0 to 4; costume
        // 4 and motion 7 are left to the shop.
        Assert.Equal([(0, 2), (1, 3), (2, 4), (3, 5), (4, 6)], data.userAvatarMotionFavorites!.Select(static own => (own.num, own.avatarMotionId)));
        Assert.Equal(500, data.user!.userGamedata!.virtualCoin);

        // The whole look has to be bought first: otherwise wearing it with a coat would be refused
        // for not owning it, and not for the combination.
        await Buy(1, "VIRTUAL_COIN");
        await AreRefused(
            player, ("a coat of the shop", async () => await Wear(4, null)), ("a whole look with a coat", async () => await Wear(1, 1)),
            ("somebody else's light", async () => await Hold(2)), ("a movement twice", async () => await Place((0, 2), (1, 2))),
            ("two in one place", async () => await Place((0, 2), (0, 3))), ("a sixth place", async () => await Place((5, 2))), ("a movement of the shop", async () => await Place((0, 7))));
        UserAvatar worn = (await Wear(null, 1))!.updatedResources!.userAvatar!;
        Assert.Equal((null, 1), (worn.avatarCostumeId, worn.avatarCoordinateId));
        // The places are sent out of order and come back sorted by num, so (3, 2) moves from first
        // to fourth.
        Assert.Equal([(0, 3), (1, 5), (2, 4), (3, 2), (4, 6)], (await Place((3, 2), (1, 5), (0, 3), (2, 4), (4, 6)))!.updatedResources!.userAvatarMotionFavorites!.Select(static own => (own.num, own.avatarMotionId)));
        await Buy(3, "JEWEL");
        // Only one light is the favourite: choosing 2 leaves 1 unmarked.
        Assert.Equal([false, true], (await Hold(2))!.updatedResources!.userPenlights!.Select(static own => own.favoriteFlg));

        Task<UserAvatarResponse?> Wear(int? costume, int? coordinate) =>
            player.Call(Endpoints.PutUserAvatarAPI, new() { avatarSkinColorId = 1, avatarCostumeId = costume, avatarCoordinateId = coordinate }, player.Id);
        Task<UserPenlightResponse?> Hold(int penlight) => player.Call(Endpoints.PatchUserPenlight, new() { penlightId = penlight, favoriteFlg = true }, player.Id, penlight);
        Task<UserAvatarMotionFavoriteResponse?> Place(params (int Place, int Motion)[] all) => player.Call(
            Endpoints.PatchUserAvatorMotionFavoriteAPI,
            new() { userAvatarMotionFavorites = [.. all.Select(static it => new UserAvatarMotionFavorite { num = it.Place, avatarMotionId = it.Motion })] }, player.Id);
        Task<UserVirtualShopResponse?> Buy(int item, string currency) => player.Call(Endpoints.PostUserVirtualShopAPI, null, player.Id, 1, item, currency);
    }

    [Fact]
    public async Task The_shop_beside_the_hall_is_paid_once_in_a_currency_that_it_names()
    {
        await Restart(AddWardrobe);
        TestPlayer player = await Join();
        // Item 1 has no price in coins or bought jewels, and item 4 has a price in bought jewels
        // alone. Item 5 has ended, and item 2 is a costume that the player owns from the start.
        await AreRefused(
            player, ("coins", async () => await Buy(1, "COIN")), ("bought jewels alone", async () => await Buy(1, "PAID_JEWEL")), ("stage coins for what asks for bought jewels", async () => await Buy(4, "VIRTUAL_COIN")),
            ("bought jewels that one has not", async () => await Buy(4, "PAID_JEWEL")), ("what is over", async () => await Buy(5, "VIRTUAL_COIN")), ("what one has", async () => await Buy(2, "VIRTUAL_COIN")));

        // Putting this token back after the purchase turns the next Buy into a repeat of the same
        // request, which is answered again without a second payment.
        string before = player.Token!;
        UserVirtualShopResponse bought = (await Buy(1, "VIRTUAL_COIN"))!;
        Assert.Equal(UserResource.RESOURCE_TYPE_AVATAR_COORDINATE, bought.userResources!.Single().resourceType);
        Assert.Equal(UserVirtualShopItem.STATUS_SOLD_OUT, bought.updatedResources!.userVirtualShops![0].userVirtualShopItems![0].status);
        player.Token = before; // The reply was lost.
        Assert.NotNull(await Buy(1, "VIRTUAL_COIN"));
        await AreRefused(player, ("the same again", async () => await Buy(1, "VIRTUAL_COIN")));
        // 500 at the start less one payment of 400 leaves 100.
        Assert.Equal(100, (await player.Data()).user!.userGamedata!.virtualCoin);

        Task<UserVirtualShopResponse?> Buy(int item, string currency) => player.Call(Endpoints.PostUserVirtualShopAPI, null, player.Id, 1, item, currency);
    }

    /// <summary>The shop has a whole look, a coat that everybody has, a light, one for bought jewels, and one of last year.</summary>
    private static void AddWardrobe(MaserDataAll tables)
    {
        tables.avatarCostumes = [.. Enumerable.Range(1, 4).Select(static id => new MasterAvatarCostume { id = id })];
        // The second argument of Range is a count, so this makes ids 2 to 7.
        tables.avatarMotions = [.. Enumerable.Range(2, 6).Select(static id => new MasterAvatarMotion { id = id })];
        tables.avatarCoordinates = [new() { id = 1, skinColorCode = "#ffddcc" }];
        tables.penlights = [new() { id = 1 }, new() { id = 2 }];
        (string Type, int Id)[] things =
        [
            (UserResource.RESOURCE_TYPE_AVATAR_COORDINATE, 1), (UserResource.RESOURCE_TYPE_AVATAR_COSTUME, 1), (UserResource.RESOURCE_TYPE_PENLIGHT, 2),
            (UserResource.RESOURCE_TYPE_AVATAR_COSTUME, 4), (UserResource.RESOURCE_TYPE_AVATAR_MOTION, 7),
        ];
        // The position in things ties it all together: entry i becomes box i + 1 and shop item i +
        // 1, so reordering the list changes what each Buy in the tests means.
        tables.resourceBoxes =
        [
            .. tables.resourceBoxes!,
            .. things.Select(static (thing, i) => new MasterResourceBox
            {
                id = i + 1, resourceBoxPurpose = MasterResourceBox.PURPOSE_VIRTUAL_SHOP_ITEM, resourceBoxType = MasterResourceBox.VIEW_TYPE_EXPAND,
                details = [new() { resourceType = thing.Type, resourceId = thing.Id, resourceQuantity = 1 }],
            }),
        ];
        // Item 4 (i == 3) costs 10 bought jewels and nothing else will do; the others cost 400
        // virtual coins or 50 jewels. Item 5 (i == 4) ends one millisecond into Unix time, so it
        // is over at any clock the tests use.
        tables.virtualShops =
        [
            new()
            {
                id = 1,
                virtualShopItems =
                [
                    .. things.Select(static (_, i) => new MasterVirtualShopItem
                    {
                        id = i + 1, virtualShopId = 1, resourceBoxId = i + 1, virtualShopItemType = "costume", costPaidJewel = i == 3 ? 10 : null, costVirtualCoin = i == 3 ? null : 400, costJewel = i == 3 ? null : 50, endAt = i == 4 ? 1 : null,
                    }),
                ],
            },
        ];
    }
}
