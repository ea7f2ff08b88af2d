/*
 * Lists the kinds of condition with fixed numbers; none is 0 and therefore what an unset value of
 * this type holds.
 */
namespace Velmo;

/// <summary>What a release condition asks for.</summary>
public enum ReleaseConditionType
{
    none = 0,
    unit_story = 1,
    special_story = 2,
    user_rank = 3,
    unit_rank = 4,
    master_rank = 5,
    card_level = 6,
    shop = 7,
    character_rank = 8,
    music_difficulty_better_play = 9,
    character_live_usage_leader = 10,
    challenge_live_character_force_release = 11,
    virtual_live_participation = 12,
}
