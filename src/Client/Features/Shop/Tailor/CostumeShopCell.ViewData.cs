namespace Velmo;

public sealed partial class CostumeShopCell
{
    /// <summary>All colours in which the tailor sews a design for somebody. The first one gives it its picture and its name.</summary>
    public sealed class ViewData : DesignBase<CostumeShopColorCell.ViewData>
    {
        public MasterCostume3DShopItem CostumeShopItem => Colors[0].CostumeShopItem;

        public MasterCostume3D? Costume3DHead => Colors[0].Costume3DHead;

        public MasterCostume3D? Costume3DBody => Colors[0].Costume3DBody;

        public MasterCostume3D Costume3DMain => Colors[0].Costume3DMain;

        public UserCostume3DShopItem? UserCostumeShopItem => Colors[0].UserCostumeShopItem;

        public MasterGameCharacter Character => Colors[0].Character;

        /// <summary>Sold out when no colour is left; else the first colour tells whether it is open.</summary>
        public SaleStatus Status => Colors.TrueForAll(static it => it.Status == SaleStatus.sold_out) ? SaleStatus.sold_out
            : Colors[0].Status == SaleStatus.forbidden ? SaleStatus.forbidden
            : SaleStatus.sale;
    }
}
