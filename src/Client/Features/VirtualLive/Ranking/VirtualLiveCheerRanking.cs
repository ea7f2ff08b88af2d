/*
 * Loads cheer rankings and shows them on two tabs, one for the latest concert and one for those
 * before it. Initialize hides the title, pages and arrows, makes two requests in turn and hands
 * the results to Show. ShowTab then binds one tab's results to the page changer, and ShowPlace
 * sets title and arrows for a page. While rankings is null, picking a tab only records it in tab,
 * which Show uses once the results are in. OnCreated has to run before Initialize, since it fills
 * tabs.
 */
using Velmo.Service;

namespace Velmo;

/// <summary>The newest board, and those of the concerts before it, one page each.</summary>
public sealed class VirtualLiveCheerRanking : Component
{
    private const int PastConcerts = 5;

    [Part] private readonly SceneObject titleRoot = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly PageChanger pageChanger = null!;
    [Part] private readonly SceneObject pageArrows = null!;
    [Part] private readonly CustomButton arrowLeftButton = null!;
    [Part] private readonly CustomButton arrowRightButton = null!;
    private readonly VirtualLiveRankingDataService virtualLiveRankingDataService = new();
    private UIPartsTabListTextCell.TextViewData[] tabs = [];
    /// <summary>
    /// The first index is the tab, the second the page. Null means that the results are still being
    /// loaded.
    /// </summary>
    private UserVirtualLiveRankingResult[][]? rankings;
    private int tab;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public async Task Initialize()
    {
        (rankings, tab) = (null, 0);
        titleRoot.SetActive(false);
        pageChanger.SceneObject.SetActive(false);
        pageArrows.SetActive(false);
        tabList.Initialize(tabs, tabs[0]);
        // Both start empty, so a failed request still leads to Show, with a page that announces
        // that there is no result. If only the second request fails, latest keeps what the first
        // one brought.
        UserVirtualLiveRankingResult[] latest = [], past = [];
        try
        {
            latest = ResultsOf(await virtualLiveRankingDataService.Connect(0, 1));
            past = ResultsOf(await virtualLiveRankingDataService.Connect(1, PastConcerts));
        }
        catch (ServiceException error)
        {
            LogUtility.LogException(error); // The player has read of it.
        }

        // The component may have been destroyed during the two requests.
        if (this.IsAlive()) Show(latest, past);
    }

    public void Show(UserVirtualLiveRankingResult[] latest, UserVirtualLiveRankingResult[] past)
    {
        rankings = [latest, past];
        pageChanger.SceneObject.SetActive(true);
        ShowTab(tab);
    }

    protected override void OnCreated()
    {
        tabs = [new(0, WordingManager.Get("MSG_LATEST_LIVE")), new(1, WordingManager.Get("MSG_PAST_LIVE"))];
        tabList.OnSelectCell = chosen => ShowTab(chosen.Id);
        arrowLeftButton.OnClick.Add(pageChanger.Prev);
        arrowRightButton.OnClick.Add(pageChanger.Next);
    }

    /// <summary>The newest first.</summary>
    private static UserVirtualLiveRankingResult[] ResultsOf(UserVirtualLiveRankingResponse? response) =>
        [.. (response?.virtualLiveRankingResults ?? []).OrderByDescending(static it => ScheduleOf(it)?.startAt ?? 0)];

    /// <summary>
    /// Null when the concert or its schedule is not in the master data. ResultsOf counts such a
    /// result as starting at 0, which puts it behind those with a known start.
    /// </summary>
    private static MasterVirtualLiveSchedule? ScheduleOf(UserVirtualLiveRankingResult result) =>
        Master.GetMasterVirtualLive(result.virtualLiveId)?.virtualLiveSchedules?.FirstOrDefault(it => it.id == result.virtualLiveScheduleId);

    /// <summary>Without any result there is one page that says so.</summary>
    private void ShowTab(int chosen)
    {
        tab = chosen;
        if (rankings?[tab] is not { } results) return;
        pageArrows.SetActive(results.Length > 1);
        // For an empty array the one page gets null from ElementAtOrDefault, which
        // CheerRankingPage.Setup accepts.
        pageChanger.Setup(null, (cell, page) => ((CheerRankingPage)cell).Setup(results.ElementAtOrDefault(page)), Math.Max(1, results.Length));
        // The handler is assigned, not added, so the one holding the other tab's results is
        // dropped.
        pageChanger.OnChangPageCell = (_, page) => ShowPlace(results, page);
        ShowPlace(results, 0);
    }

    /// <summary>
    /// With three results page 0 enables only the right arrow, page 1 both and page 2 only the
    /// left. With none, 0 is not less than -1 and both stay off.
    /// </summary>
    private void ShowPlace(UserVirtualLiveRankingResult[] results, int page)
    {
        (arrowLeftButton.Enabled, arrowRightButton.Enabled) = (page > 0, page < results.Length - 1);
        UserVirtualLiveRankingResult? result = results.ElementAtOrDefault(page);
        titleRoot.SetActive(result is not null);
        if (result is null) return;
        string name = Master.GetMasterVirtualLive(result.virtualLiveId)?.name ?? "";
        if (ScheduleOf(result) is { } schedule)
            titleText.SetWordingText("MSG_VIRTUAL_LIVE_CHEER_RANKING_TITLE", name, Dates.DayAndTime(schedule.startAt));
        else
            titleText.Content = name; // A performance of last week is no longer in the tables.
    }
}
