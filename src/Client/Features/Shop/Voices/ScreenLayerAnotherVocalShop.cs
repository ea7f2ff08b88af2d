/*
 * Supplies a shelf shop with songs in other singers' versions. ListGoods joins shop items to their
 * vocal and song records, Choose narrows and orders them by the people filter, and SetupCell hands
 * each one to its cell. A purchase opens the result dialog with RefreshViewData as its callback,
 * and a changed filter rebuilds the list through RefreshList.
 */
namespace Velmo;

/// <summary>Sabela's cellar: songs as others sing them.</summary>
public sealed class ScreenLayerAnotherVocalShop : ScreenLayerShelfShopBase<AnotherVocalShopCellViewData>
{
    [Part] private readonly UIPartsFilterButton filterButton = null!;
    private PeopleFilter filter = new();

    protected override void OnInitComponent()
    {
        // A choice from an earlier visit is dropped here, and the button reads the new filter's
        // state right after.
        filter = new PeopleFilter();
        filterButton.Setup(filter.IsFiltering, () => filter.Ask("WORD_ANOTHER_VOCAL_FILTER", hasUnits: true, OnFilter));
        base.OnInitComponent();
    }

    protected override void OnExited()
    {
        base.OnExited();
        ReleaseJackets();
    }

    /// <summary>All that the shop has, also what the player's record does not know.</summary>
    protected override IEnumerable<AnotherVocalShopCellViewData> ListGoods()
    {
        MasterDataManager master = MasterDataManager.Instance;
        // A missing link turns into id 0, and an item that leads to no song is left out at the
        // end.
        return from item in master.GetMasterShopItems(shopId) ?? []
            where master.GetMasterResourceBox(MasterResourceBox.PURPOSE_SHOP_ITEM, item.resourceBoxId)?.resourceBoxType == MasterResourceBox.VIEW_TYPE_EXPAND
            let vocal = master.Data.musicVocals?.GetValueOrDefault(ShopCellViewData.FindGoods(item)?.resourceId ?? 0)
            let song = master.GetMasterMusicAll(vocal?.musicId ?? 0)
            where song?.music is not null
            select new AnotherVocalShopCellViewData(song, vocal, shopId, item, userShop?.userShopItems?.FirstOrDefault(own => own.shopItemId == item.id));
    }

    /// <summary>
    /// One singer in common with the filter is enough. Items on sale come first, and within each
    /// group the lower seq leads.
    /// </summary>
    protected override IEnumerable<AnotherVocalShopCellViewData> Choose(AnotherVocalShopCellViewData[] all) => all
        .Where(item => item.CharacterIds.Intersect(filter.CharacterIds).Any())
        .OrderByDescending(static item => item.IsOnSale).ThenBy(static item => item.MasterShopItem.seq);

    protected override void SetupCell(ListViewItem cell, AnotherVocalShopCellViewData item) => ((AnotherVocalShopCell)cell).Setup(item, newBadgeMaster);

    protected override void OnPurchaseItem(ShopCell cell) =>
        Manager.Show1ButtonDialog<AnotherVocalShopResultDialog>(RefreshViewData)?.SetupMusic((AnotherVocalShopCell)cell);

    private void OnFilter()
    {
        filterButton.Filter = filter.IsFiltering;
        RefreshList();
    }
}
