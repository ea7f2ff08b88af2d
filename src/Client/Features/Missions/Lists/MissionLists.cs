namespace Velmo;

/// <summary>Which missions the player sees, and in which order.</summary>
internal static class MissionLists
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    public static List<NormalMissionCell.ViewData> Normal() => OnePerType(
        from mission in Master.GetMasterNormalMissions()?.Values ?? Enumerable.Empty<MasterNormalMission>()
        select new NormalMissionCell.ViewData(
            mission, User.GetNormalMission(mission.normalMissionType), User.GetMissionStatus(UserMissionStatus.MISSION_TYPE_NORMAL_MISSION, mission.id)));

    public static List<HonorMissionCell.ViewData> Honor() => OnePerType(
        from mission in Master.GetMasterHonorMissions()?.Values ?? Enumerable.Empty<MasterHonorMission>()
        select new HonorMissionCell.ViewData(
            mission, User.GetHonorMission(mission.honorMissionType), User.GetMissionStatus(UserMissionStatus.MISSION_TYPE_HONOR_MISSION, mission.id)));

    /// <summary>Whether a title has been won, and lies among the missions to be collected.</summary>
    public static bool HoldTitle(int honorId) => Normal().Concat<MissionViewData>(Honor()).Any(mission => mission.IsAchieved
        && MissionRewards.Open(mission.Boxes).Any(reward => reward.resourceType == UserResource.RESOURCE_TYPE_HONOR && reward.resourceId == honorId));

    public static List<CharacterMissionCell.ViewData> OfCharacter(int characterId) => OnePerType(
        from mission in Master.GetMasterCharacterMissions(characterId) ?? []
        select new CharacterMissionCell.ViewData(
            mission, User.GetCharacterMission(characterId, mission.characterMissionType),
            User.GetMissionStatus(UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION, mission.id)));

    /// <summary>First what can be taken, then what is to come. The last mission, which asks for all others, stands for itself.</summary>
    public static (List<BeginnerMissionCell.ViewData> Shown, BeginnerMissionCell.ViewData? Last, int Received, int All) Beginner()
    {
        BeginnerMissionCell.ViewData[] all = [.. MissionUtility.BeginnerMissions()];
        BeginnerMissionCell.ViewData[] steps =
            Array.FindAll(all, static it => it.MasterMissionData.beginnerMissionCategory == MasterBeginnerMission.MISSION_CATEGORY_NORMAL);
        List<BeginnerMissionCell.ViewData> shown =
        [
            .. steps.Where(static it => it.IsAchieved).OrderBy(static it => it.MasterMissionData.seq),
            .. steps.Where(static it => it.UserMissionStatusData is null).OrderBy(static it => it.MasterMissionData.seq),
        ];
        BeginnerMissionCell.ViewData? last =
            Array.FindLast(all, static it => it.MasterMissionData.beginnerMissionCategory == MasterBeginnerMission.MISSION_CATEGORY_SPECIAL);
        return (shown, last, steps.Count(static it => it.IsReceived), steps.Length);
    }

    /// <summary>A row for each step of the season, with what both tracks pay there. None between two seasons.</summary>
    public static List<LiveMissionCell.ViewData> Live()
    {
        if (Master.GetMasterLiveMissionPeriodNow() is not { } period) return [];
        UserLiveMission? user = User.GetLiveMission(period.id);
        var rows = new List<LiveMissionCell.ViewData>();
        foreach (MasterLiveMission mission in (Master.GetMasterLiveMissionsFromPeriodId(period.id) ?? []).OrderBy(static it => it.requirement))
        {
            if (rows.Count == 0 || rows[^1].Requirement != mission.requirement) rows.Add(new LiveMissionCell.ViewData(mission.requirement, user));
            rows[^1].Add(mission, User.GetMissionStatus(UserMissionStatus.MISSION_TYPE_LIVE_MISSION, mission.id));
        }

        return rows;
    }

    /// <summary>The player's live points, and at how many the next step lies.</summary>
    public static (int Points, int Goal) LivePoints(MasterLiveMissionPeriod period)
    {
        int points = User.GetLiveMission(period.id) is { } user ? user.progress + user.paidProgress : 0;
        int[] steps = [.. (Master.GetMasterLiveMissionsFromPeriodId(period.id) ?? []).Select(static it => it.requirement).Order()];
        int next = Array.FindIndex(steps, step => step > points);
        return (points, next >= 0 ? steps[next] : steps.LastOrDefault());
    }

    /// <summary>Of which kinds some reward waits.</summary>
    public static HashSet<string> KindsToReceive() =>
    [
        .. from status in User.GetMissionStatusMap()?.Values ?? Enumerable.Empty<UserMissionStatus>()
           where status.missionStatus == UserMissionStatus.MISSION_STATUS_ACHIEVED
           select status.missionType,
    ];

    /// <summary>For each type the lowest mission whose reward waits, or else the lowest that is still to come.</summary>
    internal static List<T> OnePerType<T>(IEnumerable<T> missions)
        where T : MissionViewData
    {
        T[] all = [.. missions];
        var shown = new List<T>();
        foreach (T mission in all.Where(static it => it.IsAchieved).Concat(all.Where(static it => it.UserMissionStatusData is null)))
        {
            int place = shown.FindIndex(it => it.Type == mission.Type);
            if (place < 0) shown.Add(mission);
            else if (shown[place].Requirement >= mission.Requirement) shown[place] = mission;
        }

        return shown;
    }
}
