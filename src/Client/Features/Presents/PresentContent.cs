/*
 * Holds the two tabs of the present screen and carries out the receiving of one present or all of
 * them. Execute wraps the lists in the player's data into a response, and Show passes it to the
 * view of the current tab. A tap in a cell comes back as id and row, goes through Receive to the
 * server, and ends in a dialog whose closing calls Execute again. Initialize has to come first,
 * since Show needs the tab data that it builds.
 */
using Velmo.Service;

namespace Velmo;

/// <summary>Two tabs, what waits and what was received, and the way from one to the other.</summary>
public sealed class PresentContent : Component
{
    private readonly PresentDataService presentDataService = new();
    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly PresentView presentView = null!;
    [Part] private readonly PresentHistoryView presentHistoryView = null!;
    private UIPartsTabListTextCell.TextViewData[] tabCellDataList = [];
    private UserPresentResponse userPresentResponse = new();
    private Action<bool>? onBlockAction;
    private PageType currentPage;

    /// <summary>The row to come back to.</summary>
    private int index;

    public enum PageType
    {
        Present = 0,
        History = 1,
    }

    /// <summary>Gets the number of presents that wait, whenever it may have changed.</summary>
    public Action<int>? OnShow { get; set; }

    private static UserDataManager Player => UserDataManager.Instance;

    private bool Block { set => onBlockAction?.Invoke(value); }

    private PresentViewBase CurrentView => currentPage == PageType.Present ? presentView : presentHistoryView;

    /// <param name="onBlock">Gets true as long as nothing may be tapped.</param>
    public void Initialize(Action<bool> onBlock)
    {
        onBlockAction = onBlock;
        currentPage = PageType.Present;
        // Has to come before Execute: Show reads tabCellDataList by page number, and the array is
        // empty until this has run.
        InitializeTab();
        Execute();
    }

    /// <summary>Shows what the player's data say now.</summary>
    public void Execute()
    {
        // No request is sent here. PresentDataService.Receive updates the player's data from the
        // response, so reading them again is enough to drop opened letters.
        userPresentResponse = new UserPresentResponse { userPresents = Player.PresentList, userPresentHistories = Player.PresentHistoryList };
        Show();
    }

    /// <summary>Ends when the present is shown.</summary>
    /// <exception cref="ServiceException">It was not received.</exception>
    public async Task OnClickReceive(string presentId, int indexNum)
    {
        // The opened letter leaves the list, so the view returns to the row above it: row 5 gives
        // 4, and row 0 stays 0.
        index = Math.Max(0, indexNum - 1);
        List<UserPresentData> received = await Receive([presentId]);
        // One id was sent, so the first entry is the present that was asked for.
        if (received.Count == 0) TellOfNone();
        else UIUtility.ShowRewardDialog([received[0].UserResource!], "WORD_RECEIVE_PRESENT", Player.GetUnreadTopics()?.OfType<MasterTopic>().ToArray(), OnClickReceiveCallBack);
    }

    /// <inheritdoc cref="OnClickReceive"/>
    public async Task ReceiveAll()
    {
        index = 0;
        // Sends the ids from the last Execute, which are the letters on show. A missing list
        // becomes an empty one.
        List<UserPresentData> received = await Receive([.. (userPresentResponse.userPresents ?? []).Select(static it => it.presentId!)]);
        if (received.Count == 0) TellOfNone();
        else ScreenManager.Instance.Show1ButtonDialog<PresentRewardDialog>(OnClickReceiveCallBack)?.Setup(received);
    }

    public void OnClickPresentAllReceiveButton() => TellFailure(ReceiveAll()).Forget();

    /// <summary>
    /// Awaits the task so that the callers can forget it. A ServiceException ends here as a warning
    /// in the log, and the list stays as it was.
    /// </summary>
    private static async Task TellFailure(Task receiving)
    {
        try
        {
            await receiving;
        }
        catch (ServiceException exception)
        {
            LogUtility.LogWarning(exception.Message); // The player has read a dialog.
        }
    }

    private void InitializeTab()
    {
        // The cells and the handler are made once; a later Initialize only selects the current tab
        // again.
        if (tabCellDataList.Length == 0)
        {
            tabCellDataList =
            [
                new((int)PageType.Present, WordingManager.Get("WORD_PRESENT")), new((int)PageType.History, WordingManager.Get("WORD_PRESENT_HISTORY")),
            ];
            tabList.OnSelectCell = OnSelectCellTabList;
        }

        // The page number serves as array index, so the order of the cells above must match the
        // values of PageType.
        tabList.Initialize(tabCellDataList, tabCellDataList[(int)currentPage]);
    }

    private void OnSelectCellTabList(UIPartsTabListCellBase.ViewData tab)
    {
        currentPage = (PageType)tab.Id;
        Show();
    }

    private void Show()
    {
        int count = userPresentResponse.userPresents?.Count ?? 0;
        tabCellDataList[(int)PageType.Present].cell?.IsShowBadge = count > 0;
        presentView.SceneObject.SetActive(currentPage == PageType.Present);
        presentHistoryView.SceneObject.SetActive(currentPage == PageType.History);
        CurrentView.Show(userPresentResponse, (id, row) => TellFailure(OnClickReceive(id, row)).Forget());
        // Counts the waiting letters on the history tab as well, so the listener's number does not
        // depend on the tab.
        OnShow?.Invoke(count);
    }

    private async Task<List<UserPresentData>> Receive(List<string> ids)
    {
        Block = true;
        try
        {
            // A missing response or list becomes an empty one, which both callers take as nothing
            // received.
            return (await presentDataService.Receive(ids))?.receivedUserPresents ?? [];
        }
        finally
        {
            // Taps are let through again after a failure too, before the exception reaches the
            // caller.
            Block = false;
        }
    }

    /// <summary>Their time has run out on the way.</summary>
    private void TellOfNone() =>
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_PRESENT", "MSG_PRESENT_EXPIRED", "WORD_OK", OnClickReceiveCallBack);

    private void OnClickReceiveCallBack()
    {
        Execute();
        // Has to follow Execute, because filling the list scrolls it back to the first row.
        CurrentView.SetIndex(index);
    }
}
