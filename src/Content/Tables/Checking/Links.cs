/*
 * Finds the table that a column's value points into, and tells where a value may be missing.
 * TargetOf tries the kinds of row that read a column in their own way first, then Tables with the
 * closing digits cut off, then NamedLike, which looks for a matching field of MaserDataAll. The
 * first case that fits a row decides, even when it says null: "characterId" of a mob singer points
 * nowhere, although Tables knows that column. Resources serves columns whose table depends on a
 * resource type instead of the column's name, with an empty string where no id is needed.
 */
namespace Velmo.Content;

/// <summary>Which column points into which table. Columns of one name mean the same everywhere.</summary>
internal static class Links
{
    /// <summary>The table of each kind of resource; none for those that need no id.</summary>
    public static readonly IReadOnlyDictionary<string, string> Resources = new Dictionary<string, string>
    {
        [UserResource.RESOURCE_TYPE_COIN] = "",
        [UserResource.RESOURCE_TYPE_VIRTUAL_COIN] = "",
        [UserResource.RESOURCE_TYPE_JEWEL] = "",
        [UserResource.RESOURCE_TYPE_PAID_JEWEL] = "",
        [UserResource.RESOURCE_TYPE_TOTAL_POWER] = "",
        [UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP] = "",
        [UserResource.RESOURCE_TYPE_MATERIAL] = "materials",
        [UserResource.RESOURCE_TYPE_MASTER_LESSON] = "materials",
        [UserResource.RESOURCE_TYPE_AREAITEM] = "areaItems",
        [UserResource.RESOURCE_TYPE_MUSIC] = "musics",
        [UserResource.RESOURCE_TYPE_MUSIC_DIFFICULTY] = "musicDifficulties",
        [UserResource.RESOURCE_TYPE_MUSIC_VOCAL] = "musicVocals",
        [UserResource.RESOURCE_TYPE_CARD] = "cards",
        [UserResource.RESOURCE_TYPE_COSTUME] = "costume3ds",
        [UserResource.RESOURCE_TYPE_PRACTICE_TICKET] = "practiceTickets",
        [UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET] = "skillPracticeTickets",
        [UserResource.RESOURCE_TYPE_STAMP] = "stamps",
        [UserResource.RESOURCE_TYPE_BOOST_ITEM] = "boostItems",
        [UserResource.RESOURCE_TYPE_GACHA_CEIL_ITEM] = "gachaCeilItems",
        [UserResource.RESOURCE_TYPE_GACHA_TICKET] = "gachaTickets",
        [UserResource.RESOURCE_TYPE_HONOR] = "honors",
        [UserResource.RESOURCE_TYPE_AVATAR_SKIN_COLOR] = "avatarSkinColors",
        [UserResource.RESOURCE_TYPE_AVATAR_COSTUME] = "avatarCostumes",
        [UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY] = "avatarAccessories",
        [UserResource.RESOURCE_TYPE_AVATAR_MOTION] = "avatarMotions",
        [UserResource.RESOURCE_TYPE_AVATAR_COORDINATE] = "avatarCoordinates",
        [UserResource.RESOURCE_TYPE_LUMARIC_PASS] = "lumaricPasses",
        [UserResource.RESOURCE_TYPE_PENLIGHT] = "penlights",
    };

    /// <summary>
    /// An entry is needed where the table is not simply the column without "Id" and with an "s":
    /// "groupId" would lead to "groups", but means "honorGroups". An entry wins over NamedLike.
    /// TargetOf cuts only the digits 1 to 5, and only at the end, so "characterId3" is found as
    /// "characterId" while "character2dId" stays whole. NamedLike gets the column with its number
    /// still on, so a numbered column has to be listed here without it. Values are names of tables
    /// as MaserDataAll spells them, and case counts in the keys.
    /// </summary>
    private static readonly Dictionary<string, string> Tables = new()
    {
        ["characterId"] = "gameCharacters",
        ["gameCharacterId"] = "gameCharacters",
        ["targetGameCharacterId"] = "gameCharacters",
        ["gameCharacterUnitId"] = "gameCharacterUnits",
        ["character2dId"] = "character2ds",
        ["characterIds"] = "character2ds",
        ["character3dId"] = "character3ds",
        ["costume3dId"] = "costume3ds",
        ["headCostume3dId"] = "costume3ds",
        ["bodyCostume3dId"] = "costume3ds",
        ["costume3dModelId"] = "costume3dModels",
        ["cardId"] = "cards",
        ["skillId"] = "skills",
        ["musicId"] = "musics",
        ["musicVocalId"] = "musicVocals",
        ["liveStageId"] = "liveStages",
        ["virtualLiveStageId"] = "liveStages",
        ["releaseConditionId"] = "releaseConditions",
        ["orReleaseConditionId"] = "releaseConditions",
        ["andReleaseConditionId"] = "releaseConditions",
        ["areaId"] = "areas",
        ["areaItemId"] = "areaItems",
        ["shopId"] = "shops",
        ["materialId"] = "materials",
        ["gachaId"] = "gachas",
        ["gachaCeilItemId"] = "gachaCeilItems",
        ["groupId"] = "honorGroups",
        ["liveMissionPeriodId"] = "liveMissionPeriods",
        ["defaultPenlightColorId"] = "penlightColors",
    };

    /// <summary>None for columns that point nowhere. Numbered ones such as "characterId3" go by their name without the number.</summary>
    public static string? TargetOf(object row, string column) => row switch
    {
        MasterMusicVocalCharacter { CharacterType: CharacterType.outside_character } when column == "characterId" => "outsideCharacters",
        MasterMusicVocalCharacter { CharacterType: CharacterType.mob } when column == "characterId" => null,
        MasterCharacter2D { characterType: MasterCharacter2D.CHARATER_TYPE_MOB } when column == "characterId" => "mobCharacters",
        MasterCostume3DShopItem when column == "groupId" => null,
        UserChallengeLiveSoloStage { challengeLiveStageType: nameof(ChallengeLiveStageType.ex) } when column == "challengeLiveStageId" =>
            "challengeLiveStageExs",
        _ => Tables.GetValueOrDefault(column.TrimEnd('1', '2', '3', '4', '5')) ?? NamedLike(column),
    };

    /// <summary>"honorId" points into "honors".</summary>
    private static string? NamedLike(string column) =>
        column.EndsWith("Id", StringComparison.Ordinal) && typeof(MaserDataAll).GetField($"{column[..^2]}s") is { } table
            && table.FieldType.GetElementType()!.GetField("id") is not null ? table.Name : null;

    /// <summary>Slots that may stay empty.</summary>
    public static bool MayBeNone(object row, string column) => row is MasterMusicDanceMembers or MasterStamp or MasterPenlightColor or MasterCostume3DShopItem
        || column is "targetGameCharacterId" or "andReleaseConditionId"
        || (row is MasterVirtualLiveSetlist && column is "musicVocalId" or "virtualLiveStageId");
}
