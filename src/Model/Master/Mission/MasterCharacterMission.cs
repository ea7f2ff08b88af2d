/*
 * Holds one step of a character's task as a MessagePack row, with the task type kept as text next
 * to the constants for it.
 */
namespace Velmo;

/// <summary>A task with one character. The rows of one type are steps of one counter.</summary>
[MessagePackObject(true)]
public sealed class MasterCharacterMission
{
    /// <summary>
    /// Constants are compiled into the assemblies that use them, so a changed text reaches those
    /// only when they are rebuilt.
    /// </summary>
    public const string PLAY_LIVE = "play_live";
    public const string COLLECT_CARD = "collect_card";
    public const string COLLECT_COSTUME_3D = "collect_costume_3d";
    public const string LIVE_CLEAR = "live_clear";
    public const string COLLECT_STAMP = "collect_stamp";
    public const string READ_AREA_TALK = "read_area_talk";
    public const string SKILL_EXP = "skill_exp";
    public const string MASTER_RANK = "master_rank";
    public const string READ_EPISODE = "read_episode";
    public const string READ_CARD_EPISODE_FIRST = "read_card_episode_first";
    public const string READ_CARD_EPISODE_SECOND = "read_card_episode_second";

    public int id;
    public int characterId;
    public string? characterMissionType;
    public int requirement;
    public string? sentence;
}
