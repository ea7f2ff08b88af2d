namespace Velmo;

/// <summary>A song that was just bought.</summary>
public sealed class MusicShopResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<MusicShopResultDialog>()!.Setup(ShopOffers.Song.MusicAll, ShopOffers.Jacket(ShopOffers.Song.MusicAll));
}
