/*
 * Lists what the shop offers of the kinds that a subclass names, and opens the purchase dialog for
 * the chosen one. Gather joins the player's shop records with the tables and drops what is
 * unknown, of another kind or out of its time.
 */
namespace Velmo;

/// <summary>What the shop beside the hall offers now of some kinds. Also what is sold out can be tried on.</summary>
public abstract class VirtualLiveShopPageBase : AvatarPageBase
{
    public override bool CanDecide => CurrentData is VirtualLiveShopCell.ViewData { IsSoldOut: false };

    /// <summary>
    /// Relies on CanDecide: without a current offer the dialog's SetUp would fail.
    /// </summary>
    public override void Decide() => ScreenManager.Instance.Show2ButtonDialog<VirtualLiveShopExchangeConfirmDialog>(RefreshList)?.SetUp((VirtualLiveShopCell.ViewData)CurrentData!);

    protected override IEnumerable<AvatarThing> Gather(AvatarKind kind)
    {
        long now = TimeUtility.GetCurrentTimestamp();
        // Runs only when the result is walked, but now is taken at the call, so one list has one
        // time.
        return from shop in UserDataManager.Instance.GetVirtualLiveShops() ?? []
               from own in shop.userVirtualShopItems ?? []
               let item = MasterDataManager.Instance.GetMasterVirtualShopItem(own.virtualShopItemId)
               where item is not null && item.VirualShopItemType == kind.ShopItemType && TimeUtility.IsWithinTime(now, item.startAt, item.endAt)
               orderby item.seq
               let offer = VirtualLiveShopCell.ViewData.Create(kind, item, own)
               where offer is not null
               select offer;
    }

    protected override HashSet<int>? SeenOf(AvatarKind kind, ReadHistoryData history) => history.VirtualShopItemIds;
}
