/*
 * Gathers the player's belongings from UserDataManager into one flat list for the inventory's
 * shelf. Create walks the kinds in a fixed order, coins first and gacha tickets last, and Of turns
 * each into a Setting with its name and description looked up. The list is a snapshot: it must be
 * created again to show later changes.
 */
namespace Velmo;

/// <summary>What the player owns beside cards, clothes and songs.</summary>
public static class InventoryItemData
{
    /// <summary>Also what has run out: players look for it here. Materials that the tables have given up are left out.</summary>
    public static List<Setting> Create()
    {
        UserDataManager user = UserDataManager.Instance;
        UserGamedata? player = user.information?.userGamedata;
        // Both kinds of coin are always listed, at 0 if there is no player data, so the list never
        // has fewer than two entries. Lists that are null count as empty.
        return
        [
            Of(UserResource.RESOURCE_TYPE_COIN, 1, player?.coin ?? 0),
            Of(UserResource.RESOURCE_TYPE_VIRTUAL_COIN, 1, player?.virtualCoin ?? 0),
            .. (user.MaterialList ?? []).Where(static it => MasterDataManager.Instance.GetMasterMaterial(it.materialId) is not null).Select(static it => Of(UserResource.RESOURCE_TYPE_MATERIAL, it.materialId, it.quantity)),
            .. (user.PracticeTicketList?.userPracticeTickets ?? []).Select(static it => Of(UserResource.RESOURCE_TYPE_PRACTICE_TICKET, it.practiceTicketId, it.quantity)),
            .. (user.SkillPracticeTicketList?.userSkillPracticeTickets ?? []).Select(static it => Of(UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET, it.skillPracticeTicketId, it.quantity)),
            .. (user.BoostItemList ?? []).Select(static it => Of(UserResource.RESOURCE_TYPE_BOOST_ITEM, it.boostItemId, it.quantity)),
            .. (user.GetGachaTickets() ?? []).Select(static it => Of(UserResource.RESOURCE_TYPE_GACHA_TICKET, it.gachaTicketId, it.quantity)),
        ];
    }

    private static Setting Of(string type, int id, int amount)
    {
        // The resource serves only to name and draw the thing. How many the player owns goes into
        // Setting.Amount.
        var resource = new UserResource(id, type, 1, 1);
        return new Setting(resource, UserResourceFactory.GetResourceName(resource), amount, UserResourceFactory.GetResourceDescription(resource));
    }

    public sealed record Setting(UserResource Resource, string ItemName, int Amount, string Description)
    {
        /// <summary>Whether there is more to tell.</summary>
        public bool IsClick => Description.Length > 0;
    }
}
