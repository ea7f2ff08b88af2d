/*
 * Sells songs for song cards, with tabs by tag. ListGoods turns offers into view data, and Choose
 * filters and sorts them and decides whether the turntable is in use. SetupCell and OnShown both
 * read that decision in hasCounter, so Choose has to come before them. A purchase ends in a result
 * dialog and a tracking event.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Vera's shop: songs for song cards. Those that the player owns stand behind the others.</summary>
public sealed class ScreenLayerMusicShop : ScreenLayerShelfShopBase<MusicShopCellViewData>
{
    [Part] private readonly CustomIndexToggleGroup toggleGroup = null!;
    [Part] private readonly ShopTurntable turntable = null!;

    /// <summary>More than one row of records takes its place.</summary>
    private bool hasCounter;

    protected override string HelpType => MasterRuleSlide.MUSIC_SHOP;

    protected override void OnCreated()
    {
        base.OnCreated();
        toggleGroup.OnSelectedIndexChanged += _ => RefreshList();
        // A click on the turntable is passed to the cell with the same song, which opens the
        // detail dialog. A song already owned matches no cell, so nothing opens.
        turntable.OnClickRecord = () => listView.OnExcuteAllCell((cell, _) =>
        {
            if (cell is MusicShopCell { Data.IsOnSale: true } record && record.Data.MusicAll == turntable.Song) record.OnClickCell();
        });
    }

    protected override void OnInitComponent()
    {
        // Reset before the base runs, so that a list built there is that of the first tab.
        toggleGroup.SelectedIndex = 0;
        base.OnInitComponent();
    }

    /// <summary>
    /// Null hides the turntable and stops its preview; otherwise the first song in the list is laid
    /// on it.
    /// </summary>
    protected override void OnShown(MusicShopCellViewData[] shown) => turntable.Show(hasCounter ? shown.FirstOrDefault()?.MusicAll : null);

    protected override void OnExitStart()
    {
        // The preview stops as soon as the exit begins, while the jackets are released only in
        // OnExited.
        turntable.Stop();
        base.OnExitStart();
    }

    protected override void OnExited()
    {
        base.OnExited();
        ReleaseJackets();
    }

    /// <summary>
    /// Offers whose song or music data is missing are dropped here, because the cells and the
    /// detail dialog use music without a check.
    /// </summary>
    protected override IEnumerable<MusicShopCellViewData> ListGoods() =>
        from offer in ListOwnOffers()
        let song = MasterDataManager.Instance.GetMasterMusicAll(offer.Goods.resourceId)
        where song?.music is not null
        select new MusicShopCellViewData(song, shopId, offer.Item, offer.Own);

    protected override IEnumerable<MusicShopCellViewData> Choose(MusicShopCellViewData[] all)
    {
        // The toggles must stand in the same order as UnitTabs.Songs, since only the index links
        // them.
        MusicTag tag = UnitTabs.Songs[toggleGroup.SelectedIndex];
        MasterMusicTag[]? tagged = MasterDataManager.Instance.GetMasterMusicTags(tag);
        MusicShopCellViewData[] chosen =
        [
            .. all.Where(item => tag == MusicTag.all || MusicUtility.HaveTags(tagged, item.MusicAll))
                .OrderByDescending(static item => item.IsOnSale).ThenBy(static item => item.MasterShopItem.seq),
        ];
        // With 4 columns, 4 songs still leave room for the counter, but 5 need a second row and
        // turn it off.
        hasCounter = chosen.Length <= listView.ColumnCount;
        return chosen;
    }

    protected override void SetupCell(ListViewItem cell, MusicShopCellViewData item) => ((MusicShopCell)cell).Setup(item, newBadgeMaster, hasCounter ? turntable.Show : null);

    protected override void OnPurchaseItem(ShopCell cell)
    {
        MusicShopCellViewData bought = ((MusicShopCell)cell).Data;
        Manager.Show1ButtonDialog<MusicShopResultDialog>(FinishPurchase)?.Setup(bought.MusicAll, cell.ImageTexture);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_PURCHASE_MUSIC, new Dictionary<string, string>
        {
            [AdjustManager.KEY_MUSIC_ID] = bought.MusicAll.id.ToString(CultureInfo.InvariantCulture),
            [AdjustManager.KEY_SHOP_ITEM_ID] = bought.MasterShopItem.id.ToString(CultureInfo.InvariantCulture),
        });
    }
}
