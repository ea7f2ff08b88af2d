/*
 * Describes a box of rewards with the resources inside it. The purpose constants are the strings
 * that, with an id, select a box in CachedMaserDataAll.resourceBoxes. For free lives the id is
 * computed instead of looked up: ScoreRankBox multiplies the difficulty's number by 5 and adds the
 * rank's, so 3 and 2 give 17. The ids stay distinct only while the ranks span no more than five
 * consecutive numbers.
 */
namespace Velmo;

/// <summary>What a reward, sale or exchange hands out. Purpose and id together name a box.</summary>
[MessagePackObject(true)]
public sealed class MasterResourceBox
{
    public const string PURPOSE_CARD_EXCHANGE_RESOURCE = "card_exchange_resource";
    public const string PURPOSE_CHARACTER_RANK_REWARD = "character_rank_reward";
    public const string PURPOSE_EPISODE_REWARD = "episode_reward";
    public const string PURPOSE_GIFT_DETAIL = "gift_detail";
    public const string PURPOSE_MASTER_LESSON_REWARD = "master_lesson_reward";
    public const string PURPOSE_MATERIAL_EXCHANGE = "material_exchange";
    public const string PURPOSE_MULTI_SCORE_RANK_REWARD_DETAIL = "multi_score_rank_reward_detail";
    public const string PURPOSE_SUPER_FEVER_REWARD = "super_fever_reward";
    public const string PURPOSE_SCORE_RANK_REWARD_DETAIL = "score_rank_reward_detail";
    public const string PURPOSE_SHOP_ITEM = "shop_item";
    public const string PURPOSE_MISSION_REWARD = "mission_reward";
    public const string PURPOSE_GACHA_CEIL_EXCHANGE = "gacha_ceil_exchange";
    /// <summary>
    /// The value ends in item although the name ends in EXCHANGE. The value is what has to match
    /// the data.
    /// </summary>
    public const string PURPOSE_CONVERT_GACHA_CEIL_EXCHANGE = "convert_gacha_ceil_item";
    public const string PURPOSE_CHALLENGE_LIVE_SCORE_RANK_REWARD_DETAIL = "challenge_live_score_rank_reward_detail";
    public const string PURPOSE_CHALLENGE_LIVE_STAGE = "challenge_live_stage";
    public const string PURPOSE_CHALLENGE_LIVE_STAGE_EX = "challenge_live_stage_ex";
    public const string PURPOSE_CHALLENGE_HIGH_SCORE = "challenge_live_high_score";
    public const string PURPOSE_VIRTUAL_LIVE_REWARD = "virtual_live_reward";
    public const string PURPOSE_VIRTUAL_SHOP_ITEM = "virtual_shop_item";
    public const string PURPOSE_MUSIC_ACHIEVEMENT = "music_achievement";
    public const string PURPOSE_LOGIN_BONUS = "login_bonus";

    public const string VIEW_TYPE_EXPAND = "expand";
    public const string VIEW_TYPE_LIST = "list";
    public const string VIEW_TYPE_COSTUME_3D = "costume_3d";

    public string? resourceBoxPurpose;
    public int id;
    public string? resourceBoxType;
    public string? name;
    public string? description;
    public string? assetbundleName;
    public ResourceBoxDetail[]? details;

    /// <summary>The box that a free live hands out, among those for score ranks.</summary>
    public static int ScoreRankBox(MusicDifficulty difficulty, ScoreRankType rank) => ((int)difficulty * 5) + (int)rank;

    /// <summary>
    /// A missing array and an empty one both give false. After true, details isn't null, but the
    /// compiler can't infer that from this call.
    /// </summary>
    public bool IsExistDetails() => details is { Length: > 0 };
}
