namespace Velmo;

/// <summary>All cards of the player.</summary>
public sealed class ScreenLayerCardList : ScreenLayer
{
    /// <summary>Stays until the program ends; all else is kept on the device.</summary>
    private static bool isAscending;

    [Part] private readonly CardList cardList = null!;
    [Part] private readonly CustomButton waitingRoomButton = null!;

    public void OnClickWaitingRoom() => ScreenManager.Instance.PushUIScreen(MenuScreenType.WaitingRoom);

    protected override void OnInitComponent()
    {
        waitingRoomButton.Enabled = ScreenManager.Instance.ExistsScreen(MenuScreenType.WaitingRoom);
        SortFilterSettingData settings = ApplicationLocalSettings.LoadFromStorage().CardListSortFilterConfig ?? new();
        settings.SortOrderByAsc = isAscending;
        cardList.OnClickCell = ScreenLayerCardDetail.Open;
        cardList.OnChangeSettings = Save;
        cardList.Initialize((UserDataManager.Instance.CardList?.userCards ?? []).Select(static card => new CardList.CellData(card)), settings);
    }

    private static void Save(SortFilterSettingData settings)
    {
        isAscending = settings.SortOrderByAsc;
        ApplicationLocalSettings.Change(local => local.CardListSortFilterConfig = settings);
    }
}
