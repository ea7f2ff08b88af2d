/*
 * Changes a player's possessions in place, at one fixed time. Give adds to balances and stacks
 * itself and passes other kinds to GiveThing, while Pay checks a price and then calls Give with
 * negative quantities. The parts of this class share the player, the data, the tables and the
 * progress set up here. Own is the common step that finds a row or appends a new one.
 */
namespace Velmo.Server;

/// <summary>Adds to what a player owns, and takes from it.</summary>
internal sealed partial class Belongings(Player player, GameContent content, long now)
{
    private readonly UserDataAll data = player.Data;
    /// <summary>
    /// This is the lookup keyed by id, not content.Tables, which helpers such as NewPlayer.Card
    /// take instead.
    /// </summary>
    private readonly CachedMaserDataAll tables = content.Lookup;
    private readonly Progress progress = new(player, content.Lookup, now);

    public void Give(IEnumerable<UserResource> resources)
    {
        // Drops the results, so one resource that cannot be given does not stop the rest. Callers
        // that need to know use the single form.
        foreach (UserResource resource in resources) Give(resource);
    }

    /// <returns>False for what nobody can own, or what does not exist.</returns>
    public bool Give(UserResource resource)
    {
        (int id, int quantity) = (resource.resourceId, resource.quantity);
        // Quantity may be negative when Pay calls. Nothing here stops a balance from falling below
        // 0, so check what is held first. These cases return true; only GiveThing can return
        // false.
        switch (resource.resourceType)
        {
            case UserResource.RESOURCE_TYPE_COIN: player.Gamedata.coin += quantity; return true;
            case UserResource.RESOURCE_TYPE_VIRTUAL_COIN: player.Gamedata.virtualCoin += quantity; return true;
            // Given jewels count as free ones. Only the paid type adds to the other purse.
            case UserResource.RESOURCE_TYPE_JEWEL: player.Gamedata.chargedCurrency!.free += quantity; return true;
            case UserResource.RESOURCE_TYPE_PAID_JEWEL: player.Gamedata.chargedCurrency!.paid += quantity; return true;
            case UserResource.RESOURCE_TYPE_MATERIAL:
                // The quantity is added after Own returns, so new and existing rows take the same
                // path. A stack paid down to 0 keeps its row.
                Own(ref data.userMaterials, own => own.materialId == id, () => new() { materialId = id }).quantity += quantity;
                return true;
            case UserResource.RESOURCE_TYPE_PRACTICE_TICKET:
                Own(ref data.userPracticeTickets, own => own.practiceTicketId == id, () => new() { userId = player.Id, practiceTicketId = id })
                    .quantity += quantity;
                return true;
            case UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET:
                Own(ref data.userSkillPracticeTickets, own => own.skillPracticeTicketId == id,
                    () => new() { userId = player.Id, skillPracticeTicketId = id }).quantity += quantity;
                return true;
            case UserResource.RESOURCE_TYPE_BOOST_ITEM:
                Own(ref data.userBoostItems, own => own.boostItemId == id, () => new() { userId = player.Id, boostItemId = id }).quantity += quantity;
                return true;
            case UserResource.RESOURCE_TYPE_GACHA_TICKET:
                Own(ref data.userGachaTickets, own => own.gachaTicketId == id, () => new() { userId = player.Id, gachaTicketId = id })
                    .quantity += quantity;
                return true;
            case UserResource.RESOURCE_TYPE_GACHA_CEIL_ITEM:
                Own(ref data.userGachaCeilItems, own => own.gachaCeilItemId == id, () => new() { gachaCeilItemId = id }).quantity += quantity;
                return true;
            default: return GiveThing(resource);
        }
    }

    /// <returns>The player's row, which is added when there is none yet.</returns>
    internal static T Own<T>(ref T[]? rows, Func<T, bool> isIt, Func<T> create)
        where T : class
    {
        // The array must not be null, even when the player owns nothing yet; an empty one is fine.
        if (rows!.FirstOrDefault(isIt) is { } own) return own;
        T added = create();
        // Builds a new array and stores it through the ref. An array taken from the field earlier
        // does not contain the added row, so read the field again after a call.
        rows = [.. rows!, added];
        return added;
    }
}
