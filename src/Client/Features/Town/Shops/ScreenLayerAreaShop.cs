/*
 * Lists what a shop sells and leads a purchase or upgrade from the cell to its result. A purchase
 * shrinks the stall away so that the town can show the new thing, and OnFinishPutAnimation brings
 * the stall back and then shows the result; an upgrade goes straight to the result. Closing the
 * result reads the shop anew and rebuilds the list. selectedCell and bought carry the deal across
 * these steps.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A stall with things for its area. What is bought here lands in its place before the player's eyes.</summary>
public sealed class ScreenLayerAreaShop : ScreenLayerAreaShopBase
{
    private const float StepTime = 0.2f, CellWidth = 292, LeastEdge = 36;

    [Part] private readonly UIPartsFillCover fillCover = null!;
    [Part] private readonly CustomText shopNameText = null!;
    private AreaShopCellViewData[] itemList = [];
    private AreaShopCell selectedCell = null!;
    /// <summary>
    /// Set together with selectedCell before Count or ShowResult runs, as both read it.
    /// </summary>
    private AreaShopCellViewData bought = null!;

    private static AreaController? Town => Manager.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)?.AreaController;

    /// <summary>The town has shown what was bought.</summary>
    public void OnFinishPutAnimation() => ShowContent(() => ShowResult("WORD_COMPLETE_PURCHASE"));

    protected override void OnCreated()
    {
        base.OnCreated();
        listView.OnInstantiate = cell => ((AreaShopCell)cell).OnPurchase = OnPurchaseItem;
        // Added to the delegate set above, so that both run for a new cell; a second plain
        // assignment would drop OnPurchase.
        listView.OnInstantiate += cell => ((AreaShopCell)cell).OnUpgrade = OnUpgradeItem;
    }

    protected override void OnBoot()
    {
        base.OnBoot();
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        fillCover.FillColor = ColorUtility.BLACK_ALPHA_0;
        // Without a shop the layer gets no name, no things and no tutorial.
        if (userShop is null)
        {
            LogUtility.LogError("userShop is null:{0}", shopId);
            return;
        }

        MasterShop? shop = MasterDataManager.Instance.GetMasterShop(shopId);
        shopNameText.Content = shop?.name ?? "";
        ShowItems();
        if (shop?.areaId == FacilityReleaseDialog.MarketArea) FacilityUtility.MarkFound(MasterTopic.TOPICTYPE_ATTRIBUTE_AREA_ITEM_SHOP);
        // A missing area matches neither case, so no slide appears.
        switch (MasterDataManager.Instance.GetMasterArea(shop?.areaId ?? 0)?.areaType)
        {
            case MasterArea.AREA_TYPE_SPIRIT: TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.AREA_SHOP_VELMO); break;
            case MasterArea.AREA_TYPE_REAL: TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.AREA_SHOP_SCHOOL); break;
        }
    }

    protected override void OnScreenStart()
    {
        base.OnScreenStart();
        if (Town is { } town) town.HasSigns = false; // Home shows them again.
        Cover(ColorUtility.BLACK_ALPHA_HALF);
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        Cover(ColorUtility.BLACK_ALPHA_0);
    }

    private void ShowItems()
    {
        itemList = userShop is null ? [] : AreaShopCellViewData.ListFrom(userShop);

        // Few things lie in the middle of the stall.
        float width = itemList.Length * (CellWidth + listView.HorizontalSpacing) - listView.HorizontalSpacing;
        // Half of the free width goes to either side, but never less than 36: a list 1400 wide
        // whose things take 916 gets edges of 242.
        float edge = MathF.Max(LeastEdge, (((RectTransform)listView.Transform).Rect.Width - width) / 2);
        listView.Padding = listView.Padding with { Left = edge, Right = edge };
        listView.Fill(itemList, static (AreaShopCell cell, AreaShopCellViewData item) => cell.Setup(item), isSnap: false);
    }

    private void OnPurchaseItem(AreaShopCell cell)
    {
        (selectedCell, bought) = (cell, cell.Data);
        CloseContent();
        Count(AdjustManager.EVENT_PURCHASE_AREAITEM);
        // The town plays its animation if it shows the area that the thing belongs to; otherwise
        // there is nothing to watch and the stall comes straight back.
        if (Town is { } town && town.CurrentAreaId == bought.MasterAreaItem.areaId) town.OnStartAreaItemPutAnimation(bought.MasterAreaItem);
        else OnFinishPutAnimation();
    }

    private void OnUpgradeItem(AreaShopCell cell)
    {
        (selectedCell, bought) = (cell, cell.Data);
        ShowResult("WORD_COMPLETE_LEVELUP");
        Count(AdjustManager.EVENT_LEVELUP_AREAITEM);
    }

    private void Count(string what)
    {
        SoundManager.Instance.PlaySEOneShot("SE_BUY");
        // The invariant culture keeps the id the same text whatever the device's language.
        AdjustManager.Instance.TrackEvent(what, AdjustManager.KEY_SHOP_ITEM_ID, bought.MasterShopItem.id.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Makes room for the town.</summary>
    private void CloseContent()
    {
        contentRoot.ScaleTo(0, StepTime);
        Cover(ColorUtility.BLACK_ALPHA_0);
    }

    private void ShowContent(Action onFinish)
    {
        // The callback waits for the end of the scaling, so the result opens over a stall at full
        // size.
        contentRoot.ScaleTo(1, StepTime).OnFinish(onFinish);
        Cover(ColorUtility.BLACK_ALPHA_HALF);
    }

    private void Cover(Color color) => fillCover.Fader.Play(color, 0, StepTime, null);

    private void ShowResult(string title) =>
        Manager.Show1ButtonDialog<AreaShopResultDialog>(title, "", "", OnFinishedResult, DialogSize.Manual)?.SetupAreaItem(bought, selectedCell.ImageTexture);

    /// <summary>What comes next is offered. The list stays where it is.</summary>
    private void OnFinishedResult()
    {
        // Fetched again so that ShowItems lists the shop as the user data hold it now, with the
        // next level on offer.
        userShop = UserDataManager.Instance.GetShop(shopId);
        ShowItems();
        ScreenLayerInsertNoti.Tell();
    }
}
