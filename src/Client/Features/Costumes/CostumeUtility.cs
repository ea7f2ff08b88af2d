using System.Globalization;

namespace Velmo;

/// <summary>Who wears what. A costume is a head and a body, chosen for each character and unit.</summary>
public static class CostumeUtility
{
    /// <summary>The costumes that stand for an empty part: 1, 3, 5 … 61.</summary>
    private static readonly int[] None3dIds = [.. Enumerable.Range(0, 31).Select(static i => (2 * i) + 1)];

    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    public static bool IsChangeableUnit(MasterGameCharacter character) => character.SupportUnitType == SupportUnitType.full;

    public static bool CheckNoneCostume(int costumeId) => Array.IndexOf(None3dIds, costumeId) >= 0;

    /// <summary>The part that stands for an article of the shop.</summary>
    public static MasterCostume3D? GetCostumeShopMainItem(MasterCostume3DShopItem item) =>
        Master.GetMasterCostume3D(item.bodyCostume3dId) ?? Master.GetMasterCostume3D(item.headCostume3dId);

    /// <summary>0 for none.</summary>
    public static int GetDefaultCostumeId(int characterId, string partType, string unit) => (Master.GetMasterCostume3DMap() ?? []).Values
        .FirstOrDefault(it => it.partType == partType && it.costume3dType == MasterCostume3D.COSTUME3D_TYPE_DEFAULT
            && it.characterId == characterId && Master.GetMasterCostume3DModel(it.id, unit) is not null)?.id ?? 0;

    /// <summary>What the player lets a character wear in a unit. Without a record of it that is what everybody has.</summary>
    public static (int Head, int Body) GetWornParts(int characterId, string unit) => User.GetCharacterCostume3D(characterId, unit) is { } worn
        ? (worn.headCostume3dId, worn.bodyCostume3dId)
        : (GetDefaultCostumeId(characterId, MasterCostume3D.PART_TYPE_HEAD, unit), GetDefaultCostumeId(characterId, MasterCostume3D.PART_TYPE_BODY, unit));

    /// <summary>What a character wears on stage for a card: in the unit that the player has fixed, else in that of the card, else at home.</summary>
    public static UserCharacterCostume3D? GetWearingCostumeFromCard(MasterGameCharacter? character, MasterCard? card)
    {
        UnitType fixedUnit = character is null ? UnitType.none : User.GetCostumeFixUnit(character.id);
        string? unit = fixedUnit != UnitType.none ? fixedUnit.ToString()
            : card is { SupportUnitType: not UnitType.none } ? card.supportUnit
            : character?.unit;
        return GetWearingCostumeFromCard(character, unit);
    }

    /// <summary>Guests alone change with the unit. Whoever has nothing to wear takes what always exists.</summary>
    public static UserCharacterCostume3D? GetWearingCostumeFromCard(MasterGameCharacter? character, string? unit)
    {
        const int FallbackCharacter = 21;
        UserCharacterCostume3D? worn = character is null ? null
            : User.GetCharacterCostume3D(character.id, IsChangeableUnit(character) ? unit : character.unit);
        if (worn is not null) return worn;
        LogUtility.LogError(character is null ? "MasterGameCharacter is null." : "GetCharacterCostume3D return is null.");
        return User.GetCharacterCostume3D(FallbackCharacter, UnitNames.Vokari);
    }

    /// <inheritdoc cref="GetReleaseConditionText(MasterCostume3D, UserCostume3DStatus, out MasterReleaseCondition)"/>
    public static string GetReleaseConditionText(MasterCostume3D costume, UserCostume3DStatus status) =>
        GetReleaseConditionText(costume, status, out _);

    /// <summary>How the player gets a costume; empty for one that can be worn.</summary>
    public static string GetReleaseConditionText(MasterCostume3D costume, UserCostume3DStatus status, out MasterReleaseCondition? condition)
    {
        condition = null;
        if (!string.IsNullOrEmpty(costume.howToObtain)) return costume.howToObtain;
        if (status.Status == CostumeStatus.sale) return WordingManager.Get("MSG_SALE_COSTUME_SHOP");
        if (status.Status == CostumeStatus.available) return "";
        if (Master.GetMasterCardCostume3D(costume.id) is { } gift)
        {
            MasterCard? card = Master.GetMasterCard(gift.cardId);
            string? name = Master.GetMasterGameCharacter(card?.characterId ?? 0)?.FullName;
            return string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_CONDITION_GET_CARD"), card?.prefix, name);
        }

        MasterCostume3DShopItem? article = (Master.GetMasterCostume3DShopItemMap() ?? []).Values
            .FirstOrDefault(it => it.headCostume3dId == costume.id || it.bodyCostume3dId == costume.id);
        if (article is null) return "";
        condition = Master.GetMasterReleaseCondition(article.releaseConditionId);
        if (condition is null) LogUtility.LogError("Not found MasterReleaseCondition. id.{0}", article.releaseConditionId);
        return condition?.sentence ?? "";
    }

    /// <summary>Everyone who has a costume, by their ids.</summary>
    public static List<MasterGameCharacter> GetWearableCharacters() =>
    [
        .. (Master.GetMasterCostume3DMap() ?? []).Values.Select(static it => it.characterId).Distinct().Order()
            .Select(Master.GetMasterGameCharacter).OfType<MasterGameCharacter>(),
    ];
}
