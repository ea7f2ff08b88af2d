/*
 * Sells stamps that the player does not own yet, narrowed by unit tab and character filter and
 * sorted by a chosen key and direction. Each control changes its own state and calls RefreshList;
 * Choose then reads the tab, filter, direction and key together. The screen also notes the asset
 * bundle of each stamp it shows and disposes of them on exit, except for those bought.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Kit's cable car: stamps of everybody, as long as the player does not own them.</summary>
public sealed class ScreenLayerStampShop : ScreenLayerShelfShopBase<StampShopCellViewData>
{
    /// <summary>
    /// Matched to the toggles by index: everybody comes first, then the units in their order, then
    /// those without a unit.
    /// </summary>
    private static readonly UnitType[] Tabs = [UnitType.any, .. UnitTabs.Order, UnitType.none];

    [Part] private readonly CustomIndexToggleGroup toggleGroup = null!;
    [Part] private readonly UIPartsSortOder sortOrder = null!;
    [Part] private readonly UIPartsSortFilterButton sortFilterButton = null!;
    [Part] private readonly UIPartsFilterButton filterButton = null!;
    /// <summary>
    /// A set, because the same stamp can be set up in a cell many times but should be disposed of
    /// only once per visit.
    /// </summary>
    private readonly HashSet<string> cacheAssetBundles = [];
    private PeopleFilter filter = new();
    private StampShopSortKey sortKey;

    protected override string HelpType => MasterRuleSlide.STAMP_SHOP;

    protected override void OnCreated()
    {
        base.OnCreated();
        toggleGroup.OnSelectedIndexChanged += _ => RefreshList();
    }

    protected override void OnInitComponent()
    {
        // Each initialization starts without the earlier filter. The button's state and callback
        // below use the new object, so it has to be made first.
        filter = new PeopleFilter();
        filterButton.Setup(filter.IsFiltering, () => filter.Ask("WORD_STAMP_SHOP_FILTER", hasUnits: false, OnFilter));
        sortOrder.Setup(SortOrderBy.Asc, _ => RefreshList());
        sortFilterButton.Setup(AskForOrder);
        toggleGroup.SelectedIndex = 0;
        base.OnInitComponent();
    }

    protected override void OnExited()
    {
        base.OnExited();
        foreach (string stamp in cacheAssetBundles) AssetManager.Instance.Dispose(AssetBundleNames.GetStampBundleName(stamp), true);
        cacheAssetBundles.Clear();
    }

    /// <summary>
    /// Offers whose stamp is not in the master data, or when there is no stamp map at all, are left
    /// out.
    /// </summary>
    protected override IEnumerable<StampShopCellViewData> ListGoods() =>
        from offer in ListOwnOffers()
        let stamp = MasterDataManager.Instance.GetMasterStampMap()?.GetValueOrDefault(offer.Goods.resourceId)
        where stamp is not null
        select new StampShopCellViewData(stamp, shopId, offer.Item, offer.Own);

    protected override IEnumerable<StampShopCellViewData> Choose(StampShopCellViewData[] all)
    {
        UnitType unit = Tabs[toggleGroup.SelectedIndex];
        // Ownership is checked besides IsOnSale, so a stamp the player already has is hidden even
        // if its offer is still on sale. It also needs at least one character in common with the
        // filter.
        IEnumerable<StampShopCellViewData> wanted = all.Where(item =>
            item.IsOnSale && UserDataManager.Instance.GetStamp(item.MasterStamp.id) is null
            && item.MasterStamp.CharacterIds.Intersect(filter.CharacterIds).Any() && IsOf(item.MasterStamp, unit));
        bool isRising = sortOrder.SortOrderBy == SortOrderBy.Asc, isByTime = sortKey == StampShopSortKey.Newest;
        // Unless sorting by time, the first key is 0 for all, so seq alone decides. By time, seq
        // only breaks ties between equal start times. The descending branch reverses both keys.
        return isRising
            ? wanted.OrderBy(item => isByTime ? item.MasterShopItem.startAt : 0).ThenBy(static item => item.MasterShopItem.seq)
            : wanted.OrderByDescending(item => isByTime ? item.MasterShopItem.startAt : 0).ThenByDescending(static item => item.MasterShopItem.seq);
    }

    protected override void SetupCell(ListViewItem cell, StampShopCellViewData item)
    {
        ((StampShopCell)cell).Setup(item, newBadgeMaster);
        cacheAssetBundles.Add(item.MasterStamp.assetbundleName!);
    }

    protected override void OnPurchaseItem(ShopCell cell)
    {
        cacheAssetBundles.Remove(((StampShopCell)cell).Data.MasterStamp.assetbundleName!); // Other pages show it from now on.
        Manager.Show1ButtonDialog<StampShopResultDialog>(FinishPurchase)?.Setup(cell.ImageTexture);
        AdjustManager.Instance.TrackEvent(
            AdjustManager.EVENT_PURCHASE_STAMP, AdjustManager.KEY_SHOP_ITEM_ID,
            ((StampShopCell)cell).Data.MasterShopItem.id.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Somebody of a unit is enough. Among the others are those on which nobody of any unit is seen.</summary>
    private static bool IsOf(MasterStamp stamp, UnitType unit)
    {
        if (unit == UnitType.any) return true;
        // Characters missing from the master data are skipped.
        IEnumerable<UnitType> units = stamp.CharacterIds.Select(MasterDataManager.Instance.GetMasterGameCharacter).OfType<MasterGameCharacter>().Select(static it => it.UnitType);
        // All is true for an empty sequence, so a stamp without known characters lands in the last
        // tab. One showing both a unit member and somebody without a unit appears only under that
        // unit.
        return unit == UnitType.none ? units.All(static it => it == UnitType.none) : units.Contains(unit);
    }

    private void OnFilter()
    {
        filterButton.Filter = filter.IsFiltering;
        RefreshList();
    }

    private void AskForOrder()
    {
        // Declared first because the callback captures it and reads the choice on confirmation.
        StampShopSortDialog? dialog = null;
        dialog = Manager.Show2ButtonDialog<StampShopSortDialog>(() =>
        {
            // The button's text key serves as the record of the current order: the same word means
            // no change and no rebuild.
            if (sortFilterButton.TextKey == dialog!.SortWord) return;
            sortFilterButton.TextKey = dialog.SortWord;
            // Must be set before RefreshList, since Choose reads it.
            sortKey = dialog.SortKey;
            RefreshList();
        });
        dialog?.Setup(sortKey);
    }
}
