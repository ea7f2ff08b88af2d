/*
 * Offers the virtual items that are on sale in three tabs and checks the price against the
 * player's coins before one is used. SetController has to come before Setup, because cells read
 * the controller's coin cache while they are filled. Setup picks the items on sale, and the tabs
 * then filter that list through CreateCellList. A tap leads to the purse when coins are short;
 * otherwise the id is remembered and UseItem runs, at once or when the message dialog sends its
 * text. The drawer stays open after a use.
 */
namespace Velmo;

/// <summary>Things to throw in the hall, and whether the player can pay for them.</summary>
public sealed class VirtualLiveItemSelector : VirtualLiveSelectorBase
{
    private const int MostRecent = 10;

    /// <summary>Seconds.</summary>
    private const float ReadingTime = 1.2f;

    [Part] private readonly CustomIndexToggleGroup toggleGroup = null!;
    [Part] private readonly CustomText haveCoinText = null!, haveJewelText = null!;
    [Part] private readonly CanvasGroup rejectMessageCanvas = null!;
    private MasterVirtualItem[] publishedDataList = [], cellDataList = [];
    private VirtualLiveItemMessageDialog? messageDialog;
    private MotionSequence? rejectedTween;
    private VirtualLiveController controller = null!;
    private ItemViewPage currentPage;
    /// <summary>
    /// Remembered at the tap because the dialog hands back a text and no id. It stays set until the
    /// next affordable tap replaces it.
    /// </summary>
    private int? useItemId;
    /// <summary>
    /// Setup may run again, and a second subscription would rebuild the list twice for one change
    /// of tab.
    /// </summary>
    private bool isListening;

    /// <summary>Hears the id of the thing, and what is said with it.</summary>
    public Action<int, string>? OnClickItem { get; set; }

    private static int Jewels => UserDataManager.Instance.information?.userGamedata?.chargedCurrency?.Total ?? 0;

    /// <summary>Comes before <see cref="Setup"/>: cells ask it how many coins there are.</summary>
    public void SetController(VirtualLiveController controller, VirtualLiveItemMessageDialog? messageDialog)
    {
        this.controller = controller;
        this.messageDialog = messageDialog;
        if (messageDialog is not null) messageDialog.OnSendMessage = UseItem;
        ShowMoney();
    }

    public override void Setup()
    {
        long now = TimeUtility.GetCurrentTimestamp();
        // The clock is asked once per Setup; changing tabs later filters this list without looking
        // at the time again.
        publishedDataList = [.. (MasterDataManager.Instance.GetMasterVirtualItemList() ?? []).Where(it => TimeUtility.IsWithinTime(now, it.startAt, it.endAt)).OrderBy(static it => it.seq)];
        base.Setup();
        if (!isListening) toggleGroup.OnSelectedIndexChanged += OnTabSelectIndexChanged;
        isListening = true;
    }

    /// <summary>Its tabs wake when they are first seen, and know of no choice before.</summary>
    public override void Open()
    {
        base.Open();
        toggleGroup.InitializeSelectIndex((int)currentPage);
    }

    public void UpdateCoin()
    {
        ShowMoney();
        UpdateCells();
    }

    /// <summary>It could not be thrown from there.</summary>
    public void OnRejectedItem()
    {
        // A new rejection ends the message still running, then starts over: 0.2 seconds in, 1.2 to
        // read, 0.4 out, about 1.8 in all.
        rejectedTween?.Kill();
        rejectedTween = new MotionSequence().Append(rejectMessageCanvas.FadeTo(1, 0.2f)).Append(rejectMessageCanvas.FadeTo(0, 0.4f).After(ReadingTime));
    }

    public void UseItem(string message)
    {
        if (useItemId is not { } id)
        {
            LogUtility.LogError("Item id is null.");
            return;
        }

        OnClickItem?.Invoke(id, message);
        // Comes after the listener, so that whatever it changes in the coin cache is already in
        // the purse and the price colours.
        UpdateCoin();
    }

    public void OnClickPurse()
    {
        // Without this entry there are no amounts to show in the dialog, so nothing opens.
        if (MasterDataManager.Instance.GetMasterJewelBehavior(MasterJewelBehavior.OBTAIN_VIRTUAL_COIN) is not { } way) return;
        ScreenManager.Instance.Show2ButtonDialog<VirtualLiveCoinExchangeConfirmDialog>(() => controller.avatar.OnPurchaseItemDialog(way))
            ?.SetUp(way.amount, way.jewelBehaviorTypeQuantity, controller.VirtualCoinCache);
    }

    protected override void CreateCellList()
    {
        // A thing used several times counts by its latest use: used at 100 and 300 it ranks by
        // 300, ahead of another used at 200.
        Dictionary<int, long> used = VirtualLiveController.UsageHistory.VirtualLiveHistories!.GroupBy(static it => it.id).ToDictionary(static it => it.Key, static it => it.Max(static one => one.usedAt));
        // History filters the published things first and takes ten afterwards, so a used thing
        // that is off sale costs no place.
        cellDataList = currentPage switch
        {
            ItemViewPage.History => [.. publishedDataList.Where(it => used.ContainsKey(it.id)).OrderByDescending(it => used[it.id]).Take(MostRecent)],
            ItemViewPage.Spread => [.. publishedDataList.Where(static it => it.VirtualItemCategory == VirtualItemCategory.spread)],
            _ => [.. publishedDataList.Where(static it => it.VirtualItemCategory == VirtualItemCategory.normal)],
        };
    }

    protected override int GetCellNum() => cellDataList.Length;

    protected override void OnSetupCell(ListViewItem item, int index) => ((VirtualLiveItemCell)item).Setup(cellDataList[index], controller.VirtualCoinCache);

    protected override void OnInstantiateCell(ListViewItem item) => item.GetComponent<CustomButton>()!.OnClick.Add(() => OnClickCell(cellDataList[item.CurrentIndex]));

    /// <summary>Whoever has too few coins can buy some at once.</summary>
    private void OnClickCell(MasterVirtualItem master)
    {
        // A price equal to the coins can be paid: with 50 coins a thing for 50 goes on, one for 51
        // opens the purse.
        if (controller.VirtualCoinCache < master.costVirtualCoin)
        {
            OnClickPurse();
            return;
        }

        useItemId = master.id;
        if (master.hasMessage && messageDialog is not null) messageDialog.OpenDialog();
        else UseItem("");
    }

    private void OnTabSelectIndexChanged(int index)
    {
        // An index that is no tab leaves page and list as they were.
        if (!Enum.IsDefined((ItemViewPage)index)) return;
        currentPage = (ItemViewPage)index;
        RefreshList();
    }

    /// <summary>
    /// Repaints prices on the cells in place, since RefreshList would also scroll back to the first
    /// one.
    /// </summary>
    private void UpdateCells() => listView.OnExcuteAllCell((cell, _) => ((VirtualLiveItemCell)cell).UpdateCell(controller.VirtualCoinCache));

    private void ShowMoney() => (haveCoinText.Content, haveJewelText.Content) = ($"{controller.VirtualCoinCache:N0}", $"{Jewels:N0}");
}
