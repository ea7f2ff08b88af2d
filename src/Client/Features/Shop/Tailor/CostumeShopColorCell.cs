namespace Velmo;

/// <summary>What the tailor sews, in one colour. A locked one tells how it is unlocked.</summary>
public sealed class CostumeShopColorCell : ColorCellBase
{
    [Part] private readonly SceneObject soldoutObject = null!;
    [Part] private readonly PriceTags price = null!;

    public Action<CostumeShopColorCell>? OnClickItem { get; set; }

    public ViewData Data { get; private set; } = null!;

    /// <summary>The player owns it.</summary>
    public bool IsSoldOut { get => soldoutObject.ActiveSelf; set => soldoutObject.SetActive(value); }

    public void Setup(ViewData viewData)
    {
        Data = viewData;
        Show(viewData.Costume3DMain, viewData.CostumeShopItem.bodyCostume3dId, viewData.CostumeShopItem.headCostume3dId);
        (IsSelected, IsLock, IsSoldOut) = (viewData.IsSelected, viewData.Status == SaleStatus.forbidden, viewData.Status == SaleStatus.sold_out);
        price.Setup(viewData.Status == SaleStatus.sale ? viewData.Price : []);
    }

    public override void OnClickInnerCell()
    {
        if (IsLock) ScreenManager.Instance.Show1ButtonDialog<CostumeShopLockDialog>()?.Setup(Data.CostumeShopItem, Data.Costume3DMain);
        else OnClickItem?.Invoke(this);
    }

    /// <param name="Costume3DBody">None: whoever buys it keeps what they wear there. The same goes for the head.</param>
    /// <param name="UserCostumeShopItem">None: the player has never had to do with it.</param>
    public sealed record ViewData(
        MasterCostume3DShopItem CostumeShopItem, MasterCostume3D? Costume3DBody, MasterCostume3D? Costume3DHead, UserCostume3DShopItem? UserCostumeShopItem, MasterGameCharacter Character) : IDesignColor
    {
        public bool IsSelected { get; set; }

        /// <summary>The part that gives the outfit its picture and its colour's name.</summary>
        public MasterCostume3D Costume3DMain => Costume3DBody ?? Costume3DHead!;

        public SaleStatus Status => UserCostumeShopItem?.Status ?? SaleStatus.forbidden;

        public IEnumerable<UserResource> Price => (CostumeShopItem.costs ?? []).Select(static it => new UserResource(it.resourceId, it.resourceType, 1, it.resourceQuantity));

        /// <summary>Whether a part belongs to it.</summary>
        public bool Has(int costume3dId) => Costume3DBody?.id == costume3dId || Costume3DHead?.id == costume3dId;
    }
}
