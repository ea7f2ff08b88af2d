namespace Velmo;

/// <summary>A song that can be had for song cards.</summary>
public sealed class MusicShopDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<MusicShopDetailDialog>()!.Setup(ShopOffers.Song);
}
