using PageType = Velmo.ScreenLayerMission.PageType;

namespace Velmo;

/// <summary>What other screens want to know of missions, too.</summary>
public static class MissionUtility
{
    /// <summary>While there are any, the first steps have a tab of their own.</summary>
    public static bool HasBeginnerMissions() => BeginnerMissions().Any(static it => !it.IsReceived);

    public static BeginnerMissionCell.ViewData GetBeginnerMissionViewData(MasterBeginnerMission mission) => new(
        mission,
        UserDataManager.Instance.GetBeginnerMission(mission.beginnerMissionType),
        UserDataManager.Instance.GetMissionStatus(UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION, mission.id));

    /// <summary>Those that are still to be done, the next one first.</summary>
    public static List<BeginnerMissionCell.ViewData> GetUserBeginnerMissions() =>
    [
        .. from mission in BeginnerMissions()
           where mission.MasterMissionData.beginnerMissionCategory == MasterBeginnerMission.MISSION_CATEGORY_NORMAL && mission.UserMissionStatusData is null
           orderby mission.MasterMissionData.seq
           select mission,
    ];

    /// <summary>The page behind a tab. Without first steps all others move up.</summary>
    public static PageType GetPageTypeById(int tabNum)
    {
        bool hasFirst = HasBeginnerMissions();
        int page = hasFirst ? tabNum : tabNum + 1;
        return page is >= (int)PageType.Live and <= (int)PageType.Honor ? (PageType)page : hasFirst ? PageType.Beginner : PageType.Live;
    }

    public static int GetIdByPageType(PageType page) => Math.Max(0, (int)page - (HasBeginnerMissions() ? 0 : 1));

    internal static IEnumerable<BeginnerMissionCell.ViewData> BeginnerMissions() =>
        (MasterDataManager.Instance.GetMasterBeginnerMissions()?.Values ?? Enumerable.Empty<MasterBeginnerMission>()).Select(GetBeginnerMissionViewData);
}
