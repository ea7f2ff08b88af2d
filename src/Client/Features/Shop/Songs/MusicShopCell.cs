namespace Velmo;

/// <summary>A record on its shelf, with a price tag.</summary>
public sealed class MusicShopCell : ShopCell
{
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly RectTransform nameArea = null!;
    [Part] private readonly CustomText priceText = null!;
    [Part] private readonly SceneObject priceObject = null!;
    [Part] private readonly SceneObject soldOutObject = null!;
    private MusicShopCellViewData? data;

    public MusicShopCellViewData Data => data!;

    public void Setup(MusicShopCellViewData item, TweenBase masterTween)
    {
        data = item;
        MasterMusic song = item.MusicAll.music!;
        itemImage.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.assetbundleName!);
        UITextUtility.UpdateFittingShowAreaText(song.title ?? "", itemNameText, nameArea);
        priceText.Content = $"{item.Price}";
        button.Enabled = item.IsOnSale;
        priceObject.SetActive(item.IsOnSale);
        soldOutObject.SetActive(!item.IsOnSale);
        ShowMarks(item, masterTween);
    }

    public override void OnClickCell() => ScreenManager.Instance.Show2ButtonDialog<MusicShopDetailDialog>(Purchase)?.Setup(Data);
}
