/*
 * Lets the player fill numbered places with stamps they own. Select remembers the place,
 * OnClickItem puts the tapped stamp there through FavoriteStamps, and the places and marks are
 * then drawn again. The changes stay in favorites until OnWillExit sends them. The list view finds
 * its stamps by index in userStampList, so the two must keep the same order.
 */
namespace Velmo;

/// <summary>Chooses up to twenty favourite stamps: a tap on a place, then one on a stamp. The server gets them on the way out.</summary>
public sealed class ScreenLayerStampSetting : ScreenLayer
{
    [Part] private readonly FavoriteStampCell[] favoriteCellList = null!;
    [Part] private readonly ListView allStampListView = null!;
    [Part] private readonly CustomText sortTypeText = null!;
    [Part] private readonly UIPartsSortOder sortOrder = null!;
    private FavoriteStamps favorites = new([]);
    private UserStamp[] userStampList = [];
    private int currentSelectedNumber;
    private OrderBy currentOrderBy;

    private enum OrderBy
    {
        Id = 0,
        GetTime = 1,
    }

    private static UserDataManager User => UserDataManager.Instance;

    public void ToggleSortBy()
    {
        currentOrderBy = currentOrderBy == OrderBy.Id ? OrderBy.GetTime : OrderBy.Id;
        SortAllStamps();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < favoriteCellList.Length; i++)
        {
            // The handlers need a copy of their own, since they would share i and find it at its
            // final value.
            int place = i;
            favoriteCellList[i].GetComponent<CustomButton>()!.OnClick.Add(() => Select(place));
        }

        // The stamp is looked up at the moment of the tap, so a cell follows the order after a new
        // sorting.
        allStampListView.OnInstantiate = cell => cell.GetComponent<CustomButton>()!.OnClick.Add(() => OnClickItem(userStampList[cell.CurrentIndex].stampId));
    }

    protected override void OnInitComponent()
    {
        ScreenManager.Instance.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        userStampList = [.. (User.GetStamps() ?? []).Where(static stamp => MasterDataManager.Instance.GetMasterStamp(stamp.stampId)?.stampType == MasterStamp.STAMP_ILLUST)];
        // The server takes none that cannot be chosen here.
        favorites = new FavoriteStamps((User.GetFavoriteStamps() ?? []).Where(it => Array.Exists(userStampList, stamp => stamp.stampId == it.stampId)));
        currentOrderBy = OrderBy.Id;
        sortOrder.Setup(SortOrderBy.Asc, _ => SortAllStamps());
        ShowFavorites();
        // Selects the first empty place, or place 0 when all are full.
        Select(favorites.FirstToFill);
        // Comes last, because filling the list needs the chosen favourites and the sort order.
        SortAllStamps();
    }

    /// <summary>Whoever gives up the sending goes on without it.</summary>
    protected override void OnWillExit()
    {
        // Sends all filled places, changed or not, each with its number. Empty ones are left out.
        var request = new UserStampFavoriteRequest { userStampFavorites = favorites.ToRecords(User.RegistrationId) };
        APIExecutor.Instance.Execute(new PatchUserStampFavoriteAPI(request), call =>
        {
            // The exit waits for success. Other states do not end it, and giving up goes through
            // onInterruption.
            if (call.CurrentState == APIState.SuccessComplete) ScreenWillExitDone();
        }, onInterruption: () => ScreenWillExitDone());
    }

    private void Select(int place)
    {
        currentSelectedNumber = place;
        for (int i = 0; i < favoriteCellList.Length; i++) favoriteCellList[i].IsSelected = i == place;
    }

    private void OnClickItem(int stampId)
    {
        // The selection does not move on, so a second tap on another stamp replaces the first in
        // the same place.
        favorites.Put(currentSelectedNumber, stampId);
        ShowFavorites();
        // One choice can free a stamp and take another, so the marks of all cells are checked
        // again, without refilling the list.
        allStampListView.OnExcuteAllCell((cell, _) => ((StampSettingCell)cell).Mark(favorites.Contains(userStampList[cell.CurrentIndex].stampId)));
    }

    private void ShowFavorites()
    {
        // There must be no more cells than FavoriteStamps has places, or the index fails.
        for (int i = 0; i < favoriteCellList.Length; i++) favoriteCellList[i].Setup(favorites[i]);
    }

    private void SortAllStamps()
    {
        sortTypeText.SetWordingText(currentOrderBy == OrderBy.Id ? "WORD_DEFAULT" : "WORD_GET_ORDER");
        // Ids are converted to ulong so that both orders share one key type with obtainedAt.
        Func<UserStamp, ulong> key = currentOrderBy == OrderBy.Id ? static stamp => (ulong)stamp.stampId : static stamp => stamp.obtainedAt;
        // The sort is stable, so stamps with equal keys keep the order they had before. Fill must
        // follow, or taps would find the wrong stamps.
        userStampList = [.. sortOrder.SortOrderBy == SortOrderBy.Asc ? userStampList.OrderBy(key) : userStampList.OrderByDescending(key)];
        allStampListView.Fill(userStampList, (StampSettingCell cell, UserStamp stamp) => cell.Setup(stamp.stampId, favorites.Contains(stamp.stampId)));
    }
}
