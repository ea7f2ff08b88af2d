/*
 * Answers three questions about a resource by switching on its kind: its name, its description and
 * how many the player holds. Names and descriptions come from the wordings for kinds that exist
 * once, such as coins, and from the master data by id for most others; both run inside Safely.Ask,
 * and whatever ends as null becomes an empty text. Quantities come from UserDataManager instead,
 * where each missing step ends as 0. The overloads that take a UserResource unpack its id and kind
 * and pass them on.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Turns what a player gets or holds into what screens show. A failure is logged and gives an empty text, 0 or nothing.</summary>
public static partial class UserResourceFactory
{
    /// <summary>
    /// Asked for at each use and not kept in a field, so the factory holds no instance of its own.
    /// </summary>
    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>The name to show, for an honor with its level; empty for what has none.</summary>
    public static string GetResourceName(UserResource resource) => GetResourceName(resource.resourceId, resource.resourceType)
        + (resource.resourceType == UserResource.RESOURCE_TYPE_HONOR ? HonorUtility.GetHonorLevelStr(resource.resourceId, resource.resourceLevel) : "");

    /// <summary>The name and how many; cards are single.</summary>
    public static string GetResourceLine(UserResource resource) =>
        GetResourceName(resource) + (resource.resourceType == UserResource.RESOURCE_TYPE_CARD ? "" : $" ×{resource.quantity:N0}");

    /// <summary>
    /// An unknown kind, an id that the master data lack and a failure all end in null and so in an
    /// empty text. The currencies ignore resourceId. For total power and character rank experience
    /// it is no id but the amount to print, so 50 appears as 50 in the text. An honor comes without
    /// its level here; only the overload that takes a UserResource adds it.
    /// </summary>
    public static string GetResourceName(int resourceId, string? resourceType) => Safely.Ask<string?>(() => resourceType switch
    {
        UserResource.RESOURCE_TYPE_COIN => WordingManager.Get("WORD_COIN"),
        UserResource.RESOURCE_TYPE_VIRTUAL_COIN => WordingManager.Get("WORD_VIRTUAL_COIN"),
        UserResource.RESOURCE_TYPE_JEWEL => WordingManager.Get("WORD_JEWEL"),
        UserResource.RESOURCE_TYPE_PAID_JEWEL => WordingManager.Get("WORD_PAID_JEWEL"),
        UserResource.RESOURCE_TYPE_MATERIAL => Master.GetMasterMaterial(resourceId)?.name,
        UserResource.RESOURCE_TYPE_AREAITEM => Master.GetMasterAreaItem(resourceId)?.name,
        UserResource.RESOURCE_TYPE_MUSIC => Master.GetMasterMusicAll(resourceId)?.music!.title,
        UserResource.RESOURCE_TYPE_CARD => NameOf(Master.GetMasterCard(resourceId)),
        UserResource.RESOURCE_TYPE_COSTUME => Master.GetMasterCostume3D(resourceId)?.name,
        UserResource.RESOURCE_TYPE_PRACTICE_TICKET => Master.GetMasterPracticeTicket(resourceId)?.name,
        UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET => Master.GetMasterSkillPracticeTicket(resourceId)?.name,
        UserResource.RESOURCE_TYPE_STAMP => Master.GetMasterStamp(resourceId)?.name,
        UserResource.RESOURCE_TYPE_BOOST_ITEM => Master.GetMasterBoostItem(resourceId)?.name,
        UserResource.RESOURCE_TYPE_GACHA_TICKET => Master.GetGachaTicket(resourceId)?.name,
        UserResource.RESOURCE_TYPE_HONOR => Master.GetMasterHonor(resourceId) is { } honor ? $"{WordingManager.Get("WORD_HONOR")}「{honor.name}」" : null,
        UserResource.RESOURCE_TYPE_AVATAR_SKIN_COLOR => Master.GetMasterAvatarSkinColor(resourceId)?.name,
        UserResource.RESOURCE_TYPE_AVATAR_COSTUME => Master.GetMasterAvatarCostume(resourceId)?.name,
        UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY => Master.GetMasterAvatarAccessory(resourceId)?.name,
        UserResource.RESOURCE_TYPE_AVATAR_MOTION => Master.GetMasterAvatarMotion(resourceId)?.name,
        UserResource.RESOURCE_TYPE_AVATAR_COORDINATE => Master.GetMasterAvatarCoordinate(resourceId)?.name,
        UserResource.RESOURCE_TYPE_PENLIGHT => Master.GetMasterPenlight(resourceId)?.name,
        UserResource.RESOURCE_TYPE_TOTAL_POWER => Numbered("WORD_TOTAL_POWER_CARD_BASE_TOTAL_POWER_PLUS", resourceId),
        UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP => Numbered("WORD_CHARACTER_RANKUP_EXP_PLUS", resourceId),
        _ => null,
    }, null) ?? "";

    /// <summary>What it is good for; empty for most.</summary>
    public static string GetResourceDescription(UserResource resource) => GetResourceDescription(resource.resourceId, resource.resourceType);

    /// <summary>
    /// Unlike in GetResourceName, an id that the master data lack is not passed over with ?. but
    /// throws on the null inside the lambda. Safely.Ask catches that, so the caller still gets an
    /// empty text, but the failure is logged. Kinds without a branch give an empty text and no log.
    /// </summary>
    public static string GetResourceDescription(int resourceId, string? resourceType) => Safely.Ask<string?>(() => resourceType switch
    {
        UserResource.RESOURCE_TYPE_COIN => WordingManager.Get("MSG_COIN_DESCRIPTION"),
        UserResource.RESOURCE_TYPE_VIRTUAL_COIN => WordingManager.Get("MSG_VIRTUAL_COIN_DESCRIPTION"),
        UserResource.RESOURCE_TYPE_GACHA_TICKET => WordingManager.Get("MSG_GACHA_TICKET_DESCRIPTION"),
        UserResource.RESOURCE_TYPE_MATERIAL => Master.GetMasterMaterial(resourceId)!.flavorText,
        UserResource.RESOURCE_TYPE_PRACTICE_TICKET => Master.GetMasterPracticeTicket(resourceId)!.flavorText,
        UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET => Master.GetMasterSkillPracticeTicket(resourceId)!.flavorText,
        UserResource.RESOURCE_TYPE_BOOST_ITEM => Master.GetMasterBoostItem(resourceId)!.flavorText,
        _ => null,
    }, null) ?? "";

    /// <summary>How many the player holds; 0 for what one cannot have several of.</summary>
    public static int GetHaveQuantity(UserResource resource) => GetHaveQuantity(resource.resourceId, resource.resourceType);

    /// <summary>
    /// Runs without Safely.Ask and relies on ?. at each step, so it can be called before the
    /// player's data have come and then gives 0.
    /// </summary>
    public static int GetHaveQuantity(int resourceId, string? resourceType)
    {
        UserDataManager user = UserDataManager.Instance;
        UserGamedata? player = user.information?.userGamedata;
        // Each branch gives an int or null, and the final ?? turns null into 0. The currencies are
        // read straight from the player's record and ignore resourceId; the others take the first
        // record with that id. With 10 of material 1 and 25 of material 3, id 3 gives 25 and id 4
        // gives 0. A caller cannot tell "none held" from "kind not counted here".
        return resourceType switch
        {
            UserResource.RESOURCE_TYPE_COIN => player?.coin,
            UserResource.RESOURCE_TYPE_VIRTUAL_COIN => player?.virtualCoin,
            UserResource.RESOURCE_TYPE_JEWEL => player?.chargedCurrency?.free,
            UserResource.RESOURCE_TYPE_PAID_JEWEL => player?.chargedCurrency?.paid,
            UserResource.RESOURCE_TYPE_MATERIAL => user.MaterialList?.FirstOrDefault(it => it.materialId == resourceId)?.quantity,
            UserResource.RESOURCE_TYPE_PRACTICE_TICKET =>
                user.PracticeTicketList?.userPracticeTickets?.FirstOrDefault(it => it.practiceTicketId == resourceId)?.quantity,
            UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET =>
                user.SkillPracticeTicketList?.userSkillPracticeTickets?.FirstOrDefault(it => it.skillPracticeTicketId == resourceId)?.quantity,
            UserResource.RESOURCE_TYPE_GACHA_TICKET => user.GetGachaTickets()?.FirstOrDefault(it => it.gachaTicketId == resourceId)?.quantity,
            _ => null,
        } ?? 0;
    }

    /// <summary>
    /// Needs both the card and its character: if either is missing the result is null, which
    /// GetResourceName turns into an empty text instead of showing half a name. A prefix "A" and a
    /// full name "B" give "[A] B".
    /// </summary>
    private static string? NameOf(MasterCard? card) =>
        card is not null && Master.GetMasterGameCharacter(card.characterId) is { } singer ? $"[{card.prefix}] {singer.FullName}" : null;

    /// <summary>
    /// The wording must hold a {0} for the number: "Power +{0}" with 50 would give "Power +50". The
    /// invariant culture keeps the number's form the same on every system. A malformed wording
    /// throws, and Safely.Ask in GetResourceName catches it.
    /// </summary>
    private static string Numbered(string key, int number) => string.Format(CultureInfo.InvariantCulture, WordingManager.Get(key), number);
}
