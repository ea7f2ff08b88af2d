namespace Velmo;

/// <summary>A song that was just bought.</summary>
public sealed class MusicShopResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(1)!;
        var jacket = AssetManager.Instance.LoadAssetBundle<Texture>(AssetBundleNames.GetMusicJacketThumbnailName(), song.music!.assetbundleName!);
        manager.Show1ButtonDialog<MusicShopResultDialog>()!.Setup(song, jacket);
    }
}
