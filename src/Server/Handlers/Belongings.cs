namespace Velmo.Server;

/// <summary>Adds to what a player owns.</summary>
internal static class Belongings
{
    private static readonly TimeSpan PresentsWait = TimeSpan.FromDays(365);

    public static void Give(Player player, IEnumerable<UserResource> resources, long now)
    {
        foreach (UserResource resource in resources) Give(player, resource, now);
    }

    /// <summary>Takes earned jewels before bought ones.</summary>
    /// <returns>False when there are not enough; nothing is taken then.</returns>
    public static bool TakeJewels(Player player, int amount)
    {
        UserGamedata.ChargedCurrency jewels = player.Gamedata.chargedCurrency!;
        if (jewels.Total < amount) return false;
        int free = Math.Min(jewels.free, amount);
        jewels.free -= free;
        jewels.paid -= amount - free;
        return true;
    }

    private static void Give(Player player, UserResource resource, long now)
    {
        UserDataAll data = player.Data;
        (long owner, int id, int quantity) = (player.Id, resource.resourceId, resource.quantity);
        switch (resource.resourceType)
        {
            case UserResource.RESOURCE_TYPE_COIN: player.Gamedata.coin += quantity; break;
            case UserResource.RESOURCE_TYPE_VIRTUAL_COIN: player.Gamedata.virtualCoin += quantity; break;
            case UserResource.RESOURCE_TYPE_JEWEL: player.Gamedata.chargedCurrency!.free += quantity; break;
            case UserResource.RESOURCE_TYPE_PAID_JEWEL: player.Gamedata.chargedCurrency!.paid += quantity; break;
            case UserResource.RESOURCE_TYPE_MATERIAL:
                Pile(ref data.userMaterials, pile => pile.materialId == id, new() { materialId = id }).quantity += quantity;
                break;
            case UserResource.RESOURCE_TYPE_PRACTICE_TICKET:
                UserPracticeTicket practice = new() { userId = owner, practiceTicketId = id };
                Pile(ref data.userPracticeTickets, pile => pile.practiceTicketId == id, practice).quantity += quantity;
                break;
            case UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET:
                UserSkillPracticeTicket skill = new() { userId = owner, skillPracticeTicketId = id };
                Pile(ref data.userSkillPracticeTickets, pile => pile.skillPracticeTicketId == id, skill).quantity += quantity;
                break;
            case UserResource.RESOURCE_TYPE_BOOST_ITEM:
                UserBoostItem boost = new() { userId = owner, boostItemId = id };
                Pile(ref data.userBoostItems, pile => pile.boostItemId == id, boost).quantity += quantity;
                break;
            case UserResource.RESOURCE_TYPE_GACHA_TICKET:
                UserGachaTicket draw = new() { userId = owner, gachaTicketId = id };
                Pile(ref data.userGachaTickets, pile => pile.gachaTicketId == id, draw).quantity += quantity;
                break;
            default: Wrap(data, resource, now); break;
        }
    }

    private static T Pile<T>(ref T[]? piles, Func<T, bool> isIt, T empty)
        where T : class
    {
        if (piles!.FirstOrDefault(isIt) is { } pile) return pile;
        piles = [.. piles!, empty];
        return empty;
    }

    /// <summary>Cards, costumes and the like wait among the presents.</summary>
    private static void Wrap(UserDataAll data, UserResource resource, long now) => data.userPresents!.Add(new UserPresentData
    {
        presentId = Guid.NewGuid().ToString("N"),
        seq = data.userPresents.Concat<object>(data.userPresentHistories!).Count() + 1,
        resourceType = resource.resourceType,
        resourceId = resource.resourceId,
        resourceLevel = resource.resourceLevel,
        resourceQuantity = resource.quantity,
        expiredAt = now + (long)PresentsWait.TotalMilliseconds,
        reason = "",
    });
}
