/*
 * Holds one topic row, which MessagePack reads as a map keyed by member name, so renaming a field
 * cuts it off from existing data. The constants are values for the topicType string and, being
 * static, stay out of the map.
 */
namespace Velmo;

/// <summary>News of something unlocked.</summary>
[MessagePackObject(true)]
public sealed class MasterTopic
{
    public const string TOPICTYPE_LIVE_COSTUME = "live_costume";
    public const string TOPICTYPE_MUSIC = "music";
    public const string TOPICTYPE_MUSIC_DIFFICULTY = "music_difficulty";
    public const string TOPICTYPE_MUSIC_VOCAL = "music_vocal";
    public const string TOPICTYPE_SHOP_ITEM = "shop_item";
    public const string TOPICTYPE_SPECIAL_STORY_EPISODE = "special_story_episode";
    public const string TOPICTYPE_UNIT_STORY_EPISODE = "unit_story_episode";
    public const string TOPICTYPE_RULE_SLIDE = "rule_slide";
    public const string TOPICTYPE_VIRTUAL_LIVE_REWARD = "virtual_live_reward";
    public const string TOPICTYPE_CHALLENGE_LIVE = "challenge_live";
    public const string TOPICTYPE_ATTRIBUTE_AREA_ITEM_SHOP = "attribute_area_item_shop";
    public const string TOPICTYPE_FACILITY_CARD_SKILL = "facility_card_skill";

    public int id;
    /// <summary>
    /// Stays null when the row lacks this key, just as the numbers beside it stay 0.
    /// </summary>
    public string? topicType;
    public int topicTypeId;
    public int releaseConditionId;
}
