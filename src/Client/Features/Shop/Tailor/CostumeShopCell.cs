/*
 * Draws one design in the list from its view data: picture, marks, name, colour drops and price. A
 * tap on a locked design opens a dialog with its release condition, while other taps go to the
 * callback set by the screen that owns the list. A long press opens the costume's information,
 * locked or not.
 */
namespace Velmo;

/// <summary>A design at the tailor's.</summary>
public sealed partial class CostumeShopCell : DesignCellBase
{
    [Part] private readonly SceneObject soldoutObject = null!;
    [Part] private readonly CustomText designText = null!;
    [Part] private readonly ColorDrops designColors = null!;
    [Part] private readonly PriceTags price = null!;

    public Action<CostumeShopCell>? OnClickItem { get; set; }

    public ViewData Data { get; private set; } = null!;

    /// <summary>The player owns every colour of it.</summary>
    public bool IsSoldOut { get => soldoutObject.ActiveSelf; set => soldoutObject.SetActive(value); }

    /// <inheritdoc cref="DesignCellBase.Show"/>
    public void Setup(ViewData viewData, TweenRotation masterTween)
    {
        Data = viewData;
        Show(UserResource.OfCostume(viewData.Costume3DMain.id), masterTween);
        (IsNew, IsSelected) = (viewData.IsNew, viewData.IsSelected);
        (IsLock, IsSoldOut) = (viewData.Status == SaleStatus.forbidden, viewData.Status == SaleStatus.sold_out);
        designText.Content = viewData.CostumeShopItem.name ?? "";
        designColors.Setup(viewData.Colors.Select(static color => color.Costume3DMain));
        // The first colour's price stands for the whole design. A locked or sold out design gets
        // an empty list instead.
        price.Setup(viewData.Status == SaleStatus.sale ? viewData.Colors[0].Price : []);
    }

    public override void OnClickCell()
    {
        // Only the lock is checked, so a sold out design still reaches the callback and can be
        // tried on.
        if (IsLock)
        {
            MasterCostume3DShopItem item = Data.CostumeShopItem;
            string condition = MasterDataManager.Instance.GetMasterReleaseCondition(item.releaseConditionId)?.sentence ?? "";
            ScreenManager.Instance.Show1ButtonDialog<CostumeShopReleaseConditionsDialog>()?.Setup(item.name ?? "", condition, item);
            return;
        }

        OnClickItem?.Invoke(this);
    }

    protected override void OnLongPress() => ScreenManager.Instance.Show1ButtonDialog<LiveCostumeInfoDialog>()?.Setup(Data.CostumeShopItem);
}
