/*
 * Lets a player collect the rewards of achieved missions, each one once. Receive finds the
 * player's status for every id asked for, marks it as received and passes it to Reward. Character
 * missions lead to CharacterRanks, the other kinds to the boxes that BoxesOf finds in the tables.
 * A beginner mission also makes CountFirstSteps report anew how many of them have been received.
 */
namespace Velmo.Server;

/// <summary>Hands out the rewards of missions that the player has achieved.</summary>
internal static class Missions
{
    public static void AddTo(ApiRoutes routes) => routes.On(Endpoints.PutUserMissionReceiveAPI, Receive);

    /// <summary>What has been received before is passed over: the reply may have got lost.</summary>
    private static SuiteUserCommonResponse Receive(ApiCall call, UserMissionReceiveRequest request)
    {
        string kind = call.Text("missionType");
        // An id that is named twice is handled once.
        foreach (int id in (request.missionIds ?? []).Distinct())
        {
            // Id and kind must both match, because each kind has its own table and the same id may
            // stand in several.
            UserMissionStatus? status = call.Player.Data.userMissionStatuses!.FirstOrDefault(own => own.missionId == id && own.missionType == kind);
            if (status is null) throw Refusal.BadRequest("This mission is not achieved");
            if (status.missionStatus == UserMissionStatus.MISSION_STATUS_RECEIVED) continue;
            // Set before the reward is given, since CountFirstSteps counts the received statuses
            // and has to include this one.
            status.missionStatus = UserMissionStatus.MISSION_STATUS_RECEIVED;
            Reward(call, kind, id);
        }

        return new SuiteUserCommonResponse();
    }

    private static void Reward(ApiCall call, string kind, int id)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        if (kind == UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION)
        {
            // A mission that the table doesn't hold raises nothing, though its status remains
            // received.
            if (tables.characterMissions!.TryGetValue(id, out MasterCharacterMission? mission)) CharacterRanks.Raise(call, mission.characterId, 1);
            return;
        }

        call.Belongings.Give(BoxesOf(tables, kind, id).SelectMany(box => Boxes.Open(tables, MasterResourceBox.PURPOSE_MISSION_REWARD, box)));
        if (kind == UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION) CountFirstSteps(call);
    }

    /// <summary>
    /// The fallback after the switch covers a mission missing from its table, one without rewards,
    /// and a kind that is not listed. All of them give no boxes rather than an error.
    /// </summary>
    private static IEnumerable<int> BoxesOf(CachedMaserDataAll tables, string kind, int id) => kind switch
    {
        UserMissionStatus.MISSION_TYPE_NORMAL_MISSION => tables.normalMissions!.GetValueOrDefault(id)?.rewards?.Select(reward => reward.resourceBoxId),
        UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION => tables.beginnerMissions!.GetValueOrDefault(id)?.rewards?.Select(reward => reward.resourceBoxId),
        UserMissionStatus.MISSION_TYPE_HONOR_MISSION => tables.honorMissions!.GetValueOrDefault(id)?.rewards?.Select(reward => reward.resourceBoxId),
        UserMissionStatus.MISSION_TYPE_LIVE_MISSION => tables.liveMissions!.GetValueOrDefault(id)?.rewards?.Select(reward => reward.resourceBoxId),
        _ => null,
    } ?? [];

    /// <summary>The last mission for newcomers asks for the rewards of all others.</summary>
    private static void CountFirstSteps(ApiCall call)
    {
        // Only the normal category counts: with three of those received and one of another
        // category, the result is 3.
        int received = call.Player.Data.userMissionStatuses!.Count(own =>
            own.missionType == UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION
            && own.missionStatus == UserMissionStatus.MISSION_STATUS_RECEIVED
            && call.Content.Lookup.beginnerMissions!.GetValueOrDefault(own.missionId)?.beginnerMissionCategory
                == MasterBeginnerMission.MISSION_CATEGORY_NORMAL);
        // Hands over the whole count and not a step of one, so it doesn't depend on what was
        // reported before.
        call.Progress.Raise(MasterBeginnerMission.ACHIVE_BEGINNER_MISSION, received);
    }
}
