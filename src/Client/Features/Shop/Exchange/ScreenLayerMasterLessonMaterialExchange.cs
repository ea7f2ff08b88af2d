/*
 * Runs the exchange of heart pieces from the list to the result. InitializeScreenView builds the
 * offers of a page and fills the shelves. A click on a cell stores its offer and opens the confirm
 * dialog; OK sends the exchange to the server, and success shows the result and rebuilds the page.
 * The current page and the selected offer are the state that links these steps.
 */
namespace Velmo;

/// <summary>Mina's workshop: whoever brings pieces of hearts may take things home for them.</summary>
public sealed class ScreenLayerMasterLessonMaterialExchange : ScreenLayer
{
    private const string Workshop = "workshop_golden";

    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly CustomText itemCountText = null!;
    [Part] private readonly ListView shelves = null!;
    [Part] private readonly Shopkeeper mina = null!;
    private UIPartsTabListTextCell.TextViewData[] tabCellDataList = [];
    private ExchangeShopCell.ViewData[] itemList = [];
    /// <summary>
    /// Carries the offer from the click to OnClickDialogOK, whose callback takes no argument. It
    /// must be set before the dialog opens.
    /// </summary>
    private ExchangeShopCell.ViewData? cachedSelectedItemData;
    private PageType currentPage;

    public enum PageType
    {
        Piece = 0,
        Crystal = 1,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    public void OnClickMina() => mina.Speak("w-happy-point01", "face_wink", WordingManager.Get("MSG_MINA_BIRDS"));

    protected override void OnCreated()
    {
        base.OnCreated();
        // Hooked up before the first Fill, so that cells made by the list report their clicks
        // here.
        shelves.OnInstantiate = cell => ((ExchangeShopCell)cell).OnClick = OnClickCell;
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Workshop), Workshop);
        // Built only once; later initializations reuse the same array.
        if (tabCellDataList.Length == 0)
            tabCellDataList = [new((int)PageType.Piece, UserResourceFactory.GetResourceName(MasterMaterial.HEART_PIECE, UserResource.RESOURCE_TYPE_MATERIAL))];
        tabList.OnSelectCell = OnSelectCellTabList;
        tabList.Initialize(tabCellDataList, tabCellDataList[0]);
        InitializeScreenView(currentPage);
        mina.Come(() => mina.Speak("w-happy-wave01", "face_joy", WordingManager.Get("MSG_MINA_WELCOME")));
    }

    protected override void OnExited() => mina.Go();

    /// <summary>
    /// An unknown page is logged and gives null, which then matches only offers without a category.
    /// </summary>
    private static string? CategoryOf(PageType page)
    {
        switch (page)
        {
            case PageType.Piece: return MasterMaterialExchange.CATEGORY_PIECE;
            case PageType.Crystal: return MasterMaterialExchange.CATEGORY_CRYSTAL;
            default:
                LogUtility.LogError("PageTypeが存在しません.");
                return null;
        }
    }

    private void OnSelectCellTabList(UIPartsTabListCellBase.ViewData tab)
    {
        currentPage = (PageType)tab.Id;
        InitializeScreenView(currentPage);
    }

    private void InitializeScreenView(PageType page)
    {
        string? category = CategoryOf(page);
        // The array pairs each offer with the player's record as it is now, in order of seq. It
        // does not follow later changes, so it has to be built again after an exchange.
        itemList =
        [
            .. (MasterDataManager.Instance.GetMasterMaterialExchangeList() ?? []).Where(offer => offer.exchangeCategory == category).OrderBy(static offer => offer.seq)
                .Select(static offer => new ExchangeShopCell.ViewData(offer, UserDataManager.Instance.GetMaterialExchange(offer.id))),
        ];
        shelves.Fill(itemList, static (ExchangeShopCell cell, ExchangeShopCell.ViewData offer) => cell.Setup(offer));
        // Each rebuild returns the list to its first entry, after an exchange as well as on a
        // change of tab.
        shelves.SetContentFirstIndex(0);
        itemCountText.Content = $"{UserResourceFactory.GetHaveQuantity(MasterMaterial.HEART_PIECE, UserResource.RESOURCE_TYPE_MATERIAL):N0}";
    }

    private void OnClickCell(ExchangeShopCell cell)
    {
        cachedSelectedItemData = cell.Data;
        Manager.Show2ButtonDialog<MasterLessonMaterialExchangeConfirmDialog>(OnClickDialogOK)?.Setup(cell.Data!);
    }

    private void OnClickDialogOK()
    {
        // Kept in a local so that OnFinish shows the offer that was sent, even if the field
        // changes while the call runs.
        ExchangeShopCell.ViewData offer = cachedSelectedItemData!;
        APIExecutor.Instance.Execute(
            new PutUserMaterialExchangeAPI(offer.Master.id), OnFinish, null, AfterErrorDetectionType.Ok, AfterInterruptionType.Stay,
            showLoadingIndicator: true, enableExecutingTap: false);

        void OnFinish(APICore<EmptyRequest, SuiteUserCommonResponse> call)
        {
            // After any other end state there is no result dialog, and the shelves stay as they
            // are.
            if (call.CurrentState != APIState.SuccessComplete) return;
            Manager.Show1ButtonDialog<MaterialExchangeResultDialog>()?.Setup(offer.Box);
            // Fetches the user records again, so that remaining counts, sold-out marks and the
            // number of pieces reflect the exchange.
            InitializeScreenView(currentPage);
        }
    }
}
