/*
 * Builds the Color values once, when the static fields of the class are initialised. Codes go
 * through Create, which scales channels from 0-255 to 0-1, and the lookup methods then only pick a
 * finished field or dictionary entry. No initialiser here reads another of these fields, so their
 * order is free. They run together, though: an exception in one, such as a duplicate key in a
 * dictionary or a character page without an id, makes later uses of these fields fail with
 * TypeInitializationException.
 */
namespace Velmo;

public static partial class ColorUtility
{
    /// <summary>
    /// "#f03c86" is 240, 60, 134, which Create divides by 255 to about 0.94, 0.24, 0.53, with
    /// opacity 1 because no fourth pair is given. A mistyped code does not stop the program: it
    /// shows up in the log and as an invisible colour.
    /// </summary>
    public static readonly Color FONT_COLOR_PINK = Create(FONT_COLOR_CODE_PINK);
    public static readonly Color FONT_COLOR_PINK2 = Create(FONT_COLOR_CODE_PINK2);
    public static readonly Color FONT_COLOR_WHITE_PINK = Create(FONT_COLOR_CODE_WHITE_PINK);
    public static readonly Color FONT_COLOR_BLUE = Create(FONT_COLOR_CODE_BLUE);
    public static readonly Color FONT_COLOR_BLACK = Create(FONT_COLOR_CODE_BLACK);
    /// <summary>
    /// Given as numbers and not as a code, so FONT_COLORS has no entry for it; 113 becomes about
    /// 0.44.
    /// </summary>
    public static readonly Color FONT_COLOR_HIGHLIGHT = Create(255, 0, 113);
    public static readonly Color FONT_COLOR_WHITE = Create(FONT_COLOR_CODE_WHITE);
    public static readonly Color FONT_COLOR_GRAY = Create(FONT_COLOR_CODE_GRAY);

    /// <summary>
    /// The constructor takes channels already scaled to 0-1, unlike Create with integers, where an
    /// opacity of 1 would end up as 1/255.
    /// </summary>
    public static readonly Color BLACK_ALPHA_0 = new(0, 0, 0, 0);
    public static readonly Color BLACK_ALPHA_HALF = new(0, 0, 0, 0.5f);
    /// <summary>
    /// GetMultiLivePlayerSkillColor falls back to this for an index outside 0 to 4.
    /// </summary>
    public static readonly Color BLACK_ALPHA_1 = new(0, 0, 0, 1);
    /// <summary>
    /// GetCharacterColor returns this for an id missing from CHARACTER_COLORS, so the caller gets
    /// an invisible colour and no exception.
    /// </summary>
    public static readonly Color WHITE_ALPHA_0 = new(1, 1, 1, 0);
    public static readonly Color WHITE_ALPHA_HALF = new(1, 1, 1, 0.5f);
    public static readonly Color WHITE_ALPHA_1 = new(1, 1, 1, 1);

    public static readonly Color COLOR_NAVY = Create(COLOR_CODE_NAVY);
    public static readonly Color COLOR_PINK = Create(COLOR_CODE_PINK);

    public static readonly Color DIFFICULTY_COLOR_EASY = Create(DIFFICULTY_COLOR_CODE_EASY);
    public static readonly Color DIFFICULTY_COLOR_NORMAL = Create(DIFFICULTY_COLOR_CODE_NORMAL);
    public static readonly Color DIFFICULTY_COLOR_HARD = Create(DIFFICULTY_COLOR_CODE_HARD);
    public static readonly Color DIFFICULTY_COLOR_EXPERT = Create(DIFFICULTY_COLOR_CODE_EXPERT);
    public static readonly Color DIFFICULTY_COLOR_MASTER = Create(DIFFICULTY_COLOR_CODE_MASTER);
    /// <summary>
    /// GetDifficultyColor falls back to this opaque white for a name it does not know. It
    /// upper-cases the name first, so "easy" and "EASY" give the same colour.
    /// </summary>
    public static readonly Color DIFFICULTY_COLOR_UNKNOWN = Create(DIFFICULTY_COLOR_CODE_UNKNOWN);

