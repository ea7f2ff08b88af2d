/*
 * Runs the wardrobe on two pages, body and head, each with its own list, selection and tried-on
 * colour. Booting settles the character and unit, then Gather sorts the costumes onto the pages
 * over several frames before the screen reports itself ready. Refresh brings in what is worn and
 * what was seen, and ShowLists redraws from that. currentPage decides which list, name and colours
 * the base class works with, so it has to change before anything that reads it. A tap only dresses
 * the model; the choice is sent when a colour is decided.
 */
using System.Collections;

namespace Velmo;

/// <summary>
/// The wardrobe of one singer in one unit. First a design is chosen, then its colour. Whoever stands there tries everything on, and keeps what they have on then.
/// </summary>
public sealed partial class ScreenLayerLiveCostumeSelect : ScreenLayerFittingBase
{
    private const int CostumesInAFrame = 512;

    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly SceneObject tabBody = null!;
    [Part] private readonly SceneObject tabHead = null!;
    [Part] private readonly ListView listViewBody = null!;
    [Part] private readonly ListView listViewHead = null!;
    [Part] private readonly CostumeSelectMVSettings mvSettings = null!;
    [Part] private readonly UIPartsSortOder sortOrder = null!;
    [Part] private readonly UIPartsSortFilterButton sortFilterButton = null!;

    private WardrobePage body = null!, head = null!, currentPage = null!;
    private CostumeSortKey sortKey;
    private BootData? boot;

    /// <summary>
    /// Follows the open tab, so the arrow keys walk the list that is seen.
    /// </summary>
    protected override ListView DesignList => currentPage == body ? listViewBody : listViewHead;

    public void OnClickSortFilter()
    {
        // Assigned null first because the callback below names the variable before the call that
        // fills it has returned.
        CostumeSelectSortDialog? dialog = null;
        dialog = Manager.Show2ButtonDialog<CostumeSelectSortDialog>(() =>
        {
            // Choosing the same order again leaves the lists as they are.
            if (sortFilterButton.TextKey == dialog!.SortWord) return;
            (sortKey, sortFilterButton.TextKey) = (dialog.Sort, dialog.SortWord);
            ShowLists();
        });
        dialog?.Setup(sortKey);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (body, head) = (new WardrobePage(listViewBody, MasterCostume3D.PART_TYPE_BODY), new WardrobePage(listViewHead, MasterCostume3D.PART_TYPE_HEAD));
        currentPage = body;
        // Each list ties its cells to its own page, so a tap never depends on currentPage.
        listViewBody.OnInstantiate = cell => ((CostumeSelectCell)cell).OnClick = it => TryOn(body, it);
        listViewHead.OnInstantiate = cell => ((CostumeSelectCell)cell).OnClick = it => TryOn(head, it);
        colorListView.OnInstantiate = cell => ((ChangeLiveCostumeColorCell)cell).OnClick = OnClickColorItem;
        tabGroup.OnSelectedIndexChanged += OnTabSelectIndexChanged;
    }

    protected override void OnBoot()
    {
        base.OnBoot();
        // Nobody hands anything over on the way back from another screen.
        boot = Manager.GetBootData<BootData>() ?? boot;
        MasterGameCharacter character = Master.GetMasterGameCharacter(boot?.CharacterId ?? 0) ?? Master.GetMasterGameCharacter(1)!;
        // A boot record without a unit, or none at all, falls back to the character's own unit.
        Dress(character, boot is { UnitType: not UnitType.none } ? boot.UnitType : character.UnitType);
        mvSettings.SceneObject.SetActive(CostumeUtility.IsChangeableUnit(character));
        mvSettings.Setup(character, SelectUnitType);
        StartRoutine(Gather());
    }

    protected override void OnInitComponent()
    {
        (sortKey, sortFilterButton.TextKey) = (CostumeSortKey.Default, "WORD_DEFAULT");
        sortOrder.Setup(SortOrderBy.Asc, _ => ShowLists());
        sortFilterButton.Setup(OnClickSortFilter);
        Refresh();
        // Set before the tab, so that a change to index 0 counts as no switch and marks nothing as
        // seen.
        currentPage = body;
        tabGroup.InitializeSelectIndex(0);
        ShowStep(StepType.CostumeSelect);
    }

