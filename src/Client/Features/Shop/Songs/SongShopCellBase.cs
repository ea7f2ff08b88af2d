namespace Velmo;

/// <summary>A song in its sleeve. One that the player owns says so, and cannot be bought.</summary>
public abstract class SongShopCellBase : ShopCell
{
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly RectTransform nameArea = null!;
    [Part] private readonly SceneObject soldOutObject = null!;

    protected void ShowSong(MasterMusic song, ShopCellViewData item, TweenBase masterTween)
    {
        itemImage.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.assetbundleName!);
        UITextUtility.UpdateFittingShowAreaText(song.title ?? "", itemNameText, nameArea);
        button.Enabled = item.IsOnSale;
        soldOutObject.SetActive(item.IsSoldOut);
        ShowMarks(item, masterTween);
    }
}
