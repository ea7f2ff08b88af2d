/*
 * Links a kind of explanation, named by a string, to the asset bundle with its slides. The
 * constants are the kinds that code can ask for, to be compared with ruleSlideType. They are in
 * capitals, unlike the lower-case type strings of shops and boxes, and an ordinary string
 * comparison respects that.
 */
namespace Velmo;

/// <summary>Slides that explain a screen when it is first opened.</summary>
[MessagePackObject(true)]
public sealed class MasterRuleSlide
{
    public const string MUSIC_SHOP = "MUSIC_SHOP";
    public const string WORLD_MAP = "WORLD_MAP";
    public const string MULTI_LIVE = "MULTI_LIVE";
    public const string COSTUME_CHANGE = "COSTUME_CHANGE";
    /// <summary>
    /// Joined at compile time, so UnitNames.CostumeGuide has to remain a constant. Changing it
    /// changes this kind too, and rows with the former string no longer match.
    /// </summary>
    public const string COSTUME_CHANGE_ORREN = "COSTUME_CHANGE_" + UnitNames.CostumeGuide;
    public const string AREA_SHOP_VELMO = "AREA_SHOP_VELMO";
    public const string AREA_SHOP_SCHOOL = "AREA_SHOP_SCHOOL";
    public const string VIRTUAL_LIVE_OVERVIEW = "VIRTUAL_LIVE_OVERVIEW";
    public const string VIRTUAL_WAITING_ROOM = "VIRTUAL_WAITING_ROOM";
    public const string VIRTUAL_IN_LIVE = "VIRTUAL_IN_LIVE";
    public const string MISSION = "MISSION";
    public const string COSTUME_SHOP = "COSTUME_SHOP";
    public const string CHARACTER_RANK = "CHARACTER_RANK";
    public const string CHALLENGE_LIVE = "CHALLENGE_LIVE";
    public const string SKILL_UP = "SKILL_UP";
    public const string STAMP_SHOP = "STAMP_SHOP";
    public const string MASTER_TRAINING = "MASTER_TRAINING";
    public const string ANOTHER_VOCAL_SHOP = "ANOTHER_VOCAL_SHOP";
    public const string WAITING_ROOM = "WAITING_ROOM";
    public const string FREE_STAMP = "FREE_STAMP";
    public const string SUMMARY = "SUMMARY";
    public const string FREE_LIVE = "FREE_LIVE";
    public const string LESSON = "LESSON";
    public const string SPECIAL_TRAINING = "SPECIAL_TRAINING";
    public const string TRIAL_TOP = "TRIAL_TOP";
    /// <summary>
    /// The value lacks the GUIDE_ of the name, so search the data for LIVE_BONUS.
    /// </summary>
    public const string GUIDE_LIVE_BONUS = "LIVE_BONUS";

    public int id;
    public string? ruleSlideType;
    public string? assetbundleName;
}
