namespace Velmo;

/// <summary>A song that can be had for song cards.</summary>
public sealed class MusicShopDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        int shop = MusicShopPage.FindShop(MasterShop.TYPE_MUSIC);
        MasterShopItem item = MasterDataManager.Instance.GetMasterShopItems(shop)!.Last();
        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(ShopCellViewData.FindGoods(item)!.resourceId)!;
        manager.Show2ButtonDialog<MusicShopDetailDialog>()!.Setup(new MusicShopCellViewData(song, shop, item, null));
    }
}
