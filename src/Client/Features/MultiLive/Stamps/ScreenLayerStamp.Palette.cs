/*
 * Lets the player open a sliding palette of stamps, sort it and send one. Initialising restores
 * page, order and sort mode from the local settings and the recent stamps from the usage history;
 * leaving the screen writes both back. A change of tab, order or sort mode ends in RefreshList,
 * which rebuilds the list from these fields. A tapped stamp is recorded, sent through the matching
 * controller and shown locally, and the palette closes.
 */
using StampOrder = Velmo.StampUtility.StampOrder;
using StampSortMode = Velmo.StampUtility.StampSortMode;

namespace Velmo;

/// <summary>The player's own stamps, one tap away.</summary>
public sealed partial class ScreenLayerStamp
{
    private const float MoveTime = 0.25f;

    [Part] private readonly CustomButton openButton = null!;
    [Part] private readonly CustomButton bgCoverButton = null!;
    [Part] private readonly RectTransform listViewRoot = null!, openPosition = null!, closePosition = null!;
    [Part] private readonly ListView listView = null!;
    [Part] private readonly CustomIndexToggleGroup toggleGroup = null!;
    [Part] private readonly CustomButton sortButton = null!, orderButton = null!;
    [Part] private readonly CustomText sortModeText = null!;
    [Part] private readonly RectTransform orderArrow = null!;
    private MasterStamp?[] cellDataList = [];
    private List<UserStamp> userStampHistoryList = [];
    private StampViewPage currentPage = StampViewPage.Character;
    private StampSortMode currentSortMode;
    private StampOrder currentOrder;
    private Motion? tween;
    private bool stampEnable;

    public enum StampViewPage
    {
        Favorite = 0,
        Character = 1,
        History = 2,
    }

    public void OnClickButton()
    {
        // A tap during the slide is ignored: stampEnable flips only when the slide finishes, so
        // until then it still names the old state.
        if (tween is { IsOver: false }) return;
        // When closing, the cover goes before the slide; when opening, SetOpen brings it after the
        // slide.
        if (stampEnable) bgCoverButton.SceneObject.SetActive(false);
        tween = listViewRoot.MoveTo((stampEnable ? closePosition : openPosition).Position, MoveTime)
            .With(stampEnable ? Ease.InQuad : Ease.OutBack).OnFinish(() => SetOpen(!stampEnable));
    }

    public void OnClickSort()
    {
        currentSortMode = currentSortMode == StampSortMode.Default ? StampSortMode.Get : StampSortMode.Default;
        RefreshList();
    }

    public void OnClickOrder()
    {
        currentOrder = currentOrder == StampOrder.Ascending ? StampOrder.Descending : StampOrder.Ascending;
        RefreshList();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Bound once for each cell that the list creates. The cell passes the stamp it holds at
        // the time of the tap, so refilling it needs no new binding.
        listView.OnInstantiate = cell => ((StampCell)cell).OnClick = OnClickStamp;
        toggleGroup.OnSelectedIndexChanged += OnTabSelectIndexChanged;
    }

    protected override void OnInitComponent()
    {
        listViewRoot.Position = closePosition.Position;
        SetOpen(false);
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        (currentOrder, currentSortMode) = ((StampOrder)settings.StampOrder, (StampSortMode)settings.StampSortMode);
        // The settings use the enum of the namespace, not the nested one of the same name, so the
        // page is translated here and back again in OnExited.
        currentPage = StampUtility.TransView((Velmo.StampViewPage)settings.StampViewPage);
        userStampHistoryList = UsageHistoryData.LoadFromStorage().StampHistories!;
        // Comes after order, sort mode and history are restored, because the tab handler builds
        // the list from them.
        toggleGroup.InitializeSelectIndex((int)currentPage);
    }

    protected override void OnExited()
    {
        ApplicationLocalSettings.Change(settings => (settings.StampViewPage, settings.StampOrder, settings.StampSortMode) =
            ((int)StampUtility.TransView(currentPage), (int)currentOrder, (int)currentSortMode));
        // Loaded afresh, so that only the stamps are replaced and the rest is saved as it is
        // stored now.
        UsageHistoryData history = UsageHistoryData.LoadFromStorage();
        history.StampHistories = userStampHistoryList;
        UsageHistoryData.SaveToStorage(history);
    }

    private void SetOpen(bool isOpen)
    {
        stampEnable = isOpen;
        bgCoverButton.SceneObject.SetActive(isOpen);
    }

    private void OnTabSelectIndexChanged(int index)
    {
        // An index outside 0 to 2 keeps the page as it was.
        if (Enum.IsDefined((StampViewPage)index)) currentPage = (StampViewPage)index;
        sortButton.SceneObject.SetActive(currentPage == StampViewPage.Character);
        orderButton.SceneObject.SetActive(currentPage == StampViewPage.Character);
        RefreshList();
    }

    private void RefreshList()
    {
        sortModeText.SetWordingText(currentSortMode == StampSortMode.Get ? "WORD_GET_ORDER" : "WORD_DEFAULT");
        orderArrow.LocalScale = new Vector3(1, currentOrder == StampOrder.Descending ? -1 : 1, 1);
        // Favourites keep an id that is not found as null, which the cell shows as an empty place,
        // while the history drops it.
        cellDataList = currentPage switch
        {
            StampViewPage.Favorite => [.. StampUtility.GetUserFavoriteStampIdList().Select(StampUtility.Find)],
            StampViewPage.History => [.. userStampHistoryList.Select(static it => StampUtility.Find(it.stampId)).OfType<MasterStamp>()],
            _ => [.. StampUtility.SortAndOrderStampList(currentSortMode, currentOrder, FindOwned()).Select(static it => StampUtility.Find(it.stampId))],
        };
        listView.Fill(cellDataList, static (StampCell cell, MasterStamp? stamp) => cell.Setup(stamp), isSnap: false);
        listView.SetContentFirstIndex(0);
    }

    /// <summary>
    /// Without stamp data the result is empty. A stamp that is not found has no type to compare, so
    /// it drops out too.
    /// </summary>
    private static List<UserStamp> FindOwned() =>
        [.. (UserDataManager.Instance.GetStamps() ?? []).Where(static it => StampUtility.Find(it.stampId)?.stampType == MasterStamp.STAMP_ILLUST)];

    private void OnClickStamp(MasterStamp stamp)
    {
        StampUtility.AddUserStampUseHistory(stamp.id);
        userStampHistoryList = StampUtility.AddUserStampHistory(userStampHistoryList, stamp.id);
        Controller?.SendStamp(stamp.id);
        // Shows the player's own stamp without waiting for the controller to report it. The
        // registration id has to match the user id of a party member for it to be seen.
        OnReceiveStamp($"{UserDataManager.Instance.RegistrationId}", stamp.id);
        if (currentPage == StampViewPage.History) RefreshList();
        // OnClickButton toggles, so calling it on a closed palette would open it.
        if (stampEnable) OnClickButton();
    }
}
