namespace Velmo;

/// <summary>A record on its shelf, with a price tag.</summary>
public sealed class MusicShopCell : SongShopCellBase
{
    [Part] private readonly CustomText priceText = null!;
    [Part] private readonly SceneObject priceObject = null!;
    private MusicShopCellViewData? data;

    public MusicShopCellViewData Data => data!;

    public void Setup(MusicShopCellViewData item, TweenBase masterTween)
    {
        data = item;
        ShowSong(item.MusicAll.music!, item, masterTween);
        priceText.Content = $"{item.Price}";
        priceObject.SetActive(!item.IsSoldOut);
    }

    public override void OnClickCell() => ScreenManager.Instance.Show2ButtonDialog<MusicShopDetailDialog>(Purchase)?.Setup(Data);
}
