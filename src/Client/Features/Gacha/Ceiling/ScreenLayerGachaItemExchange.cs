/*
 * Lists what the ceiling items of the open draws can buy, one tab per exchange list. CreateData
 * builds the tabs and picks one; OnInitComponent then sets up the header, downloads the pictures
 * and only afterwards fills the tabs and the list. From then on selectTabCellData is the state
 * that counts: a tap on a tab replaces it, and ShowExchange redraws from it, also after a finished
 * exchange.
 */
namespace Velmo;

/// <summary>The cards that a draw's ceiling items buy.</summary>
public sealed partial class ScreenLayerGachaItemExchange : ScreenLayer
{
    private const string Place = "rooftop_night";

    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly ListView listView = null!;
    [Part] private readonly CustomText endAtText = null!;
    [Part] private readonly SceneObject nothing = null!;
    private List<GachaItemTabViewData> tabCellDataList = [];
    /// <summary>
    /// Null while no list is open. CreateData makes new tab objects, so it finds the former choice
    /// again by its draw's id, not by reference.
    /// </summary>
    private GachaItemTabViewData? selectTabCellData;
    private int bootGachaId;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static MasterDataManager Master => MasterDataManager.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        listView.OnInstantiate = cell => ((GachaItemExchangeCell)cell).OnClick = OnClickCell;
        tabList.OnSelectCell = tab =>
        {
            selectTabCellData = (GachaItemTabViewData)tab;
            ShowExchange();
        };
    }

    protected override void OnBoot()
    {
        bootGachaId = Manager.GetBootData<int>();
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        CreateData();
        nothing.SetActive(tabCellDataList.Count == 0);
        endAtText.Content = "";
        // With no tab, the header gets 0, which it takes as no draw rather than as an error.
        GachaHeader.Show<GachaItemExchangeHeaderExtension>(
            HeaderExtensionNames.GACHA_ITEM_EXCHANGE_PREFAB_NAME, it => it.Setup(selectTabCellData?.MasterGacha.id ?? 0));
        // The tab logos and the background have to be there before the callback uses them, so they
        // are fetched together.
        List<string> bundles = [.. tabCellDataList.Select(static tab => tab.AssetBundleName), AssetBundleNames.GetScenarioBackgroundName(Place)];
        FileListDownload.Start(this, bundles, () =>
        {
            Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Place), Place);
            tabList.Initialize([.. tabCellDataList], selectTabCellData);
            ShowExchange();
        });
    }

    protected override void OnExitStart() => GachaHeader.Leave();

    /// <summary>Lists whose draw is missing are left out.</summary>
    private void CreateData()
    {
        List<GachaItemTabViewData> tabs = [];
        foreach (MasterGachaCeilExchangeSummary summary in (GachaUtility.GetOpenedMasterCeilExchangeSummaryMap() ?? []).Values)
        {
            if (Master.GetMasterGacha(summary.gachaId) is { } gacha) tabs.Add(new GachaItemTabViewData(summary, gacha));
            else
            {
                LogUtility.LogError(
                    "MasterGachaCeilExchangeSummaryに設定されたgachaIdのMasterGachaが見つからない. masterGachaCeilExchangeSummaryId.{0} gachaId.{1}", summary.id, summary.gachaId);
            }
        }

        tabCellDataList = [.. tabs.OrderBy(static tab => tab.MasterGacha.seq)];
        // Opened for draw 7 and switched to 9, the screen picks 9 when the player comes back to
        // it, but 7 when it is entered afresh. If the wanted draw has no open list, the first tab
        // is taken, or null when there are none.
        int wanted = ScreenInsertDirection == InsertDirection.Back && selectTabCellData is { } last ? last.MasterGacha.id : bootGachaId;
        selectTabCellData = tabCellDataList.Find(tab => tab.MasterGacha.id == wanted) ?? tabCellDataList.FirstOrDefault();
    }

    private void ShowExchange()
    {
        // Without a tab nothing is drawn. If Show fails, the player is taken back a screen rather
        // than left with a half-filled list.
        if (selectTabCellData is { } tab && !Safely.Run(() => Show(tab.MasterGachaCeilExchangeSummary))) Manager.BackUIScreen();
    }

    private void Show(MasterGachaCeilExchangeSummary summary)
    {
        GachaItemExchangeCell.ViewData[] items =
            [.. (summary.gachaCeilExchanges ?? []).OrderBy(static offer => offer.seq).Select(offer => new GachaItemExchangeCell.ViewData(summary, offer))];
        listView.Fill(items, static (GachaItemExchangeCell cell, GachaItemExchangeCell.ViewData offer) => cell.Setup(offer));
        // The list may still be scrolled down from the tab before, so it goes back to the top.
        listView.SetContentFirstIndex(0);
        Dates.ShowEnd(endAtText, "MSG_DATE_LIMIT", summary.endAt);
        GachaHeader.Refresh();
    }
}
