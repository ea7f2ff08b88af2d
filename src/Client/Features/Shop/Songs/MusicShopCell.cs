namespace Velmo;

/// <summary>A record on its shelf, with a price tag.</summary>
public sealed class MusicShopCell : SongShopCellBase
{
    [Part] private readonly CustomText priceText = null!;
    [Part] private readonly SceneObject priceObject = null!;
    private MusicShopCellViewData? data;
    private Action<MasterMusicAll>? onPlace;

    public MusicShopCellViewData Data => data!;

    /// <param name="onPlace">Puts the record on the counter, where also one that the player owns can be heard. None: there is no counter.</param>
    public void Setup(MusicShopCellViewData item, TweenBase masterTween, Action<MasterMusicAll>? onPlace)
    {
        (data, this.onPlace) = (item, onPlace);
        ShowSong(item.MusicAll.music!, item, masterTween);
        priceText.Content = $"{item.Price}";
        priceObject.SetActive(!item.IsSoldOut);
        button.Enabled = item.IsOnSale || onPlace is not null;
    }

    public override void OnClickCell()
    {
        onPlace?.Invoke(Data.MusicAll);
        if (Data.IsOnSale) ScreenManager.Instance.Show2ButtonDialog<MusicShopDetailDialog>(Purchase)?.Setup(Data);
    }
}
