/*
 * Pretends a download of 24 files at 62 % first, then starts the loading screen in its tips view
 * and shows the network indicator as well.
 */
namespace Velmo;

/// <summary>The loading screen of a short download.</summary>
public sealed class LoadingPage : DownloadPage
{
    protected override void OnFirstFrame()
    {
        Pretend(progress: 0.62f, files: 24);
        ScreenLayerLoading loading = ScreenManager.Instance.ShowLoadingScreen(this)!;
        loading.SetupFileListDownload(["song"], null, null);
        loading.InitViewType = ScreenLayerLoading.LoadingViewType.Tips;
        loading.StartDownload();
        ScreenManager.Instance.ShowNetworkIndicatorScreen(this);
    }
}
