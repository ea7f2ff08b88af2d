/*
 * Shows the player's stamps in a drawer with four tabs and reports the id of the one that is
 * tapped. Setup reads tab, sort mode, order and history from storage before it calls the base,
 * because the base builds the list at once and CreateCellList depends on all four. Later changes
 * stay in the fields and lead to a new list through RefreshList; Finish has to be called to store
 * them. A tap on a stamp updates the history, tells the listener and closes the drawer.
 */
using StampOrder = Velmo.StampUtility.StampOrder;
using StampSortMode = Velmo.StampUtility.StampSortMode;

namespace Velmo;

/// <summary>The player's stamps: with people, with words, the favourites, and those sent last.</summary>
public sealed class VirtualLiveStampSelector : VirtualLiveSelectorBase
{
    /// <summary>An empty place of the favourites is none.</summary>
    private readonly List<MasterStamp?> cellDataList = [];

    [Part] private readonly CustomIndexToggleGroup toggleGroup = null!;
    [Part] private readonly CustomButton sortButton = null!, orderButton = null!;
    [Part] private readonly CustomText sortModeText = null!;
    [Part] private readonly RectTransform orderArrow = null!;
    private StampViewPage currentPage;
    private StampSortMode currentSortMode;
    private StampOrder currentOrder;
    /// <summary>
    /// Gathers what is sent between Setup and Finish. Another Setup before Finish reads the storage
    /// again and replaces this list.
    /// </summary>
    private List<UserStamp> userStampHistoryList = [];
    private bool isListening;

    /// <summary>Hears the id of a stamp.</summary>
    public Action<int>? OnClickStamp { get; set; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    public override void Setup()
    {
        // Taken over before the buttons' labels and the list are made, since both are drawn from
        // these values.
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        (currentPage, currentSortMode, currentOrder) = ((StampViewPage)settings.StampViewPage, (StampSortMode)settings.StampSortMode, (StampOrder)settings.StampOrder);
        userStampHistoryList = UsageHistoryData.LoadFromStorage().StampHistories!;
        sortButton.OnClick.Replace(OnClickSort);
        orderButton.OnClick.Replace(OnClickOrder);
        UpdateSort();
        UpdateOrder();
        base.Setup();
        // Guards the subscription, which unlike the Replace calls above would pile up with each
        // Setup.
        if (!isListening) toggleGroup.OnSelectedIndexChanged += OnTabSelectIndexChanged;
        isListening = true;
    }

    /// <summary>Its tabs wake when they are first seen, and know of no choice before.</summary>
    public override void Open()
    {
        base.Open();
        toggleGroup.InitializeSelectIndex((int)currentPage);
    }

    /// <summary>Remembers tab, order and what was sent.</summary>
    public void Finish()
    {
        ApplicationLocalSettings.Change(settings => (settings.StampViewPage, settings.StampSortMode, settings.StampOrder) = ((int)currentPage, (int)currentSortMode, (int)currentOrder));
        // Loaded afresh so that just the stamps are replaced and the other histories in the same
        // record are saved as they stand in storage.
        UsageHistoryData history = UsageHistoryData.LoadFromStorage();
        history.StampHistories = userStampHistoryList;
        UsageHistoryData.SaveToStorage(history);
    }

    public void OnClickSort()
    {
        // Anything but Default turns into Default, so one tap also leads back from a stored number
        // that is neither mode.
        currentSortMode = currentSortMode == StampSortMode.Default ? StampSortMode.Get : StampSortMode.Default;
        UpdateSort();
        RefreshList();
    }

    public void OnClickOrder()
    {
        currentOrder = currentOrder == StampOrder.Ascending ? StampOrder.Descending : StampOrder.Ascending;
        UpdateOrder();
        RefreshList();
    }

    protected override void CreateCellList()
    {
        cellDataList.Clear();
        // Favourites keep their empty places as null, while the history drops stamps the master
        // data lacks: of ids 3, 99 and 5 with 99 unknown, two cells remain.
        cellDataList.AddRange(currentPage switch
        {
            StampViewPage.Favorite => StampUtility.GetUserFavoriteStampIdList().Select(StampUtility.Find),
            StampViewPage.History => userStampHistoryList.Select(static it => Master.GetMasterStamp(it.stampId)).OfType<MasterStamp>(),
            StampViewPage.Text => Owned(MasterStamp.STAMP_TEXT),
            _ => Owned(MasterStamp.STAMP_ILLUST),
        });
    }

    protected override int GetCellNum() => cellDataList.Count;

    protected override void OnSetupCell(ListViewItem item, int index) => ((VirtualLiveStampCell)item).Setup(cellDataList[index]);

    protected override void OnInstantiateCell(ListViewItem item) => item.GetComponent<CustomButton>()!.OnClick.Add(() => OnClickCell(cellDataList[item.CurrentIndex]));

    private void OnClickCell(MasterStamp? stamp)
    {
        // An empty favourite place does nothing, and the drawer stays open.
        if (stamp is null) return;
        userStampHistoryList = StampUtility.AddUserStampHistory(userStampHistoryList, stamp.id);
        OnClickStamp?.Invoke(stamp.id);
        // Just this tab is drawn from the history, so the others need no new list after a tap.
        if (currentPage == StampViewPage.History) RefreshList();
        Close();
    }

    private void OnTabSelectIndexChanged(int index)
    {
        // An unknown index keeps the former page, but the buttons and the list are still brought
        // up to date for it.
        if (Enum.IsDefined((StampViewPage)index)) currentPage = (StampViewPage)index;
        // Favourites and history come in an order of their own, which sort mode and direction do
        // not touch, so both buttons are hidden there.
        bool hasOrder = currentPage is StampViewPage.Character or StampViewPage.Text;
        sortButton.SceneObject.SetActive(hasOrder);
        orderButton.SceneObject.SetActive(hasOrder);
        RefreshList();
    }

    private void UpdateSort() => sortModeText.SetWordingText(currentSortMode == StampSortMode.Get ? "WORD_GET_ORDER" : "WORD_DEFAULT");

    /// <summary>
    /// A height of -1 turns the arrow upside down for descending order.
    /// </summary>
    private void UpdateOrder() => orderArrow.LocalScale = new Vector3(1, currentOrder == StampOrder.Descending ? -1 : 1, 1);

    /// <summary>A stamp that this game does not know cannot be sent.</summary>
    private IEnumerable<MasterStamp> Owned(string type)
    {
        // Stamps the master data lacks have no type and fall out here; the lookup after sorting
        // relies on that when it rules out null.
        List<UserStamp> known = [.. (UserDataManager.Instance.GetStamps() ?? []).Where(it => Master.GetMasterStamp(it.stampId)?.stampType == type)];
        return StampUtility.SortAndOrderStampList(currentSortMode, currentOrder, known).Select(static it => Master.GetMasterStamp(it.stampId)!);
    }
}
