/*
 * Runs the shop in two steps, the list of designs and then the colours of the chosen one, while
 * the character viewer wears what is selected. OnBoot settles the character and unit;
 * OnInitComponent loads the read history before Refresh builds the offers, because the new marks
 * depend on it. The selected design and colour are shared state: Select sets the design and clears
 * the colour, SelectColor sets the colour, and Tried reads both for the viewer. A purchase passes
 * through the detail dialog to OnFinishPurchase, which rebuilds the data and asks whether to wear
 * the outfit.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The tailor's shop. Whoever comes along tries on what is offered, buys it in a colour, and can keep it on.</summary>
public sealed class ScreenLayerCostumeShop : ScreenLayerFittingBase
{
    [Part] private readonly ListView listView = null!;
    [Part] private readonly SceneObject noneInfo = null!;
    [Part] private readonly CustomText coinText = null!;
    [Part] private readonly SceneObject unitRoot = null!;
    [Part] private readonly UnitLogoLoader unitLogo = null!;
    [Part] private readonly UIPartsCostumeUnitChanger unitChanger = null!;
    private List<CostumeShopCell.ViewData> shopItemViewList = [];
    private CostumeShopCell.ViewData? selectedCellData;
    private CostumeShopColorCell.ViewData? selectedColorCellData;
    private ReadHistoryData readHistory = null!;

    /// <summary>What the player has come for; 0 for anything.</summary>
    private int wantedCostumeId;

    protected override ListView DesignList => listView;

    protected override bool HasDesign => selectedCellData is not null;

    /// <summary>
    /// With no colour chosen the comparison is with null and gives false, as it does for a locked
    /// or an owned colour.
    /// </summary>
    protected override bool CanDecide => selectedColorCellData?.Status == SaleStatus.sale;

    /// <summary>Who is dressed. A guest of all units begins among those of the first.</summary>
    public void Setup(MasterGameCharacter character)
    {
        bool isGuest = CostumeUtility.IsChangeableUnit(character);
        Dress(character, isGuest ? UnitType.vokari : character.UnitType);
        unitRoot.SetActive(isGuest);
        unitLogo.Show(SelectUnitType);
        unitChanger.Setup(SelectUnitType);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        unitChanger.OnChangeUnitType = OnChangeUnitType;
        // The callback is attached when the list creates a cell, so filling the cell again with
        // other data does not touch it.
        listView.OnInstantiate = cell => ((CostumeShopCell)cell).OnClickItem = OnClickItem;
        colorListView.OnInstantiate = cell => ((CostumeShopColorCell)cell).OnClickItem = OnClickColorItem;
    }

    protected override void OnBoot()
    {
        base.OnBoot();
        // Boot data may be a Wish or a bare character id, which is what the character selection
        // hands over. The bare id becomes a Wish for costume 0.
        Wish wish = Manager.GetBootData<Wish>() ?? new Wish(Manager.GetBootData<int>(), 0);
        wantedCostumeId = wish.Costume3dId;
        // Nobody hands anything over on the way back from another screen: the same person stands there, in the same unit.
        MasterGameCharacter? wanted = Master.GetMasterGameCharacter(wish.CharacterId);
        // Setup is skipped only when no character is found for the wish and one is already
        // standing there. On a first visit without a known id, character 1 is used.
        if (wanted is not null || MasterCharacter is null) Setup(wanted ?? Master.GetMasterGameCharacter(1)!);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        readHistory = ReadHistoryData.LoadFromStorage();
        Refresh();
        // FindIndex gives -1 when no design has the wanted part, and Max turns that into 0, the
        // first design. With no offers at all, ElementAtOrDefault then gives null and nothing is
        // selected.
        int wanted = Math.Max(0, shopItemViewList.FindIndex(it => it.Colors.Exists(color => color.Has(wantedCostumeId))));
        Select(shopItemViewList.ElementAtOrDefault(wanted));
        // The cells copy IsSelected from their data when they are filled, so the selection has to
        // be made before this.
        ShowDesigns();
        listView.SetContentFirstIndex(wanted, snapSkip: true);
        ShowStep(StepType.CostumeSelect);
    }

    protected override void OnFinishStartAnimation() => DressAnew();

    /// <summary>Whatever lay there is new no more.</summary>
    protected override void OnWillExit()
    {
        // The groups join the history on the way out and not when they are shown. A Refresh after
        // a purchase therefore still marks the unseen ones as new, unless they are sold out.
        readHistory.Costume3dShopItemGroupIds!.UnionWith(shopItemViewList.Select(static it => it.CostumeShopItem.groupId));
        ReadHistoryData.SaveToStorage(readHistory);
        base.OnWillExit();
    }

    protected override void ShowColors()
    {
        // A design must be selected by now; it has at least one colour, since TailorOffers makes a
        // group only to add a colour to it. The colour is chosen before the cells are filled
        // because they copy its mark.
        SelectColor(selectedCellData!.Colors[0]);
        FillColors();
        TryOn();
    }

    protected override void LeaveColors()
    {
        // Selecting the same design again drops the chosen colour, so TryOn goes back to the
        // design's first colour.
        Select(selectedCellData);
        ShowStep(StepType.CostumeSelect);
        TryOn();
    }

    protected override void Decide()
    {
        // The colour is held in a local, so the callback gets the very offer the dialog showed,
        // whatever the field holds by then.
        CostumeShopColorCell.ViewData wanted = selectedColorCellData!;
        Manager.Show2ButtonDialog<CostumeShopDetailDialog>(() => OnFinishPurchase(wanted))?.Setup(wanted);
    }

    private void OnClickItem(CostumeShopCell chosen)
    {
        if (chosen.Data == selectedCellData) return;
        Select(chosen.Data);
        // Select has marked the data, but cells already on show have copied the old marks and are
        // updated here without filling the list again.
        listView.OnExcuteAllCell((cell, _) => ((CostumeShopCell)cell).IsSelected = cell == chosen);
        TryOn();
    }

    private void OnClickColorItem(CostumeShopColorCell chosen)
    {
        if (chosen.Data == selectedColorCellData) return;
        SelectColor(chosen.Data);
        colorListView.OnExcuteAllCell((cell, _) => ((CostumeShopColorCell)cell).IsSelected = cell == chosen);
        ShowWhatCanBeDone();
        TryOn();
    }

    private void OnChangeUnitType(UnitType unit)
    {
        if (unit == SelectUnitType) return;
        Dress(MasterCharacter, unit);
        unitLogo.Show(unit);
        TellWho();
        DressAnew();
    }

    /// <summary>It is the player's. The next question is whether it is put on.</summary>
    private void OnFinishPurchase(CostumeShopColorCell.ViewData bought)
    {
        Manager.OnBackUIScreenOverride = null;
        // Both callbacks end in OnFinishResultOK, the first by way of the dialog that ShowWorn
        // opens.
        Manager.Show2ButtonDialog<CostumeShopWearDialog>(() => ShowWorn(bought), OnFinishResultOK)?.Setup(bought, SelectUnitType);
        // Refresh replaces all view data with new objects, so the design and the colour must be
        // found again by item id. The old objects would match nothing in the new lists and would
        // keep the status from before the purchase.
        Refresh();
        Select(shopItemViewList.Find(it => it.CostumeShopItem.id == selectedCellData!.CostumeShopItem.id));
        ShowDesigns();
        // When the offer is no longer there, Find gives null and SelectColor clears the colour.
        SelectColor(selectedCellData?.Colors.Find(it => it.CostumeShopItem.id == bought.CostumeShopItem.id));
        FillColors();
        ShowWhatCanBeDone();
        AdjustManager.Instance.TrackEvent(
            AdjustManager.EVENT_PURCHASE_COSTUME, AdjustManager.KEY_SHOP_ITEM_ID, bought.CostumeShopItem.id.ToString(CultureInfo.InvariantCulture));
    }

    private void ShowWorn(CostumeShopColorCell.ViewData bought) =>
        Manager.Show1ButtonDialog<CostumeShopWearResultDialog>(OnFinishResultOK)?.Setup(bought, SelectUnitType);

    /// <summary>What was bought is kept on until something else is tried.</summary>
    private void OnFinishResultOK()
    {
        // Outside the colour step there is nothing to leave, so a further call does nothing.
        if (ScreenStepType != StepType.ColorSelect) return;
        Select(selectedCellData);
        ShowStep(StepType.CostumeSelect);
        ScreenLayerInsertNoti.Tell();
    }

    /// <summary>Reads again what there is, and what of it the player has.</summary>
    private void Refresh()
    {
        coinText.SetWordingText("MSG_YOUR_COINS", UserDataManager.Instance.information?.userGamedata?.coin ?? 0);
        shopItemViewList = TailorOffers.For(MasterCharacter);
        // Newness belongs to the group and not to a single colour. A locked design can be new, a
        // fully owned one cannot.
        foreach (CostumeShopCell.ViewData group in shopItemViewList) group.IsNew = group.Status != SaleStatus.sold_out && !readHistory.Costume3dShopItemGroupIds!.Contains(group.CostumeShopItem.groupId);
        noneInfo.SetActive(shopItemViewList.Count == 0);
    }

    private void ShowDesigns() => listView.Fill(shopItemViewList, (CostumeShopCell cell, CostumeShopCell.ViewData group) => cell.Setup(group, newIconMasterTween), isSnap: false);

    private void FillColors() => colorListView.Fill(selectedCellData?.Colors ?? [], static (CostumeShopColorCell cell, CostumeShopColorCell.ViewData color) => cell.Setup(color));

    /// <summary>
    /// Null clears the selection and takes the mark from every design.
    /// </summary>
    private void Select(CostumeShopCell.ViewData? group)
    {
        (selectedCellData, selectedColorCellData) = (group, null);
        foreach (CostumeShopCell.ViewData each in shopItemViewList) each.IsSelected = each == group;
        ShowName();
    }

    private void SelectColor(CostumeShopColorCell.ViewData? color)
    {
        selectedColorCellData = color;
        // The index counts within the design, so its third colour gives 2, and -1 stands for no
        // colour.
        selectedCellData?.SelectColors(color is null ? -1 : selectedCellData.Colors.IndexOf(color));
        ShowName();
    }

    /// <summary>
    /// The chosen colour's own item names the outfit; without one the design's first item does.
    /// </summary>
    private void ShowName() =>
        ShowName((selectedColorCellData?.CostumeShopItem ?? selectedCellData?.CostumeShopItem)?.name, selectedCellData?.Colors.Select(static color => color.Costume3DMain) ?? []);

    private void TryOn()
    {
        (MasterCostume3D? head, MasterCostume3D? body) = Tried();
        // An offer with only a body changes the body and keeps the head from Worn, and the other
        // way round.
        characterViewer.ChangeConstumeParts(SelectUnitType, head ?? Master.GetMasterCostume3D(Worn.Head), body ?? Master.GetMasterCostume3D(Worn.Body));
    }

    /// <summary>In another unit nothing of the old clothes is left.</summary>
    private void DressAnew()
    {
        (MasterCostume3D? head, MasterCostume3D? body) = Tried();
        // Passes ids together with the character and unit to set up the whole costume, where TryOn
        // only exchanges parts.
        characterViewer.SetupCurrentEquipCostume(MasterCharacter.id, Unit, body?.id ?? Worn.Body, head?.id ?? Worn.Head);
    }

    /// <summary>A part that is not on offer stays as it is worn.</summary>
    private (MasterCostume3D? Head, MasterCostume3D? Body) Tried() => selectedColorCellData is { } color
        ? (color.Costume3DHead, color.Costume3DBody)
        : (selectedCellData?.Costume3DHead, selectedCellData?.Costume3DBody);

    /// <summary>For whom and for what somebody comes from elsewhere.</summary>
    /// <param name="Costume3dId">One part of it, in any colour.</param>
    public sealed record Wish(int CharacterId, int Costume3dId);
}
