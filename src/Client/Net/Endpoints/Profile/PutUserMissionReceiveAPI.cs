using System.Globalization;

namespace Velmo;

/// <summary>Takes the rewards of missions.</summary>
public sealed class PutUserMissionReceiveAPI(UserMissionReceiveRequest request, string missionType)
    : APICaller<UserMissionReceiveRequest, SuiteUserCommonResponse>(Endpoints.PutUserMissionReceiveAPI, request, missionType)
{
    public const string TYPE_CHARACTER_MISSION = "character_mission";

    private const string BeginnerMission = "beginner_mission";
    private const string SpecialBeginnerEvent = "mis6sp";

    /// <summary>By which names the statistics know the kinds of missions.</summary>
    private static readonly Dictionary<string, string> Events = new()
    {
        [BeginnerMission] = "mis1be",
        [TYPE_CHARACTER_MISSION] = "mis2ch",
        ["honor_mission"] = "mis3ho",
        ["live_mission"] = "mis4li",
        ["normal_mission"] = "mis5no",
    };

    private readonly string missionType = missionType;
    private readonly int[] missionIds = request.missionIds ?? [];

    protected override void OnSuccess(SuiteUserCommonResponse response)
    {
        base.OnSuccess(response);
        if (!Events.TryGetValue(missionType, out string? name)) return;
        foreach (int id in missionIds)
        {
            NetContext.TrackEvent(name, "mission_id", id.ToString(CultureInfo.InvariantCulture));
            if (missionType == BeginnerMission && IsSpecial(id)) NetContext.TrackEvent(SpecialBeginnerEvent, null, null);
        }
    }

    private static bool IsSpecial(int id) => MasterDataManager.Instance.GetMasterBeginnerMission(id)?.beginnerMissionCategory
        == MasterBeginnerMission.MISSION_CATEGORY_SPECIAL;
}
