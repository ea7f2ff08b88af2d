using System.Globalization;
using Kt;

namespace Velmo;

/// <summary>Turns what a player gets or holds into what screens show.</summary>
public static partial class UserResourceFactory
{
    /// <summary>The name to show; empty for what has none.</summary>
    public static string GetResourceName(UserResource resource)
    {
        string name = GetResourceName(resource.resourceId, resource.resourceType);
        if (resource.resourceType != UserResource.RESOURCE_TYPE_HONOR) return name;
        return name + MasterDataManager.Instance.GetMasterHonor(resource.resourceId)?.GetLevelDescription(resource.resourceLevel);
    }

    public static string GetResourceName(int resourceId, string? resourceType)
    {
        MasterDataManager master = MasterDataManager.Instance;
        string? name = resourceType switch
        {
            UserResource.RESOURCE_TYPE_COIN => WordingManager.Get("WORD_COIN"),
            UserResource.RESOURCE_TYPE_VIRTUAL_COIN => WordingManager.Get("WORD_VIRTUAL_COIN"),
            UserResource.RESOURCE_TYPE_JEWEL => WordingManager.Get("WORD_JEWEL"),
            UserResource.RESOURCE_TYPE_PAID_JEWEL => WordingManager.Get("WORD_PAID_JEWEL"),
            UserResource.RESOURCE_TYPE_MATERIAL => master.GetMasterMaterial(resourceId)?.name,
            UserResource.RESOURCE_TYPE_AREAITEM => master.GetMasterAreaItem(resourceId)?.name,
            UserResource.RESOURCE_TYPE_MUSIC => master.GetMasterMusicAll(resourceId)?.music?.title,
            UserResource.RESOURCE_TYPE_CARD => CardName(master.GetMasterCard(resourceId)),
            UserResource.RESOURCE_TYPE_COSTUME => master.GetMasterCostume3D(resourceId)?.name,
            UserResource.RESOURCE_TYPE_PRACTICE_TICKET => master.GetMasterPracticeTicket(resourceId)?.name,
            UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET => master.GetMasterSkillPracticeTicket(resourceId)?.name,
            UserResource.RESOURCE_TYPE_STAMP => master.GetMasterStamp(resourceId)?.name,
            UserResource.RESOURCE_TYPE_BOOST_ITEM => master.GetMasterBoostItem(resourceId)?.name,
            UserResource.RESOURCE_TYPE_GACHA_TICKET => master.GetGachaTicket(resourceId)?.name,
            UserResource.RESOURCE_TYPE_HONOR => master.GetMasterHonor(resourceId) is { } honor ? $"{WordingManager.Get("WORD_HONOR")}「{honor.name}」" : null,
            UserResource.RESOURCE_TYPE_AVATAR_COSTUME => master.GetMasterAvatarCostume(resourceId)?.name,
            UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY => master.GetMasterAvatarAccessory(resourceId)?.name,
            UserResource.RESOURCE_TYPE_AVATAR_MOTION => master.GetMasterAvatarMotion(resourceId)?.name,
            UserResource.RESOURCE_TYPE_AVATAR_COORDINATE => master.GetMasterAvatarCoordinate(resourceId)?.name,
            UserResource.RESOURCE_TYPE_PENLIGHT => master.GetMasterPenlight(resourceId)?.name,
            UserResource.RESOURCE_TYPE_TOTAL_POWER => Numbered("WORD_TOTAL_POWER_CARD_BASE_TOTAL_POWER_PLUS", resourceId),
            UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP => Numbered("WORD_CHARACTER_RANKUP_EXP_PLUS", resourceId),
            _ => null,
        };
        return name ?? "";
    }

    /// <summary>What it is good for; empty for most.</summary>
    public static string GetResourceDescription(UserResource resource)
    {
        MasterDataManager master = MasterDataManager.Instance;
        string? description = resource.resourceType switch
        {
            UserResource.RESOURCE_TYPE_COIN => WordingManager.Get("MSG_COIN_DESCRIPTION"),
            UserResource.RESOURCE_TYPE_VIRTUAL_COIN => WordingManager.Get("MSG_VIRTUAL_COIN_DESCRIPTION"),
            UserResource.RESOURCE_TYPE_MATERIAL => master.GetMasterMaterial(resource.resourceId)?.flavorText,
            UserResource.RESOURCE_TYPE_PRACTICE_TICKET => master.GetMasterPracticeTicket(resource.resourceId)?.flavorText,
            UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET => master.GetMasterSkillPracticeTicket(resource.resourceId)?.flavorText,
            UserResource.RESOURCE_TYPE_BOOST_ITEM => master.GetMasterBoostItem(resource.resourceId)?.flavorText,
            _ => null,
        };
        return description ?? "";
    }

    private static string? CardName(MasterCard? card) =>
        card is not null && MasterDataManager.Instance.GetMasterGameCharacter(card.characterId) is { } singer ? $"[{card.prefix}] {singer.FullName}" : null;

    private static string Numbered(string key, int number) => string.Format(CultureInfo.InvariantCulture, WordingManager.Get(key), number);
}
