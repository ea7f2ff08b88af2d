/*
 * Holds one step of a task open to all players as a MessagePack row, with the task type kept as
 * text next to the constants for it. CachedMaserDataAll indexes these rows by id, so finding the
 * steps of one type means filtering on normalMissionType.
 */
namespace Velmo;

/// <summary>A task for everybody. The rows of one type are steps of one counter.</summary>
[MessagePackObject(true)]
public sealed class MasterNormalMission
{
    public const string FINISH_TUTORIAL = "finish_tutorial";
    public const string EQUIP_ANOTHER_COSTUME_3D = "equip_another_costum_3d";
    public const string MAKE_RARE_COSTUME_3D = "make_rare_costume_3d";
    public const string MAKE_ANOTHER_COLOR_COSTUME_3D = "make_another_color_costume_3d";
    public const string INHERIT_DATA = "inherit_data";
    /// <summary>
    /// The 2 is part of the text and is not read from requirement, which is a separate field of the
    /// row.
    /// </summary>
    public const string SKILL_LEVEL_2 = "skill_level_2";
    public const string MASTER_RANK_2 = "master_rank_2";
    public const string CHARACTER_RANK_5 = "character_rank_5";
    public const string SET_HONOR = "set_honor";
    public const string PLAY_MULTI_LIVE = "play_multi_live";
    public const string PLAY_PRIVATE_MULTI_LIVE = "play_private_multi_live";
    public const string WATCH_VIRTUAL_LIVE = "watch_virtual_live";
    public const string WATCH_PRIVATE_VIRTUAL_LIVE = "watch_private_virtual_live";
    public const string PLAY_LIVE_ANOTHER_VOCAL = "play_live_another_vocal";
    public const string CHANGE_LIVE2D_COSTUME = "change_live2d_costume";
    public const string CHANGE_DANCE_FORMATION = "change_dance_formation";
    public const string SET_VIRTUAL_LIVE_STAMP = "set_virtual_live_stamp";
    /// <summary>
    /// The value ends in "_live", which the constant's name leaves out.
    /// </summary>
    public const string CLEAR_SOLO_CHALLENGE = "clear_solo_challenge_live";
    public const string CLEAR_LIVE = "clear_live";
    public const string CLEAR_DUO_CHALLENGE_LIVE = "clear_duo_challenge_live";

    public int id;
    public string? normalMissionType;
    public int requirement;
    public string? sentence;
    /// <summary>
    /// Uses its own reward type, whose type text is called normalMissionType, and not the
    /// MasterMissionReward of honor and live missions.
    /// </summary>
    public NormalMissionReward[]? rewards;
}
