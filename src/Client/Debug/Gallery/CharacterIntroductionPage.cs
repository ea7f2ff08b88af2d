namespace Velmo;

/// <summary>The loading screen of a long download: the units introduce themselves.</summary>
public sealed class CharacterIntroductionPage : SignedInPage
{
    protected override void OnFirstFrame()
    {
        AssetBundleManager.Instance.Source = static (_, onProgress, _, _) =>
        {
            onProgress(new AssetBundleManager.DownloadInfo { AllProgress = 0.4567f });
            return 240;
        };
        ScreenLayerLoading loading = ScreenManager.Instance.ShowLoadingScreen(this)!;
        loading.SetupCategoryDownload(["StartApp"], [], null, null);
        loading.StartDownload();
    }
}
