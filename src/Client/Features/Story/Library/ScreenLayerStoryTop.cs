/*
 * Offers the stories under three tabs and opens ScreenLayerStorySelect for the one that is tapped.
 * OnBoot notes which tab the caller wants; OnInitComponent then sets up the unit posters, creates
 * or refreshes the tabs and shows a page. The special stories are listed only when their page is
 * shown. Unit posters and tabs are kept from one visit to the next, while the special list and the
 * set of used bundles start empty each time. Setting up a cell notes its bundle, and OnExited
 * disposes of all that were noted.
 */
using System.Collections;

namespace Velmo;

/// <summary>A wall with the posters of all stories.</summary>
public sealed class ScreenLayerStoryTop : ScreenLayer
{
    /// <summary>Where the posters hang.</summary>
    private const string Street = "street_dusk";

    private const float EdgeGap = 56;

    private static readonly Vector2 cursorOffset = new(0, 80);

    [Part] private readonly SceneObject cellRoot = null!;
    [Part] private readonly UIPartsTabList tab = null!;
    [Part] private readonly SceneObject pageUnitStory = null!;
    [Part] private readonly SceneObject pageSpecialStory = null!;
    [Part] private readonly SceneObject pageMemorialStory = null!;
    [Part] private readonly TweenPosition pageTween = null!;
    [Part] private readonly ListView specialListView = null!;
    /// <summary>
    /// Runs parallel to unitStoryList: the cell at an index shows the story at the same index.
    /// </summary>
    private readonly List<UnitStoryCell> unitCellList = [];
    private readonly HashSet<string> useBundles = [];
    private UnitStoryCell.ViewData[] unitStoryList = [];
    private SpecialStoryCell.ViewData[] specialStoryList = [];
    private UIPartsTabListCellBase.ViewData[] tabs = [];
    private UIPartsTabListCellBase.ViewData? currentTabData;
    /// <summary>
    /// Null leaves the tab as it was last chosen.
    /// </summary>
    private PageType? wantedPage;

    /// <summary>The ids of the tabs.</summary>
    public enum PageType
    {
        UnitStory = 0,
        SpecialStory = 1,
        MemorialStory = 2,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    /// <summary>Points at the poster of the voices from the radio tower: a routine.</summary>
    public IEnumerator TutorialPrologue3()
    {
        yield return null;
        Safely.Run(() =>
        {
            // First throws if there is no poster of this unit, so the posters must have been
            // created before.
            UnitStoryCell poster = unitCellList.First(static it => it.Data.Story.UnitType == UnitType.vokari);
            TutorialManager.Instance.HighlightObject("StoryCell", poster.SceneObject, DisplayLayerType.Layer_Header);
            TutorialManager.Instance.CreateTutorialCursor(DisplayLayerType.Layer_Dialog, poster.Transform.Position)
                .SetupArrow(UIPartsTutorialCursor.ArrowDirection.Top, cursorOffset);
        });
    }

    public void DestroyUnityStoryCell()
    {
        foreach (UnitStoryCell cell in unitCellList) cell.SceneObject.Destroy();
        // Both lists are emptied together; an empty cell list is what makes CreateUnitStoryList
        // build the posters again.
        unitCellList.Clear();
        unitStoryList = [];
    }

