/*
 * Describes one beginner task as a MessagePack row keyed by member name, with the texts for its
 * type and category declared beside it. The row keeps both as plain strings, so code that tells
 * tasks apart compares text.
 */
namespace Velmo;

/// <summary>A task for new players.</summary>
[MessagePackObject(true)]
public sealed class MasterBeginnerMission
{
    /// <summary>
    /// Joined from UnitNames at compile time, so renaming a unit there also changes the mission
    /// text here.
    /// </summary>
    public const string READ_UNIT_STORY_VOKARI = "read_unit_story_" + UnitNames.Vokari;
    public const string READ_UNIT_STORY_LAMPWRIGHT = "read_unit_story_" + UnitNames.Lampwright;
    public const string READ_UNIT_STORY_FERNHOUSE = "read_unit_story_" + UnitNames.Fernhouse;
    public const string READ_UNIT_STORY_CABLESEVEN = "read_unit_story_" + UnitNames.Cableseven;
    public const string READ_UNIT_STORY_MASTNINE = "read_unit_story_" + UnitNames.Mastnine;
    public const string READ_UNIT_STORY_TOCKTHREAD = "read_unit_story_" + UnitNames.Tockthread;
    public const string CLEAR_MULTI_LIVE = "clear_multi_live";
    public const string BUY_MUSIC = "buy_music";
    /// <summary>
    /// Match by the value: it ends in "_3d", which the constant's name leaves out.
    /// </summary>
    public const string EQUIP_COSTUME = "equip_costume_3d";
    public const string MAKE_COSTUME = "make_costume_3d";
    public const string BUY_AREA_ITEM = "buy_area_item";
    public const string CLEAR_VIRTUAL_LIVE = "clear_virtual_live";
    public const string ACHIVE_BEGINNER_MISSION = "achieve_beginner_mission";

    public const string MISSION_CATEGORY_NORMAL = "normal";
    public const string MISSION_CATEGORY_SPECIAL = "special";

    public int id;
    public string? beginnerMissionType;
    public int requirement;
    public string? sentence;
    public int seq;
    public BeginnerMissionsReward[]? rewards;
    public string? beginnerMissionCategory;
}
