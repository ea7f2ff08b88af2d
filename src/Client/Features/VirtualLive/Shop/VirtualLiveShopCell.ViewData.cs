/*
 * Couples an offer with the player's own record of it, for the cell, the page and the purchase
 * dialog. The constructor is private, so Create is the way in and checks the box before anything
 * is built.
 */
namespace Velmo;

public sealed partial class VirtualLiveShopCell
{
    /// <summary>Something on offer.</summary>
    public sealed class ViewData : AvatarThing
    {
        private ViewData(AvatarKind kind, int id, MasterVirtualShopItem master, UserVirtualShopItem own)
            : base(kind, id)
        {
            (MasterVirtualShopItem, UserVirtualShopItem) = (master, own);
            IsTicked = own.status == UserVirtualShopItem.STATUS_SOLD_OUT;
        }

        /// <summary>
        /// Remembered by the offer and not by the thing in it: the same thing in two offers is new
        /// twice.
        /// </summary>
        public override int SeenId => MasterVirtualShopItem.id;

        public MasterVirtualShopItem MasterVirtualShopItem { get; }

        public UserVirtualShopItem UserVirtualShopItem { get; }

        public bool IsSoldOut => IsTicked;

        /// <summary>Only jewels that were bought pay for it.</summary>
        public bool IsCostPaidJewel => MasterVirtualShopItem.costPaidJewel is not null;

        /// <summary>None for something whose box does not hold exactly one thing that the tables know: nobody can buy it.</summary>
        public static ViewData? Create(AvatarKind kind, MasterVirtualShopItem master, UserVirtualShopItem own)
        {
            MasterResourceBox? box = MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_VIRTUAL_SHOP_ITEM, master.resourceBoxId);
            // A missing box, another box type, no detail, two details, or an id without a place in
            // this kind all fail here and end in the log.
            if (box is { resourceBoxType: MasterResourceBox.VIEW_TYPE_EXPAND, details: [var only] } && kind.SeqOf(only.resourceId) is not null)
                return new ViewData(kind, only.resourceId, master, own);
            LogUtility.LogError("The box {0} of the offer {1} does not hold one thing to wear", master.resourceBoxId, master.id);
            return null;
        }
    }
}
