/*
 * Gives the list one cell for each card the player holds, opens the detail on a click, and keeps
 * this list's sort and filter apart from the waiting room's.
 */
namespace Velmo;

/// <summary>All cards of the player.</summary>
public sealed class ScreenLayerCardList : ScreenLayer
{
    private static readonly CardListSettings settings =
        new(static local => local.CardListSortFilterConfig, static (local, it) => local.CardListSortFilterConfig = it);

    [Part] private readonly CardList cardList = null!;

    public void OnClickWaitingRoom() => ScreenManager.Instance.PushUIScreen(MenuScreenType.WaitingRoom);

    protected override void OnInitComponent()
    {
        cardList.OnClickCell = ScreenLayerCardDetail.Open;
        cardList.OnChangeSettings = settings.Save;
        // Without card data the list starts empty.
        cardList.Initialize((UserDataManager.Instance.CardList?.userCards ?? []).Select(static card => new CardList.CellData(card)), settings.Load());
    }
}
