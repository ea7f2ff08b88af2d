/*
 * Records the reward status of one mission, with kind and status as plain text. Nothing here
 * parses or checks the text, so compare it with the constants below, whose case matters to an
 * ordinary string comparison.
 */
namespace Velmo;

/// <summary>Whether a mission's reward is waiting or received.</summary>
[MessagePackObject(true)]
public sealed class UserMissionStatus
{
    public const string MISSION_TYPE_CHARACTER_MISSION = "character_mission";
    public const string MISSION_TYPE_NORMAL_MISSION = "normal_mission";
    public const string MISSION_TYPE_LIVE_MISSION = "live_mission";
    public const string MISSION_TYPE_HONOR_MISSION = "honor_mission";
    public const string MISSION_TYPE_BEGINNER_MISSION = "beginner_mission";
    public const string MISSION_STATUS_ACHIEVED = "achieved";
    public const string MISSION_STATUS_RECEIVED = "received";
    public const string MISSION_STATUS_UNDEFINED = "undefined";

    public long userId;
    public string? missionType;
    public int missionId;
    public string? missionStatus;
}
