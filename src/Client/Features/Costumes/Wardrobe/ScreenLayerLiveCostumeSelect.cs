using System.Collections;

namespace Velmo;

/// <summary>
/// The wardrobe of one singer in one unit. First a design is chosen, then its colour; only that is kept. Whoever stands there tries everything on.
/// </summary>
public sealed partial class ScreenLayerLiveCostumeSelect : ScreenLayer
{
    private const int CostumesInAFrame = 512;

    [Part] private readonly UIParts3DCharacterViewer characterViewer = null!;
    [Part] private readonly RectTransform extentionColliderParent = null!;
    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly SceneObject tabBody = null!;
    [Part] private readonly SceneObject tabHead = null!;
    [Part] private readonly ListView listViewBody = null!;
    [Part] private readonly ListView listViewHead = null!;
    [Part] private readonly TweenRotation newIconMasterTween = null!;
    [Part] private readonly CustomText costumeNameText = null!;
    [Part] private readonly CostumeSelectMVSettings mvSettings = null!;
    [Part] private readonly UIPartsSortOder sortOrder = null!;
    [Part] private readonly UIPartsSortFilterButton sortFilterButton = null!;

    private WardrobePage body = null!, head = null!, currentPage = null!;
    private MasterGameCharacter? masterCharacter;
    private UnitType selectUnitType;
    private CostumeSortKey sortKey;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static MasterDataManager Master => MasterDataManager.Instance;

    private string Unit => selectUnitType.ToString();

    /// <summary>What is worn; without a record of it, what everybody has.</summary>
    private (int Head, int Body) Worn => UserDataManager.Instance.GetCharacterCostume3D(masterCharacter!.id, Unit) is { } worn
        ? (worn.headCostume3dId, worn.bodyCostume3dId)
        : (CostumeUtility.GetDefaultCostumeId(masterCharacter.id, MasterCostume3D.PART_TYPE_HEAD, Unit), CostumeUtility.GetDefaultCostumeId(masterCharacter.id, MasterCostume3D.PART_TYPE_BODY, Unit));

    public void OnClickSortFilter()
    {
        CostumeSelectSortDialog? dialog = null;
        dialog = Manager.Show2ButtonDialog<CostumeSelectSortDialog>(() =>
        {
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
        listViewBody.OnInstantiate = cell => ((CostumeSelectCell)cell).OnClick = it => TryOn(body, it);
        listViewHead.OnInstantiate = cell => ((CostumeSelectCell)cell).OnClick = it => TryOn(head, it);
        colorListView.OnInstantiate = cell => ((ChangeLiveCostumeColorCell)cell).OnClick = OnClickColorItem;
        tabGroup.OnSelectedIndexChanged += OnTabSelectIndexChanged;
        characterViewer.SetupExtentionColliderParent(extentionColliderParent);
    }

    protected override void OnBoot()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        if (Manager.BootArgObject is BootData boot) (masterCharacter, selectUnitType) = (Master.GetMasterGameCharacter(boot.CharacterId), boot.UnitType);
        masterCharacter ??= Master.GetMasterGameCharacter(1)!;
        if (selectUnitType == UnitType.none) selectUnitType = masterCharacter.UnitType;
        characterViewer.Initialize();
        MasterGameCharacterUnit? look = Master.GetMasterGameCharacterUnit(masterCharacter.id, selectUnitType);
        bool isFirst = true;
        characterViewer.OnChangeModel = studio =>
        {
            if (isFirst) studio.Zoom(1);
            isFirst = false;
            if (look is not null) studio.PlayMotion(look, Model3dMotionType.Costume, resetSpringBone: true);
        };
        mvSettings.SceneObject.SetActive(CostumeUtility.IsChangeableUnit(masterCharacter));
        mvSettings.Setup(masterCharacter, selectUnitType);
        StartRoutine(Gather());
    }

    protected override void OnInitComponent()
    {
        (sortKey, sortFilterButton.TextKey) = (CostumeSortKey.Default, "WORD_DEFAULT");
        sortOrder.Setup(SortOrderBy.Asc, _ => ShowLists());
        sortFilterButton.Setup(OnClickSortFilter);
        Refresh();
        currentPage = body;
        tabGroup.InitializeSelectIndex(0);
        ShowStep(StepType.CostumeSelect);
    }

    protected override void OnFinishStartAnimation()
    {
        base.OnFinishStartAnimation();
        characterViewer.SetupCurrentEquipCostume(masterCharacter!.id, Unit, Worn.Body, Worn.Head);
    }

    protected override void OnWillExit()
    {
        Manager.OnBackUIScreenOverride = null;
        MarkSeen();
        base.OnWillExit();
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        mvSettings.Submit();
    }

    protected override void OnExited() => characterViewer.Destroy();

    /// <summary>Everything that was made for this singer in this unit.</summary>
    private IEnumerator Gather()
    {
        body.Clear();
        head.Clear();
        int walked = 0;
        foreach (MasterCostume3D costume in Master.GetMasterCostume3DMap()!.Values.OrderBy(static it => it.costume3dGroupId).ThenBy(static it => it.seq))
        {
            if (costume.characterId == masterCharacter!.id && Master.GetMasterCostume3DModel(costume.id, Unit) is not null)
                (costume.partType == MasterCostume3D.PART_TYPE_BODY ? body : head).Add(costume);
            if (++walked % CostumesInAFrame == 0) yield return null;
        }

        ScreenBootDone();
    }

    private void Refresh()
    {
        HashSet<int> seen = ReadHistoryData.LoadFromStorage().Costume3dIds!;
        body.Refresh(Worn.Body, seen);
        head.Refresh(Worn.Head, seen);
        ShowLists();
    }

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
        currentPage.MarkSeen(history.Costume3dIds!);
        ReadHistoryData.SaveToStorage(history);
    }

    private void TryOn(WardrobePage page, CostumeSelectCell cell)
    {
        if (cell.IsLock) return;
        page.Select(cell);
        ShowName();
        characterViewer.ChangeConstumeParts(selectUnitType, cell.Data.SelectCostume!);
    }

    private void ShowName() => costumeNameText.Content = (currentPage.Color?.MasterData ?? currentPage.Selected?.SelectCostume)?.name ?? "";

    /// <param name="UnitType">Whose costume of a guest it is.</param>
    public sealed record BootData(int CharacterId, UnitType UnitType);
}
