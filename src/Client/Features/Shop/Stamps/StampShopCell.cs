/*
 * Fills one cell with a stamp's picture, price and marks, and on a tap hands its data and texture
 * to the purchase dialog.
 */
namespace Velmo;

/// <summary>A stamp that hangs on a line.</summary>
public sealed class StampShopCell : ShopCell
{
    [Part] private readonly CustomText priceText = null!;
    private StampShopCellViewData? data;

    public StampShopCellViewData Data => data!;

    public void Setup(StampShopCellViewData item, TweenBase masterTween)
    {
        data = item;
        itemImage.Load(item.MasterStamp.id);
        // Only the first cost is shown, grouped and without decimals, such as 1,500 for 1500; with
        // no costs the text is empty.
        priceText.Content = item.MasterShopItem.costs is [var first, ..] ? $"{first.cost!.quantity:N0}" : "";
        ShowMarks(item, masterTween);
    }

    public override void OnClickCell() => ScreenManager.Instance.Show2ButtonDialog<StampShopDetailDialog>(Purchase)?.Setup(Data, ImageTexture);
}
