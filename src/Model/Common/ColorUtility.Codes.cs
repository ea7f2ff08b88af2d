/*
 * Holds the game's colours as text: "#" and pairs of hex digits for red, green, blue and, where a
 * fourth pair follows, opacity. Create parses these codes into the Color fields of the same class,
 * and the Get methods choose among those fields. As constants, the codes can be read without
 * running the static initialisation of the class, and they are ready in whatever order the Color
 * fields are built.
 */
namespace Velmo;

public static partial class ColorUtility
{
    /// <summary>
    /// FONT_COLORS uses the font codes from here down to the gray one as keys, so their texts must
    /// differ from one another, and a lookup must match the case written here: "#3FD5C8" is found,
    /// "#3fd5c8" is not.
    /// </summary>
    public const string FONT_COLOR_CODE_PINK = "#f03c86";
    public const string FONT_COLOR_CODE_PINK2 = "#e83a78";
    public const string FONT_COLOR_CODE_WHITE_PINK = "#ffddee";
    public const string FONT_COLOR_CODE_BLUE = "#2277cc";
    public const string FONT_COLOR_CODE_BLACK = "#444466";
    public const string FONT_COLOR_CODE_GREEN = "#3FD5C8";
    public const string FONT_COLOR_CODE_ORANGE = "#ffbb00";
    public const string FONT_COLOR_CODE_ORANGE_LITE = "#ffffee";
    public const string FONT_COLOR_CODE_WHITE = "#ffffff";
    public const string FONT_COLOR_CODE_GRAY = "#77779a";

    public const string COLOR_CODE_NAVY = "#444466";
    public const string COLOR_CODE_PINK = "#ff55AA";

    public const string DIFFICULTY_COLOR_CODE_EASY = "#66DD11";
    public const string DIFFICULTY_COLOR_CODE_NORMAL = "#33BBEE";
    public const string DIFFICULTY_COLOR_CODE_HARD = "#FFAA00";
    public const string DIFFICULTY_COLOR_CODE_EXPERT = "#EE4466";
    public const string DIFFICULTY_COLOR_CODE_MASTER = "#BB33EE";
    public const string DIFFICULTY_COLOR_CODE_UNKNOWN = "#FFFFFF";

    public const string INGAME_COLOR_CODE_GREEN = "#11DD88";
    public const string INGAME_COLOR_CODE_PURPLE = "#CCCCEE";
    public const string INGAME_COLOR_CODE_BLACK = "#444466";
    public const string INGAME_COLOR_CODE_WHITE = "#ffffff";
    /// <summary>
    /// The last pair, 00, makes this white fully transparent; a six-digit code gets opacity 255.
    /// </summary>
    public const string INGAME_COLOR_CODE_CLEAR = "#ffffff00";

    /// <summary>
    /// The codes count from 1, but GetMultiLivePlayerColor counts from 0: index 0 leads to code 1,
    /// index 4 to code 5.
    /// </summary>
    public const string MULTI_LIVE_PLAYER_COLOR_CODE_1 = "#FF5577";
    public const string MULTI_LIVE_PLAYER_COLOR_CODE_2 = "#FFBB33";
    public const string MULTI_LIVE_PLAYER_COLOR_CODE_3 = "#11CCCC";
    public const string MULTI_LIVE_PLAYER_COLOR_CODE_4 = "#11AAFF";
    public const string MULTI_LIVE_PLAYER_COLOR_CODE_5 = "#7766DD";
    public const string MULTI_LIVE_PLAYER_COLOR_CODE_NONE_THUMBNAIL = "#91A2AF";
    public const string MULTI_LIVE_PLAYER_COLOR_CODE_NONE_PANEL = "#555577";
    public const string MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_1 = "#FF5577";
    public const string MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_2 = "#FF8800";
    public const string MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_3 = "#00BBBB";
    public const string MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_4 = "#11AAFF";
    public const string MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_5 = "#7766DD";
    public const string MULTI_LIVE_FEVER_GAUGE_COLOR_CODE_CHARGE = "#ffbb00";
    public const string MULTI_LIVE_FEVER_GAUGE_COLOR_CODE_FEVER = "#ff7700";
    public const string MULTI_LIVE_FEVER_GAUGE_COLOR_CODE_SUPERFEVER = "#ff4400";

    public const string CHALLENGE_LIVE_GAUGE_COLOR_NORMAL = "#00CCBB";
    public const string CHALLENGE_LIVE_GAUGE_COLOR_EX = "#FFBB00";

    public const string VIRTUAL_LIVE_FONT_COLOR_CODE_OWN_NAME = "#ffdd55";
    public const string VIRTUAL_LIVE_FONT_COLOR_CODE_OTHER_NAME = "#ddddee";
}
