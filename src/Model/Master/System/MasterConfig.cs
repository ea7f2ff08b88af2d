/*
 * Pairs a setting's key with its value, both as text. The constants are the keys to look for in
 * CachedMaserDataAll.configs, and they have to match the server's spelling exactly, case included.
 * Changing one here doesn't rename the setting; it only makes the lookup miss.
 */
namespace Velmo;

/// <summary>A setting that the server chooses.</summary>
[MessagePackObject(true)]
public sealed class MasterConfig
{
    public const string ACTION_SET_REWARD_JEWEL_QUANTITY = "action_set_reward_jewel_quantity";
    public const string BOOST_MAX_COUNT = "boost_max_count";
    public const string BOOST_RECOVERY_MAX_COUNT = "boost_recovery_max_count";
    public const string BOOST_RECOVERY_SECOND = "boost_recovery_second";
    public const string CONTINUE_COST = "continue_cost";
    public const string DATE_CHANGE_HOUR = "date_change_hour";
    /// <summary>
    /// The lower and upper bound are separate rows, so one can be present without the other.
    /// </summary>
    public const string JUMP_BUTTON_PRESS_TIME_MIN = "jump_button_press_time_min";
    public const string JUMP_BUTTON_PRESS_TIME_MAX = "jump_button_press_time_max";
    /// <summary>
    /// Five keys describe the power range: an upper and a lower limit to begin with, the same two
    /// for the spread, and a time in seconds. They arrive as independent rows, so read them as a
    /// group.
    /// </summary>
    public const string MULTI_LIVE_POWER_RANGE_UPPER_LIMIT_INIT = "multi_live_power_range_upper_limit_init";
    public const string MULTI_LIVE_POWER_RANGE_LOWER_LIMIT_INIT = "multi_live_power_range_lower_limit_init";
    public const string MULTI_LIVE_POWER_RANGE_UPPER_LIMIT_SPREAD = "multi_live_power_range_upper_limit_spread";
    public const string MULTI_LIVE_POWER_RANGE_LOWER_LIMIT_SPREAD = "multi_live_power_range_lower_limit_spread";
    public const string MULTI_LIVE_POWER_RANGE_SPREAD_SECOND = "multi_live_power_range_spread_second";
    public const string NOTES_SLIDE_MISS_MESH = "notes_slide_miss_mesh";
    public const string TRIAL_BANNER_ENABLE = "trial_banner_enable";
    public const string TRIAL_BANNER_URL = "trial_banner_url";
    public const string TRIAL_VIRTUAL_LIVE_MAX_CONNECTION = "trial_virtual_live_max_connection";
    /// <summary>
    /// A plural key, yet the row has a single string for it, so the reader has to split the ids
    /// itself.
    /// </summary>
    public const string VIRTUAL_LIVE_IGNORE_FULL_USER_IDS = "virtual_live_ignore_full_user_ids";
    public const string VIRTUAL_LIVE_LOBBY_COUNT = "virtual_live_lobby_count";
    public const string VIRTUAL_LIVE_SYNC_POLLING_SECOND = "virtual_live_sync_polling_second";
    public const string WEEKLY_RESET_REFERENCE = "weekly_reset_reference";
    public const string RANK_UP_RECOVER_BOOST_COUNT = "rank_up_recover_boost_count";
    public const string BOOST_SCALE = "boost_scale";
    /// <summary>
    /// The five keys differ only in their last digit, which runs from 1 to 5. Code that counts deck
    /// slots from 0 must add one: slot 0 belongs to default_deck_member_1.
    /// </summary>
    public const string DEFAULT_DECK_MEMBER_1 = "default_deck_member_1";
    public const string DEFAULT_DECK_MEMBER_2 = "default_deck_member_2";
    public const string DEFAULT_DECK_MEMBER_3 = "default_deck_member_3";
    public const string DEFAULT_DECK_MEMBER_4 = "default_deck_member_4";
    public const string DEFAULT_DECK_MEMBER_5 = "default_deck_member_5";

    /// <summary>What new players have beside their first deck: the five of the second one, and a few more.</summary>
    public const string OTHER_START_CARDS = "other_start_cards";

    public const string ACTION_SET_BASE_UNIT_EXP = "action_set_base_unit_exp";
    public const string NOTES_SLIDE_WIDTH_COLLISION = "notes_slide_width_collision";
    public const string FLICK_INPUT_JUDGE_DISTANCE = "flick_input_judge_distance";

    public string? configKey;
    /// <summary>
    /// Text even for counts, hours and seconds, so the reader converts it and decides what a null
    /// or unreadable value means.
    /// </summary>
    public string? value;
}
