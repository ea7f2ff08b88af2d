namespace Velmo;

/// <summary>The experience at which a level is reached, on one of several curves.</summary>
[MessagePackObject(true)]
public sealed class MasterLevel
{
    public const string LEVEL_TYPE_CARD = "card";
    public const string LEVEL_TYPE_CARD_SKILL_1 = "card_skill_1";
    public const string LEVEL_TYPE_CARD_SKILL_2 = "card_skill_2";
    public const string LEVEL_TYPE_CARD_SKILL_3 = "card_skill_3";
    public const string LEVEL_TYPE_CARD_SKILL_4 = "card_skill_4";
    public const string LEVEL_TYPE_USER = "user";
    public const string LEVEL_TYPE_UNIT = "unit";
    public const string LEVEL_TYPE_CHARACTER = "character";

    public int id;
    public string? levelType;
    public int level;
    public int totalExp;

    /// <summary>The curve on which skills of a rarity are learned.</summary>
    public static string? SkillOf(int rarity) => rarity switch
    {
        1 => LEVEL_TYPE_CARD_SKILL_1,
        2 => LEVEL_TYPE_CARD_SKILL_2,
        3 => LEVEL_TYPE_CARD_SKILL_3,
        4 => LEVEL_TYPE_CARD_SKILL_4,
        _ => null,
    };
}