    protected override void OnBoot()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Street), Street);
        // A boot argument of another type, or none, gives null.
        wantedPage = Manager.BootArgObject as PageType?;
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        // Emptied so that the special cells are set up again on this visit and note their bundles
        // anew, after OnExited has disposed of them.
        specialStoryList = [];
        useBundles.Clear();
        CreateUnitStoryList();
        if (currentTabData is null) CreateTabs();
        else tab.OnExcuteAllCell(OnUpdateTab);
        // The page's number serves as an index here, so the order in tabs must match the values of
        // PageType.
        if (wantedPage is { } page) tab.OnSelect(tabs[(int)page]);
        // Shows the page even if none was asked for. The tab data can't be null by now, as
        // CreateTabs sets them on the first visit.
        OnSelectCellTabList(currentTabData!);
    }

    protected override void OnScreenStart()
    {
        pageTween.Play(TweenBase.PlayDirection.Forward);
        SoundManager.Instance.PlaySEOneShot("SE_UI_DIALOG_OPEN_SIDE");
    }

    protected override void OnExitStart() => pageTween.Play(TweenBase.PlayDirection.Back);

    protected override void OnExited()
    {
        // The names are a set, so a bundle that several cells use is disposed of once.
        foreach (string bundle in useBundles) AssetManager.Instance.Dispose(bundle, true);
    }

    private void CreateTabs()
    {
        tabs =
        [
            Tab(PageType.UnitStory, "WORD_UNIT_STORY_N"), Tab(PageType.SpecialStory, "WORD_SPECIAL_STORY_N"), Tab(PageType.MemorialStory, "WORD_MEMORIAL_STORY_N"),
        ];
        currentTabData = tabs[0];
        tab.OnSelectCell = OnSelectCellTabList;
        // Both handlers are in place before Initialize sets up the cells.
        tab.OnSetupCell = OnUpdateTab;
        tab.Initialize(tabs, currentTabData);

        static UIPartsTabListTextCell.TextViewData Tab(PageType page, string key) => new((int)page, WordingManager.Get(key));
    }

    private static void OnUpdateTab(UIPartsTabListCellBase cell, int slot)
    {
        var page = (PageType)cell.Data!.Id;
        // The memorial tab never has a badge; the other two have one if FindNews finds anything in
        // their own status map.
        cell.IsShowBadge = page != PageType.MemorialStory
            && StoryUtility.FindNews(page == PageType.UnitStory ? User.GetUnitEpisodeStatusMap() : User.GetSpecialEpisodeStatusMap()).Any();
        var words = (UIPartsTabListTextCell)cell;
        words.Lock = page == PageType.MemorialStory;
        words.OnClickLockedTabEvent = static _ => Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_MEMORIAL_STORY_N", "MSG_NO_MEMORIES", "WORD_OK", dialogSize: DialogSize.Small);
    }

    private void OnSelectCellTabList(UIPartsTabListCellBase.ViewData data)
    {
        currentTabData = data;
        var page = (PageType)data.Id;
        pageUnitStory.SetActive(page == PageType.UnitStory);
        pageSpecialStory.SetActive(page == PageType.SpecialStory);
        pageMemorialStory.SetActive(page == PageType.MemorialStory);
        // Filled on first sight, so special bundles are noted only if this page was shown.
        if (page == PageType.SpecialStory) CreateSpecialStoryList();
    }

    private void CreateUnitStoryList()
    {
        // Posters are created only if there are none; on later visits they are just set up again
        // below.
        if (unitCellList.Count == 0)
        {
            // Stories without chapters get no poster, which is why the first chapter can be taken
            // without a check.
            unitStoryList =
            [
                .. from story in MasterDataManager.Instance.GetMasterUnitStoryMap()?.Values ?? Enumerable.Empty<MasterUnitStory>()
                   where story.chapters is { Length: > 0 }
                   orderby story.seq
                   select new UnitStoryCell.ViewData(story, story.chapters![0]),
            ];
            foreach (UnitStoryCell.ViewData story in unitStoryList) unitCellList.Add(CreateCell(story));
        }

        // Pairs by position, which holds because the cells were created in the order of
        // unitStoryList.
        foreach ((UnitStoryCell cell, UnitStoryCell.ViewData story) in unitCellList.Zip(unitStoryList))
        {
            cell.Setup(story);
            useBundles.Add(story.AssetBundleName);
        }

        UnitStoryCell CreateCell(UnitStoryCell.ViewData data)
        {
            UnitStoryCell cell = Templates.Create<UnitStoryCell>(cellRoot);
            cell.SceneObject.Name = data.Story.unit ?? "";
            // Takes the story from the tapped cell itself, so it is right for whatever the cell
            // shows at that time.
            cell.OnClickCell = static it => Open(select => select.SetupUnitStory(it.Data.Story, it.Data.Chapter));
            return cell;
        }
    }

    private void CreateSpecialStoryList()
    {
        // Coming back to the tab during the same visit keeps the list as it is.
        if (specialStoryList.Length > 0) return;
        specialStoryList =
        [
            .. from story in MasterDataManager.Instance.GetMasterSpecialStoryMap()?.Values ?? Enumerable.Empty<MasterSpecialStory>()
               orderby story.seq
               select new SpecialStoryCell.ViewData(story),
        ];
        specialListView.OnInstantiate = static cell =>
            ((SpecialStoryCell)cell).OnClickCell = static it => Open(select => select.SetupSpecialStory(it.Data.Story));
        // As long as there are few they hang in the middle.
        float each = specialListView.ListViewItemPrefab.Size.X + specialListView.HorizontalSpacing;
        // One spacing is added because the last item has none after it. A view of 1000 with items
        // of 180 and a spacing of 20 leaves (1020 − 3 × 200) / 2 = 210 on the left for three
        // items. For six it would be −90, and EdgeGap takes over.
        float beside = (specialListView.ScrollRect.RectTransform.Size.X + specialListView.HorizontalSpacing - specialStoryList.Length * each) / 2;
        specialListView.Padding = specialListView.Padding with { Left = MathF.Max(EdgeGap, beside) };
        specialListView.Fill(specialStoryList, (SpecialStoryCell cell, SpecialStoryCell.ViewData story) =>
        {
            cell.Setup(story);
            useBundles.Add(story.AssetBundleName);
        });
    }

    private static void Open(Action<ScreenLayerStorySelect> setup)
    {
        // A tap while the screens are still changing is dropped, so that two quick taps don't open
        // two screens.
        if (Manager.IsUILayerWorking) return;
        Manager.PushUIScreen(MenuScreenType.StorySelect);
        // The screen has to be pushed before its component can be asked for, and the story is set
        // at once because the screen reads it when it initialises.
        if (Manager.GetLayerComponent<ScreenLayerStorySelect>(MenuScreenType.StorySelect) is { } select) setup(select);
    }
}
