namespace Velmo.Server;

/// <summary>Refills what lives spend for more rewards: by itself up to some, by jewels and drinks up to all.</summary>
internal static class Boosts
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.OnPaying(Endpoints.PostUserBoostItemAPI, Drink);
        routes.OnPaying(Endpoints.PostUserJewelBehaviorAPI, SpendJewels);
    }

    /// <returns>What a live gives for so many; none when the player does not have them.</returns>
    public static MasterBoost? Find(ApiCall call, int count) =>
        Settle(call).current >= count ? call.Content.Lookup.boosts!.Values.FirstOrDefault(row => row.costBoost == count && !row.isEventOnly) : null;

    /// <summary>Takes them at the end of a live. Whoever has spent some meanwhile gets what the others give.</summary>
    public static MasterBoost? Spend(ApiCall call, int count)
    {
        count = Math.Min(count, Settle(call).current);
        call.Player.Gamedata.boost!.current -= count;
        return call.Content.Lookup.boosts!.Values.FirstOrDefault(row => row.costBoost == count);
    }

    private static SuiteUserCommonResponse Drink(ApiCall call, UserBoostItemRequest request)
    {
        // The game names all that the player has, also what is not touched.
        UserResource[] drinks =
        [
            .. (request.costs ?? []).Where(static cost => cost.quantity != 0)
                .Select(static cost => new UserResource(cost.resourceId, UserResource.RESOURCE_TYPE_BOOST_ITEM, 0, cost.quantity)),
        ];
        if (drinks.Length == 0) throw Refusal.BadRequest("Nothing was chosen");
        long boosts = drinks.Sum(drink => (long)drink.quantity * (call.Content.Lookup.boostItems!.GetValueOrDefault(drink.resourceId)?.recoveryValue ?? 0));
        Refill(call, (int)Math.Min(boosts, int.MaxValue / 2), drinks);
        return new SuiteUserCommonResponse();
    }

    private static SuiteUserCommonResponse SpendJewels(ApiCall call)
    {
        MasterJewelBehavior way = call.Content.Lookup.jewelBehaviors!.GetValueOrDefault((int)call.Id("behaviorId")) ?? throw Refusal.NotFound("way to spend jewels");
        UserResource[] price = [new UserResource(0, UserResource.RESOURCE_TYPE_JEWEL, 0, way.amount)];
        if (way.jewelBehaviorType == MasterJewelBehavior.BOOST_RECOVERY)
        {
            Refill(call, way.jewelBehaviorTypeQuantity, price);
            return new SuiteUserCommonResponse();
        }

        call.Belongings.Pay(price);
        call.Belongings.Give(new UserResource(0, UserResource.RESOURCE_TYPE_VIRTUAL_COIN, 0, way.jewelBehaviorTypeQuantity));
        return new SuiteUserCommonResponse();
    }

    private static void Refill(ApiCall call, int boosts, UserResource[] price)
    {
        int most = Config.Number(call.Content.Lookup, MasterConfig.BOOST_MAX_COUNT);
        UserGamedata.Boost own = Settle(call);
        if (own.current >= most) throw Refusal.BadRequest("There is no room for more boosts");
        call.Belongings.Pay(price);
        own.current = Math.Min(most, own.current + boosts);
    }

    /// <summary>Counts those that have come back by themselves.</summary>
    private static UserGamedata.Boost Settle(ApiCall call)
    {
        UserGamedata.Boost own = call.Player.Gamedata.boost!;
        int most = Config.Number(call.Content.Lookup, MasterConfig.BOOST_RECOVERY_MAX_COUNT);
        long each = Config.Number(call.Content.Lookup, MasterConfig.BOOST_RECOVERY_SECOND) * 1000L;
        // A clock that ran ahead must not hold them back.
        if (own.current >= most || each <= 0 || (long)own.recoveryAt > call.Now)
        {
            own.recoveryAt = (ulong)call.Now;
            return own;
        }

        long due = Math.Min(Math.Max(0, call.Now - (long)own.recoveryAt) / each, most - own.current);
        own.current += (int)due;
        own.recoveryAt = own.current >= most ? (ulong)call.Now : own.recoveryAt + (ulong)(due * each);
        return own;
    }
}
