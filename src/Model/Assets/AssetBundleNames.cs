/*
 * Fixes the strings by which bundles and files are asked for, as lower-case words with slashes
 * between folder and name, along with two group ranges. The class holds no state at this point and
 * nothing has to be called first. C# copies the value of a const into the code that uses it, so
 * after a change each assembly that reads it must be rebuilt, or two sides go on using different
 * names.
 */
namespace Velmo;

/// <summary>
/// The names of bundles, and of some files in them. Server and client must agree on them to the letter: whoever packs or loads an asset
/// builds its name here.
/// </summary>
public static partial class AssetBundleNames
{
    /// <summary>
    /// Equal to the range below, yet independent of it: changing one leaves the other at 100.
    /// </summary>
    public const int ACTIONSET_ASSETBUNDLE_GROUP_RANGE = 100;
    public const int LIVETALK_ASSETBUNDLE_GROUP_RANGE = 100;
    public const string MEMBER_SMALL_NAME_BUNDLE_NAME = "character/small_name";
    public const string UNIT_SETIMAGE_BUNDLE_NAME = "unit/set_image";
    public const string CHARACTER_SELECT_IMAGE_BUNDLE_NAME = "character/character_select";
    public const string NOTICE_BANNER_BUNDLE_NAME = "news/banner";
    public const string TUTORIAL_UNIT_SELECT_BUNDLE_NAME = "tutorial/unit_select";
    public const string TUTORIAL_SOUND_BUNDLE_NAME = "sound/tutorial";
    public const string TUTORIAL_BALLOON_BUNDLE_NAME = "tutorial/balloon";
    public const string TUTORIAL_VOKARI_ICON_BUNDLE_NAME = "tutorial/vokari_icon";
    public const string TUTORIALSTORY_BUNDLE_NAME = "scenario/tutorial_story";
    public const string GACHA_OBTAIN_PRIZE_BUNDLE_NAME = "effect_asset/gacha_obtain_prize";
    public const string GACHA_TIMELINE_MAIN_BUNDLE_NAME = "live_pv/sp/gacha/main";
    public const string GACHA_TIMELINE_CHARACTER_BUNDLE_NAME = "live_pv/sp/gacha/model/character";
    public const string GACHA_TIMELINE_STAGE_BUNDLE_NAME = "live_pv/sp/gacha/model/stage";
    public const string GACHA_TIMELINE_EFFECT_BUNDLE_NAME = "live_pv/sp/gacha/effect";
    public const string ONE_FRAME_COMIC_BASE = "comic/one_frame";
    public const string TIPS_IMAGE_BASE = "tips/image";
    public const string NORMAL_LOGINBONUS = "loginbonus/normal";
    public const string EVENT_LOGINBONUS = "loginbonus/event";
    public const string BEGINNER_LOGINBONUS = "loginbonus/beginner";
    public const string MENU_SE_NAME = "sound/menu/menu_common";
    public const string MULTI_ROOM_PANEL_FILENAME = "panel";
    public const string CARD_NORMAL_NAME = "card_normal";
    public const string CARD_AFTER_TRAINING_NAME = "card_after_training";
    /// <summary>
    /// A pattern, not a finished name: string.Format must fill {0} first, so that "abc" gives
    /// "scenario/unitstory/abc".
    /// </summary>
    public const string CARDSTORY_SCENARIO_BUNDLE_NAME = "scenario/unitstory/{0}";
}
