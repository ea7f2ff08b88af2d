/*
 * Fills the page of the mission screen that currentPage names. Build is the entry: it sets the
 * receive button and the tab badges, lets the method for the page fill its list, and then puts the
 * scroll position right. Pages joins the parts of each page with its kind of mission and is
 * indexed by the number of the page. The lists shown are kept in missions, liveMissions and
 * lastBeginnerMission, from which receiving later picks what is achieved.
 */
namespace Velmo;

/// <summary>What stands on each page.</summary>
public sealed partial class ScreenLayerMission
{
    [Part] private readonly SceneObject beginnerMissionRoot = null!;
    [Part] private readonly SceneObject liveMissionRoot = null!;
    [Part] private readonly SceneObject normalMissionRoot = null!;
    [Part] private readonly SceneObject honorMissionRoot = null!;
    [Part] private readonly ListView beginnerMissionListView = null!;
    [Part] private readonly ListView liveMissionListView = null!;
    [Part] private readonly ListView normalMissionListView = null!;
    [Part] private readonly ListView honorMissionListView = null!;
    [Part] private readonly CustomButton receiveAllBeginnerMissionButton = null!;
    [Part] private readonly CustomButton receiveAllLiveMissionButton = null!;
    [Part] private readonly CustomButton receiveAllNormalMissionButton = null!;
    [Part] private readonly CustomButton receiveAllHonorMissionButton = null!;
    [Part] private readonly BeginnerMissionCell beginnerMissionAllClearCell = null!;
    [Part] private readonly SceneObject premiumLockObject = null!;
    [Part] private readonly UIPartsGauge livePointGauge = null!;
    [Part] private readonly CustomText livePointText = null!;
    [Part] private readonly CustomText periodText = null!;

    /// <summary>In the order of <see cref="PageType"/>.</summary>
    private MissionPageParts[] Pages => field ??=
    [
        new(beginnerMissionRoot, beginnerMissionListView, receiveAllBeginnerMissionButton, UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION),
        new(liveMissionRoot, liveMissionListView, receiveAllLiveMissionButton, UserMissionStatus.MISSION_TYPE_LIVE_MISSION),
        new(normalMissionRoot, normalMissionListView, receiveAllNormalMissionButton, UserMissionStatus.MISSION_TYPE_NORMAL_MISSION),
        new(honorMissionRoot, honorMissionListView, receiveAllHonorMissionButton, UserMissionStatus.MISSION_TYPE_HONOR_MISSION),
    ];

    /// <summary>Shows the present page anew.</summary>
    private void Build(bool fromTop)
    {
        // One set serves both the button of this page and the badges of all tabs, so they agree.
        HashSet<string> waiting = MissionLists.KindsToReceive();
        MissionPageParts page = Pages[(int)currentPage];
        page.ReceiveAll.Enabled = waiting.Contains(page.Kind);
        // A tab knows only its id, which is turned into a page and then into a kind. A tab that
        // has no cell is passed over.
        foreach (UIPartsTabListTextCell.TextViewData tab in tabs)
            tab.cell?.IsShowBadge = waiting.Contains(Pages[(int)MissionUtility.GetPageTypeById(tab.Id)].Kind);

        // Taken before the list is filled, because it is put back afterwards when the page is only
        // refreshed.
        ScrollPosition before = page.List.GetContentPosition();
        switch (currentPage)
        {
            case PageType.Beginner: BuildBeginner(); break;
            case PageType.Live: BuildLive(); break;
            case PageType.Normal: Fill<NormalMissionCell>(MissionLists.Normal()); break;
            case PageType.Honor: Fill<HonorMissionCell>(MissionLists.Honor()); break;
        }

        // A refresh keeps the player's place. Opened anew, the live page skips as many rows as
        // there are finished steps: with 12 done it starts at index 12, the first open step as
        // long as the finished ones come first. Other pages start at the top.
        if (!fromTop) page.List.SetContentPosition(before, snapSkip: true);
        else if (currentPage == PageType.Live) page.List.SetContentFirstIndex(liveMissions.Count(static step => step.IsDone), snapSkip: true);
        else page.List.SetContentFirstIndex(0, snapSkip: true);
        // Comes after the scrolling above, which would otherwise undo the place that OpenFirst
        // chooses.
        if (currentPage == PageType.Beginner) OpenFirst();
    }

    private void Fill<T>(IReadOnlyList<MissionViewData> shown)
        where T : MissionCellBase
    {
        // Remembered for OnClickReceiveAll and OpenFirst. The live page does not come through here
        // and keeps its steps in liveMissions instead.
        missions = shown;
        Pages[(int)currentPage].List.Fill(shown, static (T cell, MissionViewData mission) => cell.Show(mission));
    }

    private void BuildBeginner()
    {
        (List<BeginnerMissionCell.ViewData> shown, lastBeginnerMission, int received, int all) = MissionLists.Beginner();
        // The mission for clearing all is not part of this list. It has its own cell, and the
        // field lastBeginnerMission was set just above.
        Fill<BeginnerMissionCell>(shown);
        beginnerMissionAllClearCell.SceneObject.SetActive(lastBeginnerMission is not null);
        if (lastBeginnerMission is null) return;
        beginnerMissionAllClearCell.Setup(lastBeginnerMission);
        // The progress counts the received missions against all of them, as MissionLists.Beginner
        // returns them.
        beginnerMissionAllClearCell.SetAllProgress(received, all);
        beginnerMissionAllClearCell.SetCompleteLabel(lastBeginnerMission.IsAchieved);
        beginnerMissionAllClearCell.OnClick = Choose;
    }

    private void BuildLive()
    {
        liveMissions = MissionLists.Live();
        liveMissionListView.Fill(liveMissions, static (LiveMissionCell cell, LiveMissionCell.ViewData step) => cell.Setup(step));
        // One locked premium reward among the steps is enough to show the lock.
        premiumLockObject.SetActive(liveMissions.Any(static step => step.IsPremiumLocked));
        // Outside a period there is nothing to measure, so the gauge and both texts stay
        // untouched.
        if (MasterDataManager.Instance.GetMasterLiveMissionPeriodNow() is not { } period) return;
        (int points, int goal) = MissionLists.LivePoints(period);
        livePointGauge.Setup(points, goal);
        livePointText.Content = $"{points:N0}/{goal:N0}";
        Dates.ShowEnd(periodText, "WORD_AGGREGATION_PERIOD_FORMAT", period.endAt);
    }

    private void OpenFirst()
    {
        // The index in missions is also the row in the list, since Fill gave the same sequence to
        // both.
        int place = missions.ToList().FindIndex(mission => mission.Id == firstViewMissionId);
        // Forgotten even when it is not found, so that a later Build does not open the detail
        // again.
        firstViewMissionId = 0;
        if (place < 0) return;
        beginnerMissionListView.SetContentFirstIndex(place, snapSkip: true);
        OpenDetail(missions[place]);
    }

    /// <param name="Kind">Of its missions.</param>
    private sealed record MissionPageParts(SceneObject Root, ListView List, CustomButton ReceiveAll, string Kind);
}
