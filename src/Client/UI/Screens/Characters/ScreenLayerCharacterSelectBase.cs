using LogoViewData = Velmo.UI.UIPartsTabListUnitLogoCell.LogoViewData;

namespace Velmo;

/// <summary>
/// The base of every screen on which a character is chosen: a tab for each unit, and its people side by side. A screen builds it into its
/// template with <c>&lt;CharacterSelect/&gt;</c>, names its cells there, and calls <see cref="CreateScreen"/> when a tab is selected.
/// </summary>
public abstract class ScreenLayerCharacterSelectBase : ScreenLayer
{
    private const float BandTime = 0.2f, HintMargin = 60, HintWidth = 800;

    /// <summary>By how much the tabs stand above the middle.</summary>
    private const float TabsLifted = 20;

    /// <summary>As many as this stand close together, in small cells.</summary>
    private const int LargeUnit = 5;

    private const float Close = 6, Wide = 80;

    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly RectTransform fillBack = null!;
    [Part] private readonly HorizontalLayout characterRoot = null!;
    [Part] private readonly SceneObject backyard = null!;
    [Part] private readonly CustomText messageText = null!;
    [Part] private readonly RectTransform messageBackground = null!;
    private readonly LogoViewData[] tabs = [.. UnitTabs.Order.Select(static (unit, index) => new LogoViewData(index, unit, ""))];
    private readonly Dictionary<int, CharacterSelectCellBase> cells = [];
    private readonly List<CharacterSelectCellBase> currentCells = [];
    private LogoViewData? currentTab;
    private Func<int, bool> hasNews = static _ => false;
    private Vector2 fillBackBasePos;

    /// <summary>Cells of a unit of more than four.</summary>
    public Template CharacterPrefabS { get; set; } = null!;

    public Template CharacterPrefabM { get; set; } = null!;

    /// <summary>Which tab is selected. Set before the screen comes back, it chooses one.</summary>
    public int CurrentTabIndex { get; set; }

    protected IReadOnlyList<LogoViewData> Tabs => tabs;

    /// <summary>The people of the selected tab, from left to right.</summary>
    protected IReadOnlyList<CharacterSelectCellBase> CurrentCells => currentCells;

    private static float ContentWidth => ScreenManager.Instance.ContentSize.X;

    protected override void OnCreated()
    {
        base.OnCreated();
        fillBackBasePos = fillBack.AnchoredPosition;
    }

    protected override void OnInitComponent()
    {
        CreateTabs();
        fillBack.AnchoredPosition = fillBackBasePos;
        GrowWithHint();
    }

    protected override void OnScreenStart()
    {
        fillBack.Size = fillBack.Size with { X = 0 };
        fillBack.ResizeTo(fillBack.Size with { X = ContentWidth }, BandTime);
    }

    protected override void OnExitStart() => fillBack.MoveAnchoredTo(fillBackBasePos with { X = ContentWidth }, BandTime);

    protected override void OnExited()
    {
        foreach (CharacterSelectCellBase cell in cells.Values) cell.SceneObject.Destroy();
        cells.Clear();
        currentCells.Clear();
        AssetManager.Instance.Dispose(AssetBundleNames.CHARACTER_SELECT_IMAGE_BUNDLE_NAME, true);
    }

    /// <summary>Shows the people of a tab: call <see cref="CreateScreen"/> after the base.</summary>
    protected virtual void OnSelectedTab(UIPartsTabListCellBase.ViewData tab)
    {
        currentTab = tab as LogoViewData;
        CurrentTabIndex = tab.Id;
    }

    /// <summary>Lets the people of a tab come in. Those who were here before are as they were left.</summary>
    protected virtual void CreateScreen(UIPartsTabListCellBase.ViewData tab, Action<CharacterSelectCellBase> onClickCell)
    {
        MasterGameCharacter[] people = tab is LogoViewData { UnitType: var unit } ? GetUnitCharacters(unit) : [];
        foreach (CharacterSelectCellBase cell in cells.Values) cell.SceneObject.SetParent(backyard, false);
        currentCells.Clear();
        for (int i = 0; i < people.Length; i++)
        {
            if (cells.TryGetValue(people[i].id, out CharacterSelectCellBase? cell)) cell.SceneObject.SetParent(characterRoot.SceneObject, false);
            else cells[people[i].id] = cell = CreateCell(people[i], i, people.Length < LargeUnit ? CharacterPrefabM : CharacterPrefabS, onClickCell);
            currentCells.Add(cell);
        }

        PlaceSideBySide(people.Length < LargeUnit ? Wide : Close);
        foreach (CharacterSelectCellBase cell in currentCells) cell.StartAnimation();
        MarkCells();
    }

    /// <summary>Marks people for whom there is something new, and the tabs of their units, until it is called again.</summary>
    /// <param name="hasNews">Asked with the id of a character.</param>
    protected void MarkNews(Func<int, bool> hasNews)
    {
        this.hasNews = hasNews;
        foreach (LogoViewData tab in tabs) tab.cell?.IsShowBadge = GetUnitCharacters(tab.UnitType).Any(person => hasNews(person.id));
        MarkCells();
    }

    /// <summary>The chosen one grows, all others leave.</summary>
    protected void EndAnimation(CharacterSelectCellBase chosen)
    {
        foreach (CharacterSelectCellBase cell in currentCells)
        {
            if (cell == chosen) cell.EndAnimationForSelect();
            else cell.EndAnimation();
        }
    }

    protected static MasterGameCharacter[] GetUnitCharacters(UnitType unit) =>
    [
        .. (MasterDataManager.Instance.GetMasterGameCharacterMap()?.Values ?? Enumerable.Empty<MasterGameCharacter>())
            .Where(character => character.UnitType == unit).OrderBy(static character => character.id),
    ];

    private void MarkCells()
    {
        foreach (CharacterSelectCellBase cell in currentCells) cell.IsNew = hasNews(cell.MasterCharacter.id);
    }

    private void GrowWithHint()
    {
        messageText.SetWordingText(messageText.WordingKey); // It would show it in the next frame only.
        messageBackground.Size = messageBackground.Size with { X = Math.Max(HintWidth, messageText.PreferredWidth + HintMargin) };
    }

    /// <summary>They are kept with the screen, and so is the one that is selected.</summary>
    private void CreateTabs()
    {
        if (currentTab is null)
        {
            tabList.SetupMiddleAlign(tabs.Length);
            tabList.ListView.Padding = tabList.ListView.Padding with { Top = tabList.ListView.Padding.Top - TabsLifted };
            tabList.OnSelectCell = OnSelectedTab;
        }

        currentTab = tabs[CurrentTabIndex];
        tabList.Initialize(tabs, currentTab);
        OnSelectedTab(currentTab);
    }

    private CharacterSelectCellBase CreateCell(MasterGameCharacter character, int index, Template template, Action<CharacterSelectCellBase> onClick)
    {
        SceneObject made = template.Create(characterRoot.SceneObject);
        made.Name = $"character{character.id}";
        CharacterSelectCellBase cell = made.GetComponent<CharacterSelectCellBase>()!;
        cell.Setup(character, index);
        cell.OnClick = onClick;
        return cell;
    }

    /// <summary>Once, so that they can move freely afterwards.</summary>
    private void PlaceSideBySide(float edge)
    {
        characterRoot.Enabled = true;
        characterRoot.Padding = new Padding(edge, edge, 0, 0);
        characterRoot.Rebuild();
        characterRoot.Enabled = false;
    }
}
