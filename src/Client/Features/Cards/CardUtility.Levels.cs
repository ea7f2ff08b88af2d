/*
 * Turns experience into levels and levels into the experience they need, for cards and for skills.
 * Both kinds climb through FindLevel, each with its own lookup of a level's total, up to a limit
 * taken from the rarity row. The skill totals come from a map chosen by rarity; when there is
 * none, the map is null and GetNeedsSkillLvUpExp turns that into 0.
 */
namespace Velmo;

/// <summary>A level is reached with the experience of its row; rarity and special training set the highest.</summary>
public static partial class CardUtility
{
    /// <summary>
    /// The larger of the two limits counts, so training cannot lower it: with a trainingMaxLevel of
    /// 0 and a maxLevel of 20, a trained card still gets 20.
    /// </summary>
    public static int GetCardLvMax(int rarity, bool isTraining) =>
        FindRarity(rarity) is not { } row ? 0 : isTraining ? Math.Max(row.trainingMaxLevel, row.maxLevel) : row.maxLevel;

    public static int GetNeedsCardLvUpExp(int cardLv)
    {
        if (Master.GetMasterLevel(MasterLevel.LEVEL_TYPE_CARD, cardLv) is { } row) return row.totalExp;
        LogUtility.LogError("MasterLevelがない. type.{0} lv.{1}", MasterLevel.LEVEL_TYPE_CARD, cardLv);
        return 0;
    }

    public static int GetCardLvFromExp(int cardLvMax, int exp) => FindLevel(cardLvMax, exp, GetNeedsCardLvUpExp);

    public static bool IsCardLvMax(UserCard userCard, MasterCard masterCard, bool isTraining) =>
        IsCardLvMax(userCard.level, masterCard.rarity, isTraining);

    public static bool IsCardLvMax(int cardLv, int rarity, bool isTraining) => cardLv == GetCardLvMax(rarity, isTraining);

    public static int GetSkillLvMax(int rarity) => FindRarity(rarity)?.maxSkillLevel ?? 0;

    /// <summary>The skill levels of a rarity by their numbers.</summary>
    public static Dictionary<int, MasterLevel>? GetSkillMasterLevelMap(int rarity)
    {
        if (Master.GetMasterLevelMap() is not { } levels)
        {
            LogUtility.LogError("MasterLevelMapがない.");
            return null;
        }

        // The type can be null, and it must be tested before the lookup because a dictionary
        // throws on a null key.
        string? type = MasterLevel.SkillOf(rarity);
        if (type is not null && levels.TryGetValue(type, out Dictionary<int, MasterLevel>? skillLevels)) return skillLevels;
        LogUtility.LogError("スキルのMasterLevelMapがない. rarity.{0}", rarity);
        return null;
    }

    public static int GetNeedsSkillLvUpExp(int rarity, int skillLv)
    {
        if (GetSkillMasterLevelMap(rarity) is not { } levels) return 0;
        if (levels.TryGetValue(skillLv, out MasterLevel? row)) return row.totalExp;
        LogUtility.LogError("MasterLevelがない. rarity.{0} lv.{1}", rarity, skillLv);
        return 0;
    }

    public static int GetSkillLvFromExp(int rarity, int exp) => FindLevel(GetSkillLvMax(rarity), exp, level => GetNeedsSkillLvUpExp(rarity, level));

    public static bool IsSkillLvMax(UserCard userCard, MasterCard masterCard) => IsSkillLvMax(masterCard.rarity, userCard);

    public static bool IsSkillLvMax(int rarity, UserCard userCard) => IsSkillLvMax(rarity, userCard.skillLevel);

    public static bool IsSkillLvMax(int rarity, int skillLv) => skillLv == GetSkillLvMax(rarity);

    /// <summary>Whether a card wears its master rank.</summary>
    public static bool ActiveDisplayMasterLv(int masterLv) => masterLv > 0;

    private static MasterCardRarity? FindRarity(int rarity)
    {
        MasterCardRarity? row = Master.GetMasterCardRarity(rarity);
        if (row is null) LogUtility.LogError("MasterCardRarityがない. rarity.{0}", rarity);
        return row;
    }

    /// <summary>
    /// Climbs while the next level's total is covered. With totals of 0, 100 and 300 for levels 1
    /// to 3, 150 gives level 2 and exactly 300 gives level 3. The limit is tested first, so no row
    /// beyond it is asked for, and a limit of 0 gives 0.
    /// </summary>
    private static int FindLevel(int highest, int exp, Func<int, int> expOf)
    {
        int level = 0;
        while (level < highest && expOf(level + 1) <= exp) level++;
        return level;
    }
}
