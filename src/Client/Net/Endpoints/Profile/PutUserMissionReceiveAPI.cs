/*
 * Sends a request to receive mission rewards and, once it succeeds, reports the request's mission
 * ids to the statistics one by one. The mission type goes into the call and also picks the event
 * name from a table. A type outside that table is still sent, but nothing is counted for it.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Takes the rewards of missions.</summary>
public sealed class PutUserMissionReceiveAPI(UserMissionReceiveRequest request, string missionType)
    : APICaller<UserMissionReceiveRequest, SuiteUserCommonResponse>(Endpoints.PutUserMissionReceiveAPI, request, missionType)
{
    public const string TYPE_CHARACTER_MISSION = "character_mission";

    private const string BeginnerMission = "beginner_mission";

    /// <summary>By which names the statistics know the kinds of missions.</summary>
    private static readonly Dictionary<string, string> Events = new()
    {
        [BeginnerMission] = AdjustManager.EVENT_START_MISSION_CLEAR,
        [TYPE_CHARACTER_MISSION] = AdjustManager.EVENT_CHARACTER_MISSION_CLEAR,
        ["honor_mission"] = AdjustManager.EVENT_HONOR_MISSION_CLEAR,
        ["live_mission"] = AdjustManager.EVENT_LIVE_MISSION_CLEAR,
        ["normal_mission"] = AdjustManager.EVENT_NORMAL_MISSION_CLEAR,
    };

    private readonly string missionType = missionType;
    /// <summary>
    /// A null list becomes an empty one here, so the loop after a success simply does nothing.
    /// </summary>
    private readonly int[] missionIds = request.missionIds ?? [];

    protected override void OnSuccess(SuiteUserCommonResponse response)
    {
        base.OnSuccess(response);
        if (!Events.TryGetValue(missionType, out string? name)) return;
        foreach (int id in missionIds)
        {
            // The one key fits all types in the table, because the mission keys share the text
            // "mission_id".
            AdjustManager.Instance.TrackEvent(name, AdjustManager.KEY_NORMAL_MISSON, id.ToString(CultureInfo.InvariantCulture));
            // A special beginner mission thus raises two events: its clear with the id, then the
            // completion without parameters.
            if (missionType == BeginnerMission && IsSpecial(id)) AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_START_MISSION_COMPLETE);
        }
    }

    private static bool IsSpecial(int id) => MasterDataManager.Instance.GetMasterBeginnerMission(id)?.beginnerMissionCategory
        == MasterBeginnerMission.MISSION_CATEGORY_SPECIAL;
}
