/*
 * Fetches the news and shows them as tabs of headlines, with a web page for an opened item. Setup
 * picks the window and sends the request, Initialize turns the answer into cells and settles the
 * first tab, and from then on ShowList draws what currentPage, cells and readHistory say. An item
 * counts as read once its page was opened here, or together with its whole tab when the player
 * changes tabs or closes the dialog. The history changes in memory and is stored after the closing
 * animation.
 */
namespace Velmo;

/// <summary>The news: lists of headlines, and the page of the one that was chosen. What was seen is kept when it closes.</summary>
public sealed partial class NewsDialog : Common1ButtonDialog
{
    private const float TopWithoutTabs = 132;

    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly SceneObject listRoot = null!;
    [Part] private readonly RectTransform listArea = null!;
    [Part] private readonly ListView noticeList = null!;
    [Part] private readonly ListView contentsList = null!;
    [Part] private readonly SceneObject emptyText = null!;

    private readonly ReadHistoryData readHistory = ReadHistoryData.LoadFromStorage();
    private CellViewData[] cells = [];
    private Page currentPage;

    /// <summary>The item with which it opened, until the player goes to the list. 0 for none.</summary>
    private int forceOpenedNewsId;

    public enum Page
    {
        Notice = 0,
        Bug = 1,
        Contents = 2,
    }

    public enum WindowType
    {
        Normal = 0,

        /// <summary>Known faults alone.</summary>
        Bug = 1,
    }

    public bool IsForceOpenedNews => forceOpenedNewsId != 0;

    /// <summary>
    /// Notice and Bug share one list; the banners of Contents need their own.
    /// </summary>
    private ListView List => currentPage == Page.Contents ? contentsList : noticeList;

    private IEnumerable<CellViewData> Shown => cells.Where(it => it.Page == currentPage);

    public void Setup() => Setup(WindowType.Normal);

    public void Setup(WindowType window) => Setup(0, window);

    /// <summary>Shows one item at once.</summary>
    public void Setup(int startNewsId, WindowType window)
    {
        forceOpenedNewsId = startNewsId;
        bool isBug = window == WindowType.Bug;
        tabGroup.SceneObject.SetActive(!isBug);
        if (isBug)
        {
            TitleKey = "WORD_BUG_REPORTS";
            // With the tabs hidden, the list gets a new upper edge, at an offset of -132.
            listArea.OffsetMax = listArea.OffsetMax with { Y = -TopWithoutTabs };
        }

        currentPage = isBug ? Page.Bug : Page.Notice;
        if (isBug) Request(new GetInformationAPI(), static response => response.informations);
        else Request(new GetSuiteUserAPI(), static response => response.userNews);
    }

    protected override void OnFinishCloseAnimationCallback()
    {
        // While the forced item is still open the player has not been to the list, so its other
        // headlines stay new; Open has already recorded the item itself.
        if (!IsForceOpenedNews) MarkAsRead();
        ReadHistoryData.SaveToStorage(readHistory);
        base.OnFinishCloseAnimationCallback();
    }

    private void Request<TResponse>(IAPICaller<EmptyRequest, TResponse> caller, Func<TResponse, UserNews[]?> newsOf) where TResponse : class =>
        APIExecutor.Instance.Execute(
            caller,
            call =>
            {
                // An answer that comes while the dialog is leaving is dropped, and a missing list
                // of news counts as an empty one.
                if (call.CurrentState == APIState.SuccessComplete && !IsLeaving) Initialize(newsOf(call.Response!) ?? []);
            },
            Close, AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Restart);

    private void Initialize(UserNews[] news)
    {
        // Items that cannot be shown come back as null and are dropped by OfType. The sort is
        // stable, so items with the same seq keep the order of the answer.
        cells = [.. news.OrderBy(static it => it.seq).Select(CellViewData.TryCreate).OfType<CellViewData>()];
        CellViewData? first = FindForcedItem();
        // Must come before the toggles are initialised: a forced item of the Bug page in the
        // normal window selects tab 1 instead of 0.
        if (first is not null) currentPage = first.Page;
        listRoot.SetActive(true); // Toggles that were never shown forget what was chosen for them.
        noticeList.OnInstantiate = contentsList.OnInstantiate = cell => ((NewsCell)cell).OnChosen = Open;
        tabGroup.InitializeSelectIndex((int)currentPage);
        tabGroup.OnSelectedIndexChanged += ChangeTab;
        ShowList();
        // Comes after ShowList, which would hide the web page again.
        if (first is not null) Open(first);
    }

    /// <summary>
    /// Contents are refused because they open outside of the dialog. Then, and when the id is not
    /// found, the forced id goes back to 0, so that closing marks the visible tab as read as usual.
    /// </summary>
    private CellViewData? FindForcedItem()
    {
        if (!IsForceOpenedNews) return null;
        CellViewData? item = Array.Find(cells, it => it.Id == forceOpenedNewsId);
        if (item is { Page: not Page.Contents }) return item;
        if (item is null) LogUtility.LogError("このidのUserNewsは見つかりませんでした. id.{0}", forceOpenedNewsId);
        else LogUtility.LogError("このinformationTypeを最初に開くことには対応していません id.{0} informationType.{1}", item.Id, item.NoticeType);
        forceOpenedNewsId = 0;
        return null;
    }

    private void ChangeTab(int index)
    {
        // An event for the tab already shown must not mark its items as read or scroll it back.
        if (index == (int)currentPage) return;
        // Must run before currentPage changes, because Shown depends on it: the tab being left is
        // marked, not the one being entered.
        MarkAsRead();
        currentPage = (Page)index;
        ShowList();
    }

    /// <summary>
    /// Takes the whole tab, including headlines that were never scrolled into view.
    /// </summary>
    private void MarkAsRead() => readHistory.NewsIds!.UnionWith(Shown.Select(static it => it.Id));

    private bool IsNew(CellViewData item) => !readHistory.NewsIds!.Contains(item.Id);

    /// <param name="place">How far it is scrolled.</param>
    private void ShowList(ScrollPosition place = default)
    {
        webPageRoot.SetActive(false);
        listRoot.SetActive(true);
        // Toggle i stands for the page with the value i. If one of two items in Bug is unread,
        // toggle 1 keeps its badge.
        for (int i = 0; i < tabGroup.IndexToggles.Length; i++)
            tabGroup.IndexToggles[i].GetComponent<UIPartsTabImage>()!.IsShowBadge = cells.Any(it => (int)it.Page == i && IsNew(it));
        CellViewData[] shown = [.. Shown];
        emptyText.SetActive(shown.Length == 0);
        noticeList.SceneObject.SetActive(List == noticeList);
        contentsList.SceneObject.SetActive(List == contentsList);
        List.Fill(shown, (NewsCell cell, CellViewData item) => cell.Setup(item, masterTween, IsNew(item)), isSnap: false);
        List.SetContentPosition(place, snapSkip: true);
    }
}
