/*
 * Shows one page of missions at a time and turns a touch on a cell into a reward or a detail
 * dialog. Initialize makes the tabs and picks a page; ShowPage, which a tab calls too, makes that
 * page visible, moves the walker to its place and calls Build. Listen gives cells their handlers
 * when a list creates them, and Choose decides between Receive and OpenDetail. The page last shown
 * stays in currentPage, for a return to the screen.
 */
namespace Velmo;

/// <summary>All missions, and the rewards that wait. A touch on what glows takes it.</summary>
public sealed partial class ScreenLayerMission : ScreenLayer
{
    private const string BackgroundBundle = "screen_layer/ui_screen/sbg00004", Background = "sbg00004";

    [Part] private readonly UIPartsTabList tabList = null!;

    /// <summary>The leader of the deck is on the way, too.</summary>
    [Part] private readonly UIPartsSkeletonCharacterViewer walker = null!;
    [Part] private readonly RectTransform[] walkerPlace = null!;
    private UIPartsTabListTextCell.TextViewData[] tabs = [];

    /// <summary>What the list of the page shows, except for live missions.</summary>
    private IReadOnlyList<MissionViewData> missions = [];
    private List<LiveMissionCell.ViewData> liveMissions = [];
    private BeginnerMissionCell.ViewData? lastBeginnerMission;
    private PageType currentPage;

    /// <summary>Opened by itself when its page is built.</summary>
    private int firstViewMissionId;

    /// <summary>
    /// The numbers are places in Pages and walkerPlace, so both must keep this order. Initialize
    /// also compares them: Beginner has to stay the lowest, just before Live.
    /// </summary>
    public enum PageType
    {
        Beginner = 0,
        Live = 1,
        Normal = 2,
        Honor = 3,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Shows one mission from close by as soon as the screen stands.</summary>
    public void SetupFirstViewDetail(PageType page, int missionId) => (currentPage, firstViewMissionId) = (page, missionId);

    /// <summary>Something may have been achieved in a dialog.</summary>
    public void Refresh() => Build(fromTop: false);

    public void OnClickInformation() => Manager.Show1ButtonDialog<Common1ButtonDialog>(
        "MSG_ABOUT_LIVE_POINT", "MSG_ABOUT_LIVE_POINT_CONTENT", "WORD_OK", null, DialogSize.Large);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (MissionPageParts page in Pages) page.List.OnInstantiate = Listen;
        walker.Initialize();
    }

    protected override void OnBoot()
    {
        // Forgets an earlier wish, so SetupFirstViewDetail has to come after this for its mission
        // to be kept.
        firstViewMissionId = 0;
        Manager.ShowBackground(BackgroundBundle, Background);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        if (DeckUtility.GetMainDeckCharacterIds() is [var leader, ..]) walker.Setup(leader);
        Initialize();
    }

    private void Initialize()
    {
        bool hasFirstSteps = MissionUtility.HasBeginnerMissions();
        string[] words = ["WORD_STARTDASH", "WORD_LIVE", "WORD_STATIONARY", "WORD_HONOR_ACHIEVEMENT"];
        // Ids count from 0 after the skip, so they are places in tabs but not always page numbers:
        // without beginner missions Live has id 0, though PageType.Live is 1. That is why
        // MissionUtility translates both ways.
        tabs = [.. words.Skip(hasFirstSteps ? 0 : 1).Select(static (word, id) => new UIPartsTabListTextCell.TextViewData(id, WordingManager.Get(word)))];
        tabList.OnSelectCell = tab => ShowPage(MissionUtility.GetPageTypeById(tab.Id));
        PageType first = hasFirstSteps ? PageType.Beginner : PageType.Live;
        // The comparison catches a Beginner page that was open when its last missions went away: 0
        // is below Live, so Live is shown instead of a page without a tab.
        PageType page = ScreenInsertDirection == InsertDirection.Forward || currentPage < first ? first : currentPage; // Back from an errand, one goes on where one was.
        tabList.Initialize(tabs, tabs[MissionUtility.GetIdByPageType(page)]);
        ShowPage(page);
    }

    private void ShowPage(PageType page)
    {
        currentPage = page;
        for (int i = 0; i < Pages.Length; i++) Pages[i].Root.SetActive(i == (int)page);
        RectTransform place = walkerPlace[(int)page];
        (walker.Transform.Position, walker.Transform.LocalScale) = (place.Position, place.LocalScale);
        Build(fromTop: true);
        if (page == PageType.Live) TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.MISSION);
    }

    private void Listen(ListViewItem cell)
    {
        // The handler looks up the mission at the moment of the touch, so it stays right when the
        // cell is given another one.
        if (cell is MissionCellBase row) row.OnClick = Choose;
        if (cell is not LiveMissionCell step) return;
        step.OnClickFree = chosen => Receive([chosen.viewData!.Free!], chosen.Transform.Position);
        step.OnClickPremium = chosen => Receive([chosen.viewData!.Premium!], chosen.Transform.Position);
    }

    private void Choose(MissionCellBase cell)
    {
        MissionViewData mission = cell.Mission!;
        // An achieved mission must sit in a RewardMissionCell, or the cast throws. The all-clear
        // cell passes null in place of itself, though its reward position is still used.
        if (mission.IsAchieved) Receive([mission], ((RewardMissionCell)cell).Reward.Position, cell == beginnerMissionAllClearCell ? null : (RewardMissionCell)cell);
        else OpenDetail(mission);
    }

    private static void OpenDetail(MissionViewData mission)
    {
        switch (mission)
        {
            case NormalMissionCell.ViewData normal: Manager.Show2ButtonDialog<NormalMissionDetailDialog>()?.Setup(normal); break;
            case BeginnerMissionCell.ViewData beginner: Manager.Show2ButtonDialog<BeginnerMissionDetailDialog>()?.Setup(beginner); break;
            case HonorMissionCell.ViewData honor: Manager.Show2ButtonDialog<HonorMissionDetailDialog>()?.Setup(honor); break;
        }
    }
}
