/*
 * Builds the tabs of the select screen and shows the banner pages of the chosen draw. CreateData
 * fills the tab list and picks the selection, which all later steps read from selectTabCellData.
 * ShowTabs, run once the files are there, hooks up the tab list and starts Open. That routine
 * loads the pictures and then calls SetupScreen, which hides or fills the banner through Show.
 * Pages are built on the first visit to a draw, kept in screenMap by its id, and destroyed
 * together by ForgetPages.
 */
using System.Collections;

namespace Velmo;

/// <summary>A tab for each draw, and its pages.</summary>
public sealed partial class ScreenLayerGachaSelect
{
    /// <summary>The pages of each draw that was looked at.</summary>
    private readonly Dictionary<int, ScreenGachaUniqueContainer[]> screenMap = [];

    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly SceneObject screenTmpRoot = null!;
    [Part] private readonly ScreenGacha screenInformation = null!;
    [Part] private readonly PageChanger screenChanger = null!;
    [Part] private readonly CustomButton screenChangeButton = null!;
    private List<GachaSelectTabViewData> tabCellDataList = [];
    private GachaSelectTabViewData? selectTabCellData;

    public void OnClickNextPage() => screenChanger.Next();

    /// <summary>Who comes back finds the draw that was left.</summary>
    private void CreateData()
    {
        // With boot id 5 and the tab of draw 8 left selected, coming back asks for 8; entering any
        // other way asks for 5.
        int wanted = ScreenInsertDirection == InsertDirection.Back && selectTabCellData is { } last ? last.Id : bootGachaId;
        tabCellDataList =
        [
            .. (GachaUtility.GetOpenedMasterGachaMap() ?? []).Values
                .Where(static gacha => !GachaUtility.IsBeginnerGachaExecuted(gacha))
                .OrderBy(static gacha => gacha.seq)
                .Select(static gacha => new GachaSelectTabViewData(gacha)),
        ];
        // A wanted draw that is no longer listed gives way to the one with the lowest seq. An
        // empty list leaves null, which SetupScreen answers by hiding the banner.
        selectTabCellData = tabCellDataList.Find(tab => tab.Id == wanted) ?? tabCellDataList.FirstOrDefault();
    }

    /// <summary>Also the place where drawn cards will lie.</summary>
    private IEnumerable<string> GetAssetbundleNames() => tabCellDataList.SelectMany(static tab => (string[])[tab.AssetBundleName, tab.ScreenBundleName])
        .Concat(tabCellDataList.Select(static tab => tab.MasterGacha.movieAssetbundleName).Where(static movie => !string.IsNullOrEmpty(movie))
            .Select(static movie => AssetBundleNames.GetMovieAssetBundleName(movie!, AssetBundleNames.MovieType.Gacha)))
        .Append(AssetBundleNames.GetScenarioBackgroundName(ScreenLayerGachaResult.Place));

    private void ShowTabs()
    {
        tabList.OnSelectCell = tab =>
        {
            selectTabCellData = (GachaSelectTabViewData)tab;
            StartRoutine(Open());
        };
        (screenInformation.OnMovieOpened, screenInformation.OnMovieClosed) = (screenChanger.Pause, screenChanger.Resume);
        tabList.Initialize([.. tabCellDataList], selectTabCellData);
        StartRoutine(Open());
    }

    /// <summary>The pictures of a banner are large. They are decoded beside the game, while the one before it is still seen.</summary>
    private IEnumerator Open()
    {
        // Remembered because another tab may be tapped during the waits below.
        GachaSelectTabViewData? opened = selectTabCellData;
        if (opened is not null && !screenMap.ContainsKey(opened.Id) && AssetManager.Instance.LoadAssetBundle(opened.ScreenBundleName)?.AB is { } bundle)
        {
            // ToArray starts every request before the first wait. Without it the lazy Select would
            // begin each picture only after the one before it was done.
            foreach (LoadRequest<Texture> picture in bundle.Files.Select(bundle.LoadAsync<Texture>).ToArray())
                while (!picture.IsDone) yield return null;
        }

        // If the selection has moved on meanwhile, this routine ends without showing anything; the
        // tap that moved it has started its own.
        if (selectTabCellData == opened) SetupScreen();
    }

    private void SetupScreen()
    {
        screenChanger.SceneObject.SetActive(selectTabCellData is not null);
        screenInformation.SceneObject.SetActive(selectTabCellData is not null);
        screenChangeButton.SceneObject.SetActive(false);
        // The change button stays hidden until Show knows the page count. When Show fails, as with
        // a page missing from its bundle, the player is taken back a screen.
        if (selectTabCellData is { } tab && !Safely.Run(() => Show(tab))) Manager.BackUIScreen();
    }

    private void Show(GachaSelectTabViewData tab)
    {
        MasterGacha gacha = tab.MasterGacha;
        // Pages of all visited draws return to screenTmpRoot first, so none of the former banner
        // stays visible when the cells are set up.
        foreach (ScreenGachaUniqueContainer page in screenMap.Values.SelectMany(static pages => pages)) PutAway(page);
        if (!screenMap.TryGetValue(gacha.id, out ScreenGachaUniqueContainer[]? shown)) shown = screenMap[gacha.id] = BuildPages(tab.ScreenBundleName);
        screenInformation.SetUp(gacha);
        screenChanger.OnChangPageCell = static (cell, _) => ((GachaPageCell)cell).Play();
        screenChanger.Setup(null, (cell, page) => ((GachaPageCell)cell).Setup(shown[page]), shown.Length);
        screenChangeButton.SceneObject.SetActive(shown.Length > 1);
        GachaHeader.Refresh();
    }

    /// <summary>
    /// The result enters screenMap only after every page was built, so a failed draw is tried again
    /// on its next visit.
    /// </summary>
    private ScreenGachaUniqueContainer[] BuildPages(string bundle) => Array.ConvertAll(GachaAsset.Load(bundle).screens, name =>
    {
        Template template = AssetBundleUtility.LoadSceneNode(bundle, name) ?? throw new FileNotFoundException($"{bundle} has no {name}");
        var page = template.Create(screenTmpRoot).GetComponent<ScreenGachaUniqueContainer>()!;
        PutAway(page);
        return page;
    });

    private void PutAway(ScreenGachaUniqueContainer page)
    {
        page.SceneObject.SetActive(false);
        page.SceneObject.SetParent(screenTmpRoot, keepWorld: false);
    }

    /// <summary>
    /// The map is emptied along with the pages, or Show would later find destroyed ones under a
    /// known id.
    /// </summary>
    private void ForgetPages()
    {
        foreach (ScreenGachaUniqueContainer page in screenMap.Values.SelectMany(static pages => pages)) page.SceneObject.Destroy();
        screenMap.Clear();
        screenChanger.DestroyPage();
    }
}
