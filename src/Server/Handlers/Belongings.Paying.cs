/*
 * Takes a price from a player in two passes: Pay first compares the summed costs with what Held
 * reports, then subtracts them. Most kinds go through Give with a negative quantity, while jewels
 * go through TakeJewels because they lie in two purses. A kind unknown to Held counts as 0 and is
 * refused, so a new payable kind needs a case both there and in Give.
 */
namespace Velmo.Server;

/// <summary>What players pay.</summary>
internal sealed partial class Belongings
{
    /// <summary>Takes a whole price, or refuses and takes nothing. What is named twice is added up.</summary>
    public void Pay(IEnumerable<UserResource> price)
    {
        // Copied once, because the price is walked several times and may be a lazy query.
        UserResource[] costs = [.. price];
        // A negative cost would turn into a gift once Times(-1) flips its sign.
        if (costs.Any(static cost => cost.quantity <= 0)) throw Refusal.BadRequest("Nothing is paid with nothing");
        // Two costs of 60 of one material need 120, so 100 held is refused. The sum is a long so
        // that large quantities cannot overflow it.
        foreach (var same in costs.GroupBy(static cost => (cost.resourceType, cost.resourceId)))
            if (Held(same.Key.resourceType, same.Key.resourceId) < same.Sum(static cost => (long)cost.quantity)) throw Refusal.BadRequest("There is too little to pay with");

        foreach (UserResource cost in costs)
        {
            if (cost.resourceType == UserResource.RESOURCE_TYPE_JEWEL) TakeJewels(cost.quantity);
            else Give(cost.Times(-1));
        }
    }

    /// <summary>Takes earned ones before those that were bought.</summary>
    private void TakeJewels(int amount)
    {
        // Relies on Pay having checked the total. With 30 free and 100 paid, a price of 50 takes
        // 30 free and 20 paid, which leaves 0 and 80.
        UserGamedata.ChargedCurrency jewels = player.Gamedata.chargedCurrency!;
        int free = Math.Min(jewels.free, amount);
        jewels.free -= free;
        jewels.paid -= amount - free;
    }

    /// <summary>0 for what nobody pays with.</summary>
    private int Held(string? type, int id) => type switch
    {
        UserResource.RESOURCE_TYPE_COIN => player.Gamedata.coin,
        UserResource.RESOURCE_TYPE_VIRTUAL_COIN => player.Gamedata.virtualCoin,
        UserResource.RESOURCE_TYPE_JEWEL => player.Gamedata.chargedCurrency!.Total,
        UserResource.RESOURCE_TYPE_PAID_JEWEL => player.Gamedata.chargedCurrency!.paid,
        UserResource.RESOURCE_TYPE_MATERIAL => data.userMaterials!.FirstOrDefault(own => own.materialId == id)?.quantity ?? 0,
        UserResource.RESOURCE_TYPE_PRACTICE_TICKET => data.userPracticeTickets!.FirstOrDefault(own => own.practiceTicketId == id)?.quantity ?? 0,
        UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET =>
            data.userSkillPracticeTickets!.FirstOrDefault(own => own.skillPracticeTicketId == id)?.quantity ?? 0,
        UserResource.RESOURCE_TYPE_BOOST_ITEM => data.userBoostItems!.FirstOrDefault(own => own.boostItemId == id)?.quantity ?? 0,
        UserResource.RESOURCE_TYPE_GACHA_TICKET => data.userGachaTickets!.FirstOrDefault(own => own.gachaTicketId == id)?.quantity ?? 0,
        UserResource.RESOURCE_TYPE_GACHA_CEIL_ITEM => data.userGachaCeilItems!.FirstOrDefault(own => own.gachaCeilItemId == id)?.quantity ?? 0,
        _ => 0,
    };
}