    protected override void OnFinishStartAnimation() => characterViewer.SetupCurrentEquipCostume(MasterCharacter.id, Unit, Worn.Body, Worn.Head);

    protected override void OnWillExit()
    {
        // Leaving the screen counts the open page as seen, just as leaving its tab does.
        MarkSeen();
        base.OnWillExit();
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        mvSettings.Submit();
    }

    /// <summary>Everything that was made for this singer in this unit.</summary>
    private IEnumerator Gather()
    {
        // Emptied first, since a return to this screen boots it again and would add each costume
        // twice.
        body.Clear();
        head.Clear();
        int walked = 0;
        foreach (MasterCostume3D costume in Master.GetMasterCostume3DMap()!.Values.OrderBy(static it => it.costume3dGroupId).ThenBy(static it => it.seq))
        {
            // Whatever is not a body part goes to the head page.
            if (costume.characterId == MasterCharacter.id && Master.GetMasterCostume3DModel(costume.id, Unit) is not null)
                (costume.partType == MasterCostume3D.PART_TYPE_BODY ? body : head).Add(costume);
            if (++walked % CostumesInAFrame == 0) yield return null;
        }

        // Reported only now, when both pages are complete.
        ScreenBootDone();
    }

    /// <summary>
    /// Reads worn parts and history afresh, so it also serves after a change of clothes or a
    /// dropped colour.
    /// </summary>
    private void Refresh()
    {
        HashSet<int> seen = ReadHistoryData.LoadFromStorage().Costume3dIds!;
        body.Refresh(Worn.Body, seen);
        head.Refresh(Worn.Head, seen);
        ShowLists();
    }

    /// <summary>
    /// Redraws both pages, not just the open one, because the mark on each tab comes from its
    /// page's HasNew.
    /// </summary>
    private void ShowLists()
    {
        body.Show(sortKey, sortOrder.SortOrderBy, newIconMasterTween);
        head.Show(sortKey, sortOrder.SortOrderBy, newIconMasterTween);
        tabBody.SetActive(body.HasNew);
        tabHead.SetActive(head.HasNew);
        ShowName();
    }

    private void OnTabSelectIndexChanged(int index)
    {
        WardrobePage next = index == 0 ? body : head;
        if (next != currentPage)
        {
            // Has to come before currentPage changes, as it marks the page being left; the redraw
            // then takes its marks away.
            MarkSeen();
            ShowLists();
        }

        currentPage = next;
        listViewBody.SceneObject.SetActive(next == body);
        listViewHead.SceneObject.SetActive(next == head);
        ShowName();
        ShowStep(StepType.CostumeSelect);
    }

    private void MarkSeen()
    {
        ReadHistoryData history = ReadHistoryData.LoadFromStorage();
        // The page gets the history's own set, so what it adds there is what the next line stores.
        currentPage.MarkSeen(history.Costume3dIds!);
        ReadHistoryData.SaveToStorage(history);
    }

    private void TryOn(WardrobePage page, CostumeSelectCell cell)
    {
        if (cell.IsLock) return;
        page.Select(cell);
        ShowName();
        characterViewer.ChangeConstumeParts(SelectUnitType, cell.Data.SelectCostume!);
    }

    /// <summary>
    /// The tried-on colour names the outfit first, then the selected design; with neither, the name
    /// is empty and no drops are shown.
    /// </summary>
    private void ShowName() =>
        ShowName((currentPage.Color?.MasterData ?? currentPage.Selected?.SelectCostume)?.name, currentPage.Selected?.Colors.Select(static color => color.MasterData) ?? []);

    /// <param name="UnitType">Whose costume of a guest it is.</param>
    public sealed record BootData(int CharacterId, UnitType UnitType);
}