    public static readonly Color MULTI_LIVE_PLAYER_COLOR_1 = Create(MULTI_LIVE_PLAYER_COLOR_CODE_1);
    public static readonly Color MULTI_LIVE_PLAYER_COLOR_2 = Create(MULTI_LIVE_PLAYER_COLOR_CODE_2);
    public static readonly Color MULTI_LIVE_PLAYER_COLOR_3 = Create(MULTI_LIVE_PLAYER_COLOR_CODE_3);
    public static readonly Color MULTI_LIVE_PLAYER_COLOR_4 = Create(MULTI_LIVE_PLAYER_COLOR_CODE_4);
    public static readonly Color MULTI_LIVE_PLAYER_COLOR_5 = Create(MULTI_LIVE_PLAYER_COLOR_CODE_5);
    /// <summary>
    /// For an index outside 0 to 4, thumnailFlag decides between this colour and the panel one
    /// below.
    /// </summary>
    public static readonly Color MULTI_LIVE_PLAYER_COLOR_NONE_THUMBNAIL = Create(MULTI_LIVE_PLAYER_COLOR_CODE_NONE_THUMBNAIL);
    public static readonly Color MULTI_LIVE_PLAYER_COLOR_NONE_PANEL = Create(MULTI_LIVE_PLAYER_COLOR_CODE_NONE_PANEL);

    public static readonly Color MULTI_LIVE_PLAYER_SKILL_COLOR_1 = Create(MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_1);
    public static readonly Color MULTI_LIVE_PLAYER_SKILL_COLOR_2 = Create(MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_2);
    public static readonly Color MULTI_LIVE_PLAYER_SKILL_COLOR_3 = Create(MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_3);
    public static readonly Color MULTI_LIVE_PLAYER_SKILL_COLOR_4 = Create(MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_4);
    public static readonly Color MULTI_LIVE_PLAYER_SKILL_COLOR_5 = Create(MULTI_LIVE_PLAYER_SKILL_COLOR_CODE_5);

    /// <summary>
    /// Serves FeverMode.None and undefined values too, as GetMultiLiveFeverGaugeColor tests only
    /// for Fever and SuperFever.
    /// </summary>
    public static readonly Color MULTI_LIVE_FEVER_GAUGE_COLOR_NONE_CHARGE = Create(MULTI_LIVE_FEVER_GAUGE_COLOR_CODE_CHARGE);
    public static readonly Color MULTI_LIVE_FEVER_GAUGE_COLOR_NONE_FEVER = Create(MULTI_LIVE_FEVER_GAUGE_COLOR_CODE_FEVER);
    public static readonly Color MULTI_LIVE_FEVER_GAUGE_COLOR_NONE_SUPERFEVER = Create(MULTI_LIVE_FEVER_GAUGE_COLOR_CODE_SUPERFEVER);

    public static readonly Color CHALLENGE_LIVE_GAUGE_NORMAL = Create(CHALLENGE_LIVE_GAUGE_COLOR_NORMAL);
    public static readonly Color CHALLENGE_LIVE_GAUGE_EX = Create(CHALLENGE_LIVE_GAUGE_COLOR_EX);

    /// <summary>By the id of the game character, from the pages on which people are described.</summary>
    public static readonly IReadOnlyDictionary<int, Color> CHARACTER_COLORS = ReadCharacterColors();

    /// <summary>By unit; "none" and "any" have no colour.</summary>
    public static readonly IReadOnlyDictionary<UnitType, Color> UNIT_SHADOW_COLORS = new Dictionary<UnitType, Color>
    {
        [UnitType.vokari] = Create("#AAAAAA"),
        [UnitType.lampwright] = Create("#FF9900"),
        [UnitType.fernhouse] = Create("#88DD44"),
        [UnitType.cableseven] = Create("#EE1166"),
        [UnitType.mastnine] = Create("#4455DD"),
        [UnitType.tockthread] = Create("#884499"),
    };

    /// <summary>By the code as it is written in the constants.</summary>
    public static readonly IReadOnlyDictionary<string, Color> FONT_COLORS = new[]
    {
        FONT_COLOR_CODE_PINK,
        FONT_COLOR_CODE_PINK2,
        FONT_COLOR_CODE_WHITE_PINK,
        FONT_COLOR_CODE_BLUE,
        FONT_COLOR_CODE_BLACK,
        FONT_COLOR_CODE_GREEN,
        FONT_COLOR_CODE_ORANGE,
        FONT_COLOR_CODE_ORANGE_LITE,
        FONT_COLOR_CODE_WHITE,
        FONT_COLOR_CODE_GRAY,
    }.ToDictionary(code => code, Create);
}
