namespace Velmo;

/// <summary>The loading screen in the middle of a download.</summary>
public sealed class LoadingPage : SignedInPage
{
    protected override void OnFirstFrame()
    {
        AssetBundleManager.Instance.Source = static (_, onProgress, _, _) =>
        {
            onProgress(new AssetBundleManager.DownloadInfo { AllProgress = 0.62f });
            return 24;
        };
        ScreenLayerLoading loading = ScreenManager.Instance.ShowLoadingScreen(this)!;
        loading.SetupFileListDownload(["song"], null, null);
        loading.InitViewType = ScreenLayerLoading.LoadingViewType.Tips;
        loading.StartDownload();
        ScreenManager.Instance.ShowNetworkIndicatorScreen(this);
    }

    protected override void OnDestroyed()
    {
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.ReleaseLoadingScreenForce();
    }
}
