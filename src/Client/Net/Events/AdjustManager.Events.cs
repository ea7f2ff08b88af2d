/*
 * Holds the texts that callers hand to TrackEvent: the EVENT_ constants as its event name, the
 * KEY_ constants as keys of its parameters. TrackEvent writes both to the log and passes them to
 * the listeners of Tracked. Being public constants, they are compiled into the assemblies that use
 * them, so a changed value reaches those only when they are rebuilt.
 */
namespace Velmo;

/// <summary>The names by which the statistics know each event, and what goes along with it.</summary>
public sealed partial class AdjustManager
{
    public const string EVENT_TUTORIAL_CLEAR = "zr6fnt";
    public const string EVENT_TUTORIAL_UNIT = "v3ndq8";
    public const string EVENT_TUTORIAL_DEFAULT_MUSIC = "ke9mob";

    public const string EVENT_FREE_LIVE_START = "qv7ra2";
    public const string EVENT_FREE_LIVE_RESULT = "bn3kxw";
    public const string EVENT_CHALLENGE_LIVE_START = "hy8pet";
    public const string EVENT_CHALLENGE_LIVE_RESULT = "wd5gal";
    public const string EVENT_MULTI_LIVE_START = "w2ktay";
    public const string EVENT_MULTI_LIVE_RESULT = "r7hmgp";
    public const string EVENT_MV_START = "fo6tzu";

    public const string EVENT_START_MISSION_CLEAR = "mis1be";
    /// <summary>
    /// Sent in addition to EVENT_START_MISSION_CLEAR, when a beginner mission belongs to the
    /// special category.
    /// </summary>
    public const string EVENT_START_MISSION_COMPLETE = "mis6sp";
    public const string EVENT_NORMAL_MISSION_CLEAR = "mis5no";
    public const string EVENT_LIVE_MISSION_CLEAR = "mis4li";
    public const string EVENT_HONOR_MISSION_CLEAR = "mis3ho";
    public const string EVENT_CHARACTER_MISSION_CLEAR = "mis2ch";

    public const string EVENT_PURCHASE_MUSIC = "x5cy4h";
    public const string EVENT_PURCHASE_AREAITEM = "vq4nhe";
    public const string EVENT_LEVELUP_AREAITEM = "tj7ucm";
    public const string EVENT_PURCHASE_COSTUME = "p8zr2m";
    public const string EVENT_PURCHASE_STAMP = "k3tw7e";

    public const string EVENT_STORY_START = "qbtwem";
    public const string EVENT_STORY_SKIP = "x7r38k";
    public const string EVENT_STORY_END = "5dkuwa";

    public const string KEY_SCENARIO = "scenario";
    public const string KEY_TUTORIAL_UNIT = "unit";
    public const string KEY_TUTORIL_DEFAULT = "default_music";
    /// <summary>
    /// The five mission keys hold the same text, so one event can carry only one of them: in a
    /// dictionary, a second would collide with the first.
    /// </summary>
    public const string KEY_BEGGINER_MISSON = "mission_id";
    public const string KEY_CHARACTER_MISSON = "mission_id";
    public const string KEY_HONOR_MISSON = "mission_id";
    public const string KEY_LIVE_MISSON = "mission_id";
    public const string KEY_NORMAL_MISSON = "mission_id";
    /// <summary>
    /// TrackEvent fills this entry itself before copying the caller's parameters, so a caller who
    /// passes the same key replaces the player's id.
    /// </summary>
    public const string KEY_USER_ID = "user_id";
    public const string KEY_MUSIC_ID = "music_id";
    public const string KEY_MUSIC_DIFFICULTY = "difficulty";
    public const string KEY_MUSIC_VOCAL_ID = "vocal_id";
    public const string KEY_CHARACTER_ID = "character_id";
    public const string KEY_SHOP_ITEM_ID = "shop_item_id";
}
